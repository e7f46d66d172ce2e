import { ChangeDetectionStrategy, Component, booleanAttribute, computed, input } from '@angular/core';
import { ReactiveFormsModule, Validators } from '@angular/forms';
import { type ContactStatus, isTied } from '@app/features/contacts/contact/api/contact-status';
import { BtnIconDirective } from '../../buttons/btn-icon.directive';
import { LinkAddDirective } from '../../buttons/link-add.directive';
import { PicklineInputComponent } from '../controls/pickline-input.component';
import { DisableControlDirective } from '../guard/disable-control.directive';
import { ValidationFieldDirective } from '../validation/validation-field.directive';
import { AdditionalFieldsBase } from './additional-fields-base';

const moreKeys = ['email_2', 'email_3'];

/** The e-mail addresses of a contact: `email`, `email_2` and `email_3`, or only the last two in forms that ask for the first one elsewhere. */
@Component({
  selector: 'additional-email',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnIconDirective,
    DisableControlDirective,
    LinkAddDirective,
    PicklineInputComponent,
    ReactiveFormsModule,
    ValidationFieldDirective,
  ],
  templateUrl: './additional-email.component.html',
  styleUrl: './additional-fields.css',
})
export class AdditionalEmailComponent extends AdditionalFieldsBase {
  readonly connectionStatus = input<ContactStatus | null>();

  /** The form holds the first address, and nobody may change it. */
  readonly isFirstHidden = input(false, { transform: booleanAttribute });

  protected override readonly allKeys = computed(() => (this.isFirstHidden() ? moreKeys : ['email', ...moreKeys]));
  protected override readonly validator = Validators.email;

  /** A connected contact signs in with the first address. */
  protected readonly disableControl = computed(() => isTied(this.connectionStatus()) && this.keys()[0] === 'email');
  protected readonly texts = {
    label: $localize`Email`,
    moreLabel: $localize`Additional email`,
  };
}
