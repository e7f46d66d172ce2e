/*
 * Shows a tenant the money side of a lease: recurring charges, deposits, utilities, extra fees and
 * the accepted ways to pay. Two sources feed it: the lease arrives as an input, while charges and
 * deposits come from the record that the page loads through RentalApi. Until that record exists,
 * the template shows the record-share element in place of the panels. Computed signals turn both
 * sources into rows and payment options, and two table definitions tell the column table how to
 * read each row. Creating an invoice from a row's actions reloads the page, so that the tables
 * show the new state.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { CountryHelper } from '@app/core/model/country.helper';
import { UserService } from '@app/core/user/user.service';
import { isLastDayOfTheMonth } from '@app/features/accounting/recurring/api/recurrence-dates';
import { recurringReasonI18n } from '@app/features/accounting/recurring/api/recurring-labels';
import { TransactionEvent } from '@app/features/accounting/transaction/api/transaction-event';
import { extendedTransactionEStatus } from '@app/features/accounting/transaction/api/transaction-labels';
import { TransactionRoute } from '@app/features/accounting/transaction/api/transaction-route';
import { TransactionExtendedStatusHelper } from '@app/features/accounting/transaction/api/transaction-status';
import type { Lease } from '@app/features/leases/api/lease';
import type { LeaseViewDeposit } from '@app/features/leases/api/lease-write';
import type { RentalRecurring } from '@app/features/leases/api/rental';
import { RentalApi } from '@app/features/leases/api/rental.api';
import { LeasePanelComponent } from '@app/features/leases/shared/view/lease-panel.component';
import { LeaseViewExtraFeeComponent } from '@app/features/leases/shared/view/lease-view-extra-fee.component';
import { LeaseViewUtilityComponent } from '@app/features/leases/shared/view/lease-view-utility.component';
import { BlockedPaymentMethodHelper } from '@app/features/payments/api/blocked-payment-method.helper';
import { PaymentSourceType } from '@app/features/payments/api/payment-source-type';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { InfoIconDirective } from '@app/ui/display/status/info-icon.directive';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { RecordShareComponent } from '@app/ui/patterns/record/record-share.component';
import type { RowTable } from '@app/ui/patterns/table/column';
import { ColumnTableComponent } from '@app/ui/patterns/table/column-table.component';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { recurrenceFrequencyLabels } from '@app/ui/services/dates/recurrence-frequency.options';
import { NumberWithSuffixPipe } from '@app/ui/services/text/number-with-suffix.pipe';
import { RentalAutopayRoute } from '../api/rental-route';
import { RentalService } from '../api/rental.service';
import { RentalNextInvoiceActionService } from './rental-next-invoice-action.service';

/** What the lease costs the tenant, what is held, and how it can be paid. */
@Component({
  selector: 'rental-view-transactions',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ColumnTableComponent,
    EStatusComponent,
    InfoIconDirective,
    LeasePanelComponent,
    LeaseViewExtraFeeComponent,
    LeaseViewUtilityComponent,
    RecordShareComponent,
    TooltipDirective,
  ],
  template: `
    @if (page.record(); as money) {
      <div class="view-sections">
        <lease-panel
          empty="No recurring invoices added"
          heading="Recurring transactions"
          i18n-empty
          i18n-heading
          icon="ri-loop-left-line"
          [count]="recurring().length"
        >
          <column-table [rows]="recurring()" [table]="recurringTable" />
        </lease-panel>
        <lease-panel
          empty="No deposits yet"
          heading="Deposits"
          hint="When you have transactions linked to this lease, they will appear here."
          i18n-empty
          i18n-heading
          i18n-hint
          icon="ri-hand-coin-line"
          [count]="money.deposits.length"
        >
          <column-table [rows]="money.deposits" [table]="depositTable" />
        </lease-panel>
        <lease-view-utility [utilities]="rental().options_utilities_payers" />
        <lease-view-extra-fee [currency]="rental().property?.currency" [lease]="rental()" />
        @if (isFromUsa && options().length) {
          <lease-panel empty="" heading="Payment options" i18n-heading icon="ri-bank-card-line" [count]="options().length">
            @for (option of options(); track option.label) {
              <p [attr.data-test]="option.type">
                <span>{{ option.label }} <info-icon size="sm" [tooltip]="option.isAccepted ? acceptedHint : blockedHint" /></span>
                <e-status isIcon [options]="statuses" [status]="option.isAccepted ? 'accepted' : 'blocked'" />
              </p>
            }
          </lease-panel>
        }
      </div>
    } @else {
      <record-share [page]="page" />
    }
  `,
  styles: `
    p {
      display: flex;
      gap: var(--space-3);
      align-items: center;
      justify-content: space-between;
      margin: 0;
      padding: var(--space-2) 0;
    }
  `,
})
export class RentalViewTransactionsComponent {
  /**
   * A required input throws when it is read before the parent has bound it. Code in this class
   * therefore reads it inside computed signals or the template, not in a plain field initialiser.
   */
  readonly rental = input.required<Lease>();

  private readonly currencyService = inject(CurrencyService);
  private readonly nextInvoiceActionService = inject(RentalNextInvoiceActionService);
  private readonly rentalApi = inject(RentalApi);
  private readonly rentalService = inject(RentalService);

  /**
   * Read once, when the component is created, so a later change of the user's country does not
   * reach this instance. A user without a country counts as American and can see the payment
   * options.
   */
  protected readonly isFromUsa = CountryHelper.isUSA(inject(UserService).user().country ?? 'US');
  /**
   * The loader looks up rentalApi when it is called, not when the field is set. The table actions
   * call reload on this same page object after an invoice is created.
   */
  protected readonly page = new RecordPage({ follows: TransactionEvent.Changed, load: (id) => this.rentalApi.getTransactions(id) });
  /**
   * Puts the rent first and the additional charges after it. Before the record is loaded the
   * result is an empty list, and a lease without rent gives the additional charges alone. With a
   * rent and two additional charges, the panel counts 3.
   */
  protected readonly recurring = computed(() => {
    const { rent, additional = [] } = this.page.record() ?? {};
    return [...(rent ? [rent] : []), ...additional];
  });
  /**
   * May be empty, in which case options yields no entries and the payment panel stays hidden.
   */
  private readonly landlord = computed(() => this.rentalService.getLandlordByRental(this.rental()));

  /**
   * Describes the columns for one recurring charge. The category is the sub-account's name where
   * there is one, otherwise that of the account.
   */
  protected readonly recurringTable: RowTable<RentalRecurring> = {
    columns: [
      { title: $localize`Category`, width: '2fr', text: ({ account, account_sub }) => (account_sub ?? account).name, card: 'title' },
      { title: $localize`Due`, text: (charge) => getDue(charge) },
      { title: $localize`Next invoice`, day: ({ next_date }) => next_date },
      {
        title: $localize`Auto pay`,
        key: 'autopay',
        // Gives no link for a charge without an id, as the form's route needs one, or for a charge
        // that has no auto pay to show. Otherwise the text is the auto pay amount when it is
        // enabled and an invitation to set it up when it is not; both lead to the same form.
        link: (charge) => {
          const { id, autopay, currency } = charge;
          if (!id || !hasAutopay(charge)) return null;
          const text = autopay?.is_enabled ? this.currencyService.getAmount(autopay.amount, currency) : $localize`Set up`;
          return { text, to: RentalAutopayRoute.Form(id) };
        },
      },
      { title: $localize`Amount`, amount: (charge) => charge, card: 'corner' },
    ],
    key: ({ account, account_sub }) => (account_sub ?? account).name,
    actions: (charge) => this.getActions(charge),
  };

  /**
   * Describes the columns for one deposit. The due date falls back to the invoice date when the
   * deposit has no date of its own.
   */
  protected readonly depositTable: RowTable<LeaseViewDeposit> = {
    columns: [
      {
        title: $localize`Status`,
        // The comparison with null matters: a status of 0 still gets its label, whereas a plain
        // truth test would drop it. A deposit without an id shows no status.
        status: ({ id, meta, status }) => (id && status !== null ? TransactionExtendedStatusHelper.getExtendedStatus(status, meta) : null),
        options: extendedTransactionEStatus,
        card: 'line',
      },
      { title: $localize`Due date`, day: ({ date, invoice_date }) => date ?? invoice_date },
      { title: $localize`Category`, width: '2fr', text: ({ account, account_sub }) => (account_sub ?? account).name, card: 'title' },
      { title: $localize`Day paid`, day: ({ paid_at }) => paid_at },
      {
        title: $localize`Total`,
        key: 'deposit-amount',
        // The deposit itself serves as the amount, with its own currency. The line below has to
        // build a new object, because it shows paid instead.
        amount: (deposit) => deposit,
        below: { title: $localize`Paid`, amount: ({ currency, paid }) => ({ amount: paid, currency }) },
        // Speaks up only when the sum held differs from the sum paid. With 500 paid and 300 held
        // the note gives the 300; with 500 for both it is null.
        note: ({ currency, held, paid }) =>
          held === paid ? null : $localize`Held ${this.currencyService.getAmount(held, currency)}:amount:`,
        card: 'corner',
      },
    ],
    // Without an id there is no transaction to open, so the row gets no link.
    link: ({ id }) => (id ? TransactionRoute.Details(id) : null),
    key: () => 'deposit-table',
  };

  /**
   * The keys must match the two words that the template passes as status, accepted and blocked.
   */
  protected readonly statuses = {
    accepted: { text: $localize`Accepted`, color: 'primary', icon: 'ri-checkbox-circle-fill' },
    blocked: { text: $localize`Not accepted by your landlord`, color: 'inactive', icon: 'ri-close-circle-fill' },
  } as const;
  protected readonly acceptedHint = $localize`You can pay with it online.`;
  protected readonly blockedHint = $localize`Your landlord has turned it off.`;
  /**
   * Builds one entry for cards and one for bank accounts, or none while there is no landlord. A
   * refusal of online payments for the lease blocks both at once; otherwise each type is checked
   * against the landlord's own blocked payments. If only cards are blocked there, cards become
   * false and bank accounts stay true. The template adds the condition on the country.
   */
  protected readonly options = computed(() => {
    const landlord = this.landlord();
    const labels = { [PaymentSourceType.Card]: $localize`Cards`, [PaymentSourceType.BankAccount]: $localize`Bank accounts` };
    return [PaymentSourceType.Card, PaymentSourceType.BankAccount].flatMap((type) =>
      landlord
        ? {
            type,
            label: labels[type],
            isAccepted:
              !this.rentalService.refusesOnlinePayments(this.rental()) &&
              !BlockedPaymentMethodHelper.isBlockedStripeConnectPaymentOption(landlord.blocked_payments, type),
          }
        : [],
    );
  });

  /**
   * A charge without an id gets no actions, since both the form link and the invoice call need it.
   * Creating an invoice is offered whenever a rule exists, even one that forbids it: the refusal
   * then gives the reason. An unknown or absent code falls back to the general sentence.
   */
  private getActions(charge: RentalRecurring): Action[] {
    const { id, can_post_next_invoice: rule } = charge;
    if (!id) return [];
    return [
      // On tablets and phones its column is part of a line.
      { label: $localize`Auto pay`, icon: 'ri-refresh-line', link: RentalAutopayRoute.Form(id), isShown: hasAutopay(charge) },
      {
        label: $localize`Create next invoice`,
        icon: 'ri-file-add-line',
        type: 'next-invoice',
        isShown: !!rule,
        refusal: rule?.allowed ? null : (recurringReasonI18n[rule?.code as never] ?? $localize`The next invoice can’t be created now.`),
        // Reloads only after publishNextInvoice has answered with a truthy result, so an invoice
        // that was not created leaves the page as it is.
        run: async () => {
          if (await this.nextInvoiceActionService.publishNextInvoice(id)) this.page.reload();
        },
      },
    ];
  }
}

/**
 * An enabled auto pay counts even when it can no longer be set up, so the tenant can still reach
 * its form. As a const below the class, it may only be used in callbacks that run after the module
 * has been evaluated.
 */
const hasAutopay = ({ autopay, can_setup_autopay }: RentalRecurring): boolean => !!(autopay?.is_enabled || can_setup_autopay);

/**
 * Narrows down step by step: no period means a single charge, no day means the frequency alone.
 * The last day of the month is named in words; another day, such as 5, is appended to the
 * frequency as a number with its suffix.
 */
function getDue({ period, day }: RentalRecurring): string {
  if (!period) return $localize`Once`;
  const often = recurrenceFrequencyLabels[period];
  if (!day) return often;
  return isLastDayOfTheMonth(day) ? $localize`${often}:often:, last day` : `${often}, ${NumberWithSuffixPipe.transform(day)}`;
}
