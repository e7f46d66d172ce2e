import { sum } from '@app/core/model/money';
import { NotificationGroupKey } from '@app/features/account-settings/api/notification-group-key';
import { TransactionRoute } from '@app/features/accounting/transaction/api/transaction-route';
import { PaymentSourceType } from '@app/features/payments/api/payment-source-type';
import { PaymentStatus } from '@app/features/payments/api/payment-status';
import type { Work } from '../../core/work';
import type { TransactionRow } from '../accounting/rows';
import { mailNews } from '../feed/feed';
import { homeFor, tenantFor } from '../feed/hidden-names';
import { accountName, moneyText } from '../feed/texts';
import { homeOf } from '../properties/properties';
import { DISPUTE_FEE, type DisputeRow } from './disputes';

const section = 'accounting';

/** "invoice #9800", or "invoices #9800, #9801". */
export const invoicesText = (ids: readonly number[]): string => {
  const numbers = [...new Set(ids)].map((id) => `#${id}`);
  return `invoice${numbers.length === 1 ? '' : 's'} ${numbers.join(', ')}`;
};

type Amounts = readonly { readonly amount: number }[];

interface Money {
  /** It had not been paid out yet. */
  readonly kept: Amounts;
  /** From the bank that has it. */
  readonly takenBack: Amounts;
  /** That bank is deleted, and there is no other. */
  readonly gone: Amounts;
}

export function tellDispute(
  work: Work,
  { amount, currency, payer_id, user_id: accountId }: DisputeRow,
  invoices: readonly TransactionRow[],
  { gone, kept, takenBack }: Money,
): void {
  const [first] = invoices as [TransactionRow];
  const money = (amounts: Amounts) => moneyText(sum(amounts.map((each) => each.amount)), currency);
  const home = homeOf(first, work.store);
  const property_id = first.accountId === accountId ? first.property_id : null;
  mailNews(work, { accountId, section, property_id }, NotificationGroupKey.Payments, (reader) => {
    const payer = tenantFor(reader, accountName(payer_id, work.store));
    return {
      subject: `${payer} disputes a card payment of ${moneyText(amount, currency)}${home && `: ${homeFor(reader, home)}`}`,
      text: [
        `It was for ${invoicesText(invoices.map(({ id }) => id))}. The bank of the card has taken the money back.`,
        ...(kept.length ? [`${money(kept)} had not been paid out to you yet. We keep that.`] : []),
        ...(takenBack.length ? [`${money(takenBack)} was paid out to you. We take that back from your bank account.`] : []),
        ...(gone.length
          ? [`${money(gone)} was paid out to a bank account that you have deleted since. We have to charge you for it.`]
          : []),
        `There is a fee of ${moneyText(DISPUTE_FEE, 'USD')} for it.`,
        'Our support team answers your questions.',
      ].join('\n'),
      link: TransactionRoute.Details(first.id),
    };
  });
}

export const disputedText = ({ id }: TransactionRow): string => `Disputed payment for invoice #${id}`;
export const bouncedText = (invoice: TransactionRow | undefined): string =>
  `A payment${invoice ? ` for invoice #${invoice.id}` : ''} had been paid out to you, and has bounced`;

interface Charged {
  readonly accountId: number;
  readonly amount: number;
  readonly currency: string;
  readonly status: PaymentStatus;
  /** "Disputed payment for invoice #9800" */
  readonly what: string;
  /** By which the books say so, or the one that it was about. */
  readonly invoice: Pick<TransactionRow, 'id' | 'property_id'> | undefined;
}

/** Nobody of the account was there when it was taken. */
export function tellCharge(
  work: Work,
  { last4, type }: { readonly last4: string; readonly type: PaymentSourceType },
  { accountId, amount, currency, invoice, status, what }: Charged,
): void {
  const source = `your ${type === PaymentSourceType.Card ? 'card' : 'bank account'} •••• ${last4}`;
  mailNews(work, { accountId, section, property_id: invoice?.property_id }, NotificationGroupKey.Payments, {
    subject: `We have charged ${moneyText(amount, currency)} to ${source}`,
    text: [
      `What it is for: ${what}`,
      ...(status === PaymentStatus.Pending ? ['Your bank needs some days for it.'] : []),
      'Our support team answers your questions.',
    ].join('\n'),
    link: invoice ? TransactionRoute.Details(invoice.id) : TransactionRoute.List,
  });
}
