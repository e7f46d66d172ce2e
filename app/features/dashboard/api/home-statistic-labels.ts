/*
 * Gives each card of the landlord's home its translated title, for use wherever a card is named.
 */
import { HomeStatisticWidgetType as Type } from './home-statistic-widget';

/**
 * The Record type makes a card without a title a compile error. The order here has no effect, as
 * titles are looked up by type.
 */
export const homeStatisticWidgetTitleI18n: Record<Type, string> = {
  [Type.WidgetCalendar]: $localize`Today`,
  [Type.WidgetRecentlyViewedUnits]: $localize`Recently viewed units`,
  [Type.WidgetFinancials]: $localize`Financials`,
  [Type.WidgetTasks]: $localize`Tasks`,
  [Type.WidgetUnits]: $localize`Units`,
  [Type.WidgetTopOverdue]: $localize`Top overdue`,
  [Type.WidgetMaintenanceRequests]: $localize`Maintenance requests`,
  [Type.WidgetExpiringLeases]: $localize`Expiring leases`,
  [Type.WidgetRent]: $localize`Rent`,
  [Type.WidgetOnlinePayments]: $localize`Online payments`,
  [Type.WidgetDeposits]: $localize`Deposits held`,
  [Type.WidgetLeases]: $localize`Leases`,
  [Type.WidgetApplications]: $localize`Applications`,
};
