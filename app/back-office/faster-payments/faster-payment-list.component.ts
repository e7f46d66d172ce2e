/*
 * Lists the users of FASTER_GATEWAY with their account status and their faster payments status,
 * and lets a manager switch faster payments off for one of them. The list object joins the parts:
 * the shared filter gives the choices, load sends them to the server, and the table draws the rows
 * that come back. Row actions leave through injected services, which need just the user's id or
 * email, so the component keeps no row data itself.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { fasterPaymentEStatus } from '@app/features/payments/api/faster-payment-labels';
import { FasterPaymentStatus } from '@app/features/payments/api/faster-payment-status';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { AdminFasterPaymentApi } from '../fraud/api/fraud.api';
import type { ListedFasterPayment } from '../fraud/api/listed-faster-payment';
import { FASTER_GATEWAY, FasterPaymentAccountActionService } from '../fraud/shared/faster-payment-account-action.service';
import { paymentAccountEStatus } from '../payments/api/payment-balance-labels';
import { ProviderDashboardService } from '../payments/api/provider-dashboard.service';
import { SupportPermission } from '../shell/api/staff-permissions';
import { StaffPageNavComponent } from '../shell/shared/staff-page-nav.component';
import { UserRowService } from '../users/api/user-row.service';
import { landlordColumns } from './faster-payment-columns';
import { fasterPaymentFilter } from './faster-payment.filter';

/** Who gets bank payments the next day, or has asked for that. */
@Component({
  selector: 'faster-payment-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListPageModule, StaffPageNavComponent],
  template: `
    <list-page heading="Faster payments" i18n-heading [list]="list" [texts]="texts">
      <staff-page-nav listHeading />
    </list-page>
  `,
})
export class FasterPaymentListComponent {
  private readonly dashboard = inject(ProviderDashboardService);
  private readonly fasterPaymentAction = inject(FasterPaymentAccountActionService);
  private readonly fasterPaymentApi = inject(AdminFasterPaymentApi);
  /**
   * Read once, when the component is made, so a role that changes while the page is open alters
   * nothing here until the component is made again. The inject calls belong in field initialisers:
   * Angular allows them while the component is being built, not in callbacks that run later.
   */
  private readonly isManager = SupportPermission.manage(inject(UserService).user().role);
  private readonly userRowService = inject(UserRowService);

  protected readonly texts = {
    icon: 'ri-speed-up-line',
    empty: $localize`No faster payments`,
    description: $localize`Nobody has asked for them yet.`,
    failed: $localize`The faster payments could not be loaded`,
  };
  protected readonly list = new ListPage<ListedFasterPayment>({
    filter: fasterPaymentFilter,
    // The filter is spread last, so its value wins where both objects hold the same key: custom {
    // a: 1 } with filter { a: 2 } sends a = 2.
    load: ({ custom, filter }) => this.fasterPaymentApi.getList(FASTER_GATEWAY, { ...custom, ...filter }),
    table: {
      columns: [
        ...landlordColumns('line'),
        { title: $localize`Account`, status: ({ details }) => details?.status, options: paymentAccountEStatus, card: 'line' },
        {
          title: $localize`Faster payments`,
          status: ({ status }) => status,
          options: fasterPaymentEStatus,
          card: 'corner',
          width: '170px',
        },
        { title: $localize`Requested`, day: ({ created_at }) => created_at },
      ],
      key: ({ user }) => user.name,
      link: ({ user }) => this.userRowService.link(user),
      // A refusal of null leaves Disable open, a text says why it is not. Enabled and Pending give
      // null; Requested or Declined gives the sentence that they are off, so an open request
      // cannot be ended from this list.
      actions: ({ status, user }) => [
        {
          label: $localize`Disable`,
          icon: 'ri-forbid-line',
          type: 'disable',
          isShown: this.isManager,
          isDanger: true,
          refusal: [FasterPaymentStatus.Enabled, FasterPaymentStatus.Pending].includes(status)
            ? null
            : $localize`They are off for this user`,
          // Takes the id of the user, not of the listed record.
          run: () => this.fasterPaymentAction.disable(user.id),
        },
        this.dashboard.view(this.dashboard.account(user.email)),
      ],
    },
  });
}
