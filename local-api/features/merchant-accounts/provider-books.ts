/*
 * Builds two books of title and text rows for the payment provider, one of bank sources and one of
 * payouts. Each copies the stored rows into a new array before reversing it, so the last one comes
 * first and the store keeps its order.
 */
import { userTable } from '../../core/user';
import { providerBook } from '../payment-provider/provider-book.part';
import { customerSources, isBank } from '../payments/customer-sources';
import { payouts } from './payout-rows';

export const banksBook = providerBook('Banks', ({ store }) =>
  [...store.all(customerSources)]
    .filter(isBank)
    .reverse()
    .map(({ details, last4, setup, userId }) => ({
      title: `${details.bank_name} •••• ${last4}: ${setup.status.replace(/_/g, ' ')}`,
      text: store.find(userTable, userId)?.email ?? '',
    })),
);

export const payoutsBook = providerBook('Payouts', ({ store }) =>
  [...store.all(payouts)].reverse().map(({ currency, amount, status, source, payment_id, created_at }) => ({
    title: `${currency} ${amount.toFixed(2)}: ${status.replace(/_/g, ' ')}`,
    text: `Payment #${payment_id}${source ? `, ${source.bank_name} •••• ${source.last4}` : ''}, ${created_at} UTC`,
  })),
);
