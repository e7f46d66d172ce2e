import { TestBed } from '@angular/core/testing';
import { AppConfigService } from '@app/core/config/app-config.service';
import { UnitType } from '@app/features/properties/api/unit-terms';
import { DateTime } from '@app/ui/services/dates/date-time';
import { InsuranceAvailabilityService } from './insurance-availability.service';
import { InsuranceHelper } from './insurance.helper';

it.each([
  ['2026-03-10T23:00:00Z', 'active'],
  // Midnight in New York.
  ['2026-03-11T03:59:00Z', 'active'],
  ['2026-03-11T04:00:00Z', 'expired'],
])('at %s a policy until March 10 is %s', (now, status) => {
  vi.useFakeTimers({ now: new Date(now), toFake: ['Date'] });
  expect(InsuranceHelper.getStatus('2026-03-10', 'America/New_York')).toBe(status);
  vi.useRealTimers();
});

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
    TestBed.resetTestingModule().configureTestingModule({ providers: [{ provide: AppConfigService, useValue: { insuranceEnable } }] });
    return TestBed.inject(InsuranceAvailabilityService).isInsuranceAvailable({ country });
  };
  expect([isAvailable(true, 'US'), isAvailable(true, 'CA'), isAvailable(false, 'US')]).toEqual([true, false, false]);
});
