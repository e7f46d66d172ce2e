/*
 * Checks how the chosen organization outlives a page load within a tab. Each load sets
 * window.company, builds a fresh service and lets it take up what session storage holds; the
 * collaborators are mocks, so nothing is counted, broadcast or navigated.
 */
import { TestBed } from '@angular/core/testing';
import { AppChannel, BroadcastChannelService } from '@app/core/broadcast/broadcast-channel.service';
import { CounterService } from '@app/core/counters/counter.service';
import { PageLocationService } from '@app/core/http/page-location.service';
import { Company } from '@frontend/global/company/company';
import { CompanyFilterService } from './company-filter.service';

const organizations = Object.fromEntries(['keystead', 'dormly'].map((id) => [id, { host: id, name: id, short_name: id }]));
const counters = { loadCounters: vi.fn() };
const channels = { postMessage: vi.fn() };
const page = { assign: vi.fn() };

/** A page load in the same tab. */
async function load(id: string): Promise<CompanyFilterService> {
  // Has to come before the injection below: the service reads window.company while its fields are
  // set up.
  window.company = new Company(id, organizations);
  // The reset drops the previous service instance but leaves session storage alone, which is what
  // a reload in the same tab does.
  TestBed.resetTestingModule().configureTestingModule({
    providers: [
      { provide: CounterService, useValue: counters },
      { provide: BroadcastChannelService, useValue: channels },
      { provide: PageLocationService, useValue: page },
    ],
  });
  const filter = TestBed.inject(CompanyFilterService);
  await filter.initCompany();
  return filter;
}

it('keeps the chosen organization for the tab, and starts the page again with it', async () => {
  const filter = await load('keystead');
  expect(filter.companyFilter.id).toBe('keystead');
  await filter.setCompany(new Company('dormly', organizations));
  expect(counters.loadCounters).toHaveBeenCalledWith({ organization: 'dormly' });
  expect(channels.postMessage).toHaveBeenCalledWith(AppChannel.Organization, { organization: 'dormly' });
  expect(page.assign).toHaveBeenCalledWith('/');
  // The page still belongs to keystead, so dormly can only come from the stored choice.
  expect((await load('keystead')).companyFilter.id).toBe('dormly');
});

// On dormly's page the stored keystead is not even read, because initCompany returns early there.
// On keystead's page the stored id "gone" is read, fails isValidCompany and leaves keystead in
// place.
it.each([
  ['another organization has a page of its own', 'dormly', 'keystead', 'dormly'],
  ['the chosen one is gone', 'keystead', 'gone', 'keystead'],
])("takes the page's organization when %s", async (_why, host, stored, id) => {
  sessionStorage.setItem(CompanyFilterService.SSKey, JSON.stringify(stored));
  expect((await load(host)).companyFilter.id).toBe(id);
});
