/*
 * Builds the tags, tickets, conversations and waiting jobs that the demonstration starts with.
 * Nothing is random: remainders of a ticket’s index decide its status, text, people and device, so
 * neighbours differ while the result can be foretold. Comments are built from the ticket rows, and
 * jobs from the tickets and comments that have a send_at, so a change to the pattern of the
 * tickets reaches both. Index 0 is the oldest ticket.
 */
import { TicketPermission } from '@app/back-office/shell/api/staff-permissions';
import { CompanyId } from '@frontend/global/company/company';
import { UserRoleHelper } from '@app/core/user/user-role';
import { Priority } from '@app/features/maintenance/api/maintenance-terms';
import { FeedbackRating, TicketBrowserType, TicketDeviceType, TicketStatus, TicketType } from '@app/features/support/api/ticket-terms';
import { seeds } from '../../core/feature';
import type { SeededRows } from '../../core/seeded-rows';
import type { Row } from '../../core/store';
import { jobTable } from '../../core/tables';
import { MILLISECONDS_PER_HOUR, millisecondsOf } from '../../core/time';
import { isStaff } from '../../core/user';
import { type Account, users } from '../accounts/users';
import { sendReply } from './comment-routes';
import { helpCategories } from './help-center';
import { sendTicket } from './ticket-routes';
import { type CommentRow, type TicketRow, comments, tags, tickets } from './tickets';

const names = [
  'Payments',
  'Ledger',
  'Leases',
  'Screening',
  'Listings',
  'Import',
  'Phone app',
  'Sign-in',
  'Insurance',
  'Reports',
  'Billing',
  'Bug',
];

/**
 * Ids count from 1 in the order of the names, and the questions refer to them by number: 1 is
 * Payments, 12 is Bug. A name put in between would shift all that follow.
 */
export const tagSeeds = seeds(tags, () => names.map((name, index) => ({ id: index + 1, name })));

const { Archived, Closed, InReview, New, Resolved, ToDo, Unresolved } = TicketStatus;

/** What somebody asks, and under which tag it belongs. */
const questions: readonly (readonly [subject: string, message: string, tag: number])[] = [
  ['Rent payment doesn’t show in the ledger', 'I paid the rent on Monday. My bank shows it, but here it still says that it is open.', 2],
  ['I was charged the late fee twice', 'There are two late fees for December. Only one of them can be right.', 1],
  ['Can’t add a second owner', 'The button stays grey after I have entered the share of the first one.', 12],
  ['Bank account asks for the code again', 'I enter the code, and a minute later it asks for the next one.', 8],
  ['Import stops at row 41', 'The file has 120 rows. After row 41 nothing happens any more.', 6],
  ['Screening report stays at “In progress”', 'It was paid for three days ago.', 4],
  ['Deposit went to the old account', 'I have changed the account last week, but the payout went to the old one.', 1],
  ['Invite link has expired', 'My tenant has waited a month and can’t sign in now.', 8],
  ['Move my listing to another unit', 'The photos belong to unit 4, not to unit 3.', 5],
  ['Texts of the notice are cut off', 'The last line of the printed page is missing.', 12],
  ['How do I end a lease early?', 'Both sides have agreed on the last day of next month.', 3],
  ['Where are my old messages?', 'On my phone I see only those of this year.', 7],
  ['Calendar shows the wrong day', 'A task of Friday stands on Thursday.', 12],
  ['Change the name on my invoice', 'We have married, and the name is another now.', 11],
];

/**
 * Of 70 tickets the last 25 are New: indexes 45 to 69, with the ids 2046 to 2070.
 */
const NEW = 25;
const others = [ToDo, InReview, Unresolved, Resolved, Closed, ToDo, InReview, Resolved, Archived] as const;
const FIRST = 2001;
const COUNT = 70;
/** It has the longest conversation. */
const LONG = 2029;

const devices: readonly Pick<TicketRow, 'device_type' | 'browser' | 'device_model' | 'device_system'>[] = [
  { device_type: TicketDeviceType.Desktop, browser: TicketBrowserType.Chrome, device_model: null, device_system: null },
  { device_type: TicketDeviceType.Mobile, browser: TicketBrowserType.Safari, device_model: null, device_system: null },
  { device_type: TicketDeviceType.Application, browser: null, device_model: 'Lumo 12', device_system: '18.1' },
  { device_type: TicketDeviceType.Desktop, browser: TicketBrowserType.Firefox, device_model: null, device_system: null },
];

/** Those whom the demonstration knows by name first. */
const customersIn = (seeded: SeededRows): Account[] =>
  seeded
    .all(users)
    .filter((user) => !isStaff(user) && user.role && !user.is_deleted && user.organization === CompanyId.Keystead)
    .slice(0, 24);

const deskIn = (seeded: SeededRows): Account[] =>
  seeded.all(users).filter(({ organization, role }) => TicketPermission.manage(role) && organization === CompanyId.Keystead);

const { Great, NotGood, Okay } = FeedbackRating;
/** Of those that are done, from the newest on: about as many as there are in 30 days. */
const ratings = [Great, Okay, Great, NotGood, Great, Okay, null, Great, null, Great, NotGood, Great, null, null, null, null];

/**
 * Older tickets repeat the nine entries of others: index 10 leaves 1 and is InReview, index 43
 * leaves 7 and is Resolved.
 */
const statusAt = (index: number): TicketStatus => (index >= COUNT - NEW ? New : others[index % others.length]!);
const isDoneAt = (index: number): boolean => [Resolved, Closed].includes(statusAt(index));
/**
 * Counts the done tickets that are newer, which is the place of this one in ratings. Index 43 is
 * the newest that is done and gets 0, so Great; index 40 gets 1, so Okay. With 15 done tickets and
 * 16 ratings, none is used twice.
 */
const doneAfter = (index: number): number =>
  Array.from({ length: COUNT - index - 1 }, (_, next) => index + 1 + next).filter(isDoneAt).length;

export const ticketSeeds = seeds(tickets, (seeded) => {
  // Neither list may be empty: index % 0 is NaN and picks undefined, and reading accountId or the
  // id of the sender would then throw.
  const customers = customersIn(seeded);
  const desk = deskIn(seeded);
  // The ages keep the order of the indexes although new tickets lie closer together: index 0 is at
  // -35, 44 at -13, 45 at about -2.1 and 69 at about -0.1.
  return Array.from({ length: COUNT }, (_, index): TicketRow => {
    const id = FIRST + index;
    // Steps of 5 through 14 questions meet each one before any comes again, because the two
    // numbers share no divisor: 0, 5, 10, 1, 6 and so on. With 15 questions only three would ever
    // be used.
    const [subject, message, tag] = questions[(index * 5) % questions.length]!;
    // The newest are new.
    const status = statusAt(index);
    const customer = customers[index % customers.length]!;
    const support = status === New ? null : desk[index % desk.length]!;
    // Meets the indexes 6, 10 and 42. Of these, 10 and 42 are also scheduled, as both leave 2 when
    // divided by 8.
    const isFromDesk = status === InReview && index % 4 === 2;
    const isScheduled = isFromDesk && index % 8 === 2;
    // Landlord admin roles share one portal, “admin”; any other role is the name of its own. The
    // first category found is taken, or null if there is none.
    const category = seeded.by(helpCategories, 'portal', UserRoleHelper.isLandlordAdminRole(customer.role) ? 'admin' : customer.role)[0];
    // Two of three new tickets have no tags yet. Every fourth index adds the tag 12, and the
    // filter drops a repeated one: index 8 asks about the calendar, which has 12 already, so [12,
    // 12] becomes [12].
    return {
      id,
      accountId: customer.accountId,
      sender_id: isFromDesk ? support!.id : customer.id,
      receiver_id: customer.id,
      support_id: support?.id ?? null,
      category_id: isFromDesk ? null : (category?.id ?? null),
      tag_ids:
        status === New && index % 3 ? [] : [tag, ...(index % 4 ? [] : [12])].filter((each, place, all) => all.indexOf(each) === place),
      type: isFromDesk ? TicketType.System : index % 9 === 4 ? TicketType.Idea : TicketType.Problem,
      status,
      subject,
      message: `<p>${isFromDesk ? `On the phone you have told us: “${message}” We look into it, and write to you here.` : message}</p>`,
      rating: isDoneAt(index) ? ratings[doneAfter(index) % ratings.length]! : null,
      created_at: seeded.time(status === New ? -(COUNT - index) / 12 : -(COUNT - index) / 2),
      send_at: isScheduled ? seeded.time(2) : null,
      priority: [Priority.Normal, Priority.Normal, Priority.High, Priority.Low, Priority.Normal, Priority.Critical][index % 6]!,
      jira_link: index % 11 === 5 ? `https://tasks.keystead.test/browse/KEY-${400 + index}` : null,
      is_enabled_reminder: index % 5 === 0,
      ...(isFromDesk ? { device_type: null, browser: null, device_model: null, device_system: null } : devices[index % devices.length]!),
    };
  });
});

const dialogue = [
  ['Thank you for writing. Did you try it in another browser, too?', 'Yes, it is the same there.'],
  ['We have found the reason and are working on it.', 'Good to hear. Until when?'],
  ['Could you send us a picture of what you see?', 'I will do so tonight.'],
] as const;

export const commentSeeds = seeds(comments, (seeded) => {
  let id = 0;
  const rows: CommentRow[] = [];
  // Hours count from the creation of the ticket. The Z reads its time as UTC, toISOString writes
  // UTC again, and the cut brings back the stored form: 10:00:00 and 1.2 hours give 11:12:00. What
  // is in more comes last, so it can turn the comment into a draft or schedule it.
  const write = (ticket: TicketRow, sender_id: number, text: string, hours: number, more: Partial<CommentRow> = {}): void => {
    const created_at = new Date(Date.parse(`${ticket.created_at}Z`) + hours * MILLISECONDS_PER_HOUR)
      .toISOString()
      .slice(0, 19)
      .replace('T', ' ');
    rows.push({
      id: ++id,
      parent_id: ticket.id,
      sender_id,
      message: `<p>${text}</p>`,
      created_at,
      updated_at: created_at,
      send_at: null,
      is_draft: false,
      ...more,
    });
  };
  for (const ticket of seeded.all(tickets)) {
    const { id: number, receiver_id, send_at, status, support_id } = ticket;
    // Without an assignee there is nobody to answer, and a ticket that is still to be sent can’t
    // have a conversation yet.
    if (!support_id || send_at) continue;
    const [answer, reply] = dialogue[number % dialogue.length]!;
    const turns = number === LONG ? 30 : status === ToDo ? 0 : 1;
    for (let turn = 0; turn < turns; turn++) {
      write(ticket, support_id, answer, 1 + turn / 2);
      // Answers come at 1, 1.5, 2 hours and replies 0.2 hours after each, so the two sides take
      // turns. In review the reply is left out, which leaves staff with the last word.
      if (number === LONG || status !== InReview) write(ticket, receiver_id, reply, 1.2 + turn / 2);
    }
    // The draft and the scheduled reply below need different statuses, so no ticket gets both.
    // That matters because draftOf shows only one unsent comment.
    if (status === ToDo && number % 3 === 0) write(ticket, support_id, 'Payments from a bank account take up to', 3, { is_draft: true });
    if (status === Unresolved && number % 2)
      write(ticket, support_id, 'It works again since this morning.', 3, { send_at: seeded.time(1) });
  }
  return rows;
});

/** What the demonstration begins with arrives at its time, too. */
export const ticketJobSeeds = seeds(jobTable, [7440, 7499], (seeded) => {
  // The payload repeats the send_at of its row, because sendTicket does nothing unless the two
  // agree. Rows without one give no job.
  const due = (name: string) => (row: Row & { send_at: string | null }) =>
    row.send_at ? [{ name, payload: { id: row.id, send_at: row.send_at }, due: millisecondsOf(row.send_at) }] : [];
  const jobs = [...seeded.all(tickets).flatMap(due(sendTicket.name)), ...seeded.all(comments).flatMap(due(sendReply.name))];
  // Two scheduled tickets and the replies of 2003, 2021 and 2039 make five jobs, with the ids 7440
  // to 7444.
  return jobs.map((job, index) => ({ id: 7440 + index, ...job }));
});
