/*
 * Checks the tasks from the date rules up to whole screens. The first tests call the date helper
 * and the form model directly; the others open a screen against played answers, act through
 * harnesses, and then read texts, notices and the requests that were sent. The helpers for a task
 * and for an opened list keep the usual answers in one place, so that a test names just what
 * differs.
 */
import { localHost } from '@app/core/testing/local-host';
import { documentOf, refusal } from '@app/core/testing/played-host';
import { MenuHarness } from '@app/ui/display/menu/testing/menu.harness';
import { ControlCheckboxHarness } from '@app/ui/forms/checkbox/testing/control-checkbox.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from '../calendar.lazy-states';
import { TaskDateHelper } from './api/task-date.helper';
import { TaskEntityType } from './api/task-entity-type';
import { TaskFormModel } from './form/task-form.model';

/**
 * Six hours behind UTC in January, which lets the day there differ from the day in UTC.
 */
const CHICAGO = 'America/Chicago';

describe('dates', () => {
  // In Chicago this moment is 23:58:30 on January 14, while UTC already has January 15. Date alone
  // is faked, so timers and promises go on as usual.
  beforeEach(() => vi.useFakeTimers({ toFake: ['Date'], now: new Date('2027-01-15T05:58:30Z') }));
  afterEach(() => vi.useRealTimers());

  // The whole day of January 14 is the telling row: it is over in UTC but has a minute and a half
  // left in Chicago, so a comparison in UTC would wrongly give true.
  it.each([
    ['an open task of a minute ago', { remind_date: '2027-01-15T05:57:00Z' }, true],
    ['a resolved one', { remind_date: '2026-01-15T05:57:00Z', is_resolved: true }, false],
    ['one without a date', { remind_date: null }, false],
    ['a whole day that still lasts in the zone of the account', { remind_date: '2027-01-14', is_full_day: true }, false],
    ['a whole day that has ended there', { remind_date: '2027-01-13', is_full_day: true }, true],
  ])('tells whether %s is overdue', (_which, task, isOverdue) => {
    // The row is spread last, so its own flags win over the two defaults.
    expect(TaskDateHelper.isOverdue({ is_resolved: false, is_full_day: false, ...task }, CHICAGO)).toBe(isOverdue);
  });

  // The next step after 05:58:30 is 06:00. For a chosen day that step would be midnight in
  // Chicago, thus January 21, so the default stays at 23:55 on January 20, which is 05:55 UTC on
  // the 21st.
  it('raises minutes into the next hour, and stays within the chosen day', () => {
    expect(TaskDateHelper.getMinCreateDate().toISOString()).toBe('2027-01-15T06:00:00.000Z');
    // 23:58 there.
    expect(TaskDateHelper.getDefaultCreateDate('2027-01-20', CHICAGO).toISOString()).toBe('2027-01-21T05:55:00.000Z');
  });
});

// A date may be missing for a plain task, but not once it is a reminder, lasts a whole day or
// recurs.
it.each([
  ['a plain task', TaskEntityType.Task, {}, true],
  ['a reminder', TaskEntityType.Reminder, {}, false],
  ['a whole day', TaskEntityType.Task, { is_full_day: true }, false],
  ['a series', TaskEntityType.Task, { is_recurring: true }, false],
])('asks %s without a date for one, also from the start', (_which, entityType, task, isValid) => {
  const form = new TaskFormModel({ entityType, timeZone: CHICAGO }, { title: 'Call', ...task });
  // Read straight after construction, with no value changed in between: the rule has to hold for
  // the initial values, too.
  expect(form.formGroup.controls.remind_date.valid).toBe(isValid);
  form.destroy();
});

/**
 * A complete record without relations. Tests vary the id and whether it is resolved, as the
 * offered actions depend on the latter.
 */
const task = (id: number, is_resolved: boolean) => ({
  id,
  title: `Task ${id}`,
  text: null,
  remind_date: null,
  is_full_day: false,
  is_resolved,
  is_recurring: false,
  created_at: '2026-01-01 10:00:00',
  author: null,
  assignee: null,
  property: null,
  unit: null,
  recurring: null,
  user: null,
});

/**
 * Given answers are spread last and replace a default with the same method and path, for example
 * to have one request refused.
 */
const open = (tasks: object[], answers = {}) =>
  openScreen('/todo', {
    feature,
    answers: {
      'GET /tasks': documentOf(tasks),
      'GET /tasks/statistics': { not_resolved: 1, resolved: 1, today: 0, recurring: 0 },
      'GET /landlord/property/filter': { list: [] },
      'GET /team/members': documentOf([]),
      ...answers,
    },
  });

// An action on a selection has to suit all that is ticked. With one open and one resolved task
// neither change of state does, so Delete is left alone.
it.each([
  ['only open ones', [task(1, false), task(2, false)], ['Mark as resolved', 'Delete']],
  ['only resolved ones', [task(1, true)], ['Mark as open', 'Delete']],
  ['both', [task(1, true), task(2, false)], ['Delete']],
])('offers for %s: %o', async (_which, tasks, entries) => {
  const screen = await open(tasks);
  await (await screen.get(ControlCheckboxHarness.with({ label: 'Select all' }))).toggle();
  const menu = await screen.get(MenuHarness.with({ ancestor: 'selection-bar' }));
  expect(await menu.entries()).toEqual(entries);
});

// The answers hold neither properties nor team members, unlike those of the open helper.
it('offers service pros no filter by properties and colleagues, which they have not', async () => {
  const answers = { 'GET /tasks': documentOf([task(1, false)]), 'GET /tasks/statistics': {} };
  const screen = await openScreen('/todo', { feature, user: 'professional', answers });
  const [page] = await screen.texts();
  expect([page!.includes('Status'), page!.includes('Property'), page!.includes('Assignee')]).toEqual([true, false, false]);
});

// One change succeeds and two are refused, yet a single notice sums them up. The list is asked for
// twice: on opening, and once after all three changes rather than after each.
it('says once how many of several tasks could not be changed, and loads all anew', async () => {
  const screen = await open([task(1, true), task(2, true), task(3, true)], {
    'PATCH /tasks/1': documentOf(task(1, false)),
    'PATCH /tasks/2': refusal(500),
    'PATCH /tasks/3': refusal(500),
  });
  await (await screen.get(ControlCheckboxHarness.with({ label: 'Select all' }))).toggle();
  const menu = await screen.get(MenuHarness.with({ ancestor: 'selection-bar' }));
  await menu.choose('Mark as open');
  expect([await screen.notices(), screen.sent('GET /tasks').length]).toEqual([['2 tasks have not been changed'], 2]);
});

// Index 1 is the box of task 1, the resolved one, which is why the menu offers to open it. After
// the change the selection bar has no text left.
it('leaves nothing ticked that has been changed, since it stands further down then', async () => {
  const screen = await open([task(1, true), task(2, false)], { 'PATCH /tasks/1': documentOf(task(1, false)) });
  await (await screen.all(ControlCheckboxHarness))[1]!.toggle();
  expect(await screen.texts('[data-test=selected]')).toEqual(['1 selected']);
  await (await screen.get(MenuHarness.with({ ancestor: 'selection-bar' }))).choose('Mark as open');
  expect(await screen.texts('[data-test=selected]')).toEqual([]);
});

it('claims no figures that could not be read', async () => {
  const screen = await open([task(1, false)], { 'GET /tasks/statistics': refusal(500) });
  // The set folds equal texts into one, so each figure must be a dash. Without any figure on the
  // screen the set would be empty and the test would fail as well.
  expect(new Set(await screen.texts('widget-stats-count'))).toEqual(new Set(['—']));
});

// Both places have to follow the new state: the menu offers the opposite action, and the separate
// button to resolve is gone.
it('resolves a task on its page, which then offers to open it again', async () => {
  const host = await localHost(['tasks', 'properties', 'team', 'files'], 'pm');
  const screen = await openScreen('/todo/29/view', { feature, host });
  await screen.click('Mark as resolved');
  expect(await (await screen.get(MenuHarness.with({ ancestor: 'view-page' }))).entries()).toContain('Mark as open');
  expect(await screen.texts('[data-test=resolve]')).toEqual([]);
});

it('adds a task that has a title alone', async () => {
  const answers = { 'GET /tasks': documentOf([task(1, false)]), 'GET /tasks/statistics': {}, 'POST /tasks': documentOf(task(2, false)) };
  const screen = await openScreen('/todo', { feature, user: 'professional', answers });
  await screen.click('Add task');
  await (await screen.get(InputHarness.with({ name: 'title' }))).setValue('Call');
  await screen.click('Add');
  // The array must match in length, so exactly one request was sent. The missing date has to be
  // sent as null, not left out, while further attributes may stand beside these two.
  expect(screen.sent('POST /tasks')).toMatchObject([{ data: { attributes: { title: 'Call', remind_date: null } } }]);
});
