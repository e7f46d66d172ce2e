import type { FollowedEvents } from '@app/core/realtime/follow-events';
import { TransactionEvent } from '@app/features/accounting/transaction/api/transaction-event';
import { ApplicationEvent } from '@app/features/applications/api/application-event';
import { LeaseEvent } from '@app/features/leases/api/lease-event';
import { PropertyEvent } from '@app/features/properties/api/property-event';
import { HomeStatisticWidgetType as Type } from '../api/home-statistic-widget';

/** What changes the figures and rows of a card. */
export const cardEvents: Partial<Record<Type, FollowedEvents>> = {
  [Type.WidgetFinancials]: TransactionEvent.Changed,
  [Type.WidgetRent]: TransactionEvent.Changed,
  [Type.WidgetDeposits]: TransactionEvent.Changed,
  [Type.WidgetOnlinePayments]: TransactionEvent.Changed,
  [Type.WidgetTopOverdue]: TransactionEvent.Changed,
  [Type.WidgetApplications]: ApplicationEvent.Changed,
  [Type.WidgetLeases]: [LeaseEvent.AgreementsChanged, PropertyEvent.Changed],
  [Type.WidgetExpiringLeases]: PropertyEvent.Changed,
  [Type.WidgetUnits]: PropertyEvent.Changed,
};
