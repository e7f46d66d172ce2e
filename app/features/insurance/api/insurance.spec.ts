/*
 * Pins the insurance rules at their edges: the day a policy ends, the 30 days around that end,
 * which homes and countries qualify, and when the next policy is needed or may begin. The rule
 * functions take today as an argument, so most tables use a fixed 2026-03-10; the helper reads the
 * clock itself, which is why the first test fakes it.
 */
import { TestBed } from '@angular/core/testing';
import { AppConfigService } from '@app/core/config/app-config.service';
import { LeaseStatus } from '@app/features/leases/api/lease';
import { UnitType } from '@app/features/properties/api/unit-terms';
import { DateTime } from '@app/ui/services/dates/date-time';
import { InsuranceAvailabilityService } from './insurance-availability.service';
import { canAddInsurance, canRequestInsurance, earliestStart, neededFrom } from './insurance-rules';
import { InsuranceProvider } from './insurance-terms';
import { InsuranceHelper } from './insurance.helper';

// One minute apart, on both sides of midnight. The instants are in UTC, so the day has to be
// reckoned in UTC as well for the status to flip here.
it.each([
  ['2026-03-10T23:59:00Z', 'active'],
  ['2026-03-11T00:00:00Z', 'expired'],
])('at %s a policy until March 10 is %s', (now, status) => {
  // Replaces `Date` alone; `setTimeout` and the other timers stay real.
  vi.useFakeTimers({ now: new Date(now), toFake: ['Date'] });
  expect(InsuranceHelper.getStatus('2026-03-10')).toBe(status);
  vi.useRealTimers();
});

// Negative days are ends in the past: a policy that ended 10 days ago is as near as one that ends
// in 10.
it.each([
  [10, true],
  [-10, true],
  [31, false],
  [-31, false],
])('an end in %d days is near: %s', (days, isNear) => {
  expect(InsuranceHelper.isComingInsuranceExpire(DateTime.from().addDays(days))).toBe(isNear);
});

it('insures homes, and offers that in the USA alone', () => {
  const { Suite, MobileHome, Parking } = UnitType;
  expect([Suite, MobileHome, Parking, null].map((type) => InsuranceHelper.isAssurantAllowUnitType(type))).toEqual([
    true,
    false,
    false,
    false,
  ]);
  const isAvailable = (insuranceEnable: boolean, country: string) => {
    // `inject` instantiates the test module, after which it can't be configured again, so each of
    // the three calls resets it first.
    TestBed.resetTestingModule().configureTestingModule({ providers: [{ provide: AppConfigService, useValue: { insuranceEnable } }] });
    return TestBed.inject(InsuranceAvailabilityService).isInsuranceAvailable({ country });
  };
  expect([isAvailable(true, 'US'), isAvailable(true, 'CA'), isAvailable(false, 'US')]).toEqual([true, false, false]);
});

/**
 * Exactly 31 days after 2026-03-10, the first end that counts as lasting. One day less,
 * 2026-04-09, no longer blocks a new policy, as the rows below show.
 */
const own = { type: InsuranceProvider.Other, expiration_date: '2026-04-10' };
const bought = { ...own, type: InsuranceProvider.Assurant };

// The expected pair is [may record, may buy]. A lasting policy of another company blocks recording
// but not buying, while one bought here blocks both. The kind of home matters for buying alone,
// and an ended lease rules out both.
it.each([
  ['without a policy', {}, [], [true, true]],
  ['with one of another company', {}, [own], [false, true]],
  ['with one that was bought here', {}, [bought], [false, false]],
  ['thirty days before it ends', {}, [{ ...bought, expiration_date: '2026-04-09' }], [true, true]],
  ['who has the next one, too', {}, [{ ...bought, expiration_date: '2026-04-09' }, bought], [false, false]],
  ['in a mobile home', { insurance_details: { isMobileHome: true } }, [], [true, false]],
  ['for a parking space', { unit: { type: UnitType.Parking } }, [], [true, false]],
  ['after the lease', { lease_status: LeaseStatus.Ended }, [], [false, false]],
])('%s a tenant may record a policy, or buy one: %#', (_when, changes, policies, expected) => {
  // `changes` comes last so that a row overrides the defaults. The cast to `never` lets this
  // partial lease pass as the argument of both functions, whose parameter types differ.
  const rental = { lease_status: LeaseStatus.Active, insurance_details: null, unit: { type: UnitType.Condo }, ...changes } as never;
  expect([canAddInsurance, canRequestInsurance].map((may) => may(rental, policies, '2026-03-10'))).toEqual(expected);
});

const endOn = (type: InsuranceProvider, expiration_date: string | null) => ({ type, expiration_date });
const { Assurant, Other } = InsuranceProvider;

// The dates are [needed, earliest start]. They part where another company's policy ends on
// 2026-03-31: the next one is needed from 04-01, but `earliestStart` skips that policy and gives
// tomorrow, 03-11. An end in the past loses to today, and policies that last, or have no end, add
// no date.
it.each([
  ['without a policy', [], '2026-03-11', '2026-03-11'],
  ['after one that has ended', [endOn(Assurant, '2026-03-01')], '2026-03-11', '2026-03-11'],
  ['after one that was bought here', [endOn(Assurant, '2026-03-01'), endOn(Assurant, '2026-03-31')], '2026-04-01', '2026-04-01'],
  ['after one of another company', [endOn(Other, '2026-03-31')], '2026-04-01', '2026-03-11'],
  ['beside one that lasts', [endOn(Other, '2026-12-31'), endOn(Other, null)], '2026-03-11', '2026-03-11'],
])('%s the next one is needed, and can begin: %#', (_when, policies, needed, earliest) => {
  expect([neededFrom(policies, '2026-03-10'), earliestStart(policies, '2026-03-10')]).toEqual([needed, earliest]);
});
