/*
 * Gives staff their view of users: extra attributes, filters for the user list, and the routes
 * that list users or show one. The extension wraps its telling filters in forStaff, so the
 * underlying test is reached only for a staff caller. For the list, listedFor first chooses
 * between customers and colleagues and narrows them to those the caller looks after, and
 * listDocument then gets that selection.
 */
import { PersonPermission } from '@app/back-office/shell/api/staff-permissions';
import { UserType } from '@app/back-office/users/api/staff-user';
import { UserRole, UserRoleHelper } from '@app/core/user/user-role';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { OnBoardingStatisticStatus } from '@app/features/account-setup/api/on-boarding-statistic';
import type { Call } from '../../core/call';
import { itemDocument, listDocument } from '../../core/document';
import { type FilterTest, extend, routes } from '../../core/feature';
import { oneOf } from '../../core/rules';
import { isStaff } from '../../core/user';
import { setupStatusOf } from '../account-setup/account-setup';
import { deletedAt } from '../accounts/deletion';
import { type Account, users } from '../accounts/users';
import { clients } from '../contacts/clients';
import { screeningRequests } from '../screenings/requests';
import { siteSettings } from '../websites/site-address';
import { askedOrganization, userIn } from './access';
import { looksAfter, mayTakeOver } from './looks-after';

/** Whoever else lists users learns nothing by them. */
const forStaff =
  (test: FilterTest<Account>): FilterTest<Account> =>
  (user, asked, call, ...rest) =>
    isStaff(call.me) && test(user, asked, call, ...rest);

/** Landlords have a list of first steps on their home page, all others a wizard. */
const isBeginning = (user: Account, call: Call): boolean =>
  user.role === UserRole.Landlord ? setupStatusOf(call, user.accountId) === OnBoardingStatisticStatus.Active : user.has_active_on_boarding;

/** Either stands in the other's address book. */
function isConnected({ id, accountId }: Account, other: number, { store }: Call): boolean {
  // Contacts are found by the user they point to, not by their owner. Each contact's accountId is
  // then compared with the other side's account, so one accepted contact in either direction is
  // enough.
  const accepted = (userId: number) => store.by(clients, 'relation_id', userId).filter(({ status }) => status === ContactStatus.Accepted);
  const otherAccount = store.find(users, other)?.accountId;
  return (
    accepted(id).some((contact) => contact.accountId === otherAccount) || accepted(other).some((contact) => contact.accountId === accountId)
  );
}

/**
 * Filter values are compared as text or turned into numbers here. For has_active_on_boarding, '1'
 * picks those still beginning and any other value picks the rest, whereas only_without_role lets
 * everybody through unless it is '1'. The deleted_at attribute stays undefined if call.user is
 * unset or not staff.
 */
export const usersForStaff = extend(users, {
  attributes: { deleted_at: (user, call) => (call.user && isStaff(call.user) ? deletedAt(user, call) : undefined) },
  relations: {
    meta: {
      of: 'user_meta',
      attributes: {
        is_website_inited: (user) => !!siteSettings(user).is_inited,
        is_deleted: (user) => !!user.is_deleted,
      },
    },
  },
  filters: {
    fraud_status: forStaff(oneOf(({ fraud_status }) => fraud_status)),
    social_network: forStaff(oneOf(({ social_network }) => social_network)),
    search_engine: forStaff(oneOf(({ search_engine }) => search_engine)),
    timezone: forStaff(oneOf(({ time_zone }) => time_zone)),
    user_type: forStaff(oneOf(({ isCompany }) => (isCompany ? UserType.Company : UserType.Person))),
    relation_id: forStaff((user, asked, call) => isConnected(user, Number(asked), call)),
    may_take_over_from: forStaff((user, asked, { store }) => mayTakeOver(user, store.find(users, Number(asked)))),
    credit_report_id: forStaff(({ id }, asked, { store }) => store.find(screeningRequests, Number(asked))?.user_id === id),
    has_active_on_boarding: forStaff((user, asked, call) => isBeginning(user, call) === (asked === '1')),
    only_without_role: forStaff(({ role }, asked) => asked !== '1' || !role),
    // They are listed anyway.
    with_trashed: () => true,
  },
});

/** Of the chosen organization, or else that of the page. Colleagues are listed for whoever asks for their role. */
function listedFor(call: Call): Account[] {
  const organization = askedOrganization(call);
  // The filter may be missing, one value or a list: 'a' becomes ['a'], ['a', 'b'] stays flat, and
  // a missing one gives []. A single admin role among them turns the whole list to staff, and
  // customers then drop out even if their roles were asked for too.
  const areStaff = [call.filter['roles'] ?? []].flat().some((role) => UserRoleHelper.isAdminRole(role as UserRole));
  // Staff skip the comparison of organizations, but looksAfter applies to both kinds.
  return call.store
    .all(users)
    .filter((user) => isStaff(user) === areStaff && looksAfter(call, user) && (areStaff || user.organization === organization));
}

export const staffUserRoutes = routes((api) => {
  const access = { staff: PersonPermission };
  api.get('/admin/users', access, (call) => listDocument(call, users, listedFor(call)));
  api.get('/admin/users/:id', access, (call) => itemDocument(call, users, userIn(call)));
});
