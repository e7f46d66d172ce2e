/*
 * Pins down the rules around a request's status: which request is the active one, how a score
 * fills its bar, when reports can be ordered, when one has expired, what filters are called and
 * where the routes lead. All of it runs on plain objects, with neither the host nor Angular's test
 * bed.
 */
import { ApplicationScreeningHelper } from './application-screening.helper';
import { ScreeningStatus as Status, ScreeningStatusVirtual } from './screening-request';
import { ScreeningConstants, ScreeningPackageType as Type } from './screening-package-type';
import { LandlordScreeningRoute, ScreeningRoute } from './screening-route';
import { ScreeningScoreHelper } from './screening-score.helper';
import { screeningStatusClientOptions } from './screening-status-labels';
import { ScreeningStatusWithExpiredPipe } from './screening.pipes';
import { TenantScreeningRoute } from './tenant-screening-route';

/**
 * The day must have one digit, as it is put after a fixed 0. It serves as the id too, unless two
 * requests share a day and need telling apart.
 */
const request = (status: Status, day = 1, id = day) => ({ id, status, created_at: `2026-03-0${day}T10:00:00+00:00` });

// In the first row the canceled request of day 5 is the newest, yet it is dropped, and day 4 wins
// over day 2.
it.each([
  ['the latest', [request(Status.Ready, 2), request(Status.RequestedTenant, 4), request(Status.Canceled, 5)], 4],
  ['the first of the same moment', [request(Status.Ready, 2, 7), request(Status.Ready, 2, 8)], 7],
  ['one that was canceled by nobody knows whom', [request(Status.CanceledUnknown, 3)], 3],
  ['none of those that came to nothing', [request(Status.Canceled), request(Status.Declined), request(Status.AutoCanceled)], undefined],
  ['none of a list that isn’t there', null, undefined],
])('takes for the active request %s', (_which, requests, id) => {
  expect(ScreeningScoreHelper.getActiveScreening(requests)?.id).toBe(id);
});

// 575 lies 275 above the lowest score, on a scale 550 long. A missing score counts as 0 and must
// not fall below 0 percent.
it.each([
  [575, 50],
  [300, 0],
  [850, 100],
  [undefined, 0],
])('a credit score of %s fills %s percent', (credit_score, percent) => {
  expect(ScreeningScoreHelper.getScorePercent({ meta: { reported: { credit_score } } })).toBe(percent);
});

const { fullCheckPlusPackages } = ScreeningConstants;

// The first and the fourth row differ only in TransUnionCredit: the packages of
// fullCheckPlusPackages don't suffice alone.
it.each([
  ['submitted', [...fullCheckPlusPackages, Type.TransUnionCredit], true],
  ['archived', [Type.TransUnionCredit], false],
  ['submitted', [], false],
  ['submitted', fullCheckPlusPackages, false],
  ['submitted', [Type.CheckrBasic], false],
] as const)('of an application that is %s, with %j: reports can be ordered → %s', (status, requestable_screening_package_types, can) => {
  expect(ApplicationScreeningHelper.canBeScreened({ status, meta: { requestable_screening_package_types } })).toBe(can);
});

it('calls a report expired from that moment on, and nothing else', () => {
  const pipe = new ScreeningStatusWithExpiredPipe();
  // Both lie so far off that the outcome doesn't hang on the day the test runs.
  const [past, future] = ['2020-01-01T00:00:00+00:00', '2999-01-01T00:00:00+00:00'];
  expect(pipe.transform({ status: Status.Ready, expires_at: past })).toBe(ScreeningStatusVirtual.Expired);
  expect(pipe.transform({ status: Status.Ready, expires_at: future })).toBe(Status.Ready);
  // The date alone isn't enough: a canceled request stays canceled, however long ago it ran out.
  expect(pipe.transform({ status: Status.Canceled, expires_at: past })).toBe(Status.Canceled);
});

// toEqual compares the order too, so moving a value within the enums breaks this test.
it('filters by the words of the badges', () => {
  expect(screeningStatusClientOptions.map(({ value }) => value)).toEqual([
    'Pending',
    'In progress',
    'Canceled',
    'Declined',
    'Auto canceled',
    'Verification required',
    'Partially ready',
    'Ready',
    'Expired',
    'No screenings',
  ]);
});

it('leads to screenings by role', () => {
  expect([ScreeningRoute.View(7, 5), LandlordScreeningRoute.Wizard(5), LandlordScreeningRoute.Wizard()]).toEqual([
    '/applications/5/screening/7',
    '/screening/wizard?applicationId=5',
    '/screening/wizard',
  ]);
  // The renter's route names the parameter application_id, the landlord's wizard applicationId.
  expect(TenantScreeningRoute.Verification(7, 5)).toBe('/screening/7/verification?application_id=5');
});
