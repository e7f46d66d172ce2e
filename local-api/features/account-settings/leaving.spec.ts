/*
 * Closes accounts through the API and checks what is left for everybody concerned. The tests
 * follow the wrong and right ways to confirm, the sessions that end, the mails to those who were
 * connected, and the accounts that may not be closed. The last one moves the clock until the
 * addresses can be used again. Closing can't be taken back within a test, so each test has a store
 * of its own, "leaving1" to "leaving5".
 */
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { MINUTES_PER_DAY } from '../../core/time';
import { testApi } from '../../testing/test-api';

const client = await testApi([
  'account-settings',
  'accounting',
  'contacts',
  'feed',
  'leases',
  'messenger',
  'payments',
  'properties',
  'social-providers',
  'staff-users',
  'timeline',
]);
const open = (store: string, name: string) => client(store).signIn(name);
/**
 * A body that is accepted as it stands. Tests that want a refusal replace one field of it.
 */
const leaving = { type: 'other', details: 'We have moved.', password: 'Demo-1234', confirm_phrase: 'delete my account', confirm: true };

it('closes an account for good, and leaves to others what they stand on', async () => {
  // The same person signs in twice, as on two devices, to show that closing on one ends the
  // session of the other.
  const [roommate, phone, pm] = [await open('leaving1', 'roommate'), await open('leaving1', 'roommate'), await open('leaving1', 'pm')];
  const before = (await pm.get('/leases')).body.data.length;
  // One field is wrong at a time, so the error must come from that field. All this runs before the
  // real closing, which also shows that a refused attempt has left the account open.
  for (const [field, value] of [
    ['password', 'wrong'],
    ['confirm_phrase', 'DELETE'],
    ['confirm', false],
  ]) {
    expect((await roommate.put('/common/account/delete', { ...leaving, [field as string]: value })).body.errors).toHaveProperty(
      field as string,
    );
  }
  expect((await roommate.put('/common/account/delete', leaving)).status).toBe(200);
  expect([(await roommate.get('/auth/user')).status, (await phone.get('/auth/user')).status]).toEqual([401, 401]);
  // Signing in still answers with a token after the closing, but the token opens nothing: the
  // sessions are refused with 401.
  const { access_token } = (await roommate.post('/auth/login', { email: 'roommate@demo.test', password: 'Demo-1234' })).body;
  roommate.token = access_token;
  expect((await roommate.get('/common/sessions')).status).toBe(401);
  // The manager's leases are as many as before, though the roommate is gone.
  expect((await pm.get('/leases')).body.data).toHaveLength(before);
});

it('tells all who are connected how to reach whoever has left, and stops those who would write in vain', async () => {
  // By then, what Ethan has paid online can't be asked back any more.
  await (await open('leaving4', 'staff')).post('/dev/clock', { minutes: 100 * MINUTES_PER_DAY });
  // Signed in after the clock has moved by 100 days, so their sessions begin at the new time.
  const [staff, landlord, tenant] = [await open('leaving4', 'staff'), await open('leaving4', 'landlord'), await open('leaving4', 'tenant')];
  // Each mail as its recipient, subject and last line, since that line tells how to reach whoever
  // has left.
  const told = async () =>
    (await staff.get('/dev/mail')).body.map(({ to, subject, text }: Record<string, string>) => [to, subject, text!.split('\n').at(-1)]);
  expect((await tenant.put('/common/account/delete', leaving)).status).toBe(200);
  expect(await told()).toContainEqual([
    'landlord@demo.test',
    'Connection has been disabled',
    expect.stringMatching(/you reach Ethan Brooks at tenant@demo\.test, \+\d+\.$/),
  ]);
  const [contact] = (await landlord.get('/contacts?filter[search]=Ethan&filter[statuses]=4&include=thread')).body.data;
  // The contact keeps its name for the landlord, and only its status shows that the account is
  // closed.
  expect(contact.attributes).toMatchObject({ name: 'Ethan Brooks', status: ContactStatus.Closed });
  const thread = contact.relationships.thread.data.id;
  // The thread can still be found through the contact, but a new message is refused with a reason
  // that says so.
  const written = await landlord.post(`/messenger/threads/${thread}/messages`, { body: 'Hello', files: [] });
  expect([written.status, written.body.message]).toEqual([403, expect.stringContaining('closed')]);

  // Now the other side leaves as well. Who gets the mail is left open here; what counts is that it
  // names the landlord's address.
  expect((await landlord.put('/common/account/delete', leaving)).status).toBe(200);
  const reached = expect.stringContaining('landlord@demo.test');
  expect(await told()).toContainEqual([expect.any(String), 'Olivia Bennett has closed their Keystead account', reached]);
});

it('keeps whoever was paid online a while ago, and team members', async () => {
  const pm = await open('leaving2', 'pm');
  // The profile tells beforehand that closing isn't possible, and the request is refused all the
  // same if it is sent anyway.
  expect((await pm.get('/landlord/profile')).body.meta.rules.canDelete).toBe(false);
  expect((await pm.put('/common/account/delete', leaving)).status).toBe(422);
  // A member gets 403, a matter of the role, where the manager gets 422, a matter of the state of
  // the account.
  expect((await (await open('leaving2', 'member')).put('/common/account/delete', leaving)).status).toBe(403);
});

it('closes the team of a landlord out, too, and says whose account it was', async () => {
  // The member signs in before the closing, so that the 401 below shows an open session coming to
  // its end.
  const [landlord, member] = [await open('leaving3', 'landlord'), await open('leaving3', 'member')];
  expect((await landlord.put('/common/account/delete', leaving)).status).toBe(200);
  expect((await member.get('/auth/user')).status).toBe(401);
  const { body } = await member.post('/auth/login', { email: 'member@demo.test', password: 'Demo-1234' });
  // The answer to the sign-in names the owner, so a member learns whose account was closed. The
  // token that comes with it opens no leases.
  expect(body.closed_account).toBe('Olivia Bennett');
  member.token = body.access_token;
  expect((await member.get('/leases')).status).toBe(401);
});

it('gives the addresses of an account and its team free once staff can no longer restore it', async () => {
  const landlord = await open('leaving5', 'landlord');
  expect((await landlord.put('/common/account/delete', leaving)).status).toBe(200);
  // Asks whether an address may be used without signing anybody up, so it can be repeated before
  // and after the wait.
  const signUp = (name: string) => landlord.post('/auth/signup/validation', { email: `${name}@demo.test` });
  // The refusal must say that the account was closed and name a date from which the address is
  // free.
  const refused = { errors: { email: [expect.stringMatching(/was closed.* from .*20\d\d on/)] } };
  // The member's address is held back too, though it was the landlord who left.
  for (const name of ['landlord', 'member']) expect((await signUp(name)).body).toMatchObject(refused);

  // After 30 days both addresses pass the same question that was refused above.
  await landlord.post('/dev/clock', { minutes: 30 * MINUTES_PER_DAY });
  for (const name of ['landlord', 'member']) expect((await signUp(name)).status).toBe(200);
  const person = { firstName: 'Olivia', lastName: 'Bennett', role: 'tenant', agree_with_terms: true };
  const secret = { password: 'Other-1234', password_confirmation: 'Other-1234' };
  await landlord.post('/auth/signup', { ...person, ...secret, email: 'landlord@demo.test' });
  // The six digits stand in the subject of the first mail listed, so no other mail may come in
  // between signing up and reading it.
  const confirmation_code = /\d{6}/.exec((await landlord.get('/dev/mail')).body[0].subject)![0];
  await landlord.post('/auth/verify', { email: 'landlord@demo.test', confirmation_code });
  const { user } = (await landlord.post('/auth/login', { email: 'landlord@demo.test', password: secret.password })).body;
  // A new account and not the old one opened again: the role is that of the new sign-up, and the
  // id is another.
  expect([user.role, user.id === 1]).toEqual(['tenant', false]);
});
