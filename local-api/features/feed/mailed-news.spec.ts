/*
 * Checks how news leaves the local API as e-mail, text message or push: who gets it, when, and in
 * what words. A few routes made for the tests bring news about, the clock is moved by hand, and
 * the outcome is read from the list of sent mails. Each test opens a store under a name of its
 * own, so that settings, clocks and mails of one don't reach another.
 */
import { DateTime } from 'luxon';
import { FeedType } from '@app/features/feed/api/feed-type';
import { NotificationGroupKey } from '@app/features/account-settings/api/notification-group-key';
import { routes } from '../../core/feature';
import { MINUTES_PER_DAY } from '../../core/time';
import { userTable } from '../../core/user';
import { type TestClient, testApi } from '../../testing/test-api';
import { mailNews } from './feed';

const client = await testApi(
  ['account-settings', 'feed', 'phone', 'properties'],
  [
    routes((api) => {
      // The id in the path is the number of news brought about within a single call: /apply/1
      // makes one, /apply/2000 makes two thousand.
      api.post('/apply/:id', (call) => {
        // Details are markup, hence the escaped ampersand. The mail is expected to say “Oak & Elm”
        // in plain text.
        const details = { tenant_name: 'Ann Lee', property_info: 'Oak &amp; Elm' };
        for (let times = 0; times < call.id; times++) {
          call.notify({ accountId: 1, section: 'applications' }, FeedType.NewApplication, details, { more: 'Ann Lee brings a dog.' });
        }
      });
      // The id is that of the user to suspend.
      api.post('/suspend/:id', (call) => void call.store.change(userTable, call.id, { is_suspended: true }));
      // Goes straight to mailNews without a row in the feed, for news that is told by mail, text
      // message or push alone.
      api.post('/task', (call) =>
        mailNews(call, { accountId: 1 }, NotificationGroupKey.TasksAssigned, {
          subject: 'A task',
          text: 'Water the plants',
          link: '/tasks',
        }),
      );
    }),
  ],
);
const open = (store: string, name: string) => client(store).signIn(name);
/**
 * The newest mail comes first, and the tests rely on this order when they take mails apart.
 */
const mails = async (by: TestClient) => (await by.get('/dev/mail')).body;

it('mails what is new under the bell to all of a team who see it there, but not to whoever has brought it about', async () => {
  // The tenant is outside the team and brings the news about, while the landlord and the member
  // both belong to the account that hears of it.
  const [tenant, landlord, member] = [await open('bell', 'tenant'), await open('bell', 'landlord'), await open('bell', 'member')];
  const permissions = [{ section: 'applications', actions: { view: true, edit: true } }];
  await member.patch('/dev/accounts', { email: 'member@demo.test', permissions });
  await tenant.post('/apply/1');
  const [first, second, ...others] = await mails(tenant);
  // The empty rest shows that the tenant gets no mail.
  expect([second.to, first.to, others]).toEqual(['landlord@demo.test', 'member@demo.test', []]);
  const text = 'You received a new application from Ann Lee for Oak & Elm.';
  expect(second).toMatchObject({ subject: 'New application', text: `${text}\nAnn Lee brings a dog.` });
  // Whoever sees no contacts reads what the feed shows them, and no more.
  expect(first.text).toBe('You received a new application from Ann Lee for Hidden property.');
  await landlord.post('/apply/1');
  // The two oldest mails, left from the tenant's application, are cut off at the end of the list.
  // What remains is the mail to the member alone, as the landlord has acted this time.
  expect((await mails(tenant)).slice(0, -2)).toMatchObject([{ to: 'member@demo.test' }]);
});

// Viewing is enough for the feed, but a mail takes the right to edit as well: the only difference
// from the permissions in the test before is the missing `edit`.
it('mails nothing about what a team member may only look at, as their switches say', async () => {
  const [tenant, member] = [await open('locked', 'tenant'), await open('locked', 'member')];
  const permissions = [{ section: 'applications', actions: { view: true } }];
  await member.patch('/dev/accounts', { email: 'member@demo.test', permissions });
  await tenant.post('/apply/1');
  expect((await member.get('/feeds')).body.list).toMatchObject([{ type: FeedType.NewApplication }]);
  expect(await mails(tenant)).toMatchObject([{ to: 'landlord@demo.test' }]);
});

it('sends many things of one change as one', async () => {
  const tenant = await open('many', 'tenant');
  await tenant.post('/apply/2000');
  const [mail] = (await mails(tenant)).filter(({ to }: { to: string }) => to === 'landlord@demo.test');
  // The subject counts all 2000, while the list of news in the mail stops at 50.
  expect([mail.subject, mail.news.length]).toEqual(['2000 updates for you', 50]);
});

it('waits for the morning, or for that of Monday, where somebody wants it so', async () => {
  const landlord = await open('morning', 'landlord');
  await landlord.patch('/common/notifications', { application_received: { frequency: 'weekly', actions: { sms: true } } });
  const tenant = await open('morning', 'tenant');
  // Takes the landlord's e-mail address and phone numbers, which start with a plus, and leaves out
  // mails to others.
  const own = async () => (await mails(tenant)).filter(({ to }: { to: string }) => /^(landlord|\+)/.test(to));
  for (let times = 0; times < 2; times++) await tenant.post('/apply/1');
  expect(await own()).toEqual([]);
  // Seven days contain a Monday morning, whatever day the test is run on.
  await tenant.post('/dev/clock', { minutes: 7 * MINUTES_PER_DAY });
  const sent = await own();
  // Two applications from two calls arrive as one message for each way. An e-mail has no `way`.
  expect(sent.map(({ subject, way }: { subject: string; way?: string }) => [subject, way])).toEqual([
    ['2 updates for you', 'sms'],
    ['2 updates for you', undefined],
  ]);
  // The hour is read in the zone of New York, so that the result doesn't hang on the zone of the
  // machine.
  const monday = new Date(sent[0].sent_at).toLocaleString('en-US', {
    timeZone: 'America/New_York',
    weekday: 'long',
    hour: 'numeric',
  });
  expect(monday).toMatch(/Monday.*8 AM/);
});

it('sends with the e-mails of the morning what the same hour brings', async () => {
  const landlord = await open('hour', 'landlord');
  await landlord.patch('/common/notifications', { application_received: { frequency: 'daily' } });
  const now = DateTime.now().setZone('America/New_York');
  const morning = now.startOf('day').plus({ days: 1 }).set({ hour: 8, minute: 20 });
  // The clock takes minutes to add, not a time of day. At 22:00 it is moved by 620 minutes, to
  // 8:20 of the next morning.
  await landlord.post('/dev/clock', { minutes: Math.round(morning.diff(now, 'minutes').minutes) });
  const tenant = await open('hour', 'tenant');
  await tenant.post('/apply/1');
  // No further move of the clock is needed: at 8:20 the mail goes out at once, although the
  // landlord has asked for daily ones.
  expect(await mails(tenant)).toMatchObject([{ to: 'landlord@demo.test', subject: 'New application' }]);
});

it('keeps to itself what has waited for somebody who is suspended meanwhile', async () => {
  const landlord = await open('suspended', 'landlord');
  await landlord.patch('/common/notifications', { application_received: { frequency: 'daily' } });
  // News of the hour in which the morning's e-mails go out don't wait.
  await landlord.post('/dev/clock', { minutes: 120 });
  const tenant = await open('suspended', 'tenant');
  await tenant.post('/apply/1');
  // The order is the point: the news is already waiting when its receiver is suspended.
  await tenant.post('/suspend/1');
  // A whole day takes in the next morning, when the mail would have been due.
  await tenant.post('/dev/clock', { minutes: MINUTES_PER_DAY });
  expect((await mails(tenant)).filter(({ to }: { to: string }) => to === 'landlord@demo.test')).toEqual([]);
});

it('takes the ways that somebody has chosen, and leads to their brand, also for what has no place under the bell', async () => {
  const landlord = await open('ways', 'landlord');
  await landlord.post('/devices/push', { token: 't', uuid: 'phone 1', project: 'ks_hybrid_app' });
  // Turns e-mail off and text messages on. Push isn't mentioned and still comes, through the phone
  // registered above.
  await landlord.patch('/common/notifications', { tasks_assigned: { actions: { email: false, sms: true } } });
  const tenant = await open('ways', 'tenant');
  await tenant.patch('/dev/accounts', { email: 'landlord@demo.test', organization: 'dormly' });
  await tenant.post('/task');
  // Phones and numbers have no @ in them, so this keeps push and text messages and drops e-mails.
  const own = (await mails(tenant)).filter(({ to }: { to: string }) => !to.includes('@'));
  // The host is made of the store's name and the organization the landlord was given above.
  const link = 'http://app.ways.dormly.localhost/tasks';
  expect(own).toMatchObject([
    { to: 'phone 1', way: 'push', subject: 'A task', link },
    { to: '+12125550101', way: 'sms', link },
  ]);
});

it('pushes nothing to a phone after its user has signed out there', async () => {
  // Counts pushes over the whole life of the store, so the second check expects the count to stay
  // at 1, not to fall to 0.
  const pushed = async () => (await mails(await open('phone', 'tenant'))).filter(({ way }: { way?: string }) => way === 'push').length;
  const landlord = await open('phone', 'landlord');
  await landlord.post('/devices/push', { token: 't', uuid: 'phone 1', project: 'ks_hybrid_app' });
  const tenant = await open('phone', 'tenant');
  await tenant.post('/task');
  expect(await pushed()).toBe(1);
  // Signing out is done by the client that registered the phone.
  await landlord.delete('/auth/logout');
  await tenant.post('/task');
  expect(await pushed()).toBe(1);
});
