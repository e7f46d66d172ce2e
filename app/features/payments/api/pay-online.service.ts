/*
 * Decides whether the current user can pay given invoices online, and builds the menu action that
 * starts the checkout. Each invoice goes through a check of gateways and a check of blocked
 * methods; those that pass both are totalled by currency and held against the minimum. An outcome
 * is allowed, forbidden with a code that becomes a visible reason, or hidden. Nothing is kept
 * here: user, contacts and payments are read from the injected services on each call.
 */
import { Injectable, inject } from '@angular/core';
import { totalsOf } from '@app/core/model/money';
import { PermissionAction } from '@app/core/permissions/permission-action';
import type { UserPayments } from '@app/core/user/user';
import { UserClientRole } from '@app/core/user/user-role';
import { UserService } from '@app/core/user/user.service';
import type { Transaction } from '@app/features/accounting/transaction/api/transaction';
import { TransactionStatus } from '@app/features/accounting/transaction/api/transaction-status';
import { TransactionHelper } from '@app/features/accounting/transaction/api/transaction.helper';
import { TransactionService } from '@app/features/accounting/transaction/api/transaction.service';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { ActionRule, type ActionRuleResult } from './action-rule';
import { CheckoutService } from './checkout.service';
import { isEnoughOnline } from './online-minimum';
import { payingSection } from './paying-section';
import { PaymentGateway } from './payment-gateway';
import { PaymentGatewayHelper } from './payment-gateway.helper';
import { UserPaymentsService } from './user-payments.service';

export enum PayOnlineCode {
  BlockedPayment = 'can_pay_online:blocked_payment',
  MinAmount = 'can_pay_online:min_amount',
  PayerNoAvailablePayments = 'can_pay_online:payer_no_available_payments',
  ReceiverNoAvailablePayments = 'can_pay_online:receiver_no_available_payments',
}

/**
 * Typed over the whole enum, so a new code without its text doesn't compile.
 */
export const payOnlineCodeI18n: Record<PayOnlineCode, string> = {
  [PayOnlineCode.BlockedPayment]: $localize`Property Manager doesn't accept online payments.`,
  [PayOnlineCode.MinAmount]: $localize`You can't pay online amount equal to or less than 0.50.`,
  [PayOnlineCode.PayerNoAvailablePayments]: $localize`You haven't yet set up online payments for your account.`,
  [PayOnlineCode.ReceiverNoAvailablePayments]: $localize`Receiver doesn't accept online payments.`,
};

/**
 * The default amount is all that is left to pay; callers pass another function to pay something
 * else.
 */
const balanceOf = ({ balance }: Transaction): number => balance;

const { Unpaid, Partial: PartlyPaid, Pending, Refunded } = TransactionStatus;

/** Whether invoices can be paid online by whoever looks at them, and the way to do it. */
@Injectable({ providedIn: 'root' })
export class PayOnlineService {
  private readonly checkoutService = inject(CheckoutService);
  private readonly transactionService = inject(TransactionService);
  private readonly userPaymentsService = inject(UserPaymentsService);
  private readonly userService = inject(UserService);

  /** For menus and buttons: left out, or off with the reason. Of several invoices, it pays those that can be. */
  actionFor(transactions: readonly Transaction[], amountOf = balanceOf): Action {
    const { allowed, code } = this.canPayOnline(transactions, amountOf);
    const payable = this.payableOf(transactions);
    // A code without permission keeps the action visible but refused, while neither permission nor
    // code leaves it out. The invoices are settled when the action is built, but `amountOf` is
    // asked again when it runs, so an amount edited in between is the one paid.
    return {
      label: $localize`Pay online`,
      icon: 'ri-bank-card-line',
      type: 'pay-online',
      isShown: allowed || !!code,
      refusal: code ? payOnlineCodeI18n[code as PayOnlineCode] : null,
      right: { section: payingSection(transactions.map(({ meta }) => meta?.account_section)), action: PermissionAction.Edit },
      run: () =>
        this.checkoutService.payOnline(
          payable.map((transaction) => ({ transaction_id: Number(transaction.id), amount: amountOf(transaction) })),
        ),
    };
  }

  payableOf(transactions: readonly Transaction[]): Transaction[] {
    return transactions.filter((transaction) => this.canPayOnlineItem(transaction).allowed);
  }

  /**
   * The minimum holds for the total of a currency, not for each invoice: 0.30 and 0.20 make 50
   * cents and are refused, 0.30 and 0.21 make 51 and pass.
   */
  canPayOnline(transactions: readonly Transaction[], amountOf = balanceOf): ActionRuleResult {
    const payable = this.payableOf(transactions);
    // With nothing payable, the first invoice that has a reason gives it for all; an empty list,
    // or one without reasons, is hidden.
    if (!payable.length) return transactions.map((each) => this.canPayOnlineItem(each)).find(ActionRule.isForbidden) ?? ActionRule.hide();
    // Each currency is paid by itself.
    return ActionRule.check(
      totalsOf(payable, amountOf).every(({ amount }) => isEnoughOnline(amount)),
      PayOnlineCode.MinAmount,
    );
  }

  /**
   * Both checks run before they are chained, so `checkBlocked` also gets invoices that
   * `checkGateways` hides.
   */
  canPayOnlineItem(transaction: Transaction): ActionRuleResult {
    return ActionRule.chain(this.checkGateways(transaction), this.checkBlocked(transaction));
  }

  /**
   * The order matters: cases where paying online makes no sense are hidden first, and only then do
   * missing payment accounts give a reason that the user sees.
   */
  private checkGateways(transaction: Transaction): ActionRuleResult {
    const { balance, status, currency, meta } = transaction;
    const isOpen = balance !== 0 && [Unpaid, PartlyPaid, Pending, Refunded].includes(status);
    const isOwed = TransactionHelper.isAllowedCategoryPay(this.transactionService.getCategoryByUser(transaction));
    // Owners read the invoices of their tenants, too.
    const isOfOthers = this.userService.isOwner() && Number(transaction.user_payer_id) !== Number(this.userService.user().id);
    if (!isOpen || !isOwed || isOfOthers || this.userService.isAdmin()) return ActionRule.hide();
    // Management fees depend on the user's own gateways alone, so they leave before the client is
    // looked at.
    if (meta?.is_management_fee) return this.checkOwnBanks(currency);
    const client = this.transactionService.getClientByUser(transaction);
    // Keeps landlords from paying their tenants this way, as when a deposit is returned.
    if (this.userService.isLandlordStack() && client?.role === UserClientRole.Tenant) return ActionRule.hide();

    const receiver = paymentsOf(client);
    if (!PaymentGatewayHelper.hasActivePayment(receiver)) return ActionRule.forbid(PayOnlineCode.ReceiverNoAvailablePayments);
    const own = this.userPaymentsService.getPayments();
    // Gateways that the payer may use in this currency and that the receiver has active. Whether
    // the payer's own account is active is left out on purpose of the filter: `canUse` asks it
    // next, which tells "not set up yet" from "not possible".
    const candidates = (Object.keys(own?.gateway ?? {}) as PaymentGateway[]).filter(
      (gateway) =>
        PaymentGatewayHelper.isGatewayAllowed(own, gateway) &&
        PaymentGatewayHelper.isPaymentCurrencyAvailable(own, currency, gateway) &&
        PaymentGatewayHelper.isGatewayActive(receiver, gateway),
    );
    // Having no candidates is no refusal: a tenant without a payments record goes on to the
    // receiver's gateways. A landlord whose allowed Stripe Connect account is idle has one
    // candidate that can't be used, and is refused.
    if (candidates.length && !candidates.some((gateway) => this.canUse(gateway))) {
      return ActionRule.forbid(PayOnlineCode.PayerNoAvailablePayments);
    }
    // The receiver's gateway must take the currency as well as be active, or the action is hidden.
    const isTaken = PaymentGatewayHelper.getPaymentGateways(receiver, currency).some((gateway) => this.canUse(gateway));
    return isTaken ? ActionRule.allow() : ActionRule.hide();
  }

  /** Between which a manager moves the fees of owners. */
  private checkOwnBanks(currency: string): ActionRuleResult {
    const own = PaymentGatewayHelper.getPaymentGateways(this.userPaymentsService.getPayments(), currency);
    return own.some(PaymentGatewayHelper.hasBankPayments) ? ActionRule.allow() : ActionRule.hide();
  }

  /**
   * Tenants and owners pay through Stripe Connect without an active account of their own; others
   * need one. Stripe is open to all payers, and Stripe Product never serves for invoices.
   */
  private canUse(gateway: PaymentGateway): boolean {
    if (gateway === PaymentGateway.StripeConnect)
      return this.userService.isTenant() || this.userService.isOwner() || this.userPaymentsService.isPaymentsActive(gateway);
    return gateway === PaymentGateway.Stripe;
  }

  private checkBlocked(transaction: Transaction): ActionRuleResult {
    // Blocked methods concern tenants only, and application fees are exempt from them.
    if (!this.userService.isTenant() || TransactionHelper.isApplicationFee(transaction)) return ActionRule.allow();
    // Ids are compared as numbers, so "2" and 2 match.
    const contact = this.userService.meta()?.contacts?.find(({ user_id }) => Number(user_id) === Number(transaction.user_id));
    // Without a contact for the invoice's account, nothing tells what it blocks, so the action is
    // hidden.
    if (!contact) return ActionRule.hide();
    const isOpen = PaymentGatewayHelper.hasUserAvailablePaymentOption(contact.payments, contact.blocked_payments);
    return ActionRule.check(isOpen, PayOnlineCode.BlockedPayment);
  }
}

interface Receiver {
  meta?: { payments?: UserPayments | null } | null;
  real_user?: { meta?: { payments?: UserPayments | null } | null } | null;
}

/** Of the account behind a contact, or of the account itself. */
const paymentsOf = (client: object | null | undefined): UserPayments | null | undefined => {
  const { real_user, meta } = (client ?? {}) as Receiver;
  // A `real_user` wins even if it has no payments; the outer `meta` counts only when there is no
  // `real_user`. A missing client gives undefined, which later reads as a receiver without active
  // payments.
  return (real_user ?? { meta }).meta?.payments;
};
