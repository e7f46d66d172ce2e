/*
 * Asks which contacts of a role a changed payment method should reach, and closes with the chosen
 * group. It makes no request: `choose` hands the selected group to the form as the outcome of
 * sending, and the `sent` output closes the modal with it. The wording comes from `textsFor`,
 * which gets the direction of the change and the role's plural from the data given at opening.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { userRolePluralI18n } from '@app/core/user/user-role-i18n';
import { ControlRadioGroupComponent } from '@app/ui/forms/choices/control-radio-group.component';
import { ControlRadioPointComponent } from '@app/ui/forms/choices/control-radio-point.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { BlockedPaymentGroup, type PayerRole } from '../../api/blocked-payment-method.helper';

/**
 * These serve as the keys of the choices in both directions, so the value in the form and the keys
 * of the radio points come from the same place.
 */
const { All, Unset } = BlockedPaymentGroup;

/** Whether a way to pay is opened or closed for contacts with settings of their own too. */
@Component({
  selector: 'accounting-settings-payment-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ControlRadioGroupComponent, ControlRadioPointComponent, ModalModule, PicklineFormsModule],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="choose" (sent)="modalRef.close($event)">
      <modal-title>{{ texts.title }}</modal-title>
      <modal-body>
        <p>{{ texts.prompt }}</p>
        <control-radio-group formControlName="group" name="group" [attr.aria-label]="texts.prompt">
          @for (choice of texts.choices; track choice.key) {
            <control-radio-point [key]="choice.key">
              {{ choice.label }}<small>{{ choice.text }}</small>
            </control-radio-point>
          }
        </control-radio-group>
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" i18n type="submit">Confirm</button>
      </modal-footer>
    </form>
  `,
  styles: `
    p {
      margin-bottom: var(--space-4);
    }

    small {
      display: block;
      margin-top: var(--space-1);
      color: var(--muted);
    }
  `,
})
export class AccountingSettingsPaymentModalComponent extends ModalBase<{ role: PayerRole; isAllowed: boolean }, BlockedPaymentGroup> {
  /**
   * Starts with `All`, so confirming at once also reaches contacts with settings of their own.
   * With `nonNullable` a reset returns to `All` and not to null, so there is a group to close
   * with.
   */
  protected readonly form = new FormGroup({ group: new FormControl(All, { nonNullable: true }) });
  /**
   * Async although it awaits nothing, because `send` is otherwise given functions that return a
   * promise. Cancel uses `modalClose` and does not pass through here.
   */
  protected readonly choose = async () => this.form.getRawValue().group;
  /**
   * The plural is put in lower case because it stands inside sentences. The texts are worked out
   * once, when the modal is created, and need `modalRef` from the base class to be there by then.
   */
  protected readonly texts = textsFor(this.modalRef.data.isAllowed, userRolePluralI18n[this.modalRef.data.role].toLowerCase());
}

/**
 * Both directions return the same shape, a title, a prompt and two choices, so the template needs
 * no branch. A text added to one side has to be added to the other as well.
 */
function textsFor(isAllowed: boolean, plural: string) {
  // `:plural:` names the placeholder for translators and does not appear in the text. With
  // `tenants` the labels read "All tenants" and "Only tenants without adjusted payment settings".
  const [all, unset] = [$localize`All ${plural}:plural:`, $localize`Only ${plural}:plural: without adjusted payment settings`];
  // The direction changes the words alone. The keys and their order are the same on both sides, so
  // the result says whom the change reaches and not whether the method is opened or closed; the
  // caller has to remember that.
  return isAllowed
    ? {
        title: $localize`Enable payment method`,
        prompt: $localize`Please select an option to enable the payment method:`,
        choices: [
          { key: All, label: all, text: $localize`This will allow all ${plural}:plural: using this payment method.` },
          {
            key: Unset,
            label: unset,
            text: $localize`There will be no changes for ${plural}:plural: with adjusted payment settings in their profile. Only ${plural}:plural: with default payment settings, and new ones, will be able to pay using this method.`,
          },
        ],
      }
    : {
        title: $localize`Disable payment method`,
        prompt: $localize`Please select an option to disable the payment method:`,
        choices: [
          { key: All, label: all, text: $localize`This will prevent all ${plural}:plural: from using this payment method.` },
          {
            key: Unset,
            label: unset,
            text: $localize`There will be no changes for ${plural}:plural: with adjusted payment settings in their profile. Only ${plural}:plural: with default payment settings, and new ones, won’t be able to pay using this method.`,
          },
        ],
      };
}
