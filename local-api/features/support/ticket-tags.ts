/*
 * Manages the tags of the desk, shows how often each is used, and ranks the customers who have
 * written the most tickets. Both figures come from count, fed with ids out of the tickets that
 * areListed lets through, so they depend on who asks. They are worked out anew for each request
 * and not stored with the tag.
 */
import { TicketContributorPermission, TicketPermission, TicketTagPermission } from '@app/back-office/shell/api/staff-permissions';
import { TicketTagSort } from '@app/features/support/api/ticket-terms';
import type { Call } from '../../core/call';
import { invalid } from '../../core/errors';
import { routes, staysWithout } from '../../core/feature';
import { choice, optional, receive, text } from '../../core/fields';
import { userTable } from '../../core/user';
import { type TagRow, type TicketRow, areListed, tags, tickets } from './tickets';

export const ticketsWithoutTag = staysWithout(tags, tickets, 'tag_ids');

const TOP = 50;

/** How often each number occurs. */
function count(ids: readonly number[]): Map<number, number> {
  // For 3, 5, 3 the map holds 3 → 2 and 5 → 1. An id that doesn’t occur has no entry, so readers
  // fall back to 0.
  const counts = new Map<number, number>();
  for (const id of ids) counts.set(id, (counts.get(id) ?? 0) + 1);
  return counts;
}

const listedFor = (call: Call): TicketRow[] => call.store.all(tickets).filter(areListed(call));

/**
 * A ticket with the tags 2 and 12 adds one to both, so the counts can add up to more than there
 * are tickets.
 */
const countsOf = (call: Call) => count(listedFor(call).flatMap(({ tag_ids }) => tag_ids));

const byName = (one: TagRow, other: TagRow): number => one.name.localeCompare(other.name);

function listTags(call: Call) {
  const { order_by } = receive(call, { order_by: optional(choice(Object.values(TicketTagSort))) }, { order_by: call.query['order_by'] });
  const counts = countsOf(call);
  const found = call.rows(tags).map((tag) => ({ ...tag, feedback_count: counts.get(tag.id) ?? 0 }));
  // With equal counts the difference is 0, and the names decide.
  const byCount = (one: (typeof found)[0], other: (typeof found)[0]) => other.feedback_count - one.feedback_count || byName(one, other);
  return call.page(found.sort(order_by === TicketTagSort.FeedbackCount ? byCount : byName));
}

/**
 * Without an id, as for a new tag, all tags are compared. When one is renamed, its own row is left
 * out, so “bug” can become “Bug” although the two count as the same name.
 */
function nameIn(call: Call, id?: number): string {
  const name = call.body({ name: text(50) }).name.trim();
  const isTaken = call.store.all(tags).some((tag) => tag.id !== id && tag.name.toLowerCase() === name.toLowerCase());
  if (isTaken) throw invalid({ name: 'There is a tag with this name already.' });
  return name;
}

const told = (call: Call, tag: TagRow) => ({ ...tag, feedback_count: countsOf(call).get(tag.id) ?? 0 });

/** Whoever has sent the most. */
function contributors(call: Call) {
  // Staff write tickets, too.
  const sent = count(listedFor(call).flatMap(({ receiver_id, sender_id }) => (sender_id === receiver_id ? sender_id : [])));
  // Equal counts are ordered by the lower id, so the cut at TOP picks the same people each time.
  // Users who can’t be found are dropped after the cut, which can leave fewer than 50.
  const list = [...sent]
    .sort(([one, most], [other, more]) => more - most || one - other)
    .slice(0, TOP)
    .flatMap(([id, sent_feedbacks_count]) => {
      const user = call.store.find(userTable, id);
      return user
        ? { id, role: user.role, firstName: user.firstName, lastName: user.lastName, company: user.company, sent_feedbacks_count }
        : [];
    });
  return { list };
}

export const tagRoutes = routes((api) => {
  const access = { staff: TicketTagPermission };
  api.get('/admin/feedback/tags', access, listTags);
  api.get('/admin/feedback/tags/filter', { staff: TicketPermission }, (call) => ({
    list: [...call.rows(tags)].sort(byName).map(({ id, name }) => ({ key: id, value: name })),
  }));
  api.post('/admin/feedback/tags', access, (call) => told(call, call.store.add(tags, { name: nameIn(call) })));
  api.put('/admin/feedback/tags/:id', { ...access, isCommon: true }, (call) => {
    const { id } = call.row(tags);
    return told(call, call.store.change(tags, id, { name: nameIn(call, id) }));
  });
  api.get('/admin/feedback/contributors', { staff: TicketContributorPermission }, contributors);
});
