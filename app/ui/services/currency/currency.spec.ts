/*
 * Tests how CurrencyService writes amounts, chooses the currency and orders its list, with a stub
 * in place of the user's account.
 */
import { TestBed } from '@angular/core/testing';
import { UserService } from '@app/core/user/user.service';
import { CurrencyService } from './currency.service';

/**
 * The empty default stands for an account without a currency, which falls back to dollars.
 */
function setUp(currency = '') {
  TestBed.configureTestingModule({ providers: [{ provide: UserService, useValue: { master: () => ({ currency }) } }] });
  return TestBed.inject(CurrencyService);
}

// Halves go up towards the greater number: 1.005 becomes 1.01, but -1.005 becomes -1.00. An amount
// that rounds to zero loses its minus.
it.each([
  [1234.5, '$1,234.50'],
  [0, '$0.00'],
  [-12, '-$12.00'],
  [-0.001, '$0.00'],
  ['12.345', '$12.35'],
  [1.005, '$1.01'],
  [-1.005, '-$1.00'],
  ['none', '$0.00'],
  ['', '$0.00'],
])('writes %s as %s', (value, text) => {
  expect(setUp().getAmount(value)).toBe(text);
});

it('takes the currency that it is told, else that of the account; the number of an old record means dollars', () => {
  const service = setUp('GBP');
  // '1' is no three-letter code, so it gives dollars and not the pounds of the account.
  expect([service.getAmount(5), service.getAmount(5, 'CAD'), service.getAmount(5, '1')]).toEqual(['£5.00', '$5.00', '$5.00']);
});

it('lists the usual currencies first, and sets a word apart from its amount', () => {
  const service = setUp();
  expect(service.options.slice(0, 3).map(({ key }) => key)).toEqual(['USD', 'CAD', 'GBP']);
  // 'Rp' gets a space after it, as letters would otherwise run into the digits.
  expect(['IDR', '1'].map((code) => service.getSymbol()[code])).toEqual(['Rp ', '$']);
});
