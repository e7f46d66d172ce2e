/*
 * Mails the buyer of a policy when a change takes away their view of it, although the policy
 * itself goes on. For each contact touched by the change it compares who could see a policy before
 * with who can see it now. The mail is built mostly from the earlier rows, because the lease or
 * the contact may be gone by now.
 */
import { sum } from '@app/core/model/money';
import { InsuranceConfig } from '@app/features/insurance/api/insurance-config';
import type { Rows } from '../../core/store';
import { todayOf, userTable } from '../../core/user';
import { clients } from '../contacts/clients';
import { feedNews } from '../feed/feed-news.part';
import { accountName, moneyText } from '../feed/texts';
import { type InsuranceRow, insurances } from '../leases/insurances';
import { leaseRoommates, leases } from '../leases/leases';
import { homeOf } from '../properties/properties';
import { installments, longDay } from './installments';

/** Who finds a policy among those of their home. */
function holderOf(rows: Rows, policy: InsuranceRow | undefined): number | null {
  // The contact must be on the lease, the lease shared with them, and the contact connected to a
  // user. If one of these is missing, or the policy is, the result is null.
  const on = rows.by(leaseRoommates, 'lease_id', policy?.lease_id).find(({ contact_id }) => contact_id === policy?.contact_id);
  return (on?.is_shared && rows.find(clients, on.contact_id)?.relation_id) || null;
}

function costOf({ id }: InsuranceRow, store: Rows): string {
  // No row, or one without days left, means that nothing more will be taken.
  const [row] = store.by(installments, 'policy_id', id);
  const [first, last] = [row?.due[0], row?.due.at(-1)];
  if (!row || !first || !last) return 'It is paid.';
  const money = (amount: number) => moneyText(amount, 'USD');
  const each = money(row.amount);
  if (first === last) return `Your card still pays ${each} for it, on ${longDay(first)}.`;
  const { length } = row.due;
  // Three days left at 30 dollars each make 90 dollars in all, “3 times” the single amount.
  return `Your card still pays ${money(sum(row.due.map(() => row.amount)))} for it: ${length} times ${each}, from ${longDay(first)} to ${longDay(last)}.`;
}

/** Whoever has bought a policy has it still once the lease, the contact or the connection is gone, by which it was shown. */
export const hiddenPolicies = feedNews((work) => {
  const { store } = work;
  const before = work.registry.storeOf(work.data);
  // Either kind of row can cut the connection: the contact itself or its place on a lease.
  const contacts = [...work.changed(clients).map(({ id }) => id), ...work.changed(leaseRoommates).map(({ contact_id }) => contact_id)];
  // A contact and its lease entry often change together; the set keeps the buyer from getting the
  // same mail twice.
  for (const id of new Set(contacts)) {
    for (const was of before.by(insurances, 'contact_id', id)) {
      const [policy, buyer] = [store.find(insurances, was.id), store.find(userTable, holderOf(before, was))];
      const { effective_date: from, expiration_date: to } = was;
      // Goes on only for a bought policy that still exists, had a viewer before and has none now,
      // and has not run out. One that ends today still counts.
      if (!policy?.assurant || !buyer || holderOf(store, policy) || !from || !to || to < todayOf(was.accountId, work)) continue;
      // The lease may just have been deleted, so it and its home are read from the earlier rows.
      const home = homeOf(before.find(leases, was.lease_id)!, before);
      work.mail({
        to: buyer.email,
        subject: `Your renters insurance ${was.policy_number} goes on`,
        text: `${accountName(was.accountId, store)} no longer shares ${home} with you, so your account doesn’t show its insurance any more. The policy runs from ${longDay(from)} to ${longDay(to)}. ${costOf(was, store)} You can change or cancel it with Assurant:`,
        link: InsuranceConfig.ASSURANT_WEBSITE,
      });
    }
  }
});
