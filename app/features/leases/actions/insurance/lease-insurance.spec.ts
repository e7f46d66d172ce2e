/*
 * Checks the rules of the insurance helper on plain objects, with no Angular set up. The tables
 * cover the status of a lease, whether the insurer knows enough about the home, and which fault of
 * an interested party is reported.
 */
import { DwellingType } from '@app/features/insurance/api/insurance-terms';
import type { LeaseInsuranceDetails } from '../../api/lease';
import { LeaseInsuranceHelper } from './lease-insurance.helper';

/**
 * Has the two flags that the status depends on; the id is there for the shape.
 */
const roommate = (is_insurance_required: boolean, has_insurance: boolean) => ({ is_insurance_required, meta: { id: '1', has_insurance } });

// In the last row the uninsured tenant isn't required to be insured, so they don't hold back
// "active".
it.each([
  ['nobody has to be insured', [roommate(false, false)], null],
  ['somebody is still missing', [roommate(true, true), roommate(true, false)], 'pending'],
  ['all who have to are insured', [roommate(true, true), roommate(false, false)], 'active'],
])('%s', (_what, roommates, status) => {
  expect(LeaseInsuranceHelper.getInsuranceStatus(roommates)).toBe(status);
});

// Null means not yet answered, while false is an answer and suffices. The state picks the
// question: AL needs the walls, TX needs the mobile home answer, and that for a single family home
// alone.
it.each<[Partial<LeaseInsuranceDetails>, boolean]>([
  [{ lossPayee: { state: 'AL' }, constructionTypeMasonry: null }, false],
  [{ lossPayee: { state: 'AL' }, constructionTypeMasonry: false }, true],
  [{ lossPayee: { state: 'TX' }, dwellingType: DwellingType.SingleFamily, isMobileHome: null }, false],
  [{ lossPayee: { state: 'TX' }, dwellingType: DwellingType.SingleFamily, isMobileHome: false }, true],
  [{ lossPayee: { state: 'TX' }, dwellingType: DwellingType.Apartment }, true],
])('the insurer knows enough of %o: %s', (details, isEnough) => {
  expect(LeaseInsuranceHelper.hasPropertyInsurance(details)).toBe(isEnough);
});

const payee = { name: 'Reed', address1: '1 Oak St', city: 'Austin', state: 'TX', zip: '78701', country: 'US' };
/**
 * One character over the limit of 50.
 */
const long = 'x'.repeat(51);

// Each row changes a valid party. In the second both fields are too long but the name alone is
// reported, which pins down that the first fault wins.
it.each([
  [{}, undefined],
  [{ name: long, address1: long }, { name: ['May not be greater than 50 characters.'] }],
  [{ address1: long }, { address1: ['May not be greater than 50 characters.'] }],
  [{ zip: '' }, { address1: ['Wrong address (required city, state, zip, country)'] }],
  [{ country: 'CA', state: 'ON' }, { address1: ['Address is not valid. Only US address allowed.'] }],
])('a policy can name a party with %o: %o', (changes, errors) => {
  expect(LeaseInsuranceHelper.getInsuranceLossPayeeError({ ...payee, ...changes })).toEqual(errors);
});
