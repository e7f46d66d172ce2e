import { TestBed } from '@angular/core/testing';
import { EntryParamsService } from './entry-params.service';

/** A tab of the browser that was opened with this query. */
function openTab(query = ''): EntryParamsService {
  Object.assign(performance, { getEntriesByType: () => [{ name: `http://app.test/login${query}` }] });
  TestBed.resetTestingModule();
  return TestBed.inject(EntryParamsService);
}

afterEach(() => {
  localStorage.clear();
  vi.useRealTimers();
});

it('keeps what a visitor arrived with for the tab that completes the sign-in, and hands it out once', async () => {
  const first = openTab('?apply_listing_id=5&access_token=secret&utm_source=x');
  expect(await first.getEntryParams()).toEqual({ apply_listing_id: '5', access_token: 'secret' });
  expect(JSON.stringify({ ...localStorage })).not.toContain('secret');

  const second = openTab('?screening_id=7');
  await second.updateEntryParams({ firstName: 'Ann' });
  expect(await second.takeEntryParams()).toEqual({ apply_listing_id: '5', screening_id: '7', firstName: 'Ann' });
  expect(await second.takeEntryParams()).toEqual({});
  expect(await first.takeEntryParams()).toEqual({ access_token: 'secret' });
});

it('forgets them after a day', async () => {
  vi.useFakeTimers();
  await openTab('?profile_id=5').getEntryParams();
  vi.advanceTimersByTime(24 * 60 * 60 * 1000);
  expect(await openTab().getEntryParams()).toEqual({});
});
