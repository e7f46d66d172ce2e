/*
 * Sets up the shared invoice form for recurring invoices, by adapting the income and expense
 * variants of plain ones. One set starts from scratch or from an existing recurring invoice, the
 * other from a posted transaction whose date it moves on by a month. The second spreads the first
 * and replaces only the clone texts and the lookup, so a change to the first reaches both.
 */
import { inject } from '@angular/core';
import { RecurrenceFrequency } from '@app/core/model/recurrence-frequency';
import { map } from 'rxjs';
import { TransactionAccountSection as Section } from '../../transaction/api/transaction-account';
import { TransactionItemQuery } from '../../transaction/api/transaction-queries';
import { TransactionApi } from '../../transaction/api/transaction.api';
import type { InvoiceVariant, InvoiceVariants } from '../../transaction/form/invoice-variant';
import { invoices } from '../../transaction/form/invoice-variants';
import { dueDayOf, nextDate } from '../api/recurrence-dates';
import { RecurringApi } from '../api/recurring.api';
import { RecurringItemQuery } from '../api/recurring-queries';
import { RecurringRoute, recurringList } from '../api/recurring-route';

/**
 * Own settings follow the spread and so win over those of the plain variant. The general section
 * takes its account from the second section of that variant, so the order of sections there
 * matters; without a second one, the account is undefined.
 */
const variant = (like: InvoiceVariant, page: InvoiceVariant['page'], own: Section, general: Section): InvoiceVariant => ({
  ...like,
  page,
  sections: [
    { section: own, api: RecurringApi },
    { section: general, api: RecurringApi, isGeneral: true, account: like.sections[1]?.account },
  ],
  fields: ['is_public', 'recurrence'],
  details: 150,
});

const { Frequency1month } = RecurrenceFrequency;

/** What posts the same invoice again and again. */
export const recurringInvoices: InvoiceVariants = {
  income: variant(
    invoices.income,
    {
      heading: $localize`Recurring income`,
      crumb: $localize`Income`,
      hint: $localize`An invoice that comes again by itself, such as for a parking space.`,
    },
    Section.PropertyIncome,
    Section.GeneralIncome,
  ),
  expense: variant(
    invoices.expense,
    {
      heading: $localize`Recurring expense`,
      crumb: $localize`Expense`,
      hint: $localize`What you owe somebody again and again, such as for cleaning.`,
    },
    Section.PropertyExpense,
    Section.GeneralExpense,
  ),
  clone: { heading: $localize`Recurring clone`, hint: $localize`A recurring invoice like the one you came from.` },
  // Injects when called, so it needs an injection context; the function it returns can run later
  // without one.
  find: () => {
    const recurringApi = inject(RecurringApi);
    return (id) => recurringApi.getItem(id, new RecurringItemQuery());
  },
  done: $localize`Recurring invoice has been created`,
  list: recurringList,
  link: RecurringRoute.Details,
};

/** Goes on from an invoice that is there: the next one is due a month after it. */
export const repeatedInvoices: InvoiceVariants = {
  ...recurringInvoices,
  clone: {
    heading: $localize`Make recurring`,
    hint: $localize`The invoice that you came from comes again by itself.`,
    isNamed: true,
  },
  find: () => {
    const transactionApi = inject(TransactionApi);
    return (id) =>
      transactionApi.getItem(id, new TransactionItemQuery()).pipe(
        map((transaction) => {
          // Keeps the year, month and day and drops any time behind them, as the date helpers work
          // with plain days.
          const day = transaction.date.slice(0, 10);
          // An invoice of 2026-01-29 counts as due on the last day, so the first new one is due on
          // 2026-02-28. The end is emptied for the user to fill in.
          return { ...transaction, start_date: nextDate(day, dueDayOf(Frequency1month, day), Frequency1month), end_date: null };
        }),
      );
  },
};
