import type { CalendarEvent } from '@app/features/calendar/events/api/calendar-event';
import { testApi } from '../../testing/test-api';

const client = await testApi([
  'properties',
  'team',
  'files',
  'contacts',
  'leases',
  'tasks',
  'timeline',
  'calendar',
  'counters',
  'applications',
  'listings',
]);

const task = (title: string, remind_date: string) => ({
  data: { type: 'task', attributes: { title, remind_date, is_full_day: remind_date.length === 10 } },
});

it('covers the whole weeks around a month, by the calendar of the account', async () => {
  const pm = await client('t1').signIn('pm');
  // February 2030 begins on a Friday and ends on a Thursday.
  const days = ['2030-01-26', '2030-01-27', '2030-03-02', '2030-03-03', '2030-03-03T04:30:00Z', '2030-03-03T05:30:00Z'];
  for (const day of days) await pm.post('/tasks', task(day, day));
  const titles = async (query: string) =>
    (await pm.get(`/calendar/events?${query}`)).body.list.map(({ details }: CalendarEvent) => details.title);
  expect(await titles('start_date=2030-02-01&view=month')).toEqual(['2030-01-27', '2030-03-02', '2030-03-03T04:30:00Z']);
  expect(await titles('start_date=2030-03-05&view=week')).toEqual(['2030-03-03', '2030-03-03T05:30:00Z']);
  expect(await titles('start_date=2030-02-01&view=month&type=note_reminder')).toEqual([]);
  expect((await pm.get('/calendar/events?start_date=2030-02-01&view=month&color=red')).status).toBe(501);
});

it('forgets the last day of a policy, and keeps the policy', async () => {
  const pm = await client('t2').signIn('pm');
  const policies = async () => (await pm.get('/property/102?fields[property]=insurances')).body.data.attributes.insurances;
  const [, { expiration_date }] = await policies();
  const ends = async (): Promise<CalendarEvent[]> =>
    (await pm.get(`/calendar/events?start_date=${expiration_date}&view=week`)).body.list.filter(
      ({ remindable_type }: CalendarEvent) => remindable_type === 'PropertyInsurance',
    );
  const [event] = await ends();
  const landlord = await client('t2').signIn('landlord');
  expect((await landlord.delete(`/calendar/events/${event!.id}`)).status).toBe(404);
  await pm.delete(`/calendar/events/${event!.id}`);
  expect([(await ends()).length, (await policies()).length]).toEqual([0, 3]);
});

it('lets a colleague without the right to edit look only', async () => {
  const member = await client('t3').signIn('member');
  const today = new Date().toISOString().slice(0, 10);
  const { body } = await member.get(`/calendar/events?start_date=${today}&view=month`);
  expect(body.list.length).toBeGreaterThan(0);
  expect((await member.delete(`/calendar/events/${body.list[0].id}`)).status).toBe(403);
});

it('takes the date from a note, whose text stays', async () => {
  const landlord = await client('t4').signIn('landlord');
  const note = { text: 'Call him', files: [], remind_date: '2031-05-05', assignee_id: null, entity_id: 101, entity_type: 2 };
  const { body } = await landlord.post('/notes', note);
  const events = async () => (await landlord.get('/calendar/events?start_date=2031-05-05&view=week&type=note_reminder')).body.list;
  const [event] = await events();
  expect(event).toMatchObject({ event_type: 'tenant', started_at: '2031-05-05', details: { id: 101, description: 'Call him' } });
  await landlord.delete(`/calendar/events/${event.id}`);
  expect(await events()).toEqual([]);
  const { body: noted } = await landlord.get('/timeline?entity_id=101&entity_type=2&filter=notes&page=1&take=12');
  expect(JSON.stringify(noted.list)).toContain(`"id":${body.id},`);
});

it('tells of dated notes on leases, listings and applications', async () => {
  const landlord = await client('t5').signIn('landlord');
  const first = async (path: string) => Number((await landlord.get(`${path}?take=1`)).body.data[0].id);
  const noted = { 1: await first('/leases'), 12: await first('/listings'), 3: await first('/applications') };
  for (const [entity_type, entity_id] of Object.entries(noted)) {
    const note = {
      text: 'Ask again',
      files: [],
      remind_date: '2031-05-05',
      assignee_id: null,
      entity_id,
      entity_type: Number(entity_type),
    };
    expect((await landlord.post('/notes', note)).status).toBeLessThan(300);
  }
  const { body } = await landlord.get('/calendar/events?start_date=2031-05-05&view=week&type=note_reminder');
  const told = body.list.map(({ event_type, details }: CalendarEvent) => [event_type, details.id, !!details.name]);
  expect(told).toEqual(
    expect.arrayContaining([
      ['lease', noted[1], true],
      ['listing', noted[12], true],
      ['application', noted[3], true],
    ]),
  );
});
