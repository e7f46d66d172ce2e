/*
 * Puts together the page of a single lease: a side part with the tenancy and the timeline button,
 * and tabs for tenants, transactions, agreements with attachments, and insurance. A `ViewPage`
 * loads the lease by the id in the route, and the parts get that one record as an input instead of
 * loading it themselves. The tabs assert with `!` that the record exists, so they rely on being
 * rendered only after it has loaded. The tenant's id, also from the route, goes to the parts that
 * show the lease from that tenant's side.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { EntityKind } from '@app/core/model/entity-kind';
import { RelatedItemType } from '@app/core/model/related-item-type';
import { TimelineAssigneeConfig } from '@app/features/calendar/timeline/api/timeline-api-config';
import { TimelineBtnDirective } from '@app/features/calendar/timeline/shared/timeline-btn.directive';
import { timelineProviders } from '@app/features/calendar/timeline/shared/timeline-providers';
import { TenantRoute } from '@app/features/contacts/contact/api/contact-route';
import { TenantTab } from '@app/features/contacts/tenant/api/tenant-type';
import { InsuranceAvailabilityService } from '@app/features/insurance/api/insurance-availability.service';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import { routeParamSignal } from '@app/ui/forms/model/route-param-signal';
import { ViewPage } from '@app/ui/patterns/view/view-page';
import { ViewPageModule } from '@app/ui/patterns/view/view-page.module';
import { LeaseViewAgreementsComponent } from '../agreements/lease-view-agreements.component';
import { LeaseViewActionService } from '../actions/lease-view-action.service';
import { LeaseEvent } from '../api/lease-event';
import { LeaseQuery } from '../api/lease-query';
import { LeaseApi } from '../api/lease.api';
import { LeaseViewAttachmentComponent } from './attachments/lease-view-attachment.component';
import { LeaseViewInsuranceComponent } from './insurance/lease-view-insurance.component';
import { LeaseViewTransactionsComponent } from './money/lease-view-transactions.component';
import { LeaseViewDependentComponent } from '../shared/view/lease-view-dependent.component';
import { LeaseViewHomeComponent } from './tenancy/lease-view-home.component';
import { LeaseViewTenancyComponent } from '../shared/view/lease-view-tenancy.component';
import { LeaseViewTenantInformationComponent } from './tenants/lease-view-tenant-information.component';

/** One lease: who lives where, until when, and what they pay. */
@Component({
  selector: 'lease-view',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnIconDirective,
    LeaseViewAgreementsComponent,
    LeaseViewAttachmentComponent,
    LeaseViewDependentComponent,
    LeaseViewHomeComponent,
    LeaseViewInsuranceComponent,
    LeaseViewTenancyComponent,
    LeaseViewTenantInformationComponent,
    LeaseViewTransactionsComponent,
    TimelineBtnDirective,
    ViewPageModule,
  ],
  template: `
    <view-page>
      <ng-template let-lease [viewSide]="page">
        <lease-view-tenancy [lease]="lease">
          <button
            btn-icon
            color="neutral"
            data-test="timeline"
            i18n-title
            icon="ri-time-line"
            size="sm"
            title="Timeline"
            transparent
            type="button"
            [timelineBtn]="{ id: +lease.id, type: EntityKind.Lease }"
          ></button>
        </lease-view-tenancy>
      </ng-template>
      <ng-template viewMore>
        <lease-view-home [isInsuranceAvailable]="isInsuranceAvailable()" [lease]="page.record()!" [tenantId]="tenantId()" />
      </ng-template>
      <ng-template i18n-tab tab="Tenants" [tabKey]="Tab.Tenant">
        <div class="view-sections">
          <lease-view-tenant-information [lease]="page.record()!" [tenantId]="tenantId()" />
          <lease-view-dependent [dependents]="page.record()!.additional_occupants" />
        </div>
      </ng-template>
      <ng-template i18n-tab tab="Lease transactions" [tabKey]="Tab.Transaction">
        <lease-view-transactions [lease]="page.record()!" />
      </ng-template>
      <ng-template i18n-tab tab="Agreements" [tabKey]="Tab.Agreement">
        <div class="view-sections">
          <lease-view-agreements [lease]="page.record()!" />
        </div>
        <lease-view-attachment [lease]="page.record()!" />
      </ng-template>
      <ng-template i18n-tab tab="Insurance" [tabIsShow]="isInsuranceAvailable() || tab() === Tab.Insurance" [tabKey]="Tab.Insurance">
        <lease-view-insurance [lease]="page.record()!" />
      </ng-template>
    </view-page>
  `,
  providers: [timelineProviders(TimelineAssigneeConfig)],
})
export class LeaseViewComponent {
  private readonly insuranceAvailabilityService = inject(InsuranceAvailabilityService);
  private readonly leaseApi = inject(LeaseApi);
  private readonly leaseViewActionService = inject(LeaseViewActionService);
  /**
   * The route carries two ids: `lease_id` for the lease and `id` for the tenant. Mixing them up
   * would not fail to compile, as both are strings.
   */
  private readonly leaseId = routeParamSignal<string>('lease_id');
  /**
   * Has to stand above `page`: the link back to the list calls it while that field is being
   * initialised. The link is therefore fixed from then on, whereas the actions read the id each
   * time they are made.
   */
  protected readonly tenantId = routeParamSignal<string>('id');
  /**
   * Lets the Insurance tab stay visible while the route points at it, even if insurance is not
   * available. That also covers the time before the lease has loaded, when availability is still
   * false.
   */
  protected readonly tab = routeParamSignal('tab');

  protected readonly EntityKind = EntityKind;
  /**
   * Gives the template its tab keys. The same values are compared with the `tab` of the route, so
   * changing a key also changes which links open that tab.
   */
  protected readonly Tab = RelatedItemType;
  /** The page of another lease is another page, so that the tenant alone may name this one. */
  protected readonly page = new ViewPage({
    // The id is read when a load starts, not when the page is built, and each load gets a fresh
    // query.
    load: () => this.leaseApi.getItem(this.leaseId(), new LeaseQuery()),
    follows: LeaseEvent.AgreementsChanged,
    kind: $localize`Lease`,
    list: { name: $localize`Leases`, link: `${TenantRoute.View(this.tenantId())}?tab=${TenantTab.Leases}` },
    // A lease named 42 gives "Lease #42"; the `:name:` after the value only labels the placeholder
    // for translators.
    name: ({ name }) => $localize`Lease #${name}:name:`,
    // Made from the loaded lease together with the tenant through whom it was opened.
    actions: (lease) => this.leaseViewActionService.actionsFor(lease, this.tenantId()),
  });
  /**
   * False as long as there is no record, and for a lease without a property, since the service
   * needs one to decide. The result goes to the home part and to the Insurance tab, so the two
   * agree on it.
   */
  protected readonly isInsuranceAvailable = computed(() => {
    const property = this.page.record()?.property;
    return !!property && this.insuranceAvailabilityService.isInsuranceAvailable(property);
  });
}
