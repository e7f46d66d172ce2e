/*
 * Decides which features an account has, and lets staff read and change the flags behind that. A
 * flag counts when it is active and its audience includes the account owner; the single check and
 * the list of options share this test, so they can't disagree. Flags are read from the store at
 * each question, which makes a change by staff count from the next one. Changing a flag also emits
 * an event, so that listeners learn which type was touched.
 */
import { SystemPermission } from '@app/back-office/shell/api/staff-permissions';
import { type FeatureFlag, FeatureFlagGroupType, featureFlagPlatforms, isFeatureActive } from '@app/back-office/system/api/feature-flag';
import type { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import { Country } from '@app/core/model/country';
import { SocketEvent } from '@app/core/realtime/socket-event';
import type { Call } from '../../core/call';
import { invalid, notFound } from '../../core/errors';
import { routes, table } from '../../core/feature';
import { allOptional, choice, list, nullable, yesNo } from '../../core/fields';
import type { Row, Rows } from '../../core/store';
import { type User, isStaff, userTable } from '../../core/user';
import { organizationNamed } from '../configuration/organizations';
import { email } from '../contacts/contact-fields';

export interface FeatureFlagRow extends Row, Omit<FeatureFlag, 'id'> {}

export const featureFlags = table<FeatureFlagRow>('feature_flag');

/** Colleagues have an address like that of the support. */
function isEmployee({ email: address, organization }: User, store: Rows): boolean {
  // Compares what follows the @ in both addresses. An organization without a support address has
  // no employees by this test.
  const support = organizationNamed(store, organization)?.config.general?.emails?.support;
  return !!support && address.split('@')[1] === support.split('@')[1];
}

function isMeantFor(flag: FeatureFlagRow, owner: User, store: Rows): boolean {
  const { for_country, for_employees, for_linked_users, group_type, user_emails } = flag;
  // The country, employee and address settings count for a custom group only; in any other they
  // may stay filled in without effect.
  if (group_type !== FeatureFlagGroupType.Custom) return true;
  if (for_country && owner.country !== for_country) return false;
  // With neither audience chosen, the country alone decides, and without a country everybody is
  // meant. With both chosen, fitting one is enough.
  if (!for_employees && !for_linked_users) return true;
  return (
    (for_linked_users && user_emails.some((each) => each.toLowerCase() === owner.email)) || (for_employees && isEmployee(owner, store))
  );
}

/**
 * Expects the id of an account whose owner is in the table; nothing here handles a missing row.
 */
const ownerOf = ({ accountId }: Pick<User, 'accountId'>, store: Rows): User => store.find(userTable, accountId)!;

/** For the whole team of an account. */
export function hasFeature(store: Rows, accountId: number, type: FeatureFlagKey): boolean {
  const flag = store.by(featureFlags, 'type', type)[0];
  return !!flag?.is_active && isMeantFor(flag, ownerOf({ accountId }, store), store);
}

/** A team member has the options of the account owner, staff have none. */
export function optionsOf(user: User, { store }: Pick<Call, 'store'>) {
  if (isStaff(user)) return [];
  const owner = ownerOf(user, store);
  // Refused flags stay in the list and carry a mark, so the reader has to look at
  // feature_flag_forbidden and not at mere presence.
  return store.all(featureFlags).map((flag) => ({
    option: flag.type,
    ...(!(flag.is_active && isMeantFor(flag, owner, store)) && { feature_flag_forbidden: true }),
    feature_flag: { for_platforms: flag.for_platforms },
  }));
}

function flagIn(call: Call): FeatureFlagRow {
  const flag = call.store.find(featureFlags, call.id);
  if (!flag) throw notFound();
  return flag;
}

export const featureFlagRoutes = routes((api) => {
  const access = { staff: SystemPermission, isCommon: true };
  api.get('/admin/feature_flags', access, ({ store }) => ({ list: store.all(featureFlags) }));
  api.get('/admin/feature_flags/:id', access, flagIn);
  api.patch('/admin/feature_flags/:id', access, (call) => {
    const flag = flagIn(call);
    const sent = call.body(
      allOptional({
        is_active: yesNo,
        for_platforms: list(choice(featureFlagPlatforms)),
        group_type: choice(Object.values(FeatureFlagGroupType)),
        for_country: nullable(choice([Country.USA])),
        for_employees: yesNo,
        for_linked_users: yesNo,
        user_emails: list(email(254), 1000),
      }),
      flag,
    );
    // A patch may hold a few fields only, so the rule is checked on the outcome: what was sent,
    // else what is stored. Sending just an empty user_emails to a custom flag with
    // for_linked_users on is refused, before anything is written.
    const isCustom = (sent.group_type ?? flag.group_type) === FeatureFlagGroupType.Custom;
    const isLinked = isCustom && (sent.for_linked_users ?? flag.for_linked_users);
    if (isLinked && !(sent.user_emails ?? flag.user_emails).length) throw invalid({ user_emails: 'Add at least one address.' });
    const before = isFeatureActive(flag);
    const changed = call.store.change(featureFlags, flag.id, sent);
    call.emit('general', SocketEvent.FeatureFlagUpdatedEvent, { flag: { type: flag.type } });
    // Only a step from inactive to active renews activated_at; editing a flag that was active
    // already keeps the earlier time.
    if (before || !isFeatureActive(changed)) return changed;
    return call.store.change(featureFlags, flag.id, { activated_at: call.now });
  });
});
