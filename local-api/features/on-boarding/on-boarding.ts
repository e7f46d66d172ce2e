/*
 * Keeps how far a new account has come, and lets it choose its role and name. Choosing a role
 * decides whether first steps follow, and the saved progress is then laid over defaults that
 * depend on an invitation. Until the steps are over, the role can be given up again, together with
 * what was entered for it. A request to work with a landlord also starts here and is handed to the
 * contacts.
 */
import { UserClientRole, type UserRole, UserRoleHelper } from '@app/core/user/user-role';
import type { Call } from '../../core/call';
import { forbidden } from '../../core/errors';
import { routes, table } from '../../core/feature';
import { anything, optional, record, text } from '../../core/fields';
import type { Row, Table } from '../../core/store';
import type { User } from '../../core/user';
import { wrongFields } from '../accounts/field-errors';
import { invites } from '../accounts/invites';
import { hasFirstSteps } from '../accounts/new-account';
import { nameErrors, roleErrors } from '../accounts/sign-up-rules';
import { users } from '../accounts/users';
import { askToConnect, isOwnAddress } from '../contacts/connecting';
import { ownedProperties } from './owned-properties';
import { professionalProfiles } from './professional-profile';
import { searchPreferences } from './search-preferences';

/** How far somebody has come in the first steps of their role. */
interface Progress extends Row {
  userId: number;
  /**
   * Which series of steps is shown. Without a saved row it is 'invite' for somebody who was
   * invited and 'promo' for others.
   */
  scenario: string;
  step: string;
}

const progresses = table<Progress>('on_boarding_progress');

/** Whatever belongs to the first steps of a role. */
const entered: Table<Row & { userId: number }>[] = [progresses, professionalProfiles, searchPreferences];

/**
 * Does nothing when there are no errors, so callers can pass the result of a rule straight in.
 */
const demandRight = (errors: Record<string, string>): void => {
  if (Object.keys(errors).length) throw wrongFields(errors);
};

/**
 * Reads only and stores nothing, so a new account gets the defaults without a row. Properties are
 * counted afresh on every call.
 */
function progressOf(call: Call) {
  const { me, store } = call;
  const invite = store.by(invites, 'userId', me.id)[0];
  const [saved] = store.by(progresses, 'userId', me.id);
  // The defaults fill in for a missing row. Somebody invited who has saved nothing gets 'invite'
  // and 'welcome', and after saving the step 'location' they get 'invite' and 'location'.
  const { scenario = invite ? 'invite' : 'promo', step = 'welcome' } = saved ?? {};
  const inviter = store.find(users, invite?.inviterId);
  return { scenario, step, inviter: inviter ? cardOf(inviter) : null, properties_count: ownedProperties(call).length };
}

/** What somebody may know of the person who has invited them. */
const cardOf = ({ id, role, mode, firstName, lastName, company, email, phone }: User) => {
  return { id, role, mode, name: `${firstName} ${lastName}`.trim(), company, email, phone };
};

export const onBoardingRoutes = routes((api) => {
  api.get('/on_boarding', progressOf);

  api.put('/on_boarding', (call) => {
    const sent = call.body({ scenario: optional(text(50)), step: text(50) });
    const [saved] = call.store.by(progresses, 'userId', call.me.id);
    // A first save fixes the scenario at what was shown until then. A scenario that was sent
    // stands later in the object and wins over it.
    if (saved) call.store.change(progresses, saved.id, sent);
    else call.store.add(progresses, { userId: call.me.id, scenario: progressOf(call).scenario, ...sent });
    return progressOf(call);
  });

  api.put('/auth/role', (call) => {
    const { me, store } = call;
    // Other data hangs on the role, so a change has to go through the deletion below, which clears
    // that data.
    if (me.role) throw forbidden('This account has its type already.');
    const { role, mode } = call.body({ role: text(50), mode: anything });
    // Must pass before the cast to UserRole, since the body accepts any text as a role.
    demandRight(roleErrors(call, { role, mode }));
    store.change(users, me.id, {
      role: role as UserRole,
      mode: UserRoleHelper.isLandlordRole(role) ? Number(mode) : undefined,
      has_active_on_boarding: hasFirstSteps(role),
    });
  });

  /** With all that was entered so far. */
  api.delete('/auth/role', ({ me, store }) => {
    // Refused only when both hold: there is a name, and no first steps are active. An account
    // still without a name may always start over.
    if (me.firstName && !me.has_active_on_boarding) throw forbidden('The type of this account can no longer be changed.');
    store.change(users, me.id, { role: undefined, mode: undefined, has_active_on_boarding: false });
    // Rows of the old role would otherwise turn up again under the next one. A new table for first
    // steps has to join entered to be cleared here.
    for (const kept of entered) for (const row of store.by(kept, 'userId', me.id)) store.remove(kept, row.id);
  });

  api.post('/welcome', (call) => {
    const { firstName, lastName } = call.body({ profile: record({ firstName: text(200, 0), lastName: text(200, 0) }) }).profile;
    // Both names are judged before anything is thrown: 'A' with an empty last name gives an error
    // for each.
    demandRight({ ...nameErrors('firstName', firstName), ...nameErrors('lastName', lastName) });
    call.store.change(users, call.me.id, { firstName: firstName.trim(), lastName: lastName.trim() });
  });

  /** Asks a landlord to work together. */
  api.post('/contacts/invite', { section: 'contacts' }, (call) => {
    const email = call
      .body({ email: text(254) })
      .email.trim()
      .toLowerCase();
    if (!/^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(email)) throw wrongFields({ email: 'Email is not valid' });
    if (isOwnAddress(call, email)) throw wrongFields({ email: 'This is your own address.' });
    askToConnect(call, { allow_role: UserClientRole.Client, receiverEmail: email, receiverFirstName: '', receiverLastName: '' });
  });
});
