/*
 * Brings together all stages of finding a service pro for one request. A plain function reduces
 * the assignee and the bid to a state; the component recomputes it whenever the item changes, and
 * the template uses it to choose the description and the stub to show. The list of offers is
 * placed outside that switch and renders nothing when there are none. The expiry is worked out
 * separately, from the same item.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { AccordionIconComponent } from '@app/ui/display/accordion/accordion-icon.component';
import { PanelMainViewDetailsComponent, PanelMainViewDetailsSideItemComponent } from '@app/ui/panels/panel-main-view-details.component';
import { PanelMainAccordionComponent, PanelMainBodyDirective } from '@app/ui/panels/panel-main.component';
import { PanelMainBodyPaddingDirective } from '@app/ui/panels/panel-padding';
import { PanelPieceDirective } from '@app/ui/panels/panel-pieces';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { MediaService } from '@app/ui/services/viewport/media.service';
import type { MaintenanceRequest } from '../../api/maintenance';
import { expiryOf } from '../api/bid-expiry';
import { MaintenanceViewAssignedStubComponent } from './maintenance-view-assigned-stub.component';
import { MaintenanceViewBiddingPendingComponent } from './maintenance-view-bidding-pending.component';
import { MaintenanceViewBiddingRequestsComponent } from './maintenance-view-bidding-requests.component';
import { MaintenanceViewBiddingStubComponent } from './maintenance-view-bidding-stub.component';

/**
 * These states exclude each other, and biddingState is where they are assigned. HasBids has no
 * case in the template's switch, because the offers are drawn by maintenance-view-bidding-requests
 * above it; a new state needs its own case or it shows no stub.
 */
export enum MaintenanceViewBiddingStubState {
  NotCreate = 'not_create',
  Pending = 'pending',
  Assigned = 'assigned',
  HasBids = 'has_bids',
}

/** How far the search for a service pro is. */
export function biddingState({ assignee, bid }: Pick<MaintenanceRequest, 'assignee' | 'bid'>): MaintenanceViewBiddingStubState {
  // Comes first so that an assignee outweighs any bid: a request with an assignee and a bid with
  // three offers is Assigned, not HasBids.
  if (assignee) return MaintenanceViewBiddingStubState.Assigned;
  // Must stand before the next line, which reads bid_requests and would throw without a bid.
  if (!bid) return MaintenanceViewBiddingStubState.NotCreate;
  // An empty list means posted but unanswered: 0 offers give Pending, 1 or more give HasBids. The
  // plural text in the template relies on this when it asserts that the bid is there.
  return bid.bid_requests.length ? MaintenanceViewBiddingStubState.HasBids : MaintenanceViewBiddingStubState.Pending;
}

/** The search for a service pro: to post the request, to wait, and to choose among those who have bid. */
@Component({
  selector: 'maintenance-view-bidding',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AccordionIconComponent,
    MaintenanceViewAssignedStubComponent,
    MaintenanceViewBiddingPendingComponent,
    MaintenanceViewBiddingRequestsComponent,
    MaintenanceViewBiddingStubComponent,
    PanelMainAccordionComponent,
    PanelMainBodyDirective,
    PanelMainBodyPaddingDirective,
    PanelMainViewDetailsComponent,
    PanelMainViewDetailsSideItemComponent,
    PanelPieceDirective,
  ],
  template: `
    <panel-main-view-details>
      <panel-main-details-title>{{ heading }}</panel-main-details-title>
      <panel-main-details-description>
        @if (state() === State.HasBids) {
          <ng-container i18n>
            {item().bid!.bid_requests.length, plural,
              =1 {A service pro would do it}
              other {{{ item().bid!.bid_requests.length }} service pros would do it}
            }
          </ng-container>
        } @else {
          <ng-container i18n>Find a Service Pro Near You</ng-container>
        }
      </panel-main-details-description>
      <panel-main-accordion>
        <panel-main-header>
          <panel-main-view-details-side-item icon="ri-user-search-line" />
          <panel-main-title>{{ isMobile() ? shortHeading : heading }}</panel-main-title>
          @if (!isMobile()) {
            <panel-main-actions><accordion-icon size="sm" /></panel-main-actions>
          }
        </panel-main-header>
        <panel-main-body panelMainBodyPadding>
          @if (end(); as day) {
            <p data-test="bidding-expires" i18n>Offered to service pros until {{ day }}</p>
          }
          <maintenance-view-bidding-requests [item]="item()" />
          @switch (state()) {
            @case (State.NotCreate) {
              <maintenance-view-bidding-stub [item]="item()" />
            }
            @case (State.Pending) {
              <maintenance-view-bidding-pending [item]="item()" />
            }
            @case (State.Assigned) {
              <maintenance-view-assigned-stub [assignee]="item().assignee" />
            }
          }
        </panel-main-body>
      </panel-main-accordion>
    </panel-main-view-details>
  `,
  styles: `
    :host {
      display: block;
    }

    :host(.m-panel-main-shadow) {
      overflow: hidden;
    }

    p {
      margin: 0 0 var(--space-4);
      color: var(--muted);
      text-align: center;
    }
  `,
  host: { 'data-test': 'view-bidding', '[class.m-panel-main-shadow]': 'isMobile()' },
})
export class MaintenanceViewBiddingComponent {
  readonly item = input.required<MaintenanceRequest>();

  /**
   * Templates see only members of the class, so the enum is exposed here for the comparisons and
   * cases.
   */
  protected readonly State = MaintenanceViewBiddingStubState;
  protected readonly heading = $localize`Find Local Professionals, Handymen, and Services`;
  /**
   * Takes the place of the long heading in the accordion's header on phones; the details title
   * keeps the long one.
   */
  protected readonly shortHeading = $localize`Service Pros Near You`;
  /**
   * Also read by the host binding, which puts the shadow class on the element on phones only.
   */
  protected readonly isMobile = inject(MediaService).isMobile;
  /**
   * Passes the whole item, though biddingState takes only the assignee and the bid from it, so it
   * can be called with just those two.
   */
  protected readonly state = computed(() => biddingState(this.item()));
  private readonly dateFormatService = inject(DateFormatService);
  /**
   * Undefined hides the line about the expiry. That is so without a bid, and also once somebody is
   * assigned, even if the bid is still there.
   */
  protected readonly end = computed(() => {
    const { assignee, bid } = this.item();
    return bid && !assignee ? this.dateFormatService.format(expiryOf(bid), 'datetime') : undefined;
  });
}
