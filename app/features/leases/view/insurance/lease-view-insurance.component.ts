/*
 * Lists the insurance policies that one tenant has for one lease. The policies come from a record
 * page of their own, loaded by tenant and lease, while the lease itself is bound by the parent and
 * only decides whether insurance is possible at all. The template asks in that order: first the
 * notice for mobile homes, then the loaded policies, and until there are any results the shared
 * display of the page's state. A change in one of the cards loads the list again.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { ContactInsuranceApi } from '@app/features/insurance/api/contact-insurance.api';
import { ContactInsuranceCardComponent } from '@app/features/insurance/shared/contact-insurance-card.component';
import { UnitType } from '@app/features/properties/api/unit-terms';
import { ExplanationBannerModule } from '@app/ui/display/banners/explanation-banner.module';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { RecordShareComponent } from '@app/ui/patterns/record/record-share.component';
import { routeParamSignal } from '@app/ui/forms/model/route-param-signal';
import { LeaseInsuranceHelper } from '../../actions/insurance/lease-insurance.helper';
import type { Lease } from '../../api/lease';
import { LeasePanelComponent } from '../../shared/view/lease-panel.component';

/**
 * The most policies asked for in one request. There is no paging, and the number in the panel
 * counts the policies that were loaded, not a total.
 */
const SHOWN = 20;

/** The policies of a tenant, for one lease. */
@Component({
  selector: 'lease-view-insurance',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ContactInsuranceCardComponent, ExplanationBannerModule, LeasePanelComponent, RecordShareComponent],
  template: `
    <div class="view-sections">
      @if (!isAllowed()) {
        <explanation-banner data-test="mobile-home" type="warning">
          <explanation-banner-description i18n>
            We are sorry, but Assurant is currently unable to provide Renters Insurance to tenants that occupy mobile / manufactured homes.
            We are sorry for the inconvenience.
          </explanation-banner-description>
        </explanation-banner>
      } @else if (page.record()) {
        <lease-panel
          empty="No insurances added"
          heading="Renters insurance"
          i18n-empty
          i18n-heading
          icon="ri-shield-flash-line"
          [count]="policies().length"
        >
          @for (policy of policies(); track policy.id) {
            <contact-insurance-card data-test="Insurance" [insurance]="policy" (changed)="page.reload()" />
          }
        </lease-panel>
      } @else {
        <record-share [page]="page" />
      }
    </div>
  `,
})
export class LeaseViewInsuranceComponent {
  readonly lease = input.required<Lease>();

  private readonly leaseInsuranceApi = inject(ContactInsuranceApi);
  /**
   * The lease id of the request comes from the route, not from the bound lease.
   */
  private readonly leaseId = routeParamSignal<string>('lease_id');

  /**
   * `load` is given the tenant's id by the page and adds the lease's. Both are text, so they are
   * turned into numbers for the query.
   */
  protected readonly page = new RecordPage({
    load: (tenant) => this.leaseInsuranceApi.getItems({ contact_id: Number(tenant), lease_id: Number(this.leaseId()) }, { take: SHOWN }),
  });
  /**
   * Either source is enough to rule insurance out: the type of the unit or the details entered for
   * insurance. A missing unit does not rule it out by itself, so a lease without one is allowed
   * unless its details tell of a mobile home.
   */
  protected readonly isAllowed = computed(() => {
    const { unit, insurance_details } = this.lease();
    return unit?.type !== UnitType.MobileHome && !LeaseInsuranceHelper.isMobileHome(insurance_details);
  });
  /**
   * An empty list until the record is there, so the panel's count and loop need no check of their
   * own.
   */
  protected readonly policies = computed(() => this.page.record()?.list ?? []);
}
