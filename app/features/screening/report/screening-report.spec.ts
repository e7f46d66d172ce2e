/*
 * Checks the helpers behind the report with small hand-made data and without rendering anything.
 * The cases sit mostly at the edges: limits of a rank, the turn of a year, and missing parts of a
 * name or address.
 */
import { ScreeningCriminalReportHelper, ScreeningRequestConsumerHelper } from './background-report.helper';
import { ScreeningCreditReportHelper } from './credit-report.helper';
import { getPaymentYears } from './payment-dates';
import { ScreeningReportHelper } from '../api/screening-report.helper';

// Blanks around the code are ignored, but the longer form with four more digits doesn't match.
it.each([
  ['33012', true],
  [' 33012 ', true],
  ['33171', false],
  ['33012-1234', false],
  ['', false],
  [undefined, false],
])('the ZIP code %j lies in Miami-Dade County → %s', (zip, is) => {
  expect(ScreeningReportHelper.isMiamiDadeCounty({ zip })).toBe(is);
});

it('shows payments month by month, also back from a 31st', () => {
  // Fourteen codes back from March 2024: three fall in 2024, the other eleven run from December
  // down to February 2023.
  const years = getPaymentYears('12345X1111111Z', '2024-03-31');
  expect(years.map(({ year, paymentPatterns }) => [year, paymentPatterns.length])).toEqual([
    [2024, 3],
    [2023, 11],
  ]);
  expect(years[0]!.paymentPatterns.map(({ month, value }) => [month, value])).toEqual([
    ['Mar', 'OK'],
    ['Feb', '30'],
    ['Jan', '60'],
  ]);
  // `Z` has no entry in the table of codes, so only the month remains.
  expect(years[1]!.paymentPatterns.at(-1)).toEqual({ month: 'Feb' });
  // January has the month index 0 and must stay in its own year.
  expect(getPaymentYears('1', '2024-01-01')).toEqual([{ year: 2024, paymentPatterns: [{ month: 'Jan', value: 'OK', color: 'green' }] }]);
});

it('adds amounts that arrive as texts', () => {
  expect(ScreeningCreditReportHelper.getTotal([{ BalanceAmount: '120' }, { BalanceAmount: 30 }, {}], 'BalanceAmount')).toBe(150);
});

it.each([
  [300, 'bad'],
  [579, 'bad'],
  [580, 'fair'],
  [670, 'good'],
  [740, 'very_good'],
  [850, 'excellent'],
])('a score of %i is %s', (score, rank) => {
  expect(ScreeningCreditReportHelper.getRank(score)).toBe(rank);
});

it('writes addresses and names as people do', () => {
  // Works detached from the class, because the method doesn't use `this`.
  const { getAddresses } = ScreeningCreditReportHelper;
  // The previous address comes first here, so the test also proves the sorting.
  const [first] = getAddresses([
    { StreetAddress: '7 MILL ROAD', City: 'TROY', State: 'NY', Status: 'Previous' as never },
    { StreetAddress: '123 MAIN ST', City: 'MIAMI', State: 'FL', PostalCode: '33012', Status: 'Current' as never },
  ]);
  expect(first!.text).toBe('123 Main St, Miami, FL, 33012');
  const found = {
    trans_union_credit_report: { RequestedConsumer: { LastName: 'Brooks', Address: { Region: 'FL', PostalCode: '33012' } } },
  };
  expect([ScreeningRequestConsumerHelper.getName(found), ScreeningRequestConsumerHelper.getAddress(found)]).toEqual(['Brooks', 'FL 33012']);
  // An address object without content gives null, not an empty text.
  expect(ScreeningRequestConsumerHelper.getAddress({ trans_union_credit_report: { RequestedConsumer: { Address: {} } } })).toBeNull();
  expect(ScreeningCriminalReportHelper.getCriminalFormattedAddress({ streetOne: '1 Oak', city: 'Troy', stateOrProvince: 'NY' })).toBe(
    '1 Oak Troy, NY',
  );
});
