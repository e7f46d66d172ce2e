/*
 * Checks the body that creating a request posts, against a stubbed HTTP host, and how many posting
 * offsets each recurring frequency offers.
 */
import { TestBed } from '@angular/core/testing';
import { API, setUpCoreHttp } from '@app/core/testing/core-http-testing';
import { MaintenanceApi } from './maintenance.api';
import { RecurringRequestFrequency as Frequency } from './maintenance-recurring';
import { MaintenanceRecurringHelper } from './maintenance-recurring-labels';

it('sends the first day without its time, and files by their ids', () => {
  const { host } = setUpCoreHttp();
  const api = TestBed.inject(MaintenanceApi);
  // No answer is ever flushed, so the promise stays pending and is marked void instead of awaited,
  // which would hang the test.
  void api.create({ title: 'Tap drips', initiated_at: '12/24/2026 18:30', files: [{ id: 7 }], video: { id: 8 } });
  const { body } = host.expectOne({ method: 'POST', url: `${API}/maintenances` }).request;
  // Of 12/24/2026 18:30 only 2026-12-24 is left, and the numeric ids 7 and 8 become strings in the
  // relationships.
  expect(body.data).toEqual({
    type: 'maintenance_request',
    attributes: { title: 'Tap drips', initiated_at: '2026-12-24' },
    relationships: { files: { data: [{ type: 'file', id: '7' }] }, video: { data: { type: 'file', id: '8' } } },
  });
});

it.each([
  [Frequency.Weekly, 2],
  [Frequency.TwoWeekly, 3],
  [Frequency.Monthly, 5],
  [Frequency.EveryTwoMonth, 6],
])('a series of frequency %i can post %i days before at most', (frequency, count) => {
  expect(MaintenanceRecurringHelper.getRecurringOptions(frequency)).toHaveLength(count);
});
