/*
 * Shows the rent reporting records of the tenant named in the route, one row per record, with a
 * button that opens the reported history where there is one. The component only configures a
 * ListPage: the list page calls load with the filter's custom values, load adds the tenant id and
 * asks RentReportingListApi, and the column functions read each record that comes back. The
 * history needs no further request, because its periods are already in the record's details.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { UserRole } from '@app/core/user/user-role';
import { rentReportingTypeI18n } from '@app/features/credit-bureaus/api/credit-bureau-labels';
import { type RentReporting, RentReportingStatus } from '@app/features/credit-bureaus/api/rent-reporting';
import type { EStatusOptions } from '@app/ui/display/status/e-status-options';
import { ModalService } from '@app/ui/modal/modal.service';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { DateTime } from '@app/ui/services/dates/date-time';
import { UIRouter } from '@uirouter/core';
import { UserProfileRoute } from '../api/user-profile-route';
import { RentReportingListApi } from './rent-reporting-list.api';
import { rentReportingFilter } from './rent-reporting.filter';

/**
 * Keyed by status, so the value returned by the Status column picks its text, colour and icon. A
 * row shown as Failed may have arrived as Planned, since the API class turns overdue ones into
 * Failed.
 */
const rentReportingEStatus: EStatusOptions = {
  [RentReportingStatus.Planned]: { text: $localize`Planned`, color: 'progress', icon: 'ri-time-fill' },
  [RentReportingStatus.Reported]: { text: $localize`Reported`, color: 'primary', icon: 'ri-checkbox-circle-fill' },
  [RentReportingStatus.Failed]: { text: $localize`Failed`, color: 'danger', icon: 'ri-close-circle-fill' },
};

/** Which months of a tenant's rent the credit bureau knows. */
@Component({
  selector: 'rent-reporting-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListPageModule],
  template: `<list-page [heading]="heading" [list]="list" [texts]="texts" />`,
})
export class RentReportingListComponent {
  private readonly listApi = inject(RentReportingListApi);
  private readonly modalService = inject(ModalService);
  /**
   * Read once, while the component is created, so a later change of the route parameter does not
   * reach this field. The request path and the breadcrumb both use it.
   */
  private readonly id = String(inject(UIRouter).globals.params['id']);

  protected readonly heading = $localize`Rent reporting`;
  protected readonly texts = {
    icon: 'ri-line-chart-line',
    empty: $localize`No rent reported`,
    description: $localize`This tenant has no rent reporting, or its first month is still to come.`,
    failed: $localize`The records could not be loaded`,
  };
  protected readonly list = new ListPage<RentReporting>({
    filter: rentReportingFilter,
    // The filter does not carry the tenant, so the id from the route is added here.
    load: ({ custom }) => this.listApi.getList(this.id, custom),
    table: {
      columns: [
        { title: $localize`Status`, status: ({ status }) => status, options: rentReportingEStatus },
        { title: $localize`Transaction id`, text: ({ transaction_id }) => transaction_id && String(transaction_id) },
        { title: $localize`Paid`, day: ({ transaction }) => transaction?.paid_at },
        { title: $localize`Reported`, day: ({ reported_at }) => reported_at },
        { title: $localize`Reporting type`, text: ({ type }) => rentReportingTypeI18n[type] },
      ],
      // Rows are headed by the month the record was created in, not the one it was reported or
      // paid in: one created in March reads 'Mar' and the year.
      heading: ({ created_at }) => DateTime.from(created_at).format('MMM yyyy'),
      // A record without details gets no action at all. The check is for presence only, so an
      // empty array of periods would still offer the history.
      actions: ({ details }) =>
        details ? [{ label: $localize`Show history`, icon: 'ri-history-line', type: 'history', run: () => this.openHistory(details) }] : [],
    },
  });

  constructor() {
    // inject works here because a constructor runs in an injection context; it would throw in a
    // method called later.
    inject(BreadcrumbService).addLinkCrumb($localize`Tenant`, UserProfileRoute.Stats(UserRole.Tenant, this.id));
  }

  /**
   * The modal is imported on the first click, so its code does not load with the list. The details
   * become the modal's data, which it renders as periods.
   */
  private openHistory(details: NonNullable<RentReporting['details']>): Promise<unknown> {
    return this.modalService.ask(
      import('./rent-reporting-historical-modal.component').then((file) => file.RentReportingHistoricalModalComponent),
      details,
    );
  }
}
