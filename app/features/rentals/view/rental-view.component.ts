/*
 * Shows one lease to its tenant, with a side column, banners and tabs, and offers the next things
 * to do. ViewPage loads the record, and its record signal drives nearly everything else: the
 * templates, the insurance state and the question whether the tenant still has to sign. A second
 * request, for the lease's transactions with a balance, feeds the pay action. The template reads
 * the record with a non-null assertion, so view-page must render the tabs and banners only once a
 * record is there.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { HomeRoute } from '@app/core/links/home-route';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { TransactionEvent } from '@app/features/accounting/transaction/api/transaction-event';
import { TransactionListQuery } from '@app/features/accounting/transaction/api/transaction-queries';
import { TransactionFilterStatus } from '@app/features/accounting/transaction/api/transaction-status';
import { TransactionApi } from '@app/features/accounting/transaction/api/transaction.api';
import { RentalInsuranceTabComponent } from '@app/features/insurance/shared/rental-insurance-tab.component';
import { RentalInsurances } from '@app/features/insurance/shared/rental-insurances';
import { AgreementRoute } from '@app/features/leases/api/agreement-route';
import { LeaseEvent } from '@app/features/leases/api/lease-event';
import { LeaseMoveInHelper } from '@app/features/leases/api/lease-move-in.helper';
import { LeaseApi } from '@app/features/leases/api/lease.api';
import { LeasePanelComponent } from '@app/features/leases/shared/view/lease-panel.component';
import { LeaseViewDependentComponent } from '@app/features/leases/shared/view/lease-view-dependent.component';
import { LeaseViewTenancyComponent } from '@app/features/leases/shared/view/lease-view-tenancy.component';
import { MaintenanceRoute } from '@app/features/maintenance/api/maintenance-route';
import { PayOnlineService } from '@app/features/payments/api/pay-online.service';
import { PropertyDetailsInfoComponent } from '@app/features/properties/pickers/property-details-info.component';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { ExplanationBannerModule } from '@app/ui/display/banners/explanation-banner.module';
import { FilesComponent } from '@app/ui/files/list/files.component';
import { routeParamSignal } from '@app/ui/forms/model/route-param-signal';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ViewPage } from '@app/ui/patterns/view/view-page';
import { ViewPageModule } from '@app/ui/patterns/view/view-page.module';
import { linkToInsurance, linkToOwnInsurance } from '../api/insurance-links';
import { RentalViewQuery } from '../api/rental-query';
import { RentalViewTab } from '../api/rental-route';
import { RentalService } from '../api/rental.service';
import { TenantHomeSection } from '../home/home-section';
import { OnlinePaymentBannerComponent } from './online-payment-banner.component';
import { RentalViewAdditionalServiceComponent } from './rental-view-additional-service.component';
import { RentalViewTenantInformationComponent } from './rental-view-tenant-information.component';
import { RentalViewTransactionsComponent } from './rental-view-transactions.component';

/** A lease, as its tenants see it. */
@Component({
  selector: 'rental-view',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    ExplanationBannerModule,
    FilesComponent,
    LeasePanelComponent,
    LeaseViewDependentComponent,
    LeaseViewTenancyComponent,
    OnlinePaymentBannerComponent,
    PropertyDetailsInfoComponent,
    RentalInsuranceTabComponent,
    RentalViewAdditionalServiceComponent,
    RentalViewTenantInformationComponent,
    RentalViewTransactionsComponent,
    RouterLinkDirective,
    ViewPageModule,
  ],
  template: `
    <view-page>
      <ng-template let-rental [viewSide]="page">
        <lease-view-tenancy [lease]="rental" />
        <p class="landlord">
          <span i18n>Landlord</span>
          <strong data-test="landlord">{{ rental.landlord.name }}</strong>
        </p>
      </ng-template>
      <ng-template viewMore>
        @let rental = page.record()!;
        <div class="more">
          @if (rental.property; as property) {
            <property-details-info [property]="property" [unit]="rental.unit" />
          }
          @if (mustSign()) {
            <explanation-banner data-test="agreement-banner" type="warning">
              <explanation-banner-description i18n
                >Your landlord has sent you agreements. Please read and sign them.</explanation-banner-description
              >
              <explanation-banner-actions>
                <a btn-default data-test="sign-agreement" i18n size="sm" [routerLink]="signLink()">Sign agreement</a>
              </explanation-banner-actions>
            </explanation-banner>
          }
          <online-payment-banner [rental]="rental" />
        </div>
      </ng-template>
      <ng-template i18n-tab tab="Tenants" [tabKey]="Tab.Tenant">
        @let rental = page.record()!;
        <div class="view-sections">
          <rental-view-additional-service [rental]="rental" />
          <rental-view-tenant-information [rentalStatus]="rental.lease_status" [roommates]="rental.roommates" />
          <lease-view-dependent [dependents]="rental.additional_occupants" />
        </div>
      </ng-template>
      <ng-template i18n-tab tab="Lease transactions" [tabKey]="Tab.Transaction">
        <rental-view-transactions [rental]="page.record()!" />
      </ng-template>
      <ng-template i18n-tab tab="Agreements" [tabKey]="Tab.Agreement">
        @let files = page.record()!.files;
        <div class="view-sections">
          <lease-panel
            empty="No attachments yet"
            heading="Attachments"
            hint="When files are added, they will appear here"
            i18n-empty
            i18n-heading
            i18n-hint
            icon="ri-attachment-line"
            [count]="files.length"
          >
            <files [files]="files" />
          </lease-panel>
        </div>
      </ng-template>
      <ng-template i18n-tab tab="Insurance" [tabIsShow]="insurance.isShown()" [tabKey]="Tab.Insurance">
        <div class="view-sections"><rental-insurance-tab [insurance]="insurance" /></div>
      </ng-template>
    </view-page>
  `,
  styles: `
    .landlord {
      margin: 0;
      padding: 0 var(--space-5) var(--space-5);
      color: var(--muted);
      font-size: var(--text-sm);

      strong {
        display: block;
        color: var(--ink);
        font-size: var(--text-md);
        font-weight: 600;
      }
    }

    .more {
      display: grid;
      gap: var(--space-3);
      padding: 0 var(--space-5) var(--space-5);
    }

    @media (max-width: 767.98px) {
      .landlord {
        padding: 0 var(--space-4) var(--space-4);
      }

      .more {
        padding: var(--space-4);
      }
    }
  `,
})
export class RentalViewComponent {
  private readonly leaseApi = inject(LeaseApi);
  /**
   * Turns the open transactions into the pay action that heads the list in getActions.
   */
  private readonly payOnlineService = inject(PayOnlineService);
  /**
   * Finds the current user's own entry among the roommates, on which the signing banner depends.
   */
  private readonly rentalService = inject(RentalService);
  private readonly transactionApi = inject(TransactionApi);
  /**
   * The lease id from the route, as a string. It is known before the record arrives, so the
   * transaction list and the signing link do not have to wait for it.
   */
  private readonly id = routeParamSignal<string>('id');

  /**
   * Templates can reach only members of the class, so the enum is exposed here for the tab keys.
   */
  protected readonly Tab = RentalViewTab;
  /**
   * Has to stay above insurance, whose initialiser reads page.record; class fields are set in the
   * order they are written. The callbacks may refer to fields further down, such as insurance and
   * open, as long as they run after the component has been constructed.
   */
  protected readonly page = new ViewPage({
    // Each load builds a new query object, so nothing carries over from one request to the next.
    load: (id) => this.leaseApi.getItem(id, new RentalViewQuery()),
    follows: LeaseEvent.AgreementsChanged,
    kind: $localize`Lease`,
    list: { name: $localize`Rentals`, link: `${HomeRoute.View}?tab=${TenantHomeSection.Rentals}` },
    // The :name: after the expression names the placeholder for translators and does not appear in
    // the text.
    name: ({ name }) => $localize`Lease #${name}:name:`,
    // Takes the id from the loaded record, not from the route.
    actions: ({ id }) => this.getActions(id),
  });
  /**
   * Receives the signal itself, not its current value, which would still be empty at this point.
   * That way the insurance state can follow the record when it is loaded or reloaded. The
   * insurance tab, its visibility and two of the actions share this one instance.
   */
  protected readonly insurance = new RentalInsurances(this.page.record);
  /**
   * Not displayed as a list here: its items only tell the pay action what is still owed on this
   * lease. It follows changes of transactions, while the page itself follows changes of
   * agreements.
   */
  private readonly open = new ListPage({
    take: 50,
    follows: TransactionEvent.Changed,
    // The route gives the id as text, while the filter is given a number, hence the conversion:
    // '42' becomes 42. The id is read on each call, so a load uses the lease the route names at
    // that moment. The custom value from the list page is passed on unchanged.
    load: ({ custom }) =>
      this.transactionApi.getList(
        new TransactionListQuery({ filter: { status: TransactionFilterStatus.WithBalance, item_id: Number(this.id()) }, custom }),
      ),
  });

  /**
   * Before the record is loaded it searches an empty list, so the lookup never receives undefined.
   */
  private readonly roommate = computed(() => this.rentalService.getCurrentRoommate(this.page.record()?.roommates ?? []));
  /**
   * True only if the current user is one of the roommates and has not signed yet. The first test
   * must stay in front: it stops the evaluation when there is no roommate, which is what makes the
   * non-null assertion in the second one valid. Someone who is not found among the roommates
   * therefore sees no banner.
   */
  protected readonly mustSign = computed(() => !!this.roommate() && !LeaseMoveInHelper.hasSignedAgreement(this.roommate()!));
  /**
   * Computed from the route's id, so the link changes along with the route.
   */
  protected readonly signLink = computed(() => AgreementRoute.Sign(this.id()));

  /**
   * Builds the page's actions from the insurance state and the open transactions. While those
   * transactions are still loading, the pay action is worked out from an empty list. isNext comes
   * after the spread, so it wins over a value that actionFor might set. The insurance actions are
   * always in the list, and isShown decides whether they appear; the repair request has no such
   * condition.
   */
  private getActions(id: number | string): Action[] {
    // Both links depend on whether insurance is required. Each comes as a route and its query
    // parameters, which the actions take as separate fields.
    const offer = linkToInsurance(id, this.insurance.isRequired());
    const own = linkToOwnInsurance(id, this.insurance.isRequired());
    return [
      { ...this.payOnlineService.actionFor(this.open.items() ?? []), isNext: true },
      {
        label: $localize`Get insurance`,
        icon: 'ri-shield-check-line',
        type: 'get-insurance',
        isShown: this.insurance.canRequest(),
        link: offer.routerLink,
        queryParams: offer.queryParams,
      },
      {
        label: $localize`Add own insurance`,
        icon: 'ri-shield-user-line',
        type: 'add-insurance',
        isShown: this.insurance.canAdd(),
        link: own.routerLink,
        queryParams: own.queryParams,
      },
      { label: $localize`Request repair`, icon: 'ri-tools-line', type: 'request-repair', link: MaintenanceRoute.Wizard },
    ];
  }
}
