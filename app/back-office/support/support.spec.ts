/*
 * Drives the support screens against a local host and checks what staff get to see and do. The
 * screen tests open a path, act through clicks and harnesses, and read the texts back. The
 * deletion test also wraps the host's answers to force a certain order of events, while the
 * schedule cases at the end need no screen, only a fixed date.
 */
import { TestBed } from '@angular/core/testing';
import { SocketService } from '@app/core/realtime/socket.service';
import { localHost } from '@app/core/testing/local-host';
import { UserService } from '@app/core/user/user.service';
import { MenuHarness } from '@app/ui/display/menu/testing/menu.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { EditorHarness } from '@app/ui/forms/rich-text/testing/editor.harness';
import { SelectHarness } from '@app/ui/forms/select/testing/select.harness';
import { FilterStorageService } from '@app/ui/lists/filter/filter-storage.service';
import { ConfirmHarness } from '@app/ui/modal/testing/confirm.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { TimeFormat } from '@app/ui/services/dates/date-formats.options';
import { Subject } from 'rxjs';
import { TicketScheduleHelper, TicketScheduleOptionHelper } from './api/ticket-schedule.helper';
import { feature } from './support.lazy-states';

// The test browser has no layout, which the editor asks for when it scrolls to the cursor.
Object.assign(Range.prototype, { getClientRects: () => [], getBoundingClientRect: () => new DOMRect() });

const features = ['support', 'files', 'staff-users', 'timeline', 'contacts', 'counters'];
const open = async (path: string, who = 'support') => openScreen(path, { feature, host: await localHost(features, who) });

it('has a column for each status, and shows who waits', async () => {
  const screen = await open('/ticket');
  // The order of the columns counts. Only the first heading is compared with its number, so the
  // numbers of the others may change without breaking this test.
  expect(await screen.texts('.board-column h2')).toEqual([
    'New (25)',
    expect.stringMatching(/^To do/),
    expect.stringMatching(/^In review/),
    expect.stringMatching(/^Unresolved/),
    expect.stringMatching(/^Resolved/),
  ]);
  expect((await screen.texts('[data-test=card-title]')).length).toBeGreaterThan(40);
});

it('lets staff answer what somebody looks after, and others read along', async () => {
  const screen = await open('/ticket/2029/view');
  expect((await screen.texts('ticket-comments article')).length).toBeGreaterThan(50);
  await screen.click('Change status');
  expect(await (await screen.get(SelectHarness.with({ label: 'Status' }))).options()).toHaveLength(2);
  await screen.click('Cancel');

  // The same screen moves on to another ticket, so the view also has to cope with a change of its
  // id.
  await screen.goTo('/ticket/2070/view');
  expect(await screen.texts('[data-test=no-assignee]')).toEqual(['Add an assignee to replyAssign']);
});

it('asks staff for more than the closing lines before a ticket goes out', async () => {
  const screen = await open('/ticket/add?receiver_id=1');
  await screen.click('Continue');
  await (await screen.get(InputHarness.with({ label: 'Title' }))).setValue('Your verification');
  await screen.click('Continue');
  const message = await screen.get(EditorHarness);
  // Continuing with an untouched message stays on this step and shows the error. Once a text is
  // set, the same button leads to the attachments.
  expect(await message.errorText()).toBe('Write your message above these lines');
  await message.setValue('It is done.');
  await screen.click('Continue');
  expect(await screen.texts('ks-wizard-step [data-test=title]')).toEqual(['Attachments']);
});

it('shows the details beside the list', async () => {
  const screen = await open('/ticket_details/view?statuses=5');
  // The address names no ticket, so these details come from the fallback to the first one in the
  // list.
  expect(await screen.texts('ticket-view-page [data-test=ticket-id]')).toHaveLength(1);
  await screen.goTo('/tags');
  expect((await screen.texts()).join()).toContain('Payments');
  await screen.goTo('/contributors');
  expect((await screen.texts()).join()).toContain('Ethan Brooks');
});

it('opens the next ticket once one is deleted, also when the list hears of that first', async () => {
  const host = await localHost(features, 'staff');
  // Takes the place of the socket's news, so that the test decides when something has changed. It
  // has to be in place before the screen opens, or the view would follow the real stream.
  const changes = new Subject<void>();
  vi.spyOn(SocketService.prototype, 'news').mockReturnValue(changes);
  // Holds back the answer to a DELETE until the list has dropped an entry. This forces the harder
  // order, in which the list is reloaded before the view learns that its ticket is deleted. `ids`
  // is declared further down, which works because no DELETE is sent before it has its value.
  const answer: typeof host.answer = async (request) => {
    const answered = await host.answer(request);
    if (request.method === 'DELETE') {
      changes.next();
      await vi.waitUntil(() => document.querySelectorAll('.entry').length < ids.length);
    }
    return answered;
  };
  const screen = await openScreen('/ticket_details/view?statuses=2', { feature, host: { ...host, answer } });
  // Reads the id from the marked card and from the details, so a comparison fails if the two
  // disagree or one of them is missing.
  const shown = async () => [
    ...(await screen.texts('.entry[aria-current] [data-test=card-id]')),
    ...(await screen.texts('ticket-view-page [data-test=ticket-id]')),
  ];
  const ids = await screen.texts('.entry [data-test=card-id]');
  // The second ticket is chosen because it has a neighbour on either side: once it is gone, ids[2]
  // moves up to its place, and falling back to the first one would show ids[0] instead.
  await screen.click((await screen.texts('.entry [data-test=card-title] button'))[1]!);
  expect(await shown()).toEqual([ids[1], ids[1]]);
  await (await screen.get(MenuHarness.with({ ancestor: 'ticket-view-page' }))).choose('Delete');
  await (await screen.get(ConfirmHarness)).confirm();
  // Polled, since the route and the details may follow some time after the confirmation.
  await expect.poll(shown).toEqual([ids[2], ids[2]]);
});

it('filters by colleagues, oneself first', async () => {
  const screen = await open('/ticket', 'staff');
  await screen.click('Assignee');
  const people = [...document.querySelectorAll('user-avatar-list-filter button[avatarborder]')] as HTMLElement[];
  expect(people[0]!.getAttribute('aria-label')).toBe('Sam Okafor');
  people[0]!.click();
  await screen.click('Apply');
  const shown = await screen.texts('[data-test=assignee-avatar]');
  // One distinct name means that the cards left belong to a single assignee. A board without
  // avatars would give 0 and fail.
  expect(new Set(shown).size).toBe(1);

  // Filters that were saved earlier hold numbers.
  const { id } = TestBed.inject(UserService).user();
  // The id is stored as a number on purpose, so that UserAvatarListFilterComponent has to turn it
  // into a text before it can match an option.
  await TestBed.inject(FilterStorageService).setPageFilter({ value: { support_ids: [Number(id)] } }, '/ticket');
  // Leaves the board and comes back, so that it starts again with the stored filter.
  await screen.goTo('/tags');
  await screen.goTo('/ticket');
  document.querySelector<HTMLElement>('[data-test=filter-support_ids]')!.click();
  await screen.texts();
  expect(document.querySelector('user-avatar-list-filter .active')?.getAttribute('aria-label')).toBe('Sam Okafor');
});

it('keeps half a reply with its ticket, and lays it into no other', async () => {
  const screen = await open('/ticket_details/view?statuses=2');
  const reply = async () => (await screen.get(EditorHarness)).value();
  // Without a ticket in the address the first one is shown, so the half reply below belongs to
  // `first`.
  const [first, second] = await screen.texts('desk-frame [data-test=card-title] button');
  await (await screen.get(EditorHarness)).setValue('Half a reply');
  expect(await reply()).toBe('Half a reply');
  // The browser keeps it after a pause.
  await new Promise((resolve) => setTimeout(resolve, 1100));
  await screen.click(second!);
  // Retried until the editor of the second ticket is there. Its being empty shows that the draft
  // was not carried over.
  await vi.waitFor(async () => expect(await reply()).toBe(''));
  await screen.click(first!);
  await vi.waitFor(async () => expect(await reply()).toBe('Half a reply'));
});

it.each([
  ['2026-12-24T16:33:27Z', '10:50'],
  ['2026-12-24T16:35:00Z', '10:50'],
  ['2026-12-24T16:46:10Z', '11:05'],
])('at %s, the earliest time in Chicago is %s', (now, earliest) => {
  // Only Date is replaced, so timers and promises go on as usual.
  vi.useFakeTimers({ now: new Date(now), toFake: ['Date'] });
  onTestFinished(() => void vi.useRealTimers());
  // Chicago is six hours behind UTC in December, so 16:33:27Z is 10:33:27 there. Fifteen minutes
  // more make 10:48:27, which goes up to the next multiple of five, 10:50. From 16:35:00Z the sum
  // is exactly 10:50 and stays, and from 16:46:10Z it is 11:01:10, which becomes 11:05.
  expect(TicketScheduleHelper.getMinTimeForSchedule(15, 'America/Chicago').format('HH:mm')).toBe(earliest);
  // In the last entry below, ISO texts are compared as texts, which sorts them by time. The last
  // option is thus expected in the first two cases and no longer at 16:46:10.
  expect(TicketScheduleOptionHelper.times.map((time) => TicketScheduleOptionHelper.isCommentOption(time))).toEqual([
    false,
    false,
    false,
    now < '2026-12-24T16:45',
  ]);
  expect(TicketScheduleOptionHelper.getOptionText('8:00', TimeFormat.Hour24)).toBe('Today at 8:00 (Chicago)');
});
