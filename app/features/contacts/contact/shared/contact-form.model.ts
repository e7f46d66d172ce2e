import { FormControl, type FormGroup, type ValidatorFn, Validators } from '@angular/forms';
import { FormModel } from '@app/ui/forms/model/form-model';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import type { ContactFields } from '../api/contact-fields';
import { type AddressLimits, contactFormLimits } from '../api/contact-form-limits';

type Contact = Partial<ContactFields> | null | undefined;
type Text = FormControl<string | null>;

const text = (value: string | null | undefined, ...limits: ValidatorFn[]): Text => new FormControl(value ?? null, limits);

const most = Validators.maxLength;
const { name, company, email, fax } = contactFormLimits;

/** Drawn by `contact-names`, which says what is required. */
export const nameControls = (contact?: Contact) => ({
  firstName: text(contact?.firstName, most(name)),
  lastName: text(contact?.lastName, most(name)),
  isCompany: new FormControl(contact?.isCompany ?? false, { nonNullable: true }),
  company: text(contact?.company, most(company)),
});

/** Drawn and checked by `additional-email` and `additional-phone`. */
export const reachControls = (contact?: Contact) => ({
  email: text(contact?.email, most(email)),
  email_2: text(contact?.email_2, most(email)),
  email_3: text(contact?.email_3, most(email)),
  phone: text(contact?.phone),
  phone_2: text(contact?.phone_2),
  phone_3: text(contact?.phone_3),
});

/** Of all but tenants: drawn by `contact-reach`. */
export const businessControls = (contact?: { website?: string | null; fax?: string | null } | null) => ({
  website: text(contact?.website, FormValidators.url),
  fax: text(contact?.fax, most(fax)),
});

export interface AddressControls {
  address1?: Text;
  address2?: Text;
  city?: Text;
  state?: Text;
  zip?: Text;
  country?: Text;
}

const addressKeys = ['address1', 'address2', 'city', 'state', 'zip', 'country'] as const;

/** A contact with an address that is part of the form once it is opened: see `contact-address`. */
export abstract class ContactFormModel extends FormModel {
  abstract override readonly formGroup: FormGroup;

  constructor(
    private readonly contact: Contact,
    private readonly addressLimits: AddressLimits,
  ) {
    super();
  }

  get hasAddress(): boolean {
    return addressKeys.some((key) => this.contact?.[key]);
  }

  /** What is there already keeps its value. */
  addAddressFields(): void {
    const { address2, city, state, zip } = this.addressLimits;
    const limits = {
      address1: [],
      city: [most(city)],
      state: [most(state)],
      country: [],
      zip: [Validators.minLength(zip[0]), most(zip[1])],
      ...(address2 && { address2: [most(address2)] }),
    };
    for (const [key, validators] of Object.entries(limits)) {
      if (!this.formGroup.contains(key)) this.formGroup.addControl(key, text(this.contact?.[key as keyof typeof limits], ...validators));
    }
  }

  /** They are sent as nothing. */
  removeAddressFields(): void {
    for (const key of addressKeys) this.formGroup.get(key)?.reset();
    this.formGroup.markAsDirty();
  }
}
