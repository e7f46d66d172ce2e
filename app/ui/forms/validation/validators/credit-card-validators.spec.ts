/*
 * Checks the card validators on plain values, without form controls. The clock stands at the last
 * minute of May 2027, because the expiry check compares with the present.
 */
import { CreditCardValidators } from './credit-card-validators';

describe('CreditCardValidators', () => {
  beforeEach(() => {
    // Months count from 0, so 4 is May. Only `Date` is replaced; timers stay real.
    vi.useFakeTimers({ toFake: ['Date'], now: new Date(2027, 4, 31, 23, 59) });
  });
  afterEach(() => {
    vi.useRealTimers();
  });

  // The 17-digit number passes on its first 16 digits. The two numbers that begin with 62 differ
  // only in the last digit, so they can both pass only where no check digit is asked for.
  it.each([
    ['4242 4242-4242 4242', true],
    ['4242424242424241', false],
    ['42424242424242429', true],
    ['378282246310005', true],
    ['6200000000000005', true],
    ['6200000000000006', true],
    ['9999999999999995', false],
    ['4242 4242 4242 424x', false],
    ['', false],
    [null, false],
  ])('judges the card number %o: %o', (value, valid) => {
    expect(CreditCardValidators.ccNumberValidator(value)).toEqual(valid ? null : { ccNumber: true });
  });

  it.each([
    ['05 / 27', true],
    ['04 / 27', false],
    ['1/2030', true],
    ['12 / 26', false],
    ['13 / 30', false],
    ['00 / 30', false],
    ['12 / ', false],
    ['12 / 9', false],
    ['5', false],
    [undefined, false],
  ])('judges the expiry %o on the last evening of May 2027: %o', (value, valid) => {
    expect(CreditCardValidators.expDateValidator(value)).toEqual(valid ? null : { expDate: true });
  });

  it.each([
    ['12', false],
    ['1 2 ', false],
    ['123', true],
    ['12345', true],
  ])('judges the code %o: %o', (value, valid) => {
    expect(CreditCardValidators.cvcValidator(value)).toEqual(valid ? null : { cvc: true });
  });
});
