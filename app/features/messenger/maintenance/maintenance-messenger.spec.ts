/*
 * Opens the messenger at a maintenance or a job conversation with canned server answers and reads
 * the texts on the screen. Small builders make the people, the request and the thread, and each
 * test changes only the part it is about. The cases cover who may still write, how a request is
 * described above its messages, and when the channel for jobs is listed.
 */
import type { MessengerPerson, Thread, ThreadMaintenanceRequest } from '../api/message';
import { MessengerThreadType } from '../api/messenger-channel';
import { PropertyType } from '@app/features/properties/api/property-terms';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from '../messenger.lazy-states';
import { contact, message, page, stubObservers, thread } from '../testing/conversation';

/**
 * Has to be the id of the signed-in user of the opened screen: the cases tell taking part from
 * having left by whether Ann is among the participants.
 */
const ME = 1;
/**
 * Owner and contact share one id and name, since the access rules look at the owner while the
 * header draws the contact.
 */
const person = (id: number, name: string): MessengerPerson => ({ owner: { id, name }, contact: contact(id, name) });
const [ann, bob, cleo] = [person(ME, 'Ann Lee'), person(2, 'Bob Ray'), person(3, 'Cleo Fox')];

/**
 * A unit in a property of type Multi, which is the one combination that puts the unit into the
 * description. Other cases spread this object and change a single field.
 */
const request: ThreadMaintenanceRequest = {
  id: 7,
  original_id: 7,
  title: 'Tap drips',
  text: null,
  created_at: '2026-05-01T10:00:00Z',
  author: { name: 'Ann Lee', avatar: null },
  property: { id: null, name: 'Oak House', fullAddress: '27 Oak Avenue', type: PropertyType.Multi },
  property_unit: { id: 3, name: '2A' },
  categories: [{ id: 1, name: 'Plumbing', picture: null }],
};

/**
 * The address chooses the role: "bidding" opens as a service pro, everything else as a tenant. The
 * thread_id in the address matches the id of the one thread in the list, so that conversation is
 * the open one.
 */
const open = (url: string, shown: Partial<Thread>, channels = {}) =>
  openScreen(`/messages/${url}?thread_id=1`, {
    feature,
    user: url === 'bidding' ? 'professional' : 'tenant',
    answers: {
      'GET /messenger/channels': channels,
      'GET /messenger/threads': page([thread(1, '', { client: null, ...shown })]),
      'GET /messenger/threads/1/messages': page([message(11, 1, 'Hello')]),
    },
  });
/**
 * The case's own fields are spread last, so a test can replace even the request.
 */
const openRequest = (shown: Partial<Thread>) =>
  open('maintenance_requests', { type: MessengerThreadType.MaintenanceRequests, maintenance_request: request, ...shown });
/**
 * Here the request hangs on the bid match, not on the thread's own maintenance_request field.
 */
const job = {
  type: MessengerThreadType.MaintenanceRequestsBidding,
  maintenance_request_bid_match: { bid: { id: 5, maintenance_request_id: 7, maintenance_request: request } },
};
/**
 * Reads the message box itself, so it tells whether the user can really write and not just which
 * banner is up.
 */
const isClosed = () => document.querySelector<HTMLTextAreaElement>('[data-test=message]')!.disabled;

beforeEach(stubObservers);

// Three, two and one participants. Bob and Cleo alone still count as connected, so the banner is
// the one about leaving; Ann alone has not left but has nobody to talk with.
it.each([
  ['open to whoever takes part', [ann, bob, cleo], []],
  ['closed to whoever has left', [bob, cleo], [expect.stringContaining('no longer a participant')]],
  ['closed while nobody else is there', [ann], [expect.stringContaining('not connected')]],
])('a conversation about a request is %s', async (_how, participants, banners) => {
  const screen = await openRequest({ participants });
  expect(await screen.texts('explanation-banner')).toEqual(banners);
  // A banner and a closed message box go together in all three cases.
  expect(isClosed()).toBe(banners.length > 0);
});

// The unit needs both a Multi property and a unit of its own: the second case takes away the first
// condition, the third case the second.
it.each([
  ['with its unit', request, 'Tap drips at 27 Oak Avenue, Unit 2A'],
  ['of a house', { ...request, property: { ...request.property, type: PropertyType.Single } }, 'Tap drips at 27 Oak Avenue'],
  ['of a whole property', { ...request, property_unit: null }, 'Tap drips at 27 Oak Avenue'],
])('tells of a request %s above its first message', async (_which, maintenance_request, line) => {
  const screen = await openRequest({ participants: [ann, bob], maintenance_request });
  expect(await screen.texts('p:has([data-test=maintenance-title])')).toEqual([line]);
});

it('lets service pros write about a job though the landlord’s account is gone', async () => {
  // A participant without an account still counts, so there are two of them and the conversation
  // stays connected.
  const screen = await open('bidding', { ...job, participants: [ann, { owner: null, contact: null }] }, { biddings: true });
  expect(await screen.texts('.thread-name, .channel-item, [data-test=maintenance-request-id]')).toEqual([
    ...['Chat', 'Repairs', 'Jobs'],
    ...['User is deleted', 'MR #7'],
  ]);
  expect(isClosed()).toBe(false);
});

it('has a channel for jobs as soon as one has begun', async () => {
  // The test keeps this object and changes it later, so the stubbed answer has to hold the same
  // object and not a copy.
  const channels = { biddings: false };
  const screen = await open('bidding', job, channels);
  expect(await screen.texts('.channel-item')).toEqual(['Chat', 'Repairs']);
  channels.biddings = true;
  // Moving to another channel has to bring the new answer in; without a fresh request the list
  // would still lack the jobs.
  await screen.goTo('/messages/maintenance_requests');
  expect(await screen.texts('.channel-item')).toEqual(['Chat', 'Repairs', 'Jobs']);
});
