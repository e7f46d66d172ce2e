/*
 * Lets the owner of a bank account confirm the small deposits that Stripe has made there. The
 * setup intent stored with the bank tells which kind of proof is due, a code from the statement or
 * two amounts, and that one decision shapes the sample statement, the form and the request. The
 * answer then goes straight to Stripe through its SDK. An error is thrown back as a refusal,
 * unless the setup has been canceled and no further attempt could succeed.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { AppConfigService } from '@app/core/config/app-config.service';
import { OutsideRefusal } from '@app/core/http/error-body';
import { toCents } from '@app/core/model/money';
import { MaxLengthMaskDirective } from '@app/ui/forms/masks/max-length-mask.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { NotifyService } from '@app/ui/notify/notify.service';
import type { BankSource } from '../api/customer-source';
import { PaymentIntentStatus } from '../api/payment-intent-status';
import { StripeConnectSourceService } from '../api/stripe-connect-source.service';
import { StripeSdkService } from '../api/stripe-sdk.service';

/**
 * A function and not a constant, because each of the two fields needs a control of its own. Each
 * deposit is below one dollar: 0.32 passes, while 0 and 1 are refused.
 */
const amount = () =>
  new FormControl<number | null>(null, { validators: [Validators.required, Validators.min(0.01), Validators.max(0.99)] });

/** A sample, in which the deposits stand out. */
function statementWith(isCode: boolean) {
  const deposit = { type: 'ACH CREDIT', date: 'JUL 15', isWanted: true };
  const amount = { ...deposit, name: 'AMNTS', amount: '$0.XX' };
  // For a code there is a single deposit of one cent, with the code in its name. For amounts there
  // are two, and the same row simply appears twice.
  const deposits = isCode ? [{ ...deposit, name: 'SMXXXX', amount: '$0.01' }] : [amount, amount];
  return [
    ...deposits,
    { name: $localize`Groceries`, amount: '$1000.00', type: isCode ? 'VISA' : 'ACH DEBIT', date: 'JUL 14', isWanted: false },
  ];
}

/** Proves whose bank account it is, by what the provider has deposited there. Closes with true once that is decided. */
@Component({
  selector: 'stripe-connect-customer-bank-verify-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [MaxLengthMaskDirective, ModalModule, PicklineFormsModule],
  templateUrl: './stripe-connect-customer-bank-verify-modal.component.html',
  styleUrl: './stripe-connect-customer-bank-verify-modal.component.css',
})
export class StripeConnectCustomerBankVerifyModalComponent extends ModalBase<BankSource, boolean> {
  private readonly notifyService = inject(NotifyService);
  private readonly stripeKey = inject(AppConfigService).stripeKey ?? '';
  private readonly stripeSdkService = inject(StripeSdkService);

  protected readonly bank = this.modalRef.data;
  /**
   * Stays undefined if the bank carries no setup intent. The modal then takes the way with two
   * amounts, since isCode becomes false.
   */
  private readonly setup = StripeConnectSourceService.getSetupIntentAddon(this.bank)?.details;
  /**
   * The statement and the form below are built from this flag once, so it has to be set before
   * them and does not change while the modal is open.
   */
  protected readonly isCode = this.setup?.next_action?.verify_with_microdeposits.microdeposit_type === 'descriptor_code';
  protected readonly statement = statementWith(this.isCode);
  protected readonly messages = { descriptorCode: $localize`Please match the format requested` };

  /**
   * A code is SM and four letters or digits: SM12AB fits, SM12 is too short. Lower case is
   * accepted here because verify turns the code into upper case.
   */
  protected readonly form = this.isCode
    ? new FormGroup({
        descriptor_code: new FormControl('', {
          nonNullable: true,
          validators: [
            Validators.required,
            Validators.minLength(6),
            FormValidators.customPattern(/^(SM|sm)[a-z0-9]{4}$/i, 'descriptorCode'),
          ],
        }),
      })
    : new FormGroup({ amount1: amount(), amount2: amount() });

  /**
   * True means that the matter is closed, not that the bank is verified: a canceled setup gives
   * true as well.
   */
  protected readonly verify = async (): Promise<boolean> => {
    // Only one of the two forms exists, so the defaults stand for the fields it lacks. The form's
    // values are spread last and win over them.
    const { descriptor_code, amount1, amount2 } = { descriptor_code: undefined, amount1: 0, amount2: 0, ...this.form.getRawValue() };
    // Exactly one kind of proof is filled in. With a code the amounts are an empty list; with
    // amounts the code is undefined, and spreading that adds no key at all.
    const answer = await this.stripeSdkService.verifyMicrodepositsForSetup(this.stripeKey, this.setup?.client_secret ?? '', {
      amounts: this.isCode ? [] : [amount1, amount2].map(toCents),
      ...(descriptor_code && { descriptor_code: descriptor_code.toUpperCase() }),
    });
    if (!answer.error) return true;
    const { message, setup_intent } = answer.error;
    // Any other state than canceled leaves room for another try, so the provider's message is
    // thrown and no result is given.
    if (setup_intent?.status !== PaymentIntentStatus.Canceled) throw new OutsideRefusal(message);
    // Nothing that is entered here would be taken any more.
    this.notifyService.error(message ?? $localize`This bank account could not be verified.`);
    return true;
  };
}
