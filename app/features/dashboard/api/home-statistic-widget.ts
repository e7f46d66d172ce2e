import { PermissionSection } from '@app/core/permissions/permission-section';

/** A card of the landlord's home. */
export enum HomeStatisticWidgetType {
  WidgetLeases = 'widget-leases',
  WidgetFinancials = 'widget-financials',
  WidgetCalendar = 'widget-calendar',
  WidgetTasks = 'widget-tasks',
  WidgetRecentlyViewedUnits = 'widget-recently-viewed-units',
  WidgetApplications = 'widget-applications',
  WidgetOnlinePayments = 'widget-online-payments',
  WidgetUnits = 'widget-units',
  WidgetExpiringLeases = 'widget-expiring-leases',
  WidgetMaintenanceRequests = 'widget-maintenance-requests',
  WidgetDeposits = 'widget-deposits',
  WidgetTopOverdue = 'widget-top-overdue',
  WidgetRent = 'widget-rent',
}

const Type = HomeStatisticWidgetType;

export interface HomeStatisticWidgetSetting {
  type: HomeStatisticWidgetType;
  is_enabled: boolean;
  /** Some have their place, and can't be taken away. */
  can_be_disabled: boolean;
}

declare module '@app/core/user/user' {
  interface AuthData {
    /** Which cards somebody wants to see, in their order: those alone that they may see. */
    dashboard_statistics_settings?: HomeStatisticWidgetSetting[];
  }
}

/** A new account has all of them, in this order. */
export const homeStatisticWidgets: readonly HomeStatisticWidgetType[] = [
  Type.WidgetCalendar,
  Type.WidgetRecentlyViewedUnits,
  Type.WidgetFinancials,
  Type.WidgetTasks,
  Type.WidgetUnits,
  Type.WidgetTopOverdue,
  Type.WidgetMaintenanceRequests,
  Type.WidgetExpiringLeases,
  Type.WidgetRent,
  Type.WidgetOnlinePayments,
  Type.WidgetDeposits,
  Type.WidgetLeases,
  Type.WidgetApplications,
];

/** The section in which a card's rows are at home. Four cards have one of their own, which decides where a team member has an entry for it. */
export const homeStatisticRights: Record<HomeStatisticWidgetType, readonly [area: PermissionSection, own?: PermissionSection]> = {
  [Type.WidgetLeases]: [PermissionSection.Leases],
  [Type.WidgetFinancials]: [PermissionSection.Accounting, PermissionSection.IncomeFromTenants],
  [Type.WidgetCalendar]: [PermissionSection.Calendar],
  [Type.WidgetTasks]: [PermissionSection.Calendar],
  [Type.WidgetRecentlyViewedUnits]: [PermissionSection.Properties],
  [Type.WidgetApplications]: [PermissionSection.Applications],
  [Type.WidgetOnlinePayments]: [PermissionSection.Accounting],
  [Type.WidgetUnits]: [PermissionSection.Properties],
  [Type.WidgetExpiringLeases]: [PermissionSection.Leases],
  [Type.WidgetMaintenanceRequests]: [PermissionSection.Workorders],
  [Type.WidgetDeposits]: [PermissionSection.Accounting, PermissionSection.LiabilitiesHeld],
  [Type.WidgetTopOverdue]: [PermissionSection.Accounting, PermissionSection.TopOverdue],
  [Type.WidgetRent]: [PermissionSection.Accounting, PermissionSection.RentOutstanding],
};
