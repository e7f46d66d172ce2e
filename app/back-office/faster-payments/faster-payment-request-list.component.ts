/*
 * Shows staff the requests for faster payments that still wait, with facts that help to judge
 * them: two-step login, account age and the volume received online. The status is fixed in load,
 * so the page offers no status to choose. For Approve, the server's rules in each row's meta
 * decide whether it is open, and the manager role decides whether it and Decline are shown. Both
 * answers go to the shared action service by user id, while the dashboard link is there for staff
 * of either kind.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { fasterPaymentErrorI18n } from '@app/features/payments/api/faster-payment-labels';
import { FasterPaymentStatus } from '@app/features/payments/api/faster-payment-status';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { DateTimeDifferencePipe } from '@app/ui/services/dates/date-time-difference.pipe';
import { AdminFasterPaymentApi } from '../fraud/api/fraud.api';
import type { ListedFasterPayment } from '../fraud/api/listed-faster-payment';
import { FASTER_GATEWAY, FasterPaymentAccountActionService } from '../fraud/shared/faster-payment-account-action.service';
import { ProviderDashboardService } from '../payments/api/provider-dashboard.service';
import { SupportPermission } from '../shell/api/staff-permissions';
import { StaffPageNavComponent } from '../shell/shared/staff-page-nav.component';
import { UserRowService } from '../users/api/user-row.service';
import { landlordColumns } from './faster-payment-columns';
import { fasterPaymentRequestFilter } from './faster-payment.filter';

/** Landlords who wait for an answer: may they have their bank payments the next day? */
@Component({
  selector: 'faster-payment-request-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListPageModule, StaffPageNavComponent],
  template: `
    <list-page heading="Faster payments requests" i18n-heading [list]="list" [texts]="texts">
      <staff-page-nav listHeading />
    </list-page>
  `,
})
export class FasterPaymentRequestListComponent {
  private readonly dashboard = inject(ProviderDashboardService);
  private readonly fasterPaymentAction = inject(FasterPaymentAccountActionService);
  private readonly fasterPaymentApi = inject(AdminFasterPaymentApi);
  /**
   * Settled when the component is made and then read by the actions of each row. It hides Approve
   * and Decline from staff who may not manage, whatever the rules of a row say.
   */
  private readonly isManager = SupportPermission.manage(inject(UserService).user().role);
  /**
   * Called from the Account age column in code, not in the template, so the pipe is created here
   * and is missing from the component's imports.
   */
  private readonly timeSince = new DateTimeDifferencePipe();
  private readonly userRowService = inject(UserRowService);

  protected readonly texts = {
    icon: 'ri-speed-up-line',
    empty: $localize`No requests`,
    description: $localize`Nobody waits for an answer.`,
    failed: $localize`The requests could not be loaded`,
  };
  protected readonly list = new ListPage<ListedFasterPayment>({
    filter: fasterPaymentRequestFilter,
    // The fixed status comes after custom, so a status in custom could not replace it. The
    // filter's own values are left out, as fasterPaymentRequestFilter has no fields.
    load: ({ custom }) => this.fasterPaymentApi.getList(FASTER_GATEWAY, { ...custom, status: FasterPaymentStatus.Requested }),
    table: {
      columns: [
        ...landlordColumns('corner'),
        { title: $localize`Requested`, day: ({ created_at }) => created_at },
        { title: $localize`Two-step`, text: ({ meta }) => (meta.has_2fa ? $localize`On` : $localize`Off`), width: '110px' },
        { title: $localize`Account age`, text: ({ meta }) => this.timeSince.transform(meta.account_created_date) },
        {
          title: $localize`Received online`,
          // A volume of zero counts as none: 0 or a missing value gives null, while 250 gives 250
          // USD. The currency is set here, since meta brings a bare number.
          amount: ({ meta }) => (meta.account_volume ? { amount: meta.account_volume, currency: 'USD' } : null),
        },
      ],
      key: ({ user }) => user.name,
      link: ({ user }) => this.userRowService.link(user),
      // Approve follows rules.enable. If it is allowed, the refusal is null; if not, the code is
      // looked up among the known error texts, and a code without a text falls back to the general
      // sentence. Decline has no refusal, so a manager can turn down a request that cannot be
      // approved at the moment.
      actions: ({ meta: { rules }, user }) => [
        {
          label: $localize`Approve`,
          icon: 'ri-check-line',
          type: 'approve',
          isShown: this.isManager,
          refusal: rules.enable.allowed ? null : (fasterPaymentErrorI18n[rules.enable.code ?? ''] ?? $localize`This can’t be approved now`),
          run: () => this.fasterPaymentAction.approve(user.id),
        },
        {
          label: $localize`Decline`,
          icon: 'ri-close-line',
          type: 'decline',
          isShown: this.isManager,
          isDanger: true,
          run: () => this.fasterPaymentAction.decline(user.id),
        },
        this.dashboard.view(this.dashboard.account(user.email)),
      ],
    },
  });
}
