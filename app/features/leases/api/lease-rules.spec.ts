/*
 * Runs the lease rules against every status, and checks which parts of a query `LeaseQuery` keeps.
 */
import { type Lease, type LeaseRoommate, LeaseStatus } from './lease';
import { LeaseQuery } from './lease-query';
import { LeaseRules } from './lease-rules';

const { Active, Future, Expired, Ended, OnNotice, NotActive, Archived, ExpiresIn } = LeaseStatus;
/**
 * Expected lists must keep this order, since `filter` preserves it and `toEqual` compares position
 * by position.
 */
const all = [Active, Future, Expired, Ended, OnNotice, NotActive, Archived, ExpiresIn];
/**
 * Changes replace whole top-level keys: passing `contact: { email: null }` drops the default
 * `status` as well.
 */
const roommate = (changes: object = {}) =>
  ({ is_shared: true, is_insurance_required: true, contact: { email: 'ann@mail.test', status: 1 }, meta: {}, ...changes }) as LeaseRoommate;

it.each([
  ['canEdit', [Active, NotActive]],
  ['canIncreaseDecreaseRent', [Active]],
  ['canEnd', [Active, Expired, OnNotice, Archived, ExpiresIn]],
  ['canRequestInspection', [Active, Future, OnNotice, Archived, ExpiresIn]],
] as const)('%s a lease', (rule, allowed) => {
  expect(all.filter((status) => LeaseRules[rule](status))).toEqual(allowed);
});

it('knows what is still to come from a tenant', () => {
  const shared = roommate({ meta: { is_shared_with_real_user: true } });
  expect([LeaseRules.isPendingShare(roommate()), LeaseRules.isPendingShare(shared), LeaseRules.isNotShared(shared)]).toEqual([
    true,
    false,
    false,
  ]);
  // Insurance is required and `meta` is empty, so only the status decides here.
  expect(all.filter((status) => LeaseRules.isInsurancePending(roommate(), status))).toEqual([Active]);
  expect(all.filter((status) => LeaseRules.canShare(roommate(), status))).not.toContain(Ended);
  expect(LeaseRules.canShare(roommate({ contact: { email: null } }), Active)).toBe(false);
  // The default contact has an email, so it is the status that forbids sending again.
  expect(LeaseRules.canResendShare(roommate())).toBe(false);
  // Type 0 is `Separated`, yet one tenant alone has nobody to separate from.
  expect(LeaseRules.isSeparatedInvoicing({ roommates: [roommate()], roommate_invoicing_type: 0 } as unknown as Lease)).toBe(false);
});

it('asks for the same of each lease', () => {
  // `contact_id` is gone because the query sets its own filter, while `custom` comes through.
  const { filter, custom } = new LeaseQuery({ filter: { contact_id: 1 }, custom: { page: 2 } });
  expect([Object.keys(filter), custom]).toEqual([['with_meta'], { page: 2 }]);
});
