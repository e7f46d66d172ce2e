/*
 * Defines the filters of the users list and picks those that suit a role. The definitions stand in
 * four groups, `fields`, `ofTenants`, `ofAll` and `last`, which are spread in that order.
 * `usersListFilter` has all four; `usersListFilterFor` adds the middle two only where they apply,
 * so a landlord page gets just `fields` and `last`. A new filter therefore belongs in the group of
 * the roles it is meant for.
 */
import type { ApiRecord } from '@app/core/http/api-record';
import { FraudStatus } from '@app/core/user/fraud-status';
import { fraudStatusLabels } from '@app/core/user/fraud-status-labels';
import { SortDirection } from '@app/core/model/sort-direction';
import { UserRole } from '@app/core/user/user-role';
import { SocialProvider } from '@app/features/auth/api/social-provider';
import { ListFilter } from '@app/ui/patterns/list/list-filter';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import type { UserListParams } from '../api/admin-user.api';
import { OnBoardingFilter } from '../api/on-boarding-filter';
import { UserType } from '../api/staff-user';

/** By which the page filters. The host calls some of it otherwise: see `AdminUserApi`. */
interface ListedUserRecord extends ApiRecord {
  /**
   * Left out is what the page itself settles: the roles come from the address, and `firstName`
   * from the sorting of the table.
   */
  filters: Omit<UserListParams, 'firstName' | 'page' | 'role' | 'roles'>;
}

/**
 * Takes the "no status" entry out of the labels, so it isn't offered as a choice; the remaining
 * statuses become the options.
 */
const { [FraudStatus.NoStatus]: _none, ...fraudStatuses } = fraudStatusLabels;

/**
 * Offered for every role. `visited_at` differs from the rest: its options are sort directions, so
 * it orders the users by their last visit instead of narrowing them.
 */
const fields = {
  visited_at: {
    label: $localize`Last visit`,
    options: transMapper({ [SortDirection.DESC]: $localize`Newest first`, [SortDirection.ASC]: $localize`Oldest first` }),
  },
  fraud_status: { label: $localize`Fraud status`, options: transMapper(fraudStatuses) },
  user_type: {
    label: $localize`User type`,
    options: transMapper({ [UserType.Person]: $localize`Person`, [UserType.Company]: $localize`Company` }),
  },
  on_boarding: {
    label: $localize`Onboarding`,
    options: transMapper({ [OnBoardingFilter.Completed]: $localize`Completed`, [OnBoardingFilter.InProgress]: $localize`In progress` }),
  },
  social_network: {
    label: $localize`Signed up with`,
    options: transMapper({ [SocialProvider.Google]: 'Google', [SocialProvider.Facebook]: 'Facebook', [SocialProvider.Apple]: 'Apple' }),
    isAlwaysVisible: false,
  },
  search_engine: {
    label: $localize`Search engine`,
    options: transMapper({ google: 'Google', bing: 'Bing', duckduckgo: 'DuckDuckGo' }),
    isAlwaysVisible: false,
  },
  // Other pages lead here with it.
  relation_id: {},
};
/**
 * For the tenants and for 'all'. Elsewhere the condition in `usersListFilterFor` gives `false`,
 * and spreading `false` adds nothing. There are no options here because the template of
 * `UsersListComponent` supplies an input for the number.
 */
const ofTenants = { credit_report_id: { label: $localize`Credit report`, isAlwaysVisible: false } };
/**
 * Only for 'all': a page of one role asks the host for that role, so people without one have no
 * place there.
 */
const ofAll = {
  only_without_role: { label: $localize`Role`, options: [{ key: 1, value: $localize`Without role` }], isAlwaysVisible: false },
};

/** Below hundreds of them, nobody would find another filter. */
const last = {
  timezone: {
    label: $localize`Time zone`,
    options: Intl.supportedValuesOf('timeZone').map((key) => ({ key, value: key.replaceAll('_', ' ') })),
    isAlwaysVisible: false,
  },
};

/** All that the address can hold. */
export const usersListFilter = new ListFilter<ListedUserRecord>({ ...fields, ...ofTenants, ...ofAll, ...last });

/** What makes no sense among these users is left out. */
export const usersListFilterFor = (role: string) =>
  new ListFilter<ListedUserRecord>({
    ...fields,
    ...([UserRole.Tenant as string, 'all'].includes(role) && ofTenants),
    ...(role === 'all' && ofAll),
    ...last,
  });
