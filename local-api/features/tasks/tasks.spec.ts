/*
 * Tests the tasks through the API, as a client would use them: what is taken or refused, how
 * series are dated, what the figures count, how the list is sorted and who can be an assignee.
 * Each test signs in through the one `client` made at the top, under a name of its own from t1 to
 * t5. They lean on seeded rows, such as property 1, property 103 and team member 3, so changes to
 * those seeds can break them.
 */
import { RecurrenceFrequency } from '@app/core/model/recurrence-frequency';
import { HOME_ZONE, dayIn } from '../../core/time';
import { testApi } from '../../testing/test-api';

/**
 * Made once for all tests, with the features that the requests below touch.
 */
const client = await testApi(['properties', 'team', 'files', 'counters', 'tasks']);

/**
 * The envelope that the API expects around sent attributes.
 */
const document = (type: string, attributes: object) => ({ data: { type, attributes } });

// The third value tells what to expect: a string or null is the `remind_date` of the answer, an
// object the errors of a refusal. On March 1 the account's clocks are five hours behind UTC, so
// 10:00 is held as 15:00Z.
it.each([
  ['a moment', { remind_date: '2027-03-01T15:00:00.000Z' }, '2027-03-01T15:00:00.000Z'],
  ["a time on the account's clocks", { remind_date: '03/01/2027 10:00' }, '2027-03-01T15:00:00.000Z'],
  ['a whole day', { is_full_day: true, remind_date: '03/01/2027' }, '2027-03-01'],
  ['no date', {}, null],
  ['a whole day without a date', { is_full_day: true }, { remind_date: expect.anything() }],
  ['a day without a time', { remind_date: '03/01/2027' }, { remind_date: expect.anything() }],
  ['no title', { title: ' ' }, { title: expect.anything() }],
  ['a unit of another house', { property_id: 103, unit_id: 10201 }, { unit_id: expect.anything() }],
  ['a house of somebody else', { property_id: 1 }, { property_id: expect.anything() }],
])('takes or refuses %s', async (_what, attributes, expected) => {
  const pm = await client('t1').signIn('pm');
  const { status, body } = await pm.post('/tasks', document('task', { title: 'Call the plumber', ...attributes }));
  // `!!expected` comes first because `typeof null` is 'object' too, and null stands for a task
  // that was taken without a date.
  const isRefused = !!expected && typeof expected === 'object';
  expect([status, isRefused ? body.errors : body.data.attributes.remind_date]).toEqual([isRefused ? 422 : 200, expected]);
});

const { Frequency1month, Frequency1week, Frequency1day } = RecurrenceFrequency;
// Clocks go forward on March 14, 2027, between the two weekly tasks: 09:00 is 14:00Z before and
// 13:00Z after. The daily series would have 731 dates, well over the 400 that are allowed.
it.each([
  [
    'each month, from its last day',
    '01/31/2027',
    true,
    Frequency1month,
    '04/30/2027',
    ['2027-01-31', '2027-02-28', '2027-03-31', '2027-04-30'],
  ],
  [
    ...(['over the change of clocks, at the same time', '03/10/2027 09:00', false, Frequency1week, '03/17/2027'] as const),
    ['2027-03-10T14:00:00.000Z', '2027-03-17T13:00:00.000Z'],
  ],
  ['that would end before it starts', '03/10/2027', true, Frequency1week, '03/09/2027', { end_date: expect.anything() }],
  ['of too many tasks', '01/01/2027', true, Frequency1day, '12/31/2028', { end_date: expect.anything() }],
])('makes a series %s', async (_what, started_at, is_full_day, frequency, end_date, expected) => {
  const pm = await client('t2').signIn('pm');
  const form = { title: 'Series', started_at, is_full_day, frequency, end_date };
  const { body } = await pm.post('/tasks/recurrings', document('task_recurring', form));
  // A refusal is told by an object instead of a list, and leaves no series to look up or delete.
  if (!Array.isArray(expected)) return expect(body.errors).toEqual(expected);
  // A function, as the list has to be fetched anew before and after the series is deleted.
  const made = async () =>
    (await pm.get('/tasks?filter[search]=Series')).body.data.map(
      (task: { attributes: { remind_date: string } }) => task.attributes.remind_date,
    );
  expect(await made()).toEqual(expected);
  // Deleting the series has to take its tasks along, and also clears the title for the next case.
  await pm.delete(`/tasks/recurrings/${body.data.id}`);
  expect(await made()).toEqual([]);
});

it('counts what is due today by the calendar of the account', async () => {
  const pm = await client('t3').signIn('pm');
  const figures = async () => (await pm.get('/tasks/statistics')).body;
  const before = await figures();
  // The day is taken from `HOME_ZONE` and not from UTC, where it may already be tomorrow.
  const { body } = await pm.post(
    '/tasks',
    document('task', { title: 'Now', is_full_day: true, remind_date: dayIn(HOME_ZONE, Date.now()) }),
  );
  // The counter also adds the notes that remind of something today, so both numbers agree only
  // while the account has none.
  expect([(await figures()).today, (await pm.get('/counters?selected=module_calendar')).body.module_calendar]).toEqual([
    before.today + 1,
    before.today + 1,
  ]);
  // Once resolved it no longer counts for today or as open, and every other figure has to be back
  // where it was.
  await pm.patch(`/tasks/${body.data.id}`, document('task', { is_resolved: true }));
  expect(await figures()).toEqual({ ...before, resolved: before.resolved + 1 });
});

it('shows new tasks without a date before all others, the newest first', async () => {
  const pm = await client('t4').signIn('pm');
  // Added one after the other, so that the second gets the higher id. With ids 60 and 61 their
  // sort keys end in 931 and 930, which puts 'Two' first.
  for (const title of ['One', 'Two']) await pm.post('/tasks', document('task', { title }));
  const { data } = (await pm.get('/tasks?sort=is_resolved,remind_date')).body;
  expect(data.slice(0, 2).map((task: { attributes: { title: string } }) => task.attributes.title)).toEqual(['Two', 'One']);
});

it('goes to no colleague who can’t open it, and is nobody’s once they can no longer', async () => {
  const landlord = await client('t5').signIn('landlord');
  // Grants or takes away the view of the calendar, which `canOpen` asks for.
  const see = (view: boolean) => landlord.put('/landlord/team/3', { permissions: [{ section: 'calendar', actions: { view } }] });
  const sent = { title: 'Sweep', assignee_id: 3, property_id: 1 };
  const add = () => landlord.post('/tasks', document('task', sent));
  // Only the assignee is asked to be included, so anything included means that there is one.
  const isAssigned = async (id: number) => !!(await landlord.get(`/tasks/${id}?include=assignee`)).body.included?.length;
  const [first, second] = [await add(), await add()].map(({ body }) => body.data.id);
  await landlord.patch(`/tasks/${second}`, document('task', { is_resolved: true }));
  await see(false);
  // The open task has lost its assignee, while the resolved one still names who did it.
  expect([await isAssigned(first), await isAssigned(second)]).toEqual([false, true]);
  const refused = await add();
  expect([refused.status, refused.body.errors]).toEqual([
    422,
    { assignee_id: ['Nina Castillo has no access to the calendar, and would never see this task. Choose somebody else.'] },
  ]);
  // A series goes through the same check of its links as a single task.
  const series = { ...sent, started_at: '01/31/2027', is_full_day: true, frequency: Frequency1month, end_date: '04/30/2027' };
  expect((await landlord.post('/tasks/recurrings', document('task_recurring', series))).status).toBe(422);
});
