/*
 * Lays down the messenger's sample data in steps: accounts and contacts first, then private
 * threads derived from the accepted contacts, then messages in those threads, and the files and
 * read marks that refer to them. A step reads earlier rows through seeded, so contacts must be
 * there before threads, and threads before messages and marks. Times are given in days, negative
 * for the past. Read marks hold message ids, so within a conversation the ids have to rise with
 * time.
 */
import { UserClientRole, UserLandlordMode, UserRole } from '@app/core/user/user-role';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { toMessageBody } from '@app/features/messenger/api/message-text';
import { MessageSystemType, MessengerThreadType as Type } from '@app/features/messenger/api/messenger-channel';
import { FileOther } from '@app/ui/services/media/file-other';
import { seeds } from '../../core/feature';
import type { SeededRows } from '../../core/seeded-rows';
import { newAccount } from '../accounts/new-account';
import { users } from '../accounts/users';
import { clients } from '../contacts/clients';
import { clientOf } from '../contacts/seeded-client';
import { drawnContent } from '../files/drawn-pictures';
import { placeOf } from '../files/row-files';
import { files } from '../files/stored-files';
import { type MessageRow, type ThreadRow, marks, messages, threads } from './threads';

const [OLIVIA, MARCUS, ETHAN, GRACE, DIEGO, AMARA] = [1, 2, 4, 5, 6, 9] as const;
/** Whose job Diego has asked about. */
const PRIYA = 9400;

/** Landlords who send work to Diego Moreno: more than a page of them. */
const surnames =
  'Abbott Barlow Castro Delgado Eastman Fowler Greer Hobbs Ibarra Jarvis Kemper Lowry Mercer Norwood Ochoa Parrish Quimby Rowe Sutter Tilden Underhill'.split(
    ' ',
  );

/**
 * The 21 surnames take ids 9200 to 9220, so nine more would fit into the range up to 9229. Each
 * landlord is the main user of an own account, because id and accountId are the same number.
 * Castro at index 2 becomes 9202, and contact 722, with the same index, belongs to that account.
 */
export const writingLandlords = seeds(users, [9200, 9229], (seeded) =>
  surnames.map((lastName, index) => ({
    ...newAccount,
    id: 9200 + index,
    accountId: 9200 + index,
    role: UserRole.Landlord,
    mode: UserLandlordMode.Landlord,
    firstName: 'Robin',
    lastName,
    email: `robin.${lastName.toLowerCase()}@mail.test`,
    created_at: seeded.time(-200),
  })),
);

/** Diego stands in all their address books, and Grace in one of a landlord who has given up managing. */
export const writingContacts = seeds(clients, [720, 759], (seeded) => {
  const client = clientOf(seeded);
  // threadSeeds makes conversations of accepted contacts alone; with another status these
  // landlords would have none with Diego.
  const connected = { status: ContactStatus.Accepted };
  // Contact and landlord share the index, from 720 with 9200 to 740 with 9220. Taking the last id
  // of the range, 759, for Grace leaves the surnames room to grow.
  return [
    ...surnames.map((_, index) =>
      client(720 + index, 9200 + index, UserClientRole.Professional, 'Diego Moreno', {
        ...connected,
        email: 'pro@demo.test',
        relation_id: DIEGO,
      }),
    ),
    client(759, OLIVIA, UserClientRole.Owner, 'Grace Whitfield', { ...connected, email: 'owner@demo.test', relation_id: GRACE }),
  ];
});

/**
 * These ids are fixed because messages, marks and the tests refer to them by number. Requests use
 * 10 to 12, bids 20 and 21, and the derived private threads begin at 32.
 */
const MARCUS_AND_ETHAN = 1;
const AMARA_AND_ETHAN = 2;
const REQUESTS = 10;
const JOB = 20;

export const threadSeeds = seeds(threads, (seeded) => {
  const thread = (id: number, type: Type, people: number[], more: Partial<ThreadRow> = {}): ThreadRow => ({
    id,
    type,
    people,
    left: [],
    created_at: seeded.time(-90),
    ...more,
  });
  // The private threads written by hand shift the start of the derived ones: 20 + 10 + 2 gives 32
  // for the first.
  const known = [MARCUS_AND_ETHAN, AMARA_AND_ETHAN].length;
  // Marcus and Ethan are in the set from the start, as 2 4, so an accepted contact between them
  // gives no second thread beside number 1.
  const pairs = new Set([`${MARCUS} ${ETHAN}`]);
  const connected = seeded.all(clients).flatMap(({ accountId, relation_id, status }) => {
    // Sorting makes one key of both directions: Ethan in Marcus's book and Marcus in Ethan's are
    // both 2 4. A missing relation counts as 0 just for the sort, and the next line drops it.
    const pair = [accountId, relation_id ?? 0].sort((one, other) => one - other);
    if (status !== ContactStatus.Accepted || !relation_id || pairs.has(pair.join(' '))) return [];
    pairs.add(pair.join(' '));
    // flatMap takes off one level, so the pair is wrapped; returned bare it would become two loose
    // numbers.
    return [pair];
  });
  // Derived threads are numbered in the order of the contacts, so a new accepted contact further
  // up shifts the ids after it. Look such a thread up by its people, not by its number.
  return [
    thread(MARCUS_AND_ETHAN, Type.PrivateClient, [MARCUS, ETHAN]),
    thread(AMARA_AND_ETHAN, Type.PrivateClient, [AMARA, ETHAN]),
    thread(REQUESTS, Type.MaintenanceRequests, [MARCUS, ETHAN, DIEGO], { request_id: 1201, property_id: 101 }),
    thread(REQUESTS + 1, Type.MaintenanceRequests, [MARCUS, DIEGO], { request_id: 1202, property_id: 101, left: [ETHAN] }),
    thread(REQUESTS + 2, Type.MaintenanceRequests, [MARCUS, DIEGO], { request_id: 1203, property_id: 102 }),
    thread(JOB, Type.MaintenanceRequestsBidding, [MARCUS, DIEGO], { bid_id: 30, property_id: 113 }),
    thread(JOB + 1, Type.MaintenanceRequestsBidding, [PRIYA, DIEGO], { bid_id: 28, property_id: 9400 }),
    ...connected.map((pair, index) => thread(JOB + 10 + known + index, Type.PrivateClient, pair)),
  ];
});

/**
 * Ethan and Marcus take turns, and ten is an even number, so the turns go on when the list
 * repeats. The link and the line about water pressure bring & and < into the bodies.
 */
const talk = [
  [ETHAN, 'Hello Mr. Reed, the mailbox key you gave me does not turn.'],
  [MARCUS, 'Thanks for telling me. I will bring another one tomorrow.'],
  [ETHAN, 'Great, I am home from 5 p.m. on.'],
  [MARCUS, 'The new key is in the envelope at your door.'],
  [ETHAN, 'It works, thank you!'],
  [MARCUS, 'The gardeners come on Thursday. Please move the bikes away from the hedge.'],
  [ETHAN, 'Done. Is it all right if I plant some herbs there?'],
  [MARCUS, 'Of course. What to do in which month stands here: https://gardening.test/herbs/a-year-in-the-garden?month=3&zone=8'],
  [ETHAN, 'Water pressure is < 2 bar & falling. Is somebody working on the pipes?'],
  [MARCUS, 'Yes, until noon. I forgot to tell everybody, sorry.'],
] as const;

/**
 * Gives ids 1 to 70, and the marks of Ethan and Marcus are derived from it. An eighth set of ten
 * would start on day -50 + 7 * 8 = 6, in the future, and more than 100 would run into the ids from
 * 101.
 */
const COUNT = 70;

/** Written over seven weeks, the last ones yesterday. */
function longTalk(seeded: SeededRows): MessageRow[] {
  return Array.from({ length: COUNT }, (_, index) => {
    const id = index + 1;
    const [sender_id, text] = talk[index % talk.length]!;
    // A condition that is false spreads nothing, and later spreads win over the fields above.
    // Indexes 12, 32 and 52 make ids 13, 33 and 53 answers to the one before, and 33 is edited as
    // well. Index 57 falls on day -50 + 5 * 8 + 7 * 0.05 = -9.65.
    return {
      id,
      thread_id: MARCUS_AND_ETHAN,
      sender_id,
      body: toMessageBody(text),
      created_at: seeded.time(-50 + Math.floor(index / 10) * 8 + (index % 10) * 0.05),
      ...(index % 20 === 12 && { parent_id: id - 1 }),
      ...(id === 33 && { is_updated: true }),
      ...(id === 46 && { is_deleted: true, body: '' }),
      ...(id === 58 && {
        sender_id: MARCUS,
        body: '',
        system_type: MessageSystemType.Notice,
        notice_id: 1,
      }),
    };
  });
}

export const messageSeeds = seeds(messages, (seeded) => {
  const message = (id: number, thread_id: number, sender_id: number, days: number, text: string): MessageRow => ({
    id,
    thread_id,
    sender_id,
    created_at: seeded.time(days),
    body: toMessageBody(text, ['@Ethan_Brooks']),
  });
  // This thread has a derived id, so it is looked up. Without an accepted contact between Olivia
  // and Ethan there is none, and the seeding fails here.
  const withOlivia = seeded.by(threads, 'people', OLIVIA).find(({ people }) => people.includes(ETHAN))!.id;
  const ofDiego = seeded.by(threads, 'people', DIEGO).filter(({ type }) => type === Type.PrivateClient);
  // Messages written by hand start at 101, those in Diego's private threads at 200, one from each
  // other side. The first of these is two days old, the next one three. The marks that read to 300
  // cover up to 101 such threads.
  return [
    ...longTalk(seeded),
    message(101, withOlivia, OLIVIA, -1.2, 'Welcome, Ethan! Write to me whenever something is broken.'),
    message(102, AMARA_AND_ETHAN, ETHAN, -82, 'Thank you for the good time in your house.'),
    message(103, AMARA_AND_ETHAN, AMARA, -81, 'All the best for your new home!'),
    message(104, REQUESTS, ETHAN, -12, 'A bucket helps for now.'),
    message(105, REQUESTS, DIEGO, -11, 'I can come on Friday at 10 a.m.'),
    message(106, REQUESTS, MARCUS, -11, '@Ethan_Brooks, does that suit you?'),
    message(107, REQUESTS + 1, DIEGO, -58, 'The boiler runs again.'),
    message(108, REQUESTS + 2, MARCUS, -4, 'The ladder stands behind the garage.'),
    message(109, JOB, MARCUS, -0.02, 'Could you do it this week?'),
    message(110, JOB + 1, DIEGO, -0.03, 'I could start next week.'),
    { ...message(111, REQUESTS + 1, ETHAN, -50, ''), system_type: MessageSystemType.LeftConversation },
    ...ofDiego.map(({ id, people }, index) =>
      message(
        200 + index,
        id,
        people.find((person) => person !== DIEGO)!,
        -2 - index,
        'Hello Diego, do you have time for a small job next week?',
      ),
    ),
  ];
});

/**
 * Messages 4, 26 and 58 are Marcus's, as those with even ids in the long talk are, so the files
 * belong to his account. Owner and place must carry the same message id.
 */
export const messageFileSeeds = seeds(files, [8700, 8709], (seeded) =>
  [4, 26, 58].map((id, index) => ({
    id: 8700 + index,
    token: `message-${id}`,
    accountId: MARCUS,
    type: FileOther.Message,
    position: 0,
    name: id === 58 ? 'Notice.jpg' : 'Key.jpg',
    ext: 'jpg',
    media: 'image/jpeg',
    size: 84_000,
    created_at: seeded.time(-30),
    owner: { type: messages.type, id },
    place: placeOf(messages.type, id, 'files'),
    ...drawnContent('key', [id], FileOther.Message),
  })),
);

/** Ethan has read all but what Olivia wrote. Nobody has missed what stands above their own words. */
export const markSeeds = seeds(marks, (seeded) => [
  { id: 1, thread_id: MARCUS_AND_ETHAN, accountId: ETHAN, read_to: COUNT, emptied_to: 0 },
  { id: 2, thread_id: MARCUS_AND_ETHAN, accountId: MARCUS, read_to: COUNT - 1, emptied_to: 0 },
  { id: 3, thread_id: AMARA_AND_ETHAN, accountId: ETHAN, read_to: 103, emptied_to: 0 },
  { id: 4, thread_id: REQUESTS, accountId: ETHAN, read_to: 105, emptied_to: 0 },
  { id: 5, thread_id: REQUESTS + 1, accountId: ETHAN, read_to: 111, emptied_to: 0, left_at: 111 },
  { id: 6, thread_id: REQUESTS, accountId: MARCUS, read_to: 106, emptied_to: 0 },
  { id: 7, thread_id: REQUESTS, accountId: DIEGO, read_to: 105, emptied_to: 0 },
  { id: 8, thread_id: REQUESTS + 1, accountId: DIEGO, read_to: 111, emptied_to: 0 },
  { id: 9, thread_id: JOB + 1, accountId: DIEGO, read_to: 110, emptied_to: 0 },
  ...seeded
    .by(threads, 'people', DIEGO)
    .filter(({ id }) => id > JOB + 15)
    .map(({ id }, index) => ({ id: 10 + index, thread_id: id, accountId: DIEGO, read_to: 300, emptied_to: 0 })),
]);
