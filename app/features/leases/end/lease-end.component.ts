/*
 * Runs the page on which a lease is ended: it loads the lease and its deposits, collects an end
 * date and a note, and submits them. The lease id from the route drives both reads and the final
 * call. The record goes through RecordPage, the deposits through a ListPage that can be reloaded
 * when their number turns out to have changed. On submit the deposits are counted afresh before
 * LeaseActionService is asked to end the lease, and success leads back to the list of tenants.
 */
import { ChangeDetectionStrategy, Component, computed, inject, signal, viewChild } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { HybridRouter } from '@app/core/router/hybrid-router';
import { PaymentLiabilityApi } from '@app/features/accounting/deposits/api/payment-liability.api';
import type { Payment, PaymentRecord } from '@app/features/accounting/transaction/api/payment';
import { TenantRoute } from '@app/features/contacts/contact/api/contact-route';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { LinkAddDirective } from '@app/ui/buttons/link-add.directive';
import { MobileHeaderComponent } from '@app/ui/display/page-pieces/mobile-header.component';
import {
  PlaceholderActionsDirective,
  PlaceholderDescriptionDirective,
  PlaceholderTitleDirective,
} from '@app/ui/display/placeholders/placeholder-slots';
import { PlaceholderComponent } from '@app/ui/display/placeholders/placeholder.component';
import { FormFrameDirective } from '@app/ui/forms/frame/form-frame.directive';
import { AutofocusDirective } from '@app/ui/forms/guard/autofocus.directive';
import { routeParamSignal } from '@app/ui/forms/model/route-param-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { BackBtnComponent } from '@app/ui/page-view/back-btn.component';
import { askBeforeLeaving } from '@app/ui/patterns/form/leave-question';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { RecordFailureComponent } from '@app/ui/patterns/record/record-failure.component';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { firstValueFrom } from 'rxjs';
import { LeaseActionService } from '../api/lease-action.service';
import { LeaseRules } from '../api/lease-rules';
import { LeaseApi } from '../api/lease.api';
import { LeaseEndGeneralInfoComponent } from './lease-end-general-info.component';
import { LeaseEndInspectionComponent } from './lease-end-inspection.component';
import { LeaseEndLiabilityQuery, LeaseEndQuery } from './lease-end-queries';
import { LeaseEndReturnDepositComponent } from './lease-end-return-deposit.component';
import { LeaseEndUnpaidInvoiceComponent } from './lease-end-unpaid-invoice.component';

/** All that should be settled before a lease ends, and its end. */
@Component({
  selector: 'lease-end',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AutofocusDirective,
    BackBtnComponent,
    BtnDefaultDirective,
    LeaseEndGeneralInfoComponent,
    LeaseEndInspectionComponent,
    LeaseEndReturnDepositComponent,
    LeaseEndUnpaidInvoiceComponent,
    LinkAddDirective,
    ListPageModule,
    MobileHeaderComponent,
    PicklineFormsModule,
    PlaceholderActionsDirective,
    PlaceholderComponent,
    PlaceholderDescriptionDirective,
    PlaceholderTitleDirective,
    RecordFailureComponent,
  ],
  templateUrl: './lease-end.component.html',
  styleUrl: './lease-end.component.css',
})
export class LeaseEndComponent {
  private readonly leaseActionService = inject(LeaseActionService);
  private readonly leaseApi = inject(LeaseApi);
  private readonly liabilityApi = inject(PaymentLiabilityApi);
  private readonly router = inject(HybridRouter);
  private readonly tenantId = routeParamSignal<string>('id');
  protected readonly leaseId = routeParamSignal<string>('lease_id');
  /**
   * Undefined until the form is rendered, for instance while the lease is still loading.
   */
  private readonly frame = viewChild(FormFrameDirective);

  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly leaseLink = computed(() => TenantRoute.LeaseView(this.tenantId(), this.leaseId()));
  protected readonly tenants = { name: $localize`Tenants`, link: TenantRoute.List };
  /**
   * Has to stand above liabilities, which reads it as soon as the field is set up.
   */
  protected readonly right = { section: PermissionSection.Accounting, action: PermissionAction.View };
  protected readonly page = new RecordPage({ load: () => this.leaseApi.getItem(this.leaseId(), new LeaseEndQuery()) });
  /**
   * Read it only once the record is there: the assertion just quiets the compiler, and without a
   * record this would throw. Being computed, it does not run before it is first read.
   */
  protected readonly canEnd = computed(() => LeaseRules.canEnd(this.page.record()!.lease_status));
  protected readonly liabilities = new ListPage<Payment, PaymentRecord>({
    right: this.right,
    load: () => this.readLiabilities(),
    table: {
      columns: [
        { title: $localize`Category`, text: ({ transaction }) => transaction.account.name },
        { title: $localize`Payer`, text: ({ client }) => client?.name },
        {
          title: $localize`Available Amount`,
          width: '1fr',
          // Shows the balance from the payment's meta, which the query has to include.
          amount: ({ currency, meta }) => ({ amount: meta.balance, currency }),
        },
      ],
      key: () => 'liability',
    },
  });

  protected readonly isShowNote = signal(false);
  /**
   * The date starts as today and can't be left empty. An untouched note is sent as an empty
   * string.
   */
  protected readonly form = new FormGroup({
    date: new FormControl(inject(DateFormatService).today().format(), { nonNullable: true, validators: Validators.required }),
    note: new FormControl('', { nonNullable: true, validators: Validators.maxLength(3000) }),
  });

  /**
   * Fields are set up before this body runs, so the links are ready. The lease link is read once,
   * and its crumb doesn't follow a later change of the route.
   */
  constructor() {
    const breadcrumbs = inject(BreadcrumbService);
    breadcrumbs.addLinkCrumb(this.tenants.name, this.tenants.link);
    breadcrumbs.addLinkCrumb($localize`Lease`, this.leaseLink());
    breadcrumbs.addCrumb($localize`End lease`);
    // The function is called when somebody leaves, not now. Without a form there is nothing to
    // lose, and no question comes up.
    askBeforeLeaving(() => !!this.frame()?.isChanged);
  }

  /** A deposit may have been paid since the page was opened: it would be locked in. */
  protected readonly onSubmit = async (): Promise<boolean> => {
    // Asks the server again instead of relying on the list on screen. If this read fails, the
    // promise rejects and the lease is not ended.
    const { pagination } = await firstValueFrom(this.readLiabilities());
    // Say the page opened with no deposit and one was paid since: the totals 1 and 0 differ, the
    // list reloads to show it, and end is told that deposits are held.
    if (pagination.total !== this.liabilities.total()) this.liabilities.reload();
    return this.leaseActionService.end(pagination.total > 0, this.leaseId(), this.form.getRawValue());
  };

  /**
   * Stays on the page when the lease was not ended, so the entries remain.
   */
  protected goOn(isEnded: boolean): void {
    if (isEnded) void this.router.navigateByUrl(TenantRoute.List);
  }

  /**
   * Serves both the list and the check on submit, so the two totals count by the same filter and
   * can be compared.
   */
  private readLiabilities() {
    return this.liabilityApi.getList(new LeaseEndLiabilityQuery(Number(this.leaseId())));
  }
}
