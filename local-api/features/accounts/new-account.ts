import { CompanyId } from '@frontend/global/company/company';
import { UserRoleHelper } from '@app/core/user/user-role';
import { HOME_ZONE } from '../../core/time';

/** Landlords begin on their home page. */
export const hasFirstSteps = (role: string | undefined): boolean =>
  UserRoleHelper.isTenantRole(role) || UserRoleHelper.isProfessionalRole(role) || UserRoleHelper.isOwnerRole(role);

/** What an account begins with, until its owner changes it. */
export const newAccount = {
  organization: CompanyId.Keystead,
  phone: '',
  company: '',
  isCompany: false,
  country: 'US',
  currency: 'USD',
  measurement: 'feet',
  time_zone: HOME_ZONE,
  date_format_to_string: 'mm/dd/yyyy',
  time_format_to_string: 'h:mm A',
  is_suspended: false,
  has_active_on_boarding: false,
  permissions: [],
  settings: {
    accounting: {},
    listings: { ils_syndication: { zillow: { enabled: true } } },
    website: {},
    reminder: {},
  },
  verified_at: null,
};
