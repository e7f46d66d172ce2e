/*
 * Checks the limits of the loan form, and the years that the purchase form falls back to.
 */
import { PropertyLoanForm } from './property-loan.form';
import { PropertyPurchaseForm } from './property-purchase.form';

/**
 * Sits right on the limits: the least amount and rate, the longest term. A row that changes one
 * field therefore fails for that field alone.
 */
const loan = { title: 'New roof', total_amount: 0.1, rate: 0.01, start_date: '06/01/2023', term: 88, banker_email: 'laura@hudson.test' };

it.each([
  ['the least and the most', {}, true],
  ['no interest', { rate: 0 }, false],
  ['more than all as interest', { rate: 100.5 }, false],
  ['no period', { term: 0 }, false],
  ['too long a period', { term: 89 }, false],
  ['next to nothing borrowed', { total_amount: 0.05 }, false],
  ['a wrong address', { banker_email: 'laura' }, false],
])('takes a loan with %s: %o → %s', (_what, change, isValid) => {
  const { formGroup } = new PropertyLoanForm();
  formGroup.patchValue({ ...loan, ...change });
  expect(formGroup.valid).toBe(isValid);
});

it('writes a home off over 27.5 years, until somebody says otherwise', () => {
  const { formGroup } = new PropertyPurchaseForm();
  formGroup.controls.depreciable_years_remaining.setValue(12);
  // Resetting must bring back the 27.5, and neither keep the 12 nor leave null.
  formGroup.reset();
  expect(formGroup.value.depreciable_years_remaining).toBe(27.5);
});
