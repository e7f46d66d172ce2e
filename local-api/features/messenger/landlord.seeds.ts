/*
 * Seeds the landlord's side of the messenger: an office member, former tenants with their
 * contacts, threads of teams and leads, and messages with read marks. Ids are a base plus the
 * position in the list of names, so one index ties the rows of a tenant together: index 1 is user
 * 9251, contact 761, message 901 and mark 901. Several seeds look up users, contacts, leads or
 * threads, so those rows have to be there first.
 */
import { UserClientRole, UserRole } from '@app/core/user/user-role';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { toMessageBody } from '@app/features/messenger/api/message-text';
import { MessengerThreadType as Type } from '@app/features/messenger/api/messenger-channel';
import { seeds } from '../../core/feature';
import type { SeededRows } from '../../core/seeded-rows';
import { newAccount } from '../accounts/new-account';
import { type Account, users } from '../accounts/users';
import { clients } from '../contacts/clients';
import { clientOf } from '../contacts/seeded-client';
import { type LeadRow, leads } from '../leads/leads';
import { colleaguesOf, teamTalks } from './team-threads';
import { marks, messages, threads } from './threads';

/**
 * FIRST_TALK is the base for messages and for marks. FIRST_TEAM is the base for threads and also
 * for the two team messages, 980 and 981, which stay clear of the tenants' 900 to 939.
 */
const MARCUS = 2;
const TESSA = 11;
const OFFICE = 9240;
const FIRST_TENANT = 9250;
const FIRST_CONTACT = 760;
const FIRST_TALK = 900;
const FIRST_TEAM = 980;
const FIRST_LEAD = 1000;

/** Have lived in a home of Marcus Reed, and still write to him: more than two pages of them. The first is archived. */
const names =
  'Ada Whitlock,Bruno Castell,Cora Jennings,Dario Finch,Edith Marlow,Farid Nasser,Greta Holloway,Hugo Lambert,Ines Carvalho,Jasper Doyle,Kira Solberg,Louis Fontaine,Mina Park,Nils Bergman,Odette Rivers,Pablo Serrano,Quinn Abernathy,Rosa Delacroix,Stefan Vogel,Tilda Nyberg,Umar Siddiqui,Vera Kowalski,Wendell Price,Xenia Markova,Yara Haddad,Zeno Galli,Alma Prescott,Boris Ivanov,Celia Monroe,Desmond Clay,Elsa Lindgren,Felipe Duarte,Gwen Hartley,Hamid Rahimi,Isla McKenna,Joel Stanton,Katya Orlova,Lorenzo Bianchi,Maeve Sullivan,Noor Qureshi'.split(
    ',',
  );

const questions = [
  'Hello Marcus, where can I pick up the mail that still comes to my old address?',
  'Thank you for the reference, I got the new flat!',
  'Did the keys arrive? I sent them on Monday.',
  'Is the flat with the balcony free again?',
];

/**
 * Gives an account that stands by itself, as accountId is its own id. Callers set the role and the
 * time of creation, and the office member also replaces accountId to belong to the landlord.
 */
const person = (id: number, name: string): Account => {
  const [firstName = '', lastName = ''] = name.split(' ');
  return {
    ...newAccount,
    id,
    accountId: id,
    firstName,
    lastName,
    email: `${firstName}.${lastName}@mail.test`.toLowerCase(),
    created_at: '',
  };
};

/**
 * The tenants take 9250 to 9289. The messages section alone also gets edit_both.
 */
export const writingTenants = seeds(users, [OFFICE, 9299], (seeded) => [
  {
    ...person(OFFICE, 'Jonah Pierce'),
    accountId: MARCUS,
    role: UserRole.LandlordAdmin,
    email: 'office@demo.test',
    created_at: seeded.time(-120),
    permissions: [
      ...['messages', 'properties', 'contacts', 'workorders', 'leases', 'leads', 'calendar'].map((section) => ({
        section,
        actions: { view: true, create: true, edit: true, delete: true, ...(section === 'messages' && { edit_both: true }) },
      })),
    ],
  },
  ...names.map((name, index) => ({ ...person(FIRST_TENANT + index, name), role: UserRole.Tenant, created_at: seeded.time(-300) })),
]);

/**
 * Forty names fill 760 to 799 exactly, so a longer list needs a wider range here. relation_id ties
 * each contact to the account with the same index, and only index 0 is archived.
 */
export const writingTenantContacts = seeds(clients, [FIRST_CONTACT, 799], (seeded) =>
  names.map((name, index) =>
    clientOf(seeded)(FIRST_CONTACT + index, MARCUS, UserClientRole.Tenant, name, {
      status: ContactStatus.Accepted,
      relation_id: FIRST_TENANT + index,
      ...(!index && { archived_at: 'yes' }),
    }),
  ),
);

export const teamThreadSeeds = seeds(threads, [FIRST_TEAM, 999], (seeded) => {
  const begun = { left: [], created_at: seeded.time(-200) };
  // Several members share an accountId; without the Set their team would be seeded once for each
  // of them.
  const accounts = [...new Set(seeded.all(users).map(({ accountId }) => accountId))];
  const talks = accounts.flatMap((accountId) => teamTalks(colleaguesOf(seeded.by(users, 'accountId', accountId))));
  // Ids run on across all accounts, and the range has room for twenty talks.
  return talks.map((talk, index) => ({ ...begun, ...talk, id: FIRST_TEAM + index }));
});

/** Two with an account who aren't in the address book, one whom e-mails reach, and one who gets text messages. */
function askingLeads(seeded: SeededRows): LeadRow[] {
  const own = seeded.all(leads).filter(({ accountId }) => accountId === MARCUS);
  const strangers = own.filter(({ user_id }) => !user_id);
  // Has an account, yet no contact of this landlord points to it. Contacts of other landlords
  // don't matter.
  const known = own.filter(
    ({ user_id }) => user_id && !seeded.by(clients, 'relation_id', user_id).some(({ accountId }) => accountId === MARCUS),
  );
  // The second search refuses a lead with an e-mail address, so the two can't be the same.
  const [byMail, byPhone] = [strangers.find(({ email }) => email), strangers.find(({ email, phone }) => !email && phone)];
  // A kind that isn't found is dropped before ids are given out, so the threads are numbered
  // without gaps.
  return [...known.slice(0, 2), byMail, byPhone].filter((lead) => !!lead);
}

/**
 * A lead without an account can't be listed among the people; the landlord then stands there
 * alone, and lead_id is what leads to the other side.
 */
export const leadThreadSeeds = seeds(threads, [FIRST_LEAD, 1019], (seeded) =>
  askingLeads(seeded).map(({ id, user_id }, index) => ({
    id: FIRST_LEAD + index,
    type: Type.Leads,
    people: user_id ? [MARCUS, user_id] : [MARCUS],
    left: [],
    lead_id: id,
    created_at: seeded.time(-5),
  })),
);

/** All who are connected have one. */
const talkWith = (seeded: SeededRows, tenant: number): number => seeded.by(threads, 'people', tenant)[0]!.id;

/**
 * Each tenant must already have a thread, because talkWith takes the first one it finds. The marks
 * further down count on these ids: at index 1 and 2 read_to is 1, which is below 901 and 902, so
 * these two messages stay unread.
 */
export const landlordMessages = seeds(messages, [FIRST_TALK, 999], (seeded) => {
  const team = seeded.all(threads).find(({ type, people }) => type === Type.Team && people.includes(MARCUS))!;
  const message = (id: number, thread_id: number, sender_id: number, days: number, text: string) => ({
    id,
    thread_id,
    sender_id,
    created_at: seeded.time(days),
    body: toMessageBody(text),
  });
  // The questions repeat after four, so index 5 gets the second. Each tenant wrote a day before
  // the previous one: index 0 six days ago, index 39 forty-five days ago.
  return [
    ...names.map((_, index) =>
      message(
        FIRST_TALK + index,
        talkWith(seeded, FIRST_TENANT + index),
        FIRST_TENANT + index,
        -6 - index,
        questions[index % questions.length]!,
      ),
    ),
    message(FIRST_TEAM, team.id, TESSA, -3, 'The painters come on Tuesday. Who lets them in?'),
    message(FIRST_TEAM + 1, team.id, MARCUS, -2.9, 'I do. Please tell the tenants on the second floor.'),
  ];
});

/** Marcus has read all but the last two. */
export const landlordMarks = seeds(marks, [FIRST_TALK, 999], (seeded) =>
  names.map((_, index) => ({
    id: FIRST_TALK + index,
    thread_id: talkWith(seeded, FIRST_TENANT + index),
    accountId: MARCUS,
    read_to: index === 1 || index === 2 ? 1 : FIRST_TALK + index,
    emptied_to: 0,
  })),
);
