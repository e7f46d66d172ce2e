/*
 * Checks `isBeside` against one fixed lease, from June 2026 to June 2027, which each case alters
 * or sets beside other terms.
 */
import { type Lease, LeaseStatus, LeaseType } from '../api/lease';
import { isBeside } from './other-tenants.service';

const { Active, Future, Expired, NotActive } = LeaseStatus;
/**
 * The id is a string while the terms hold a number, so the last case also covers the conversion.
 * The cast allows for leaving out fields that the function does not read.
 */
const other = {
  id: '8',
  lease_status: Active,
  lease_type: LeaseType.Fixed,
  rent_from: '2026-06-01',
  rent_to: '2027-06-01',
  convert_type_after_end: 0,
} as Lease;

// Each row has a name, changes to the other lease, the new terms and the expected answer. The
// terms use the month-first dates of a form.
it.each([
  ['for the same time', {}, { rent_from: '01/01/2027', rent_to: '01/01/2028' }, true],
  ['from the day on which the others leave', {}, { rent_from: '06/01/2027', rent_to: '06/01/2028' }, false],
  ['until the day on which the others come', { lease_status: Future }, { rent_from: '06/01/2025', rent_to: '06/01/2026' }, false],
  ['after the end of one that goes on from month to month', { convert_type_after_end: 1 }, { rent_from: '06/01/2027' }, true],
  [
    'from month to month before the others come',
    { lease_status: Future },
    { rent_from: '01/01/2026', lease_type: LeaseType.MonthToMonth },
    true,
  ],
  ['before its dates are known', {}, {}, true],
  ['beside a draft', { lease_status: NotActive }, { rent_from: '01/01/2027' }, false],
  ['after others have left', { lease_status: Expired }, { rent_from: '01/01/2027' }, false],
  ['anew, by the same lease', {}, { id: 8, rent_from: '01/01/2027' }, false],
])('a home that is let %s: %o, %o → %s', (_when, changes, terms, isInTheWay) => {
  expect(isBeside({ ...other, ...changes }, terms)).toBe(isInTheWay);
});
