/*
 * Lets staff list reported renter and business profiles, and clear or deactivate them. Profiles of
 * both kinds are brought into one shape by profilesOf, which works out the status on each call
 * from the reports, the stored deactivations and whether the profile is open; nothing keeps that
 * status. The two lists share their filters and relations, and differ in type and in the name of
 * the relation to the owner. Both decisions load the profile through flaggedProfile and finish
 * with decided, which closes the reports.
 */
import {
  type BusinessProfileRecord,
  FlaggedProfileStatus,
  FlaggedProfileType,
  type RenterProfileRecord,
  flaggedProfileTypeI18n,
} from '@app/back-office/moderation/api/flagged-profile';
import { SupportPermission } from '@app/back-office/shell/api/staff-permissions';
import { CounterType } from '@app/core/counters/counter-type';
import { Country } from '@app/core/model/country';
import { FraudStatus } from '@app/core/user/fraud-status';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import type { Call } from '../../core/call';
import { listDocument } from '../../core/document';
import { invalid, notFound } from '../../core/errors';
import { type FilterTest, counters, resource, routes, table } from '../../core/feature';
import { choice, text, whole } from '../../core/fields';
import { containing, during, oneOf } from '../../core/rules';
import type { Row, Rows } from '../../core/store';
import { fullName, isStaff } from '../../core/user';
import { type Account, users } from '../accounts/users';
import { isListed, userIn } from '../staff-users/access';
import { looksAfter } from '../staff-users/looks-after';
import { trace } from '../staff-users/traces';
import { profileKinds } from './profile-kinds';
import { areOpen, closeReports, profileReports, reportsOfProfile } from './reports';

const { BusinessProfile, RentalProfile } = FlaggedProfileType;
const { Cleared, Deactivated, Flagged } = FlaggedProfileStatus;

interface ForcedDeactivation extends Row {
  readonly kind: FlaggedProfileType;
  /**
   * Means little without kind: renter profile 109 and business profile 109 are two different
   * profiles, so every lookup has to compare both.
   */
  readonly profile_id: number;
  readonly reason: string;
  readonly created_at: string;
}

export const deactivations = table<ForcedDeactivation>('forced_deactivation');

/** Exists only in answers. */
interface ProfileRow extends Row {
  readonly accountId: number;
  readonly kind: FlaggedProfileType;
  readonly user_id: number;
  readonly activated_at: string | null;
  readonly status: FlaggedProfileStatus;
}

/**
 * A profile can be closed more than once; the row added last counts.
 */
const deactivationOf = (store: Rows, { id, kind }: Pick<ProfileRow, 'id' | 'kind'>): ForcedDeactivation | undefined =>
  store
    .by(deactivations, 'profile_id', id)
    .filter((each) => each.kind === kind)
    .at(-1);

function profilesOf(store: Rows, kind: FlaggedProfileType): ProfileRow[] {
  const { all, isOpen } = profileKinds[kind];
  return all(store).flatMap(({ id, userId, activated_at }) => {
    const user = store.find(users, userId);
    // A profile whose user is gone is left out, and so ownerOf can count on finding one.
    if (!user) return [];
    const isPublic = isOpen(store, user);
    // A deactivation counts only while the profile is closed. When it is open again the row stays,
    // but the status is Cleared. An open report makes it Flagged in either case.
    const isOff = !isPublic && !!deactivationOf(store, { id, kind });
    const status = areOpen(reportsOfProfile(store, kind, id)) ? Flagged : isOff ? Deactivated : Cleared;
    // Without a date of its own, a public profile shows when its user was created, and a closed
    // one shows null.
    const since = activated_at ?? (isPublic ? user.created_at : null) ?? null;
    return { id, accountId: user.accountId, kind, user_id: userId, activated_at: since, status };
  });
}

const ownerOf = ({ user_id }: ProfileRow, { store }: Pick<Call, 'store'>): Account => store.find(users, user_id)!;

/**
 * With filter[flagged]=1 only that status passes; a value other than 1 filters nothing.
 */
const hasStatus =
  (status: FlaggedProfileStatus): FilterTest<ProfileRow> =>
  (profile, asked) =>
    asked !== '1' || profile.status === status;

const hasText = containing<ProfileRow>((profile, call) => [fullName(ownerOf(profile, call)), ownerOf(profile, call).email]);

const reportsIn = ({ id, kind }: ProfileRow, { store }: Pick<Call, 'store'>) => reportsOfProfile(store, kind, id);

const shared = {
  // Being staff is not enough: the caller must also look after the owner.
  visible: (profile: ProfileRow, call: Call) => isStaff(call.me) && looksAfter(call, ownerOf(profile, call)),
  hidden: { kind: true, user_id: true },
  filters: {
    flagged: hasStatus(Flagged),
    cleared: hasStatus(Cleared),
    deactivated: hasStatus(Deactivated),
    // Takes one name or a list, and one match is enough. The name reports counts resolved ones
    // too; any other name asks for a forced deactivation.
    with_has: (profile, asked, call) =>
      [asked].flat().some((name) => (name === 'reports' ? reportsIn(profile, call).length > 0 : !!deactivationOf(call.store, profile))),
    q: hasText,
    // Each report is held against the range on its own, so one within it is enough, whatever the
    // dates of the others.
    date: (profile, asked, call, name, all) =>
      reportsIn(profile, call).some((report) => during<typeof report>(({ created_at }) => created_at)(report, asked, call, name, all)),
    // Asks about the owner's account, not the profile, and takes a missing fraud status as
    // NoStatus.
    fraud_status: (profile, asked, call, ...rest) =>
      oneOf<Account>(({ fraud_status }) => fraud_status ?? FraudStatus.NoStatus)(ownerOf(profile, call), asked, call, ...rest),
    // A report without a type is taken as type 3. The value asked for is text, hence the String.
    report_type: (profile, asked, call) => reportsIn(profile, call).some(({ report_type = 3 }) => String(report_type) === asked),
    usa_only: (profile, asked, call) => asked !== '1' || ownerOf(profile, call).country === Country.USA,
  } satisfies Record<string, FilterTest<ProfileRow>>,
  sorts: { activated_at: (profile: ProfileRow) => profile.activated_at },
} as const;

const about = {
  /** Those that wait, or else what was said before. */
  reports: {
    of: 'profile_report',
    found(profile: ProfileRow, call: Call) {
      const reports = reportsIn(profile, call);
      return profile.status === Flagged ? reports.filter(({ is_resolved }) => !is_resolved) : reports;
    },
  },
  forcedDeactivation: {
    of: 'forced_deactivation',
    made(profile: ProfileRow, { store }: Call) {
      const found = deactivationOf(store, profile);
      return found ? { reason: found.reason, created_at: found.created_at } : null;
    },
  },
} as const;

export const flaggedRenters = resource<ProfileRow, RenterProfileRecord>({
  ...shared,
  type: 'user_renter_profiles',
  relations: { ...about, owner: { of: 'user', one: 'user_id' } },
});

export const flaggedBusinesses = resource<ProfileRow, BusinessProfileRecord>({
  ...shared,
  type: 'professional_profiles',
  relations: { ...about, user: { of: 'user', one: 'user_id' } },
});

/** A colleague may have been faster. */
function flaggedProfile(call: Call, kind: FlaggedProfileType, id: number): { profile: ProfileRow; owner: Account } {
  // An id that this kind does not have ends as not found. A profile with no open report left is
  // refused as invalid, so the same deactivation sent twice succeeds once.
  const profile = profilesOf(call.store, kind).find((each) => each.id === id);
  if (!profile) throw notFound();
  const owner = userIn(call, profile.user_id);
  if (profile.status !== Flagged) throw invalid({}, 'Somebody has decided on this profile already.');
  return { profile, owner };
}

/**
 * Used in the middle of sentences, hence the lower case, as in “Your public profile was closed”.
 */
const nameOf = ({ kind }: ProfileRow): string => flaggedProfileTypeI18n[kind].toLowerCase();

const kindSent = choice([RentalProfile, BusinessProfile]);

function decided(call: Call, profile: ProfileRow, owner: Account, to: string, reason?: string): void {
  // Flagged outranks Deactivated, so a profile that was just closed would go on waiting if its
  // reports stayed open.
  closeReports(call.store, profileReports, reportsIn(profile, call));
  trace(call, owner, TimelineAction.ChangedPart, { text: `the ${nameOf(profile)} profile from reported to ${to}`, reason });
}

function profilesFor(call: Call, kind: FlaggedProfileType): ProfileRow[] {
  // Both lists and both counters go through here, so a badge never counts a profile of an owner
  // whom the caller's list leaves out.
  const isOurs = isListed(call);
  return profilesOf(call.store, kind).filter((profile) => isOurs(ownerOf(profile, call)));
}

export const flaggedProfileRoutes = routes((api) => {
  const access = { staff: SupportPermission };
  api.get('/user_renter_profiles', access, (call) => listDocument(call, flaggedRenters, profilesFor(call, RentalProfile)));
  api.get('/professionals/profiles', access, (call) => listDocument(call, flaggedBusinesses, profilesFor(call, BusinessProfile)));

  api.put('/admin/flagged/profiles/unflag', access, (call) => {
    const { reportable_id, reportable_type } = call.body({ reportable_id: whole(1, Infinity), reportable_type: kindSent });
    const { profile, owner } = flaggedProfile(call, reportable_type, reportable_id);
    decided(call, profile, owner, 'safe');
  });

  api.post('/admin/flagged/profiles/deactivate', access, (call) => {
    const sent = call.body({ deactivatable_id: whole(1, Infinity), deactivatable_type: kindSent, reason: text(5000) });
    const { profile, owner } = flaggedProfile(call, sent.deactivatable_type, sent.deactivatable_id);
    const { close, feed, page } = profileKinds[profile.kind];
    // The status Deactivated needs this row and a profile that is no longer open. The row alone
    // would leave an open profile at Cleared.
    call.store.add(deactivations, { kind: profile.kind, profile_id: profile.id, reason: sent.reason, created_at: call.now });
    close(call, owner);
    call.notify(owner.id, feed, { reason: sent.reason });
    call.mail({
      to: owner.email,
      subject: `Your ${nameOf(profile)} profile was closed`,
      text: `Our team has closed it: ${sent.reason}\nPlease change what is wrong, and open it again.`,
      link: page,
    });
    decided(call, profile, owner, 'deactivated', sent.reason);
  });
});

/**
 * Gives the counter for one kind. Roles without the permission get 0.
 */
const flaggedOf = (kind: FlaggedProfileType) => (call: Call) =>
  SupportPermission.view(call.me.role) ? profilesFor(call, kind).filter(({ status }) => status === Flagged).length : 0;

/**
 * Only an open report makes a profile Flagged, so the reports are the one table named here.
 */
export const flaggedProfileCounters = counters([profileReports], {
  [CounterType.ReportedTenantProfiles]: flaggedOf(RentalProfile),
  [CounterType.ReportedBusinessProfiles]: flaggedOf(BusinessProfile),
});
