import { PersonPermission } from '@app/back-office/shell/api/staff-permissions';
import type { AgeRange } from '@app/back-office/users/api/staff-user';
import type { UserAttributes, UserRecord } from '@app/core/user/user';
import { SocketEvent } from '@app/core/realtime/socket-event';
import type { FraudStatus } from '@app/core/user/fraud-status';
import { UserLandlordMode, UserRole, UserRoleHelper } from '@app/core/user/user-role';
import { CountryOptions } from '@app/ui/forms/address/country.options';
import { DateFormat, TimeFormat } from '@app/ui/services/dates/date-formats.options';
import type { Call } from '../../core/call';
import { forbidden } from '../../core/errors';
import { resource, routes, table } from '../../core/feature';
import { allOptional, anything, choice, recordOf, text, timeZone, yesNo } from '../../core/fields';
import { merge } from '../../core/merge';
import { userChannel } from '../../core/realtime';
import { containing, oneOf } from '../../core/rules';
import type { Row } from '../../core/store';
import { type User, fullName, isStaff, userTable, userWith } from '../../core/user';
import { fileKeepers } from '../files/file-owner.part';
import { fileSent, rowFiles } from '../files/row-files';
import { authData } from './auth-data.part';
import { optionsOf } from './feature-flags';
import { paymentsOf, toldPaymentsOf } from './merchants';
import { twoStepOf } from './two-step';
import { setupStatusOf } from '../account-setup/account-setup';
import { toldProgramme, verificationOf } from '../verification/records';
import { looksAfter } from '../staff-users/looks-after';

/** Missing for accounts that were opened with one of another service. */
export interface Password extends Row {
  userId: number;
  hash: string;
}

export const passwords = table<Password>('password');

export function dropPassword({ store }: Call, { id }: User): void {
  for (const password of store.by(passwords, 'userId', id)) store.remove(passwords, password.id);
}

/** What the sign-in knows of somebody besides. Clients never see it. */
export interface Account extends User {
  /** Nobody has shown yet that the e-mail address is theirs. */
  is_unconfirmed?: boolean;
  /** Each sign-in asks for an e-mailed code too. */
  email_2fa?: boolean;
  /** The last time that they have signed in themselves. */
  visited_at?: string;
  /** Of the public page. */
  subdomain?: string;
  /** Of service pros. */
  provetta?: UserAttributes['provetta'];
  zip_codes?: readonly string[];
  /** Of their own address. */
  address1?: string;
  address2?: string;
  city?: string;
  state?: string;
  zip?: string;
  /** By staff, once they have judged. */
  fraud_status?: FraudStatus;
  is_vip?: boolean;
  /** Of team members: it ends together with that of the account. */
  is_suspended_with_owner?: boolean;
  age_range?: AgeRange;
  /** Where they have come from. */
  social_network?: string;
  search_engine?: string;
  acquisition?: string;
  /** By network. */
  social_media?: Readonly<Record<string, string>>;
}

const forStaff =
  <Key extends keyof Account>(key: Key) =>
  (user: Account, { user: reader }: Call): Account[Key] | undefined =>
    reader && isStaff(reader) ? user[key] : undefined;

const ofOneself =
  <Key extends keyof Account>(key: Key) =>
  (user: Account, { user: reader }: Call): Account[Key] | undefined =>
    user.id === reader?.id ? user[key] : undefined;

export const userFiles = rowFiles('user');

export const ownPicture = fileKeepers(userTable, ({ id }, { me }) => {
  if (id !== me.id) throw forbidden('This picture belongs to somebody else. Only they can change it.');
});

const containsText = containing<Account>((user) => [fullName(user), user.email, user.company]);
const containsPhone = containing<Account>(({ phone }) => [phone]);

export const users = resource<Account, UserRecord>({
  type: 'user',
  // Oneself and one's team. Features that connect people widen this through relations of their own.
  visible: (user, call) => user.accountId === call.me.accountId || (PersonPermission.view(call.me.role) && looksAfter(call, user)),
  hidden: {
    verified_at: true,
    is_unconfirmed: true,
    email_2fa: true,
    is_deleted: true,
    restored_on: true,
    is_suspended_with_owner: true,
    social_network: true,
    search_engine: true,
    acquisition: true,
    social_media: true,
  },
  attributes: {
    name: fullName,
    address1: ofOneself('address1'),
    address2: ofOneself('address2'),
    city: ofOneself('city'),
    state: ofOneself('state'),
    zip: ofOneself('zip'),
    fraud_status: forStaff('fraud_status'),
    is_vip: forStaff('is_vip'),
    age_range: forStaff('age_range'),
    visited_at: forStaff('visited_at'),
    delete_started_at: forStaff('delete_started_at'),
    verification: (user, call) => {
      const { status, verified_at, ...more } = verificationOf(call, user);
      return { status, verified_at, ...((call.me.accountId === user.accountId || isStaff(call.me)) && more) };
    },
    provetta: (user, call) => toldProgramme(call, user),
    two_factor: (user, call) => ({ google2fa_enabled: !!twoStepOf(call, user) }),
    has_password: ({ id }, { store, user: reader }) => (id === reader?.id ? store.by(passwords, 'userId', id).length > 0 : undefined),
    package_options: (user, call) => optionsOf(user, call),
    // Nobody but the landlord needs to know what a colleague may do.
    permissions: (user, { me }) => (UserRoleHelper.isLandlordAdminRole(me.role) && user.id !== me.id ? [] : user.permissions),
    payments: (user, { store }) => (isStaff(user) ? undefined : paymentsOf(user.accountId, store)),
  },
  relations: {
    master: { of: 'user', one: 'accountId' },
    avatar: userFiles.one('avatar'),
    meta: { of: 'user_meta', attributes: { is_system: () => false, payments: (user, { store }) => toldPaymentsOf(user.accountId, store) } },
  },
  filters: {
    role: oneOf((user) => user.role),
    roles: oneOf((user) => user.role),
    is_confirmed: oneOf(({ is_unconfirmed }) => !is_unconfirmed),
    search: (user, asked, call, ...rest) =>
      // Staff know people by their number, too.
      (isStaff(call.me) && String(user.id) === asked) ||
      containsText(user, asked, call, ...rest) ||
      // A digit or two stand in nearly all of them.
      (/(\d\D*){4}/.test(String(asked)) && containsPhone(user, asked, call, ...rest)),
  },
  sorts: {
    name: fullName,
    firstName: fullName,
    created_at: (user) => user.created_at,
    visited_at: (user, { me }) => (isStaff(me) ? user.visited_at : null),
  },
});

/** To a team that they have yet to join, where they accept the terms. */
export const isInvited = ({ is_unconfirmed, role }: Account): boolean => !!is_unconfirmed && UserRoleHelper.isLandlordAdminRole(role);

export const INVITED =
  'You are invited to a team with this email. Follow the link in that email to join or to decline. “Forgot password?” sends it again.';

export const findByEmail: (call: Call, email: string) => Account | undefined = userWith;

/** The whole record of an account, as its own user gets it. */
export const userRecord = (call: Call, user: User) =>
  call.record(users, user, UserRoleHelper.isLandlordAdminRole(user.role) ? ['avatar', 'master'] : ['avatar']);

/** What its user may change of an account. */
export const accountFields = {
  firstName: text(100),
  lastName: text(100),
  phone: text(30, 0),
  company: text(200, 0),
  isCompany: yesNo,
  mode: choice([UserLandlordMode.Landlord, UserLandlordMode.PM]),
  country: choice(CountryOptions.map(({ key }) => key)),
  address1: text(128, 0),
  address2: text(64, 0),
  city: text(64, 0),
  state: text(64, 0),
  zip: text(16, 0),
  currency: choice(Intl.supportedValuesOf('currency')),
  measurement: choice(['feet', 'meter']),
  time_zone: timeZone,
  date_format_to_string: choice(Object.values(DateFormat)),
  time_format_to_string: choice(Object.values(TimeFormat)),
  settings: recordOf(anything),
};

/** The forms of the account settings call the formats by shorter names. */
const ownFields = allOptional({
  ...accountFields,
  avatar: fileSent,
  date_format: accountFields.date_format_to_string,
  time_format: accountFields.time_format_to_string,
});

export const userRoutes = routes((api) => {
  api.resource('/user', users);

  api.get('/auth/user', { evenLocked: true }, (call) => signedIn(call, call.me));
  api.get('/auth/user/options', (call) => optionsOf(call.me, call));

  api.put('/on_boarding/finish', ({ me, store }) => void store.change(users, me.id, { has_active_on_boarding: false }));

  /** Any part of the own account; settings are merged area by area. They belong to the account owner, whoever of the team changes them. */
  api.patch('/common/account', (call) => {
    const { me, store } = call;
    const { avatar, settings = {}, date_format, time_format, ...changes } = call.body(ownFields);
    for (const area of Object.keys(settings)) {
      if (area === 'listings') call.demand('listings', 'edit');
      else if (UserRoleHelper.isLandlordAdminRole(me.role)) throw forbidden();
    }
    store.change(users, me.id, {
      ...changes,
      ...(date_format && { date_format_to_string: date_format }),
      ...(time_format && { time_format_to_string: time_format }),
    });
    userFiles.keep(call, me.id, { avatar });
    const owner = store.find(users, me.accountId)!;
    store.change(users, owner.id, { settings: merge(owner.settings, settings) });
    const changed = store.find(users, me.id)!;
    tellChanged(call, Object.keys(settings).length ? owner : changed);
    return userRecord(call, changed);
  });
});

/** Who is signed in, with what belongs to the sign-in itself. */
export const signedIn = (call: Call, user: User) => ({
  user: userRecord(call, user),
  auth_data: {
    // What is told unasked reaches every page of the user. Whose page it is, each knows by itself.
    ...(call.session && { is_admin_session: !!call.session.staffId }),
    ...(user.role === UserRole.Landlord && { onboarding: { status: setupStatusOf(call, user.accountId) } }),
    ...Object.assign({}, ...call.registry.of(authData).map(({ tell }) => tell(call))),
  },
  ...(user.is_suspended && !call.session?.staffId && { suspended_account: true }),
});

/** Of changed rights or settings: reaches the pages that this user has open. */
export function tellAccount(call: Call, { id }: User): void {
  const viewer = call.seenBy(id);
  call.emit(userChannel(id), SocketEvent.UpdateSingleAuthData, signedIn(viewer, viewer.me));
}

/** What the team sees of its owner has changed for all of them. */
export const tellChanged = (call: Call, user: User): void =>
  user.id === user.accountId ? tellTeam(call, user.id) : tellAccount(call, user);

/** The same for everybody who works in an account. */
export function tellTeam(call: Call, accountId: number): void {
  for (const user of call.store.by(users, 'accountId', accountId)) tellAccount(call, user);
}
