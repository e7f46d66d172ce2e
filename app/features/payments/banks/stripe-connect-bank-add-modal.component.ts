/*
 * Adds a bank account in two steps: Stripe first takes the account and gives back the id of a
 * setup, then the application's own API stores a bank with that id. The modal's data decides both
 * the way in, typed or connected at the bank, and the destination, a Stripe Connect account or the
 * user's own payment sources. The form supplies the holder's name for both steps. A setup that has
 * succeeded is remembered, so a failure in the second step does not repeat the first.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { AppConfigService } from '@app/core/config/app-config.service';
import { withoutNotice } from '@app/core/http/request-context';
import { UserService } from '@app/core/user/user.service';
import { InputModeMaskDirective } from '@app/ui/forms/masks/input-mode-mask.directive';
import { MaxLengthMaskDirective } from '@app/ui/forms/masks/max-length-mask.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ValidationGroupDirective } from '@app/ui/forms/validation/validation-group.directive';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { PaymentSourceAddonType } from '../api/customer-source';
import { StripeConnectCustomerSourceApi } from '../api/customer-source.api';
import { PaymentSourceType } from '../api/payment-source-type';
import { StripeConnectAccountBankApi } from '../api/stripe-connect-account-bank.api';
import { StripeConnectAccountApi } from '../api/stripe-connect-account.api';
import { StripeApi } from '../api/stripe.api';
import { CustomerBankAccountForm } from './customer-bank-account.form';

export interface BankModalData {
  /** To which it shall belong. Without one, its owner pays from it and is paid by nobody. */
  accountId?: string;
  /** Connected at the bank itself, instead of typed. */
  isInstant?: boolean;
}

@Component({
  selector: 'stripe-connect-bank-add-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [InputModeMaskDirective, MaxLengthMaskDirective, ModalModule, PicklineFormsModule, ValidationGroupDirective],
  templateUrl: './stripe-connect-bank-add-modal.component.html',
})
export class StripeConnectBankAddModalComponent extends ModalBase<BankModalData, object> {
  private readonly stripeApi = inject(StripeApi);
  private readonly stripeConnectAccountBankApi = inject(StripeConnectAccountBankApi);
  private readonly stripeConnectCustomerSourceApi = inject(StripeConnectCustomerSourceApi);
  private readonly stripeKey = inject(AppConfigService).stripeKey ?? '';
  /** What the provider has taken: whoever presses the button once more adds the same account. */
  private taken?: { typed: string; setupId: string };

  protected readonly isInstant = !!this.modalRef.data.isInstant;
  private readonly accountApi = inject(StripeConnectAccountApi);
  /** Most pay from an account of their own, and are paid to one of their legal entity. */
  private readonly holder = this.modalRef.data.accountId ? '' : (inject(UserService).user().name ?? '');
  /**
   * Needs isInstant and holder, so both have to be initialized above it.
   */
  protected readonly form = new CustomerBankAccountForm(this.isInstant, this.holder).formGroup;
  protected readonly messages = { passwordMatch: $localize`The account numbers are not the same` };

  constructor() {
    super();
    const { accountId } = this.modalRef.data;
    // Without it, the name is typed.
    if (accountId) this.fillIn(accountId).catch(() => undefined);
  }

  /**
   * Suggests the account's entity as the holder. The constructor does not wait for it and drops
   * its failure, so the form is usable from the start.
   */
  private async fillIn(accountId: string): Promise<void> {
    const { company, individual } = await this.accountApi.getEntity(accountId);
    // A company's name goes first. Otherwise the parts of the person's name that exist are joined:
    // Jane and Doe give "Jane Doe", a missing first name gives "Doe" without a leading space.
    const name = company?.name ?? [individual?.first_name, individual?.last_name].filter(Boolean).join(' ');
    const { account_holder_name } = this.form.controls;
    // The answer may arrive after somebody has begun to type, and what they typed must stay.
    if (!account_holder_name.value) account_holder_name.setValue(name);
  }

  protected readonly save = async (): Promise<object> => {
    const { accountId } = this.modalRef.data;
    // Splits the form by destination. The metadata and the holder's name go into the request to
    // the application's API, while the remaining fields, with the routing and account numbers, are
    // handed to setUp alone.
    const { metadata, account_holder_name, ...numbers } = this.form.getRawValue();
    const names = { ...metadata, account_holder_name };
    const setupId = await this.setUp(account_holder_name, numbers);
    // With an account, the bank is added to it and the setup's id travels as a plain field.
    // Without one, the same id is attached as an addon to a new customer source.
    if (accountId) return this.stripeConnectAccountBankApi.addBank(accountId, { ...names, setup_intent_id: setupId }, withoutNotice());
    const addons = [{ addon_id: setupId, addon_type: PaymentSourceAddonType.SetupIntent }];
    const source = { type: PaymentSourceType.BankAccount as const, addons, details: names };
    return this.stripeConnectCustomerSourceApi.addSource(source, withoutNotice());
  };

  /**
   * Gives the id of a setup for what is typed now, and asks Stripe only if the last success was
   * for something else.
   */
  private async setUp(
    name: string,
    { routing_number, account_number }: { routing_number: string; account_number: string },
  ): Promise<string> {
    // Acts as the key of the remembered setup, for example "Jane Doe,111,222". A change to the
    // name or to either number gives a different key and therefore a new setup.
    const typed = [name, routing_number, account_number].join();
    if (this.taken?.typed !== typed) {
      const us_bank_account = { routing_number, account_number, account_holder_type: 'individual' as const };
      const payment_method = { us_bank_account, billing_details: { name } };
      // The instant way passes on only the name; the numbers matter just for the typed one.
      const { id } = this.isInstant
        ? await this.stripeApi.connectBank(this.stripeKey, name, withoutNotice())
        : await this.stripeApi.typeBank(this.stripeKey, { payment_method }, withoutNotice());
      // Reached only after Stripe has answered. A rejected call leaves the earlier value in place,
      // so the next press tries again.
      this.taken = { typed, setupId: id };
    }
    return this.taken.setupId;
  }
}
