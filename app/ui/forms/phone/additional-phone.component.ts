/*
 * Fits the shared logic for additional fields to phone numbers: it supplies the keys, the rule and
 * the texts, while the base decides how many fields stand and moves the values. The base adds the
 * rule to the controls at the start, so the form need not bring it.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { BtnIconDirective } from '../../buttons/btn-icon.directive';
import { LinkAddDirective } from '../../buttons/link-add.directive';
import { ValidationFieldDirective } from '../validation/validation-field.directive';
import { FormValidators } from '../validation/validators/form-validators';
import { AdditionalFieldsBase } from './additional-fields-base';
import { PicklinePhoneComponent } from './pickline-phone.component';

/** Up to three phone numbers of a contact, in the form's keys `phone`, `phone_2` and `phone_3`. */
@Component({
  selector: 'additional-phone',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnIconDirective, LinkAddDirective, PicklinePhoneComponent, ReactiveFormsModule, ValidationFieldDirective],
  templateUrl: './additional-phone.component.html',
  styleUrl: './additional-fields.css',
})
export class AdditionalPhoneComponent extends AdditionalFieldsBase {
  /**
   * The order matters: when a number is removed, the later ones move towards `phone`. The base's
   * own fields are set up before this one, which works because its computed signals read the keys
   * only when asked.
   */
  protected override readonly allKeys = signal(['phone', 'phone_2', 'phone_3']);
  protected override readonly validator = FormValidators.phoneNumber();

  protected readonly texts = {
    label: $localize`Phone`,
    moreLabel: $localize`Additional phone`,
    placeholder: $localize`Add phone number`,
    morePlaceholder: $localize`Add additional phone number`,
  };
}
