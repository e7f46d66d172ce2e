/*
 * Builds the pair of table columns that describe the landlord of a payment: who it is, and the
 * fraud status.
 */
import { inject } from '@angular/core';
import { UserI18nService } from '@app/core/user/user-i18n.service';
import type { Column } from '@app/ui/patterns/table/column';
import type { ListedFasterPayment } from '../fraud/api/listed-faster-payment';
import { fraudEStatus, fraudStatusOf } from '../users/api/fraud-e-status';
import { UserRowService } from '../users/api/user-row.service';

/** What both lists say of the landlord. For a component's field. */
export function landlordColumns(trust: 'corner' | 'line'): readonly [Column<ListedFasterPayment>, Column<ListedFasterPayment>] {
  // inject works here only while a component is being created, hence the call from a field. The
  // cell functions below keep both services and can run at any later time.
  const [userI18nService, userRowService] = [inject(UserI18nService), inject(UserRowService)];
  return [
    {
      title: $localize`User`,
      person: ({ user }) => user,
      // Gives the translated role and the address with a dot between them.
      note: ({ user }) => `${userI18nService.getUserRoleI18n(user)} · ${user.email}`,
      tooltip: ({ user }) => userRowService.tooltip(user),
      width: '3fr',
    },
    { title: $localize`Fraud status`, status: ({ user }) => fraudStatusOf(user), options: fraudEStatus, card: trust },
  ];
}
