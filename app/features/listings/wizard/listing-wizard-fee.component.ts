/*
 * Asks for the application fee and warns when it can't be paid online. The field writes straight
 * into the form group that is handed in, so saving stays with the owner of that group, the
 * wizard's fee step. The warning depends on the payment gateways of the master account and doesn't
 * block the field.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { PaymentGatewayHelper } from '@app/features/payments/api/payment-gateway.helper';
import {
  ExplanationMessageComponent,
  ExplanationMessageDescriptionDirective,
} from '@app/ui/display/explanation-message/explanation-message.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import type { ListingWizardForm } from './listing-wizard.form';

/** What applicants pay. */
@Component({
  selector: 'listing-wizard-fee',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ExplanationMessageComponent, ExplanationMessageDescriptionDirective, PicklineFormsModule],
  template: `
    <div class="grid-form" [formGroup]="form()">
      <pickline-amount
        class="g-col-12"
        data-test="application-fee"
        formControlName="fee_amount"
        i18n-label
        label="Application fee"
        placeholder="0.00"
        validationField
        [currency]="currency()"
      />
      <explanation-message>
        <explanation-message-description i18n
          >You can find more details on how application fee can be charged in the Rental Application
          Settings.</explanation-message-description
        >
      </explanation-message>
      @if (!isPaidOnline()) {
        <explanation-message type="warning">
          <explanation-message-description i18n
            >Add a bank account to be able to accept application fee online, otherwise you will be able to collect application fee
            <b>offline only.</b></explanation-message-description
          >
        </explanation-message>
      }
    </div>
  `,
})
export class ListingWizardFeeComponent {
  /**
   * Typed after the wizard's own group, because the template binds to fee_amount by name.
   */
  readonly form = input.required<ListingWizardForm['fee']>();
  readonly currency = input<string>();

  private readonly userService = inject(UserService);
  /**
   * One gateway that takes application fees is enough. With none the list is empty, its length is
   * 0, and the warning about offline payment appears.
   */
  protected readonly isPaidOnline = computed(
    () => PaymentGatewayHelper.getAllowPayApplicationGateways(this.userService.master().payments).length > 0,
  );
}
