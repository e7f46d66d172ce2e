import { paymentMethodI18n } from '@app/features/accounting/transaction/api/payment-method-labels';
import { PaymentStatus } from '@app/features/payments/api/payment-status';
import { escapeHtml } from '@app/ui/services/text/escape-html';
import { DateTime } from 'luxon';
import type { Call } from '../../core/call';
import { routes } from '../../core/feature';
import { figuresOf, refundsOf } from './figures';
import { invoiceOf, payments } from './payments';
import { section, transactions } from './transactions';

const amountIn = (currency: string) => (amount: number) => amount.toLocaleString('en-US', { style: 'currency', currency });

const dayOf = (date: string): string => DateTime.fromISO(date).toFormat('MMMM d, yyyy');

/** Whatever has not arrived, or went back to its payer, is no receipt. */
const unpaid: Partial<Record<PaymentStatus, { title: string; text: string }>> = {
  [PaymentStatus.Pending]: { title: 'Payment on its way', text: 'The money has not arrived yet' },
  [PaymentStatus.Failed]: { title: 'Failed payment', text: 'Refused by the bank. No money has arrived' },
  [PaymentStatus.Cancelled]: { title: 'Cancelled payment', text: 'Cancelled before it arrived. No money was taken' },
  [PaymentStatus.Disputed]: { title: 'Disputed payment', text: 'Taken back by the bank of the payer' },
};

/** To be printed or handed over. It opens inside the application, so it holds no script, and texts from outside stay texts. */
function receipt(call: Call): string {
  const payment = call.row(payments);
  const transaction = invoiceOf(payment, call);
  const { client, status, user } = call.record(payments, payment, ['client', 'user']);
  const landlord = user!.name;
  const isPaidOut = call.record(transactions, transaction).user_payer_id === payment.accountId;
  const contact = client?.name;
  const told = amountIn(transaction.currency);
  const back = refundsOf(payment, call.store).map(({ amount, date }) => `${told(amount)} on ${dayOf(date)}`);
  const refunded = call.store.find(payments, payment.refund_of);
  const method = [payment.method && paymentMethodI18n[payment.method], payment.method_details].filter(Boolean).join(', ');
  const missing = unpaid[status];
  const facts = {
    Status: missing?.text,
    [missing ? 'From' : 'Paid by']: isPaidOut !== payment.is_refund ? landlord : contact,
    [missing ? 'To' : 'Paid to']: isPaidOut !== payment.is_refund ? contact : landlord,
    Date: dayOf(payment.date),
    Method: method,
    Refunded: back.join('\n'),
    'Refund of': refunded && `${told(refunded.amount)}, paid on ${dayOf(refunded.date)}`,
    Invoice: `#${transaction.id}`,
    Description: payment.details,
    'Left to pay': told(figuresOf(transaction, call.store).balance),
  };
  const title = missing?.title ?? (payment.is_refund ? 'Refund' : 'Receipt');
  const rows = Object.entries(facts).map(([name, text]) => (text ? `<dt>${name}</dt><dd>${escapeHtml(text)}</dd>` : ''));
  call.answerHeaders['content-type'] = 'text/html; charset=utf-8';
  return `<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8">
    <title>${title} for invoice #${transaction.id}</title>
    <meta name="viewport" content="width=device-width, initial-scale=1">
    <style>
      body { max-width: 560px; margin: 0 auto; padding: 48px 24px; color: #334e68; font: 16px/1.5 Inter, system-ui, sans-serif; }
      header { color: #102a43; font-weight: 600; overflow-wrap: anywhere; }
      h1 { margin: 32px 0 0; color: #102a43; font-size: 24px; }
      p { margin: 4px 0 24px; color: #102a43; font-size: 40px; font-weight: 600; }
      dl { display: grid; grid-template-columns: max-content 1fr; margin: 0; border-top: 1px solid #dae2ec; }
      dt, dd { margin: 0; padding: 12px 24px 12px 0; border-bottom: 1px solid #dae2ec; }
      dt { color: #486581; }
      dd { overflow-wrap: anywhere; white-space: pre-line; }
    </style>
  </head>
  <body>
    <header>${escapeHtml(landlord)}</header>
    <h1>${title}</h1>
    <p>${told(payment.amount)}</p>
    <dl>${rows.join('')}</dl>
  </body>
</html>`;
}

export const receiptRoutes = routes((api) => api.get('/payments/:id/print', { section }, receipt));
