/*
 * Lists the key facts of a job for a service pro, followed by a card for the landlord if the bid
 * names one. All facts are derived in one computed from the bid, with labels, dates and prices
 * formatted on the way.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { type Fact, FactsComponent } from '@app/ui/patterns/view/facts.component';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { TimeHoursLeftPipe } from '@app/ui/services/dates/time-hours-left.pipe';
import { maintenanceJobSizeI18n, maintenancePriorityI18n } from '../../api/maintenance-labels';
import { BidPricePipe } from '../shared/bid-price.pipe';
import { expiryOf } from '../api/bid-expiry';
import type { MaintenanceBid } from '../api/maintenance-bid';
import { MaintenanceBidViewUserCardComponent } from './maintenance-bid-view-user-card.component';

/** Until when, how long it takes, and for whom. */
@Component({
  selector: 'maintenance-bid-view-general-info',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FactsComponent, MaintenanceBidViewUserCardComponent],
  template: `
    <facts [facts]="facts()" />
    @if (bid().maintenance_request.user_landlord; as landlord) {
      <maintenance-bid-view-user-card [user]="landlord" />
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-4);
    }
  `,
  providers: [BidPricePipe],
})
export class MaintenanceBidViewGeneralInfoComponent {
  readonly bid = input.required<MaintenanceBid>();

  /**
   * A pipe used as a service: it can be injected because the component lists it in its providers.
   */
  private readonly bidPrice = inject(BidPricePipe);
  private readonly dateFormatService = inject(DateFormatService);
  protected readonly facts = computed((): Fact[] => {
    const bid = this.bid();
    // Takes the first entry as the pro's own offer. With an empty list own is undefined, so the
    // price isn't formatted and isShown is false.
    const [own] = bid.bid_requests;
    // The order here is the order handed to the facts component. The expiry is marked as not shown
    // once hired_request_id is set, while the due date, size and priority carry no such condition.
    return [
      { label: $localize`Your offer`, value: own && this.bidPrice.transform(own), isShown: !!own, isStrong: true, test: 'offer' },
      { label: $localize`Due date`, value: this.dateFormatService.format(bid.date, 'date'), test: 'due-date' },
      { label: $localize`Size`, value: maintenanceJobSizeI18n[bid.size], test: 'size' },
      { label: $localize`Priority`, value: maintenancePriorityI18n[bid.maintenance_request.priority], test: 'priority' },
      {
        label: $localize`Expires in`,
        value: TimeHoursLeftPipe.transform(expiryOf(bid)),
        isShown: !bid.meta.hired_request_id,
        test: 'expires',
      },
    ];
  });
}
