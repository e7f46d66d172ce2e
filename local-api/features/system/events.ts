/*
 * Keeps the settings of who is told about each system event, and lets staff read and change them.
 * The seeds make one row per event type, and the routes find a row, change it and pass it through
 * tell, which adds the person and the template. A change is refused if it would leave an event
 * with neither an address nor a person.
 */
import { SystemPermission } from '@app/back-office/shell/api/staff-permissions';
import { type SystemEvent, SystemEventType, eventTypeI18n } from '@app/back-office/system/api/system-event';
import { UserRole } from '@app/core/user/user-role';
import type { Call } from '../../core/call';
import { invalid, notFound } from '../../core/errors';
import { routes, seeds, table } from '../../core/feature';
import { allOptional, idOf, list, nullable, yesNo } from '../../core/fields';
import type { Row, Rows } from '../../core/store';
import { type User, fullName, isStaff } from '../../core/user';
import { type Account, users } from '../accounts/users';
import { email } from '../contacts/contact-fields';
import { looksAfter } from '../staff-users/looks-after';

interface EventRow extends Row, Pick<SystemEvent, 'emails' | 'is_enabled' | 'type' | 'user_id'> {
  readonly text: string;
  readonly created_at: string;
}

/** Whom the real host would write to. This one only keeps the settings. */
const events = table<EventRow>('system_event');

/**
 * The placeholders in braces are not filled in here: tell hands the text out as it stands. The
 * Record type makes the compiler demand a text for each new event type.
 */
const texts: Record<SystemEventType, string> = {
  [SystemEventType.NewTicket]: '<p>{name} has written to the support:</p><p>{subject}</p>',
  [SystemEventType.DisputeOpened]: '<p>A payment of {amount} to {name} is disputed.</p><p>The bank waits for an answer until {date}.</p>',
  [SystemEventType.PayoutFailed]: '<p>A payout of {amount} to {name} has come back: {reason}</p>',
  [SystemEventType.VerificationSubmitted]: '<p>{name} has handed in documents.</p>',
  [SystemEventType.ListingReported]: '<p>The listing “{title}” was reported.</p><p>{reason}</p>',
  [SystemEventType.DomainRequested]: '<p>{name} wants to have the website at {domain}.</p>',
  [SystemEventType.AccountDeleted]: '<p>{name} has deleted the account.</p><p>{reason}</p>',
};

const off = [SystemEventType.ListingReported, SystemEventType.AccountDeleted];

/**
 * Ids follow the order of the enum, so reordering it renumbers the events. The second address goes
 * to indexes 0, 3 and 6, which are the ids 1, 4 and 7.
 */
export const eventSeeds = seeds(events, (seeded) =>
  Object.values(SystemEventType).map((type, index) => ({
    id: index + 1,
    type,
    is_enabled: !off.includes(type),
    user_id: null,
    text: texts[type],
    emails: ['support@keystead.localhost', ...(index % 3 ? [] : ['desk@keystead.localhost'])],
    created_at: seeded.time(-300 + index),
  })),
);

/**
 * Cuts a user down to what the settings show, so that no other field of the account gets into the
 * answer.
 */
const tellStaff = (user: User) => ({ id: user.id, email: user.email, name: fullName(user) });

/**
 * Takes created_at and text out of the row, because they belong to the template in the answer and
 * not to the event.
 */
function tell({ created_at, text, ...event }: EventRow, store: Rows): SystemEvent {
  const user = store.find(users, event.user_id);
  return {
    ...event,
    user: user ? tellStaff(user) : null,
    feedbackTemplate: { name: eventTypeI18n[event.type], type_name: 'E-mail', created_at, updated_at: null, content: text, files: [] },
  };
}

function eventIn({ id, store }: Call): EventRow {
  const event = store.find(events, id);
  if (!event) throw notFound();
  return event;
}

/** Developers read what happens elsewhere. */
const mayBeTold = (user: Account): boolean => isStaff(user) && user.role !== UserRole.Developer && !user.is_deleted;

export const eventRoutes = routes((api) => {
  const access = { staff: SystemPermission, isCommon: true };
  api.get('/admin/events', access, ({ store }) => store.all(events).map((event) => tell(event, store)));
  api.get('/admin/events/admins', access, (call) =>
    call.store
      .all(users)
      .filter((user) => mayBeTold(user) && looksAfter(call, user))
      .map(tellStaff),
  );
  api.get('/admin/events/:id', access, (call) => tell(eventIn(call), call.store));
  api.put('/admin/events/:id', access, (call) => {
    const event = eventIn(call);
    const sent = call.body(allOptional({ is_enabled: yesNo, emails: list(email(254), 50), user_id: nullable(idOf('user')) }), event);
    // A null user_id skips this check, as it takes the person off the event.
    if (sent.user_id && !mayBeTold(call.store.find(users, sent.user_id)!)) throw invalid({ user_id: 'Choose a colleague.' });
    // What was sent is laid over the stored row before judging, because a request may carry just
    // one of the fields. An empty list of emails passes if the row already names a person, and is
    // refused if user_id is null.
    const { emails, user_id } = { ...event, ...sent };
    if (!emails.length && !user_id) throw invalid({ emails: 'Somebody has to be told.' });
    return tell(call.store.change(events, event.id, sent), call.store);
  });
});
