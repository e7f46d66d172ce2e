/*
 * Tests recurring series through the API, with the date set by hand. Most tests plan a series in a
 * store of their own, let days pass, and then compare the dates posted, the mails sent or the
 * status of the series. The helpers at the top build the requests and read the results, and the
 * clock has to be moved with pass for the hourly job to run.
 */
import { MILLISECONDS_PER_DAY } from '../../core/time';
import { testApi } from '../../testing/test-api';

const features = ['maintenance', 'equipment', 'properties', 'contacts', 'leases', 'messenger', 'files', 'team', 'feed'];
const client = await testApi(features);
const PATH = '/maintenance_requests/recurring';

beforeEach(() => {
  // Just Date is faked. Real timers go on, so that waiting for answers still works. The function
  // returned below runs after each test and restores the clock.
  vi.useFakeTimers({ now: new Date('2027-01-10T15:00:00Z'), toFake: ['Date'] });
  return () => void vi.useRealTimers();
});

/**
 * Counted up for each call of alone, so that no two tests share a host and its data.
 */
let stores = 0;
/** With a store of their own, in which time passes. */
function alone() {
  const host = `api.s${++stores}.keystead.localhost`;
  return {
    as: (name: string) => client(host).signIn(name),
    /** Nobody has looked meanwhile. */
    pass: async (days: number) => {
      // Moves the date on in one leap, then lets the server's clock run for 121 minutes so that
      // hourly jobs get their turn. Calls add up: pass(6) followed by pass(60) ends 66 days after
      // the start. It signs in afresh, so tests go on with the client it returns.
      vi.setSystemTime(Date.now() + days * MILLISECONDS_PER_DAY);
      for (const minutes of [1, 60, 60]) await client(host).post('/dev/clock', { minutes });
      return client(host).signIn('pm');
    },
  };
}
type Client = Awaited<ReturnType<ReturnType<typeof alone>['as']>>;

/**
 * Posted five days ahead, so a date of January 20 falls due on January 15. Tests replace single
 * attributes through plan.
 */
const monthly = { title: 'Empty the gutters', category_id: 624, property_id: 101, period: 3, days_before: 5 };
const plan = (who: Client, attributes: object) =>
  who.post(PATH, {
    data: {
      type: 'maintenance_request_recurring',
      attributes: { ...monthly, next_date: '2027-01-31', end_date: '2028-12-31', ...attributes },
    },
  });
/**
 * Merges the series with its meta data. If it can't be read, the bare status comes back, so a test
 * can compare the result with 404 directly.
 */
const read = async (who: Client, id: number) => {
  const { status, body } = await who.get(`${PATH}/${id}?include=meta`);
  return status === 200 ? { ...body.data.attributes, ...body.included[0].attributes } : status;
};
/**
 * Ids arrive as text and are compared as numbers, which gives the order of posting. The large page
 * is meant to hold the seeded requests as well.
 */
const postedBy = async (who: Client, id: number) => {
  const { body } = await who.get('/maintenance_requests?take=500&include=recurring');
  const rows: { attributes: Record<string, unknown>; id: string }[] = body.data;
  return rows.filter(({ attributes }) => attributes['recurring_id'] === id).sort((one, other) => Number(one.id) - Number(other.id));
};
const datesOf = async (who: Client, id: number) => (await postedBy(who, id)).map(({ attributes }) => attributes['initiated_at']);

// The number is how many days pass before looking. In the first case that leads to April 20, while
// the date of April 30 falls due on April 25 and is still missing. March 31 after February 28
// shows that a short month doesn't pull later dates forward. The last case shows that the end date
// itself still counts.
it.each([
  ['every month from its last day on', { days_before: 5 }, 100, ['2027-01-31', '2027-02-28', '2027-03-31']],
  ['every two weeks', { period: 2, next_date: '2027-01-10', days_before: 0 }, 29, ['2027-01-10', '2027-01-24', '2027-02-07']],
  [
    'every year from February 29 on',
    { period: 6, next_date: '2028-02-29', end_date: '2033-01-01' },
    1600,
    ['2028-02-29', '2029-02-28', '2030-02-28', '2031-02-28'],
  ],
  ['every two years', { period: 8, next_date: '2027-02-01', end_date: '2035-01-01' }, 800, ['2027-02-01', '2029-02-01']],
  ['until the last day', { next_date: '2027-01-20', end_date: '2027-02-20' }, 100, ['2027-01-20', '2027-02-20']],
])('posts %s, each date once', async (_when, attributes, days, dates) => {
  const { as, pass } = alone();
  const id = Number((await plan(await as('pm'), attributes)).body.data.id);
  expect(await datesOf(await pass(days), id)).toEqual(dates);
});

it('is told once to each of the team, with whose it is', async () => {
  const { as, pass } = alone();
  const pm = await as('pm');
  const OFFICE = 9240;
  // Makes a colleague the default assignee of the property, so that one of the two mails must say
  // so.
  await pm.post('/maintenance_requests/default_assignees', { property_id: 101, type: 'User', assignee_id: OFFICE });
  await plan(pm, { next_date: '2027-01-20' });
  const mails: { to: string; subject: string; text: string }[] = (await (await pass(6)).get('/dev/mail')).body;
  const told = mails.filter(({ subject, text }) => `${subject} ${text}`.includes('Empty the gutters'));
  // Comparing the whole sorted list makes a second mail to the same person fail the test, whatever
  // order they were sent in.
  expect(told.map(({ to, text }) => [to, text.endsWith('It is assigned to you.')]).sort()).toEqual([
    ['office@demo.test', true],
    ['pm@demo.test', false],
  ]);
});

it('begins with its first request, which whoever takes care of the property has at once, and ends without losing any', async () => {
  const { as, pass } = alone();
  const pm = await as('pm');
  const id = Number((await plan(pm, { next_date: '2027-01-20' })).body.data.id);
  expect(await read(pm, id)).toMatchObject({ status: 'future', last_date: null, has_maintenance_requests: false });
  // A series that has yet to begin can't be ended.
  expect((await pm.put(`${PATH}/${id}/end`)).status).toBe(422);

  // January 16, one day after the request for January 20 fell due.
  const later = await pass(6);
  expect(await read(later, id)).toMatchObject({ status: 'active', last_date: '2027-01-20', has_maintenance_requests: true });
  const mails: { to: string; subject: string }[] = (await later.get('/dev/mail')).body;
  expect(mails.filter(({ subject }) => subject.endsWith(': Empty the gutters')).map(({ to }) => to)).toContain('pm@demo.test');
  const pro = await as('pro');
  const { body } = await pro.get('/maintenance_requests?filter[search]=gutters');
  expect(body.data.map(({ attributes }: { attributes: object }) => attributes)).toMatchObject([{ author_id: 2, status: 1 }]);
  // The service pro sees the posted request but has no access to the series behind it.
  expect((await pro.get(`${PATH}/${id}`)).status).toBe(403);

  expect((await later.put(`${PATH}/${id}/end`)).status).toBe(200);
  expect(await read(later, id)).toMatchObject({ status: 'ended', end_date: '2027-01-16' });
  // Without the end, the dates of February 20 and March 20 would have been posted within these 60
  // days.
  expect(await datesOf(await pass(60), id)).toEqual(['2027-01-20']);
});

it('leaves archived properties alone, and makes up for nothing once they are back', async () => {
  const { as, pass } = alone();
  const id = Number((await plan(await as('pm'), { property_id: 119, next_date: '2027-01-20' })).body.data.id);
  expect((await (await as('pm')).post('/property/119/archive')).status).toBe(200);
  // By March 21 three dates have come and gone while the property was archived. After its return,
  // 30 more days lead to April 20, and just that date is posted.
  const later = await pass(70);
  expect(await datesOf(later, id)).toEqual([]);
  await later.delete('/property/119/archive');
  expect(await datesOf(await pass(30), id)).toEqual(['2027-04-20']);
});

// Each case spoils one attribute of a valid plan, and the answer must name exactly that field.
it.each([
  ['a unit of another property', { unit_id: 10201 }, 'unit_id'],
  ['equipment of another property', { equipment_id: 103 }, 'equipment_id'],
  ['a property of somebody else', { property_id: 1 }, 'property_id'],
  ['a first day that is over', { next_date: '2027-01-09' }, 'next_date'],
  ['a last day before the first', { end_date: '2027-01-30' }, 'end_date'],
  ['a request that comes before the one before it', { period: 1, days_before: 30 }, 'days_before'],
])('refuses %s', async (_what, attributes, field) => {
  // These can use the common store, as a refused plan adds nothing to it.
  const { status, body } = await plan(await client().signIn('pm'), attributes);
  expect([status, Object.keys(body.errors)]).toEqual([422, [field]]);
});

it('makes a request recurring once, and keeps it when the series goes with all that it has posted', async () => {
  const pm = await alone().as('pm');
  const place = { property_id: 102, unit_id: 10201, maintenance_request_id: 1206 };
  // The first date is today, so the request is posted by this very call and no time has to pass.
  const id = Number((await plan(pm, { ...place, next_date: '2027-01-10' })).body.data.id);
  const again = await plan(pm, place);
  expect([again.status, again.body.message]).toEqual([422, 'This request is recurring already.']);
  const [posted] = await postedBy(pm, id);
  // A request that a running series has posted can't start a series of its own either.
  expect((await plan(pm, { ...place, maintenance_request_id: Number(posted!.id) })).status).toBe(422);

  const { body } = await pm.get('/v2/maintenance_requests/1206?include=recurring');
  // The link is kept on the series, so the request it was made from has no recurring_id. That is
  // also why it survives when the series is deleted.
  expect([body.data.attributes.recurring_id, body.included[0].id]).toEqual([null, String(id)]);
  expect((await pm.delete(`${PATH}/${id}`)).status).toBe(200);
  expect([await read(pm, id), await postedBy(pm, id)]).toEqual([404, []]);
  expect((await pm.get('/v2/maintenance_requests/1206')).status).toBe(200);
});

/**
 * With null for the property, the equipment is taken off its property. The unit is cleared in
 * either case.
 */
const move = (who: Client, id: number, property: number | null) =>
  who.patch(`/property/equipment/${id}`, {
    data: {
      type: 'property_equipment',
      attributes: {},
      relationships: { property: { data: property && { type: 'property', id: String(property) } }, unit: { data: null } },
    },
  });

// The first date decides: today means that the series has begun and is kept as ended, March means
// that it hasn't and is removed.
it.each([
  ['ends when it has begun', '2027-01-10', 'ended'],
  ['goes when it has not', '2027-03-10', 404],
])('a check up moves with its equipment, and without a property it %s', async (_how, next_date, left) => {
  const pm = await alone().as('pm');
  const { body } = await pm.post('/property/equipment', {
    data: {
      type: 'property_equipment',
      attributes: { make: 'Calderon', category_id: 10 },
      relationships: { property: { data: { type: 'property', id: '101' } } },
    },
  });
  const equipment_id = Number(body.data.id);
  const unscheduled = async () =>
    (await pm.get('/property/equipment?take=1&filter[with_meta][]=not_scheduled_count')).body.meta.not_scheduled_count;
  // Counted after the equipment was added, so the new piece is in it. Scheduling a check up lowers
  // the number by one.
  const before = await unscheduled();
  const id = Number((await plan(pm, { equipment_id, next_date })).body.data.id);
  expect([(await plan(pm, { equipment_id })).status, await unscheduled()]).toEqual([422, before - 1]);

  await move(pm, equipment_id, 103);
  expect((await pm.get(`${PATH}/${id}?include=property`)).body.included[0].id).toBe('103');
  await move(pm, equipment_id, null);
  const now = await read(pm, id);
  // A series that is gone is read as the number 404, which has no status property, so the number
  // itself is compared. Either way the equipment counts as unscheduled again.
  expect([now.status ?? now, await unscheduled()]).toEqual([left, before]);
  // Deleting the equipment takes along the series that had been kept as ended.
  await pm.delete(`/property/equipment/${equipment_id}`);
  expect(await read(pm, id)).toBe(404);
});
