/*
 * Decides by role which counters are worth asking for. Most lists extend the common one for
 * everybody, while that of the staff stands alone. countersOf picks a list, and
 * CounterService.loadCounters sends it as the selection.
 */
import { UserRole, UserRoleHelper } from '../user/user-role';
import { CounterType } from './counter-type';

const everybody = [CounterType.Feeds, CounterType.Messages, CounterType.BoardPosts, CounterType.MaintenanceRequestsMessages];

const landlord = [
  ...everybody,
  CounterType.Calendar,
  CounterType.LeadsMessages,
  CounterType.LeadsUnread,
  CounterType.ListingMatches,
  CounterType.ListingsListed,
  CounterType.ListingsUnlisted,
  CounterType.MaintenanceRequestsBiddingsMessages,
  CounterType.MessagesAdmin,
  CounterType.MessagesOwner,
  CounterType.MessagesProfessional,
  CounterType.MessagesTenant,
  CounterType.TenantContacts,
];

const staff = [
  CounterType.FasterPaymentRequests,
  CounterType.Feedback,
  CounterType.NewDomainRequests,
  CounterType.NewReviews,
  CounterType.NewVerification,
  CounterType.ReportedBusinessProfiles,
  CounterType.ReportedListing,
  CounterType.ReportedTenantProfiles,
];

/**
 * A role may be left out: countersOf then gives an empty list, for which CounterService sends no
 * request. The arrays are handed out as they are, not as copies, so a caller must not change them.
 */
const byRole: Partial<Record<UserRole, CounterType[]>> = {
  [UserRole.Landlord]: landlord,
  [UserRole.LandlordAdmin]: landlord,
  [UserRole.Tenant]: [...everybody, CounterType.Applications, CounterType.MessagesClient, CounterType.Nestora],
  [UserRole.Owner]: [...everybody, CounterType.MaintenancePendingOwnerApproval, CounterType.MessagesAdmin],
  [UserRole.Professional]: [...everybody, CounterType.MaintenanceRequestsBiddingsMessages, CounterType.MessagesClient],
};

/** The counters that a role's screens show: no others are asked for. */
export function countersOf(role: UserRole | undefined): CounterType[] {
  // Comes before the table, so a role that passes this check gets the staff list whatever the
  // table says.
  if (UserRoleHelper.isAdminRole(role)) return staff;
  return (role && byRole[role]) ?? [];
}
