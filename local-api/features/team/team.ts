/*
 * Lets a landlord invite, change, remove and assign the team members of an account, who are user
 * rows with the role `LandlordAdmin`. Lookups start at `membersOf`, which keeps them inside the
 * caller's account, and `told` builds each answer from the user row, the `teamMembers` row and the
 * properties the member works with. Writes are split the same way: `invite` and `change` put
 * personal data and permissions on the user row, then hand the office phone and property ids to
 * `keepMember`. `assign` reaches the same property lists from the other side, starting at one
 * property.
 */
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { UserRole } from '@app/core/user/user-role';
import { allSectionKeys } from '@app/features/team/api/section-keys';
import type { TeamMember } from '@app/features/team/api/team-member';
import type { Call } from '../../core/call';
import type { Frozen } from '../../core/declaration';
import { listDocument } from '../../core/document';
import { invalid, notFound } from '../../core/errors';
import { extend, goesWith, routes } from '../../core/feature';
import { allOptional, choice, idOf, type Kind, list, maybe, optional, record, text, yesNo } from '../../core/fields';
import { demandOneself } from '../../core/personal';
import { sessionTable } from '../../core/tables';
import { fullName } from '../../core/user';
import { newAccount } from '../accounts/new-account';
import { type Account, findByEmail, passwords, tellAccount, users } from '../accounts/users';
import { configuration } from '../configuration/configuration.part';
import { email, phone } from '../contacts/contact-fields';
import { linkedAccounts } from '../multi-accounts/links';
import { properties } from '../properties/properties';
import { keepMember, teamMembers, worksWith } from './access';
import { sendInvitation } from './invitations';

const { View, Create, Edit, Delete, EditPersonal, EditMain, EditBoth } = PermissionAction;

/**
 * Reports offers View alone. Other sections get the four basic actions, and Messages gets seven,
 * as its three special kinds of editing are added to those four.
 */
const actionsOf = (section: PermissionSection): PermissionAction[] => {
  if (section === PermissionSection.Reports) return [View];
  return [View, Create, Edit, Delete, ...(section === PermissionSection.Messages ? [EditPersonal, EditMain, EditBoth] : [])];
};

export const teamConfiguration = configuration(() => ({
  team_management: { permissions: { sections: Object.fromEntries(allSectionKeys.map((section) => [section, actionsOf(section)])) } },
}));

/** Those that are named, yes or no. */
const actions = record(Object.fromEntries(Object.values(PermissionAction).map((action) => [action, optional(yesNo)]))) as Kind<
  Record<string, boolean>
>;
/**
 * `invite` demands these as they stand and `change` wraps them in `allOptional`, so a field added
 * here joins both requests. Role and account are left out on purpose of the request: `invite` sets
 * them itself.
 */
const fields = {
  firstName: text(32),
  lastName: text(32),
  email: email(127),
  phone,
  office_phone: maybe(phone),
  allowedProperties: list(idOf('property')),
  permissions: list(record({ section: choice(Object.values(PermissionSection)), actions })),
};
/** Clients may send the record as they got it. */
const untouched = ['id', 'name', 'is_confirmed'];

const membersOf = ({ me, store }: Call): readonly Account[] =>
  store.by(users, 'accountId', me.accountId).filter(({ role }) => role === UserRole.LandlordAdmin);

/**
 * Worked out by asking `worksWith` about each property of the member's account, so it has to be
 * called again after `keepMember` to see the new list.
 */
const propertyIdsOf = ({ store }: Call, { id, accountId }: Account): number[] =>
  store
    .by(properties, 'accountId', accountId)
    .map((property) => property.id)
    .filter((propertyId) => worksWith(id, propertyId, store));

/**
 * The office phone is null for a member without a `teamMembers` row. `is_confirmed` is the reverse
 * of the stored flag, so an account that lacks `is_unconfirmed` counts as confirmed.
 */
function told(call: Call, member: Account): Frozen<TeamMember> {
  const { id, firstName, lastName, phone: mobile, permissions, is_unconfirmed } = member;
  return {
    id,
    firstName,
    lastName,
    email: member.email,
    phone: mobile,
    permissions,
    is_confirmed: !is_unconfirmed,
    name: fullName(member),
    office_phone: call.store.by(teamMembers, 'userId', id)[0]?.office_phone ?? null,
    allowedProperties: propertyIdsOf(call, member),
  };
}

/**
 * Searches the caller's own members instead of all users, so the id of a landlord or of another
 * account's member ends as not found.
 */
function memberOf(call: Call): Account {
  const member = membersOf(call).find(({ id }) => id === call.id);
  if (!member) throw notFound();
  return member;
}

function demandFree(call: Call, address: string): void {
  if (!findByEmail(call, address)) return;
  const way = 'Invite them at another address: they can switch between both accounts.';
  throw invalid({ email: `There is an account with this email already. ${way}` });
}

function invite(call: Call) {
  const { office_phone = null, allowedProperties, ...sent } = call.body(fields);
  const address = sent.email.trim().toLowerCase();
  demandFree(call, address);
  const { accountId, organization, country, currency, measurement, time_zone } = call.me;
  // The order of the keys matters: the landlord's organization and regional settings win over
  // `newAccount`, and `email` comes after `...sent` so that the trimmed, lower-case address
  // replaces the one that was typed.
  const member = call.store.add(users, {
    ...newAccount,
    accountId,
    organization,
    country,
    currency,
    measurement,
    time_zone,
    ...sent,
    email: address,
    role: UserRole.LandlordAdmin,
    is_unconfirmed: true,
    created_at: call.now,
  });
  // Needs the id that the store has just given, and has to run before `told`, which reads the
  // office phone and the properties back.
  keepMember(call, member.id, { office_phone, propertyIds: allowedProperties });
  sendInvitation(call, member);
  return told(call, member);
}

function change(call: Call) {
  const member = memberOf(call);
  const { office_phone, allowedProperties, permissions = [], ...sent } = call.body(allOptional(fields), told(call, member));
  call.sent((key) => untouched.includes(key));
  const address = sent.email?.trim().toLowerCase() ?? member.email;
  // Both sides are compared after the sent address is trimmed and lowered, so a form that repeats
  // the stored address in capitals does not count as a move and needs no further checks.
  const hasMoved = address !== member.email;
  if (hasMoved && !member.is_unconfirmed) throw invalid({ email: 'This address is confirmed: only its owner can change it.' });
  if (hasMoved) {
    demandOneself(call, 'account');
    demandFree(call, address);
  }
  // Section by section.
  const others = member.permissions.filter(({ section }) => !permissions.some((each) => each.section === section));
  // A sent section replaces the stored one whole, and sections that were not sent stay. With
  // Reports and Messages stored and only Messages sent, `others` holds Reports and the result is
  // Reports followed by the new Messages. An empty or absent list therefore changes nothing.
  const changed = call.store.change(users, member.id, { ...sent, permissions: [...others, ...permissions], email: address });
  // Only what was sent is passed on. The phone is compared with undefined because null is a value
  // of its own, and an empty property list still counts as sent, since an empty array is truthy.
  keepMember(call, member.id, {
    ...(office_phone !== undefined && { office_phone }),
    ...(allowedProperties && { propertyIds: allowedProperties }),
  });
  // Comes after the store change and takes its result, so the invitation works with the new
  // address.
  if (hasMoved) sendInvitation(call, changed);
  tellAccount(call, changed);
  return told(call, changed);
}

const remove = (call: Call): void => call.removeWhole(users, memberOf(call).id);

export const memberOfUser = goesWith(users, teamMembers, 'userId');
export const sessionOfUser = goesWith(users, sessionTable, 'userId');
export const passwordOfUser = goesWith(users, passwords, 'userId');
export const linkOfUser = goesWith(users, linkedAccounts, 'userId');

export const teamOfProperty = extend(properties, {
  relations: {
    assignedAdmins: { of: 'user', found: ({ id }, call) => membersOf(call).filter((member) => worksWith(member.id, id, call.store)) },
  },
});

/**
 * Compares the wanted users with the present ones and writes only the differences. If 5 and 6 are
 * assigned and the request names 6 and 7, then 5 loses the property, 6 is skipped and 7 gains it.
 */
function assign(call: Call): void {
  const { id } = call.row(properties);
  const members = membersOf(call);
  const assigned = members.filter((member) => worksWith(member.id, id, call.store));
  const { user_ids } = call.body({ user_ids: list(idOf('user')) }, { user_ids: assigned.map((member) => member.id) });
  // Checked before the first write, so one wrong id leaves all members as they were. The index
  // goes into the error key: for the ids 5 and 99, where 99 is no member, the error sits at
  // `user_ids.1`.
  const foreign = user_ids.findIndex((userId) => !members.some((member) => member.id === userId));
  if (foreign >= 0) throw invalid({ [`user_ids.${foreign}`]: 'This is no team member.' });
  for (const member of members) {
    const isAssigned = user_ids.includes(member.id);
    if (isAssigned === assigned.includes(member)) continue;
    // The member's whole list is handed over, so the other properties have to be carried along.
    // Taking this id out first keeps it from being listed twice.
    const others = propertyIdsOf(call, member).filter((other) => other !== id);
    keepMember(call, member.id, { propertyIds: isAssigned ? [...others, id] : others });
    tellAccount(call, member);
  }
}

/** Whoever could write here could raise their own rights. */
const landlord = { roles: [UserRole.Landlord] };

export const teamRoutes = routes((api) => {
  api.get('/landlord/team', landlord, (call) => ({
    list: [...membersOf(call)].reverse().map((member) => told(call, member)),
  }));
  // Whoever is invited works there from then on, with all rights that the invitation names.
  api.post('/landlord/team', { ...landlord, isPersonal: 'account' }, invite);
  api.put('/landlord/team/:id', landlord, change);
  api.delete('/landlord/team/:id', landlord, remove);
  api.post('/landlord/team/:id/confirmation/resend', landlord, (call) => {
    const member = memberOf(call);
    if (!member.is_unconfirmed) throw invalid({}, 'This team member has an account already.');
    sendInvitation(call, member);
  });
  api.put('/team/members/property/:id/assign', landlord, assign);

  /** Colleagues are chosen in other places too. */
  api.get('/team/members', { roles: [UserRole.Landlord, UserRole.LandlordAdmin] }, (call) => listDocument(call, users, membersOf(call)));
});
