/*
 * Has the host check the landlord and the home before a report is ordered, and lets the user
 * complete what was refused. The details come from the signed-in user and the given property. If
 * the check passes, the property goes back unchanged; if it fails with errors by field, a modal
 * opens with those details and errors, and its answer decides the outcome.
 */
import { Injectable, inject } from '@angular/core';
import { closeNotice, errorBody } from '@app/core/http/error-body';
import { UserService } from '@app/core/user/user.service';
import type { Property } from '@app/features/properties/api/property';
import { ModalService } from '@app/ui/modal/modal.service';
import { LoadingService } from '@app/ui/services/progress/loading.service';
import { firstValueFrom } from 'rxjs';
import { type ScreeningParties, ScreeningValidationApi } from './screening-validation.api';

export type ScreenedProperty = Pick<Property, 'id' | 'address1' | 'city' | 'state' | 'zip' | 'country'>;

/** Before applicants are asked for a report, the bureaus must be able to tell who wants it, and for which home. */
@Injectable({ providedIn: 'root' })
export class ScreeningValidationService {
  private readonly loadingService = inject(LoadingService);
  private readonly modalService = inject(ModalService);
  private readonly screeningValidationApi = inject(ScreeningValidationApi);
  private readonly userService = inject(UserService);

  /** Gives back the property, with what was completed. Nothing when the user has left it as it was. */
  async validateScreening(property: ScreenedProperty): Promise<ScreenedProperty | undefined> {
    const parties = this.partiesOf(property);
    try {
      await this.screeningValidationApi.validate(parties);
      return property;
    } catch (error) {
      const { errors } = errorBody(error);
      // Without errors by field there is nothing that the modal could ask for, so the failure goes
      // on to the caller.
      if (!errors) throw error;
      closeNotice(error);
      // Imported only here, so the modal's code is loaded just when a check was refused.
      const { ScreeningValidationModalComponent } = await this.loadingService.withLoader(
        import('../validation/screening-validation-modal.component'),
      );
      const modal = this.modalService.open(ScreeningValidationModalComponent, { data: { parties, errors }, disableClose: true });
      const address = await firstValueFrom(modal.afterClosed$);
      // The completed address is spread last and so wins over the old values, while the id and
      // whatever it leaves out stay.
      return address ? { ...property, ...address } : undefined;
    }
  }

  /**
   * Both addresses get the names that the host uses: address1 becomes street_address for the user
   * as well as for the property.
   */
  private partiesOf({ id, address1: street_address, city, state, zip, country }: ScreenedProperty): ScreeningParties {
    const { firstName, lastName, phone, ...user } = this.userService.user();
    const home = { street_address: user.address1, city: user.city, state: user.state, zip: user.zip, country: user.country };
    return {
      landlord: { first_name: firstName, last_name: lastName, phone, address: home },
      property: { id, address: { street_address, city, state, zip, country } },
    };
  }
}
