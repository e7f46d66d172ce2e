/*
 * Drives the whole calendar page in a browser document: each test opens it at one fixed day with a
 * prepared answer to `GET /calendar/events`, acts by key or click, and reads the texts that
 * appear. `event` and `task` build the records, `open` shows them, and `cell` and `press` act on
 * the grid. Cards load separately from the page, so tests that read one wait with `arrived` first.
 * `ResizeObserver` is stubbed before each test and released after it.
 */
import { EntityType } from '@app/core/model/entity-type';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from '../calendar.lazy-states';
import { type CalendarEvent, CalendarEventType } from '../events/api/calendar-event';
import { eventContentData } from '../events/calendar-event-content';

/**
 * A Wednesday, which the names of the grid cells below rely on.
 */
const DAY = '2027-01-13';
const { Default, DueToday, ExpireToday, NoteOwner, NoteWorkorder } = CalendarEventType;

/**
 * `more` is spread last, so whatever a test passes replaces the defaults, `details` as a whole.
 */
const event = (id: string, more: Partial<CalendarEvent> = {}): CalendarEvent => ({
  id,
  remindable_type: EntityType.UserTodo,
  event_type: Default,
  started_at: DAY,
  is_full_day: true,
  details: { title: id },
  ...more,
});
/**
 * The id doubles as title, so the texts that a test expects are simply the ids it passed.
 */
const task = (id: string, is_resolved = false, more: Partial<CalendarEvent> = {}) =>
  event(id, { task: { id, title: id, is_resolved } as CalendarEvent['task'], ...more });

const open = (list: CalendarEvent[], view = 'month', more = {}) =>
  openScreen(`/calendar?view=${view}&date=${DAY}`, { feature, answers: { 'GET /calendar/events': { list } }, ...more });

/** Cards arrive after the page. */
const arrived = (selector: string) => vi.waitFor(() => expect(document.querySelector(selector)).toBeTruthy());

// The test's browser has none.
beforeEach(
  () =>
    void vi.stubGlobal(
      'ResizeObserver',
      class {
        observe() {}
        disconnect() {}
      },
    ),
);
afterEach(() => void vi.unstubAllGlobals());

const cells = () => [...document.querySelectorAll<HTMLElement>('[role=gridcell]')];
/**
 * Compares only the beginning, because the count of events follows the date in a cell's text. The
 * first match in document order wins.
 */
const cell = (name: string) => cells().find(({ textContent }) => textContent.startsWith(name))!;
/**
 * Goes to whatever has the focus, so a cell must be focused first. It bubbles, so that handlers on
 * surrounding elements hear it too.
 */
const press = (key: string) =>
  document.activeElement!.dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true, cancelable: true }));

it('shows some events of a full day, counts the others, and lists all when it is opened by keyboard', async () => {
  const screen = await open([task('Call', true), ...['a', 'b', 'c'].map((id) => task(id))]);
  // Four events, two labels: the remaining 4 - 2 = 2 are only counted.
  expect(await screen.texts('[data-test=event-label], [data-test=more]')).toEqual(['Call', 'a', '+2 more']);
  expect(await screen.texts('.label.is-resolved')).toEqual(['Call']);

  cell('Tuesday, January 12').focus();
  press('ArrowRight');
  // The texts are dropped; the wait lets the page react to the key before the focus is read.
  await screen.texts();
  expect(document.activeElement?.textContent).toMatch(/^Wednesday, January 13, 4 events/);
  press('Enter');
  await arrived('[data-test=event-title]');
  expect(await screen.texts('[role=dialog] [data-test=event-title]')).toEqual(['Call', 'a', 'b', 'c']);
  press('Escape');
  expect(await screen.texts('[role=dialog]')).toEqual([]);
  // Closing the dialog has to give the focus back to the day it was opened from, or keyboard users
  // lose their place.
  expect(document.activeElement).toBe(cell('Wednesday, January 13'));
  // One request for the whole month, from its first day: neither moving within it nor opening a
  // day asks again.
  expect(screen.sent('GET /calendar/events')).toEqual([{ view: 'month', start_date: '2027-01-01' }]);
});

it('opens the only event of a day for good', async () => {
  const screen = await open([task('Call')]);
  cell('Wednesday, January 13').click();
  await arrived('[data-test=event-title]');
  await screen.click(/^Call/);
  expect(await screen.texts('[role=dialog] [data-test=event-content]')).toEqual(['Jan 13, 2027 Created by Ann Lee']);
});

it('asks for another month once a day of it is chosen', async () => {
  const screen = await open([]);
  cell('Wednesday, January 13').focus();
  // PageDown leads from January 13 to February 13, and ArrowRight on to February 14. Only the
  // first leaves the month, hence two requests in all.
  for (const key of ['PageDown', 'ArrowRight']) {
    press(key);
    await screen.texts();
  }
  expect(document.activeElement?.textContent).toMatch(/^Sunday, February 14, 0 events/);
  expect(screen.sent('GET /calendar/events').map((query) => (query as { start_date: string }).start_date)).toEqual([
    '2027-01-01',
    '2027-02-01',
  ]);
});

it('draws events by the clocks of the account owner, and leaves out a kind that it doesn’t know', async () => {
  const log = vi.spyOn(console, 'error').mockReturnValue();
  // 05:30 UTC on January 14 is 11:30 PM on January 13 at six hours behind UTC, so both the time
  // shown and the day depend on the zone.
  const late = { started_at: '2027-01-14T05:30:00Z', is_full_day: false };
  // The second event pairs a user's task with a kind that has no content here. It must be logged
  // and skipped without taking the first one down.
  const screen = await open([task('Late', false, late), event('New', { event_type: CalendarEventType.Expire5 })], 'week');
  await arrived('[data-test=event-title]');
  expect(await screen.texts('[data-test=event-toggle]')).toEqual(['Late11:30 PM']);
  expect(log).toHaveBeenCalledWith(expect.stringContaining('expire_5'));
  log.mockRestore();
});

// Each row holds the record type, the kind of event, its details, the expected text and the
// expected link, where `undefined` means that there is none.
it.each([
  [
    EntityType.Note,
    NoteOwner,
    { id: 7, name: 'Eva', description: 'Call her', author: 'Ann' },
    'Call her Contact EEva Created by Ann',
    '/users/owners/7/view',
  ],
  [EntityType.Note, NoteWorkorder, { id: 7, name: 'Tap' }, '— Maintenance Tap Created by Ann Lee', '/maintenance/7/view'],
  [EntityType.Workorder, DueToday, { id: 7, title: 'Tap' }, 'Today is a due date for #7 Tap. Created automatically', '/maintenance/7/view'],
  [
    ...([EntityType.UserClientInsurance, ExpireToday, { tenant_id: 7, tenant_name: 'Eva', expiration_date: DAY }] as const),
    ...(['Renters Insurance for tenant Eva expires on Jan 13, 2027! Created automatically', '/users/tenants/7/view'] as const),
  ],
  [EntityType.PropertyInsurance, ExpireToday, {}, 'Property Insurance expires today! Created automatically', undefined],
])('tells of a %s with "%s"', async (remindable_type, event_type, details, text, link) => {
  const screen = await open([event('1', { remindable_type, event_type, details })], 'week');
  await arrived('[data-test=event-title]');
  await screen.click(/expires|due date|Timeline/);
  const [content] = await screen.texts('[data-test=event-content]');
  // White space is removed from both sides, so only the words and their order count, not how the
  // markup separates them.
  expect(content!.replace(/\s/g, '')).toBe(`Jan 13, 2027${text}`.replace(/\s/g, ''));
  // `getAttribute` may give null, which `toBe` would tell apart from the `undefined` of a row
  // without link.
  expect(document.querySelector('[data-test=event-content] a')?.getAttribute('href') ?? undefined).toBe(link);
});

it('offers to load a card again that has not arrived', async () => {
  const content = eventContentData[EntityType.UserTodo]![Default]!;
  // Only the first load fails. Later calls reach the real `componentRef`, which is why trying
  // again succeeds.
  const failing = vi.spyOn(content, 'componentRef').mockRejectedValueOnce(new Error('offline'));
  const screen = await open([task('Call')], 'week');
  expect(await screen.texts('[data-test=event-failed]')).toEqual(['Call Try again']);
  await screen.click('Try again');
  await arrived('[data-test=event-title]');
  expect(await screen.texts('[data-test=event-title]')).toEqual(['Call']);
  failing.mockRestore();
});
