/*
 * Lets a landlord complete the personal and property details that a screening needs, starting from
 * known values and the errors the server gave for them. Saving has the server validate everything
 * first, then writes back the parts that were edited. The result is the property's address in the
 * form the caller works with. Addresses change shape on the way: the form speaks of
 * street_address, the records of address1.
 */
import { type AfterViewInit, ChangeDetectionStrategy, Component, inject, viewChild } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { type ServerErrors, ValidationStore } from '@app/core/http/validation-store';
import { UserApi } from '@app/core/user/user.api';
import { UserStateService } from '@app/core/user/user-state.service';
import { PropertyApi } from '@app/features/properties/api/property.api';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { type KnownAddress, type ScreeningParties, ScreeningValidationApi } from '../api/screening-validation.api';
import type { ScreenedProperty } from '../api/screening-validation.service';

const { required } = Validators;

/**
 * Builds the same five required fields for landlord and property, named as in the screening API so
 * that raw values can be sent back as they are.
 */
const addressForm = ({ street_address, city, state, zip, country }: KnownAddress) =>
  new FormGroup({
    street_address: new FormControl(street_address, required),
    city: new FormControl(city, required),
    state: new FormControl(state, required),
    zip: new FormControl(zip, required),
    country: new FormControl(country, required),
  });

/** The account and the property keep what is completed here, so nobody is asked again. */
@Component({
  selector: 'screening-validation-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule],
  templateUrl: './screening-validation-modal.component.html',
  styles: `
    h3 {
      margin: var(--space-5) 0 var(--space-3);
    }

    .grid-form + geo-group-control {
      margin-top: 18px;
    }
  `,
})
export class ScreeningValidationModalComponent
  extends ModalBase<{ parties: ScreeningParties; errors: ServerErrors }, Omit<ScreenedProperty, 'id'>>
  implements AfterViewInit
{
  /**
   * Has to stay above form, whose initializer calls makeForm and reads the data at once.
   */
  private readonly data = this.modalRef.data;
  protected readonly form = this.makeForm();

  private readonly propertyApi = inject(PropertyApi);
  private readonly screeningValidationApi = inject(ScreeningValidationApi);
  private readonly userApi = inject(UserApi);
  private readonly userStateService = inject(UserStateService);
  private readonly validationStore = viewChild.required('frame', { read: ValidationStore });

  ngAfterViewInit(): void {
    // The view query has no result before the view exists, so the errors that led here are put in
    // at this point and not in the constructor.
    this.validationStore().set(this.data.errors);
  }

  /**
   * An arrow function, so it keeps its this when it is passed on as a value.
   */
  protected readonly save = async (): Promise<Omit<ScreenedProperty, 'id'>> => {
    // The raw value includes disabled controls too, and the property's id, which the form carries
    // along for the update below.
    const { landlord, property } = this.form.getRawValue() as ScreeningParties;
    // Comes before any write: if the server refuses, the error leaves save here, and account and
    // property stay untouched.
    await this.screeningValidationApi.validate({ landlord, property });
    const { first_name: firstName, last_name: lastName, phone, address } = landlord;
    // Dirty means that the user changed something, so prefilled details that were left alone are
    // not written again.
    if (this.form.controls.landlord.dirty) {
      await this.userApi.updateAccount({ firstName, lastName, phone, ...toRecord(address) });
      // Fetches the user anew after the update, so the rest of the app does not go on with the old
      // account data.
      await this.userStateService.refreshUserData();
    }
    if (this.form.controls.property.dirty) await this.propertyApi.update(property.id, toRecord(property.address));
    // Returned even if nothing on the property was edited, since the caller needs the address
    // either way.
    return toRecord(property.address) as Omit<ScreenedProperty, 'id'>;
  };

  private makeForm() {
    const { landlord, property } = this.data.parties;
    return new FormGroup({
      landlord: new FormGroup({
        first_name: new FormControl(landlord.first_name, required),
        last_name: new FormControl(landlord.last_name, required),
        phone: new FormControl(landlord.phone, required),
        address: addressForm(landlord.address),
      }),
      property: new FormGroup({ id: new FormControl(property.id), address: addressForm(property.address) }),
    });
  }
}

/**
 * Renames one field and keeps the others: { street_address: '9 Creek Road', city: 'Austin' }
 * becomes { address1: '9 Creek Road', city: 'Austin' }. It may stand below the class because save
 * runs after the module has loaded.
 */
const toRecord = ({ street_address: address1, ...address }: KnownAddress) => ({ address1, ...address });
