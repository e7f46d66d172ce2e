/*
 * Lists, shows, adds and removes the accounts of colleagues for the back office, and seeds a set
 * of support accounts. A request first passes `roleIn` for the role in its address, `accountIn`
 * for the account, or both, and these throw before anything is changed. Adding stores the account
 * and mails a link and a secret word; removing hands the account to `startDeletion`. Both are then
 * passed to `trace`.
 */
import { randomBytes } from 'node:crypto';
import { SystemPermission } from '@app/back-office/shell/api/staff-permissions';
import { type StaffAccount, hasStaff, mayKeepStaff } from '@app/back-office/staff/api/staff-account';
import { UserRole } from '@app/core/user/user-role';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import { CompanyId } from '@frontend/global/company/company';
import type { Call } from '../../core/call';
import { forbidden, invalid, notFound } from '../../core/errors';
import { routes, seeds } from '../../core/feature';
import { text } from '../../core/fields';
import { hashPassword } from '../../core/session';
import { MINUTES_PER_DAY } from '../../core/time';
import { fullName, isStaff } from '../../core/user';
import { startDeletion } from '../accounts/deletion';
import { CodePurpose, makeCode, pageLink } from '../accounts/email-codes';
import { newAccount } from '../accounts/new-account';
import { type Account, findByEmail, userFiles, users } from '../accounts/users';
import { email } from '../contacts/contact-fields';
import { fileSent } from '../files/row-files';
import { chosenOrganization, userIn } from '../staff-users/access';
import { secretWords } from '../staff-users/secret-words';
import { trace } from '../staff-users/traces';

/**
 * Makes 7 * 1440 = 10080 minutes. The mail in `invite` says "a week" in words, so the two have to
 * change together.
 */
const INVITATION_MINUTES = 7 * MINUTES_PER_DAY;

/**
 * An account shows as deleted from the moment its deletion starts, not when it ends.
 */
const tell = (account: Account, call: Call): StaffAccount => ({
  id: account.id,
  role: account.role!,
  name: fullName(account),
  email: account.email,
  firstName: account.firstName,
  lastName: account.lastName,
  avatar: userFiles.one('avatar').made(account, call),
  deleted_at: account.delete_started_at ?? null,
});

function roleIn(call: Call): UserRole {
  const role = call.asked.params['role'] as UserRole;
  if (!mayKeepStaff(call.me.role, role) || !hasStaff(chosenOrganization(call) === CompanyId.Keystead, role)) throw forbidden();
  return role;
}

/**
 * A customer's id gets 404, as if there were no such colleague, while a colleague whose role the
 * caller may not keep gets 403.
 */
function accountIn(call: Call): Account {
  const account = userIn(call);
  if (!isStaff(account)) throw notFound();
  if (!mayKeepStaff(call.me.role, account.role)) throw forbidden();
  return account;
}

/**
 * Serves both the list and the count in `remove`, so an account whose deletion has begun neither
 * shows nor counts as one who keeps the role.
 */
const ofRole = ({ store }: Call, role: UserRole, organization: string): Account[] =>
  store.by(users, 'role', role).filter((account) => !account.is_deleted && account.organization === organization);

function create(call: Call): StaffAccount {
  const role = roleIn(call);
  const { avatar, ...sent } = call.body({ avatar: fileSent, firstName: text(100), email: email(254) });
  const address = sent.email.trim().toLowerCase();
  if (findByEmail(call, address)) throw invalid({ email: 'There is an account with this email already.' });
  const added = call.store.add(users, {
    ...newAccount,
    organization: chosenOrganization(call),
    role,
    firstName: sent.firstName,
    lastName: '',
    email: address,
    accountId: 0,
    is_unconfirmed: true,
    created_at: call.now,
  });
  // The id is known only once the row has been added, so `accountId` starts as 0 and is then
  // pointed at the account itself.
  const account = call.store.change(users, added.id, { accountId: added.id });
  userFiles.keep(call, account.id, { avatar });
  invite(call, account);
  trace(call, account, TimelineAction.Created);
  return tell(account, call);
}

/** Nobody can read the secret word again: the host keeps a hash. */
function invite(call: Call, { email: to, id, organization }: Account): void {
  // Six bytes make eight characters of base64url, without padding.
  const word = randomBytes(6).toString('base64url');
  call.store.add(secretWords, { userId: id, hash: hashPassword(word), wrong: 0, lockedUntil: 0 });
  const confirmation_code = makeCode(call, id, CodePurpose.Reset, INVITATION_MINUTES);
  call.mail({
    to,
    subject: 'You have an account for the back office',
    text: `Set a password to begin. The link holds for a week. Your secret word is ${word}: you are asked for it before an account is deleted.`,
    link: pageLink(call, CodePurpose.Reset, { email: to, confirmation_code }, organization),
  });
}

function remove(call: Call): void {
  const role = roleIn(call);
  const account = accountIn(call);
  // The role in the address has been checked on its own; an account of another role is not found
  // under it.
  if (account.role !== role) throw notFound();
  if (account.id === call.me.id) throw forbidden('You can’t remove yourself.');
  if (account.is_deleted) throw invalid({}, 'This account has been deleted already.');
  // The count includes the account about to go: with two, one remains; with one, the removal is
  // refused. Other roles may run empty.
  if (role === UserRole.Super && ofRole(call, role, account.organization).length < 2) throw invalid({}, 'Somebody has to keep this role.');
  startDeletion(call, account);
  trace(call, account, TimelineAction.Deleted);
}

export const staffAccountRoutes = routes((api) => {
  const access = { staff: SystemPermission };
  api.get('/admin/staff/accounts/:id', access, (call) => ({ user_info: tell(accountIn(call), call) }));
  api.get('/admin/staff/:role', access, (call) => {
    // The page is cut before `tell` runs, so only the accounts on it are turned into answers.
    const { list, pagination } = call.page(ofRole(call, roleIn(call), chosenOrganization(call)));
    return { list: list.map((account) => tell(account, call)), pagination };
  });
  api.post('/admin/staff/:role', access, create);
  api.delete('/admin/staff/:role/:id', access, remove);
});

const names = ['Alba Moss', 'Ben Ortiz', 'Cleo Tran', 'Dev Patel', 'Ella Roth', 'Finn Quade', 'Gia Russo', 'Hank Dole', 'Isla Byrne'];
const further = ['Jack Lowe', 'Kim Sato', 'Leo Marsh', 'Mia Voss', 'Ned Abbott'];

/** They fill two pages. */
export const supportStaff = seeds(users, [9940, 9959], (seeded) =>
  [...names, ...further].map((name, index): Account => {
    const [firstName = '', lastName = ''] = name.split(' ');
    // The 9 and 5 names take the ids 9940 to 9953, which have to stay within the range given to
    // `seeds`.
    const id = 9940 + index;
    return {
      ...newAccount,
      id,
      accountId: id,
      role: UserRole.Support,
      firstName,
      lastName,
      email: `${firstName}.${lastName}@keystead.example`.toLowerCase(),
      created_at: seeded.time(-200 + index),
    };
  }),
);
