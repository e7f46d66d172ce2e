/*
 * Tests leads mostly from the outside: a screen is opened on a local host, used by its labels, and
 * judged by its texts, its address and the requests it has sent. Those tests lean on the data of
 * that host, such as leads 1 and 3. The rest call the action service, groupByDay and partnerFacts
 * directly, where single values matter more than a screen.
 */
import { TestBed } from '@angular/core/testing';
import { localHost } from '@app/core/testing/local-host';
import { ButtonHarness } from '@app/ui/buttons/testing/button.harness';
import { MenuHarness } from '@app/ui/display/menu/testing/menu.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { NotifyService } from '@app/ui/notify/notify.service';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { openScreen } from '@app/ui/testing/open-screen';
import { LeadItemApi } from './api/lead-item.api';
import { LeadStatus } from './api/lead-terms';
import { LeadActionService } from './lead-action.service';
import { feature } from './leads.lazy-states';
import { partnerFacts } from './view/partner-facts';
import { groupByDay } from './view/timeline-days';

const features = [
  ...['accounts', 'applications', 'calendar', 'contacts', 'files', 'leads', 'leases', 'listings', 'messenger', 'properties'],
  ...['screenings', 'team', 'timeline'],
];

/**
 * Opens a path as a property manager's account, 'pm', unless a test names another.
 */
const open = async (path: string, account = 'pm') => openScreen(path, { feature, host: await localHost(features.slice(1), account) });

it.each([
  ['pm', ['Status', 'Listing', 'Category', 'Source', 'Type']],
  // Nobody but managers meets owners.
  ['landlord', ['Status', 'Listing', 'Source', 'Type']],
])('offers %s the filters that make sense', async (account, filters) => {
  const screen = await open('/leads', account);
  const bar = (await screen.texts('filter')).join(' ');
  // Keeps the expected names that the bar contains, so a failure shows which one is absent. A
  // filter too many would pass unnoticed, which is why Category is checked by itself below.
  expect(filters.filter((name) => bar.includes(name))).toEqual(filters);
  expect(bar.includes('Category')).toBe(filters.includes('Category'));
});

it('writes down somebody with one way to reach them, and goes on to their page', async () => {
  const screen = await open('/leads/add');
  const field = (label: string) => screen.get(InputHarness.with({ label }));
  await (await field('Full name')).setValue('Ada Wolf');
  await screen.click('Add');
  // A name alone is not enough: while the email is blank the phone is required, so the first click
  // leaves the page where it is.
  expect(screen.url).toBe('/leads/add');
  await (await field('Email')).setValue('ada@mail.test');
  await screen.click('Add');
  // The id is given out on creation, so only the shape of the address can be checked.
  expect(screen.url).toMatch(/^\/leads\/\d+\/view$/);
  expect(await screen.texts('lead-view-main h1')).toEqual(['Ada Wolf']);
});

it.each([
  ['Log a meeting', 'Create'],
  ['Add note', 'Create'],
])('"%s" waits for an entry', async (step, create) => {
  const screen = await open('/leads/1/view');
  await screen.click(step);
  const button = await screen.get(ButtonHarness.with({ name: create }));
  // Checked before and after typing, so that a button which is always disabled, or never, fails
  // the test.
  expect(await button.isDisabled()).toBe(true);
  await (await screen.get(InputHarness.with({ label: 'Add some details' }))).setValue('Liked the garden');
  expect(await button.isDisabled()).toBe(false);
});

it('closes a lead as one that is cold: its next steps are over, its history stays', async () => {
  const screen = await open('/leads/1/view');
  // Counted beforehand, because the change of status itself adds one entry to the timeline.
  const before = (await screen.texts('lead-timeline-entry')).length;
  const [menu] = await screen.all(MenuHarness.with({ ancestor: '.view-head' }));
  await menu!.choose('Closed');
  // The order counts as well: the status is sent first, and the type follows in a request of its
  // own.
  expect(screen.sent('PATCH /leads/1')).toEqual([{ status: 'closed' }, { type: 'cold' }]);
  expect(await screen.texts('lead-view-main p')).toEqual(['Closed Cold, tenant']);
  expect([...document.querySelectorAll<HTMLButtonElement>('lead-view-steps button')].every(({ disabled }) => disabled)).toBe(true);
  expect((await screen.texts('lead-timeline-entry')).length).toBe(before + 1);
});

// The last column is the number of success notices. It is 1 when the type follows the status, and
// 0 when changing the type is rejected; the method resolves to true in both cases.
it.each([
  ['tells once that it is closed', async () => ({}), 1],
  ['shows a status that has changed, whatever becomes of the rest', () => Promise.reject(new Error('offline')), 0],
])('%s', async (_what, changeType, notices) => {
  const success = vi.fn();
  const changeStatus = vi.fn(async () => ({}));
  TestBed.configureTestingModule({
    providers: [
      { provide: LeadItemApi, useValue: { changeStatus, changeType } },
      { provide: NotifyService, useValue: { success } },
      { provide: ConfirmActionService, useValue: {} },
    ],
  });
  expect(await TestBed.inject(LeadActionService).changeStatus({ id: 1 }, LeadStatus.Closed)).toBe(true);
  // Compares all calls at once, so a second change of status would fail here just as a wrong id
  // would.
  expect([changeStatus.mock.calls, success.mock.calls.length]).toEqual([[[1, 'closed']], notices]);
});

it('shows what strangers have typed as it was written', async () => {
  const screen = await open('/leads/3/view');
  // The tags must turn up as readable characters. Had they been taken as markup, they would be
  // gone from the text, and the next check would find an image in the timeline.
  expect((await screen.texts('[data-test=message]')).join()).toContain('<b>Two adults</b>, <img src="x" onerror="alert(1)">');
  expect(document.querySelector('lead-timeline img[src=x]')).toBeNull();
});

it('groups entries by the days of the account, the newest first', () => {
  // New York is five hours behind UTC in December. 04:30 is thus 23:30 on the 23rd, while 05:30
  // and 15:00 are 00:30 and 10:00 on the 24th, which makes two entries for one day and one for the
  // other.
  const entries = ['2026-12-24 04:30:00', '2026-12-24 15:00:00', '2026-12-24 05:30:00'].map((created_at) => ({ created_at }));
  const days = groupByDay(entries, 'America/New_York');
  expect(days.map(({ date, entries: own }) => [date, own.length])).toEqual([
    ['2026-12-24', 2],
    ['2026-12-23', 1],
  ]);
});

// Pairs a message with the lines it should yield. An income of '84000' is written as money, while
// 'about 50k' stays as typed; a weight of 1 takes the singular; an empty date yields no line at
// all.
it.each([
  [{ credit_score_max: 760 }, ['Credit score: 760']],
  [{ income: '84000' }, ['Yearly income: $84,000']],
  [{ income: 'about 50k' }, ['Yearly income: about 50k']],
  [
    {
      pet_details: [
        { type: 'Cat', weight: 1 },
        { type: 'Dog', weight: 30 },
      ],
    },
    ['Pets details: Cat, 1 pound; Dog, 30 pounds'],
  ],
  [{ move_in_date: '', comments: 'Hello' }, ['Message: Hello']],
  [{ moving_date: '2027-01-15' }, ['Preferred move in date: Friday, Jan 15th']],
])('tells of %j what is there', (message, lines) => {
  expect(partnerFacts(message).map(({ label, value }) => `${label}: ${value}`)).toEqual(lines);
});
