/*
 * Holds all that a landlord fills in to order a screening and builds the bodies for it.
 * setCustomer(), setHome() and setApplicant() prefill the groups from the account, the property
 * and the application. readApplicant() and readProperty() give partial bodies for checks along the
 * way, and read() gives the whole order. The package decides how much of the property is sent, so
 * it has to be chosen before the readers are used. Currency has no control: setHome() keeps it
 * beside the form for readProperty().
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { Country } from '@app/core/model/country';
import type { User } from '@app/core/user/user';
import type { Application } from '@app/features/applications/api/application';
import type { Property } from '@app/features/properties/api/property';
import { GeoAddressFormModel } from '@app/ui/forms/address/geo-address-form.model';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import { ScreeningPackageHelper } from '../api/screening-package.helper';
import type { ScreeningPackageType } from '../api/screening-package-type';
import type { ScreeningPayer } from '../api/screening-request';
import type { ScreeningAddress, ScreeningRequestBody } from '../api/screening-request-body';
import type { PartOfOrder } from '../api/screening.api';

const { required, email, maxLength, minLength } = Validators;
/**
 * Makes a new control on each call, so that applicant and customer don't share one; only the upper
 * length differs.
 */
const name = (most: number) =>
  new FormControl('', { nonNullable: true, validators: [required, minLength(2), maxLength(most), FormValidators.personName] });

/** Without what only the page needs. */
const toSentAddress = ({ formatted_address: _shown, ...address }: GeoAddressFormModel['formGroup']['value']): ScreeningAddress =>
  address as ScreeningAddress;

/** What a landlord says to order a report. Its groups bear the names of the host, and so do the errors. */
export class ScreeningOrderForm {
  readonly home = new FormGroup({
    property_id: new FormControl<number | null>(null, required),
    unit_id: new FormControl<number | null>(null, required),
  });
  readonly packageType = new FormControl<ScreeningPackageType | null>(null, required);
  readonly applicant = new FormGroup({
    first_name: name(24),
    last_name: name(25),
    email: new FormControl('', { nonNullable: true, validators: [required, email] }),
  });
  readonly property = new FormGroup({
    address: new GeoAddressFormModel(null, true).formGroup,
    rent: new FormControl<number | null>(null),
    deposit: new FormControl<number | null>(null),
    lease_months: new FormControl<number | null>(null, [Validators.min(1), Validators.max(60)]),
  });
  readonly payer = new FormControl<ScreeningPayer | null>(null, required);
  readonly customer = new FormGroup({
    first_name: name(24),
    last_name: name(25),
    phone: new FormControl('', { nonNullable: true, validators: [required, FormValidators.phoneNumber()] }),
    address: new GeoAddressFormModel(null, true).formGroup,
  });
  readonly terms = new FormControl(false, FormValidators.accepted);

  currency = 'USD';

  /** The landlord's own account says who orders: a team member orders for it, without learning where the landlord lives. */
  setCustomer({ firstName, lastName, phone, address1, city, state, zip, country }: User): void {
    // Only an address in the USA is taken over. Otherwise the spread of false adds nothing and the
    // group starts with the country alone.
    const isKnown = !!address1 && country === Country.USA;
    // The phone is cut down to its digits: '(512) 555-0100' becomes '5125550100'.
    this.customer.reset({
      first_name: firstName,
      last_name: lastName,
      phone: phone?.replace(/\D/g, '') ?? '',
      address: { ...(isKnown && { street_address: address1, city, state, zip }), country: Country.USA },
    });
  }

  setHome(property: Pick<Property, 'address1' | 'city' | 'state' | 'zip' | 'country' | 'currency'>, rent?: number | null): void {
    const { address1, city, state, zip, country } = property;
    this.currency = property.currency;
    // Deposit and lease months aren't given and so go back to null, which clears what was typed
    // for another home. A rent of 0 becomes null too.
    this.property.reset({ address: { street_address: address1, city, state, zip, country }, rent: rent || null });
  }

  /** What the applicant has told is not to be changed here, unless the bureaus would refuse it. */
  setApplicant({ profile }: Pick<Application, 'profile'>): void {
    this.applicant.reset({ first_name: profile.name.first ?? '', last_name: profile.name.last ?? '', email: profile.email ?? '' });
    // Runs after the reset, so that the new values are judged. A missing or malformed e-mail stays
    // editable while good names are locked.
    for (const control of Object.values(this.applicant.controls)) if (control.valid) control.disable();
  }

  get isFullPlus(): boolean {
    return ScreeningPackageHelper.isFullPlusCheck(this.packageType.value);
  }

  readApplicant(): PartOfOrder {
    // getRawValue() is needed: value would leave out the names that setApplicant() has disabled
    // while another control is still enabled.
    return { package_type: this.packageType.value!, applicant: this.applicant.getRawValue() };
  }

  readProperty(): Pick<ScreeningRequestBody, 'property'> {
    const { address, rent, deposit, lease_months } = this.property.getRawValue();
    // For other packages both keys are absent, not null, even if the controls still hold values
    // from an earlier choice.
    const income = this.isFullPlus ? { deposit, lease_months } : {};
    return { property: { address: toSentAddress(address), currency: this.currency, rent, ...income } };
  }

  read(application_id?: number): ScreeningRequestBody {
    const { address, ...customer } = this.customer.getRawValue();
    const { property } = this.readProperty();
    // An order names either the application or the unit: read(7) sends application_id 7 without a
    // unit_id, while read() sends the chosen unit_id and no application_id.
    return {
      ...(application_id && { application_id }),
      package_type: this.packageType.value!,
      payment_responsible: this.payer.value!,
      applicant: this.applicant.getRawValue(),
      customer: { ...customer, address: toSentAddress(address) },
      property: { ...property, ...(!application_id && { unit_id: this.home.value.unit_id! }) },
    };
  }
}
