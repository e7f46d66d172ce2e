/*
 * Tests the on-boarding checklist on the home page, in its widget and in the sidebar. `openScreen`
 * renders a component with faked API answers, and the store supplies the user data that the pieces
 * react to. Most expectations rest on seven steps, of which `stepsWith` marks some as passed.
 */
import { TestBed } from '@angular/core/testing';
import { CounterService } from '@app/core/counters/counter.service';
import { PatchUser, SetAuthData } from '@app/core/user/user.state';
import { openScreen } from '@app/ui/testing/open-screen';
import { Store } from '@ngxs/store';
import { OnBoardingStatisticEntryName, OnBoardingStatisticStatus } from './api/on-boarding-statistic';
import { OnBoardingHomePieceComponent, OnBoardingSidebarPieceComponent } from './on-boarding-pieces';
import { OnBoardingWidgetComponent } from './widget/on-boarding-widget.component';

const { Active, Closed } = OnBoardingStatisticStatus;

it('follows what its landlord does, and goes once it is closed', async () => {
  // `statistic` reads both variables at each call, so changing them changes the next answer
  // without a new setup.
  let status = Active;
  let isPassed = false;
  const statistic = () => ({ status, steps: [{ type: OnBoardingStatisticEntryName.Property, is_passed: isPassed }] });
  const close = () => {
    status = Closed;
    return statistic();
  };
  const answers = { 'GET /on_boarding/statistics': statistic, 'PATCH /on_boarding/statistics': close };
  const screen = await openScreen(OnBoardingHomePieceComponent, { answers });
  TestBed.inject(Store).dispatch(new SetAuthData({ onboarding: { status } }));
  const percentage = () => screen.texts('[data-test=percentage]');
  expect(await percentage()).toEqual(['0%']);

  // Set before the dispatch, because the patch is what makes the piece ask again; the other way
  // round it could still get the old answer.
  isPassed = true;
  // As the host's news of the account arrive, on the very same page.
  TestBed.inject(Store).dispatch(new PatchUser({ has_property: true }));
  expect(await percentage()).toEqual(['100%']);
  await screen.click('Close the checklist');
  await screen.click('Confirm');
  expect(screen.sent('PATCH /on_boarding/statistics')).toEqual([{ status: Closed }]);
  // Once closed, the checklist is gone altogether, not just at 100%.
  expect(await percentage()).toEqual([]);
});

const types = Object.values(OnBoardingStatisticEntryName);
/**
 * Takes positions in the enum's order, from zero: `stepsWith(0)` gives all steps with only the
 * first one passed.
 */
const stepsWith = (...passed: number[]) => types.map((type, index) => ({ type, is_passed: passed.includes(index) }));

// Five of seven passed is 71.4, shown as 71%, and the first open step is the sixth, hence `6/7`.
// Without index 2 it is four of seven, 57%, and the widget begins at `3/7` although later steps
// are done. The first and last rows share the same steps and differ only in who looks, which shows
// that closing depends on that as well.
it.each([
  ['landlord', stepsWith(0, 1, 2, 3, 4), '71%', '6/7', false],
  ['member of the staff', stepsWith(0, 1, 3, 4), '57%', '3/7', false],
  ['member of the staff', stepsWith(0, 1, 2, 3, 4), '71%', '6/7', true],
])('begins with the first open step; a %s with %o may close it: %s, %s, %s', async (who, steps, percentage, position, mayClose) => {
  const screen = await openScreen(OnBoardingWidgetComponent, { inputs: { steps, close: vi.fn() } });
  TestBed.inject(Store).dispatch(new SetAuthData({ is_admin_session: who !== 'landlord' }));
  expect(await screen.texts('[data-test=percentage], [data-test=position]')).toEqual([percentage, position]);
  expect(document.querySelectorAll('[data-test=close]').length === 1).toBe(mayClose);
});

// With only the first step passed the widget begins at `2/7`, so the three cases move on, move
// back and stay. The last one also goes 50 to the left, but 200 down, and must not count as a
// swipe.
it.each([
  ['to the left shows the next step', -90, 10, '3/7'],
  ['to the right shows the previous one', 90, 10, '1/7'],
  ['down scrolls the page', -50, 200, '2/7'],
])('a finger that moves %s', async (_what, x, y, position) => {
  const screen = await openScreen(OnBoardingWidgetComponent, { inputs: { steps: stepsWith(0), close: vi.fn() } });
  const card = document.querySelector('on-boarding-widget-step')!;
  // A plain `Event` with `changedTouches` added, so the test needs no `TouchEvent` constructor.
  const touch = (type: string, clientX: number, clientY: number) =>
    card.dispatchEvent(Object.assign(new Event(type), { changedTouches: [{ clientX, clientY }] }));
  touch('touchstart', 200, 100);
  touch('touchend', 200 + x, 100 + y);
  expect(await screen.texts('[data-test=position]')).toEqual([position]);
});

// `types.keys()` yields every index, so in the second case all steps are passed and the sidebar
// shows no percentage, although the status is still active.
it.each([
  [stepsWith(0, 1, 2, 3, 4), ['71%']],
  [stepsWith(...types.keys()), []],
])('counts as the home page does in the sidebar, as long as a step is open', async (steps, shown) => {
  const answers = { 'GET /on_boarding/statistics': { status: Active, steps } };
  const screen = await openScreen(OnBoardingSidebarPieceComponent, { answers });
  TestBed.inject(Store).dispatch(new SetAuthData({ onboarding: { status: Active } }));
  expect(await screen.texts('.percentage')).toEqual(shown);
});

// Steps 0 and 1 are passed, which makes creating a lease the first open one. The faked list holds
// a single tenant in both cases, so it is the counter that decides: 1 leads to tenant 57, 2 leads
// to the list.
it.each([
  ['the one tenant that there is', 1, '/users/tenants/57/view'],
  ['all tenants', 2, '/users/tenants'],
])('leads whoever has yet to create a lease to %s', async (_whom, module_tenant_contacts, link) => {
  const answers = {
    'GET /on_boarding/statistics': { status: Active, steps: stepsWith(0, 1) },
    'GET /landlord/tenants': { list: [{ id: 57 }] },
  };
  const screen = await openScreen(OnBoardingHomePieceComponent, { answers });
  TestBed.inject(CounterService).store.next({ module_tenant_contacts });
  TestBed.inject(Store).dispatch(new SetAuthData({ onboarding: { status: Active } }));
  expect(await screen.texts('[data-test=lease-step-title]')).toEqual(['Create lease']);
  expect(document.querySelector('[data-test=lease-get-started]')?.getAttribute('href')).toBe(link);
});
