/*
 * Holds sample controls for a page that demonstrates the phone and e-mail fields. The samples
 * cover a filled, an empty and a disabled number, and a contact with several keys. Nothing is
 * loaded or saved, so the state lives as long as the component.
 */
import { JsonPipe } from '@angular/common';
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { Country } from '@app/core/model/country';
import { ValidationFieldDirective } from '../validation/validation-field.directive';
import { FormValidators } from '../validation/validators/form-validators';
import { AdditionalEmailComponent } from './additional-email.component';
import { AdditionalPhoneComponent } from './additional-phone.component';
import { PhoneComponent } from './phone.component';
import { PicklinePhoneComponent } from './pickline-phone.component';

@Component({
  selector: 'guideline-phone',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AdditionalEmailComponent,
    AdditionalPhoneComponent,
    JsonPipe,
    PhoneComponent,
    PicklinePhoneComponent,
    ReactiveFormsModule,
    ValidationFieldDirective,
  ],
  templateUrl: './phone.guideline.html',
  styles: `
    p {
      margin: var(--space-4) 0 0;
    }
  `,
})
export default class PhoneGuideline {
  /**
   * A template sees only members of its class, so the imported enum needs a field.
   */
  protected readonly Country = Country;
  /**
   * Numbers are held as digits with the calling code first, here 1 for the USA, and without a "+".
   */
  protected readonly phone = new FormControl('12125550144', FormValidators.phoneNumber());
  protected readonly british = new FormControl('', FormValidators.phoneNumber());
  protected readonly american = new FormControl('', FormValidators.phoneNumber());
  /**
   * Disabled through its initial state, so no later call to `disable` is needed.
   */
  protected readonly locked = new FormControl({ value: '4930901820', disabled: true });
  protected readonly connected = ContactStatus.Accepted;
  /**
   * The gap at `phone_2` is useful: when the additional phone fields take this group, 442079460958
   * moves up from `phone_3` and two fields show. The controls have no validators, since those
   * fields add their own.
   */
  protected readonly contact = new FormGroup({
    phone: new FormControl('12125550144'),
    phone_2: new FormControl(''),
    phone_3: new FormControl('442079460958'),
    email: new FormControl('ann@demo.test'),
    email_2: new FormControl(''),
    email_3: new FormControl(''),
  });
}
