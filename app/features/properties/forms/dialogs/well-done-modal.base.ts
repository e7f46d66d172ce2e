import { Directive, inject } from '@angular/core';
import { UserRole } from '@app/core/user/user-role';
import { USER_ROLE_I18N } from '@app/core/user/user-role-i18n';
import { NavigationService } from '@app/shell/sidebar/navigation.service';
import { ModalBase } from '@app/ui/modal/modal-base';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { UIRouter } from '@uirouter/core';
import { PropertyRoute } from '../../api/property-route';

export interface WellDoneData {
  propertyID: number | string;
  /** Of what has been created. */
  name: string;
  /** That can be let now; a property may have none yet. */
  unitID?: number | string;
}

/** The next steps of a new rental, as far as their pages are there. */
@Directive()
export abstract class WellDoneModalBase extends ModalBase<WellDoneData> {
  protected abstract readonly texts: Record<'created' | 'another' | 'question' | 'create', string>;
  protected abstract readonly addLink: string;
  protected abstract readonly listLink: string;

  private readonly navigationService = inject(NavigationService);
  protected readonly data = this.modalRef.data;
  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly tenant = inject(USER_ROLE_I18N)[UserRole.Tenant];
  protected readonly back = { redirectUrl: inject(UIRouter).urlService.url() };
  protected readonly listingLink = '/listings/wizard';
  protected readonly moveInLink = PropertyRoute.MoveIn(this.data.propertyID, this.data.unitID ?? '');
  protected readonly mayList = this.isOpen(this.listingLink);
  protected readonly mayMoveIn = this.isOpen(this.moveInLink);

  private isOpen(route: string): boolean {
    return !!this.data.unitID && this.navigationService.isOpen({ route });
  }
}
