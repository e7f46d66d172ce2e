/*
 * Checks the name shown for a bank account: without a bank, in full, and shortened.
 */
import { TestBed } from '@angular/core/testing';
import { StripeConnectCustomerBankService } from './stripe-connect-customer-bank.service';

it.each([
  [undefined, true, 'Unassigned'],
  ['Operating', false, 'First National Bank, Operating | •••• 6789'],
  ['Operating', true, 'First National Bank, | •••• 6789'],
])('names the bank account %s, shortened: %s → %s', (account_name, truncate, name) => {
  // Without an account name there is no bank at all, and the service is given null.
  const bank = account_name && { bank_name: 'First National Bank', account_name, last4: '6789' };
  expect(TestBed.inject(StripeConnectCustomerBankService).getBankName(bank || null, truncate)).toBe(name);
});
