/*
 * Defines by what staff can narrow or sort the list of verifications. The list component loads by
 * this object, and the route takes its url and params from it, so both depend on the same keys.
 * Renaming a key therefore changes more than a label: getList, for one, looks for sortbyname by
 * name.
 */
import { SortDirection } from '@app/core/model/sort-direction';
import { FraudStatus } from '@app/core/user/fraud-status';
import { fraudStatusLabels } from '@app/core/user/fraud-status-labels';
import { UserRole } from '@app/core/user/user-role';
import { userRoleLabelsI18n } from '@app/core/user/user-role-i18n';
import { UserType } from '@app/back-office/users/api/staff-user';
import { VerificationType } from '@app/features/verification/api/verification-type';
import { ListFilter } from '@app/ui/patterns/list/list-filter';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import { verificationDisplayI18n } from '../api/verification-display';

/**
 * Shared by the two filters that offer All. It is spread before the other options, and its key is
 * the one that both name as suggested and neutral, so the three must stay the same.
 */
const all = { all: $localize`All` };
/**
 * Only these roles are offered. The exclamation mark at their labels merely quiets the type check:
 * a role added without a label would give an option whose value is undefined.
 */
const { Landlord, Owner, Professional } = UserRole;

/** Without a status, those are listed who wait for a decision. */
export const verificationListFilter = new ListFilter(
  {
    display: { label: $localize`Status`, options: transMapper(verificationDisplayI18n) },
    user_role: {
      label: $localize`Account type`,
      options: [Landlord, Owner, Professional].map((key) => ({ key, value: userRoleLabelsI18n[key]! })),
      suggested: Landlord,
    },
    type: {
      label: $localize`Verification type`,
      options: transMapper({
        ...all,
        [VerificationType.IdVerification]: $localize`ID verification`,
        [VerificationType.Provetta]: 'Provetta',
        [VerificationType.StripeVerification]: $localize`Payment account`,
      }),
      suggested: 'all',
      neutral: 'all',
    },
    fraud_status: { label: $localize`Fraud status`, options: transMapper(fraudStatusLabels), suggested: FraudStatus.NoStatus },
    user_type: {
      label: $localize`User type`,
      options: transMapper({ ...all, [UserType.Person]: $localize`Person`, [UserType.Company]: $localize`Company` }),
      suggested: 'all',
      neutral: 'all',
      isAlwaysVisible: false,
    },
    last_visit: {
      label: $localize`Last visit`,
      options: transMapper({ [SortDirection.ASC]: $localize`Oldest first`, [SortDirection.DESC]: $localize`Newest first` }),
      suggested: SortDirection.ASC,
      isAlwaysVisible: false,
    },
    sortbyname: { label: $localize`Sort by A-Z`, options: [{ key: 1, value: $localize`Yes` }], suggested: 1, isAlwaysVisible: false },
  },
  { searchKey: '' },
);
