import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { MaintenanceRoute } from '@app/features/maintenance/api/maintenance-route';
import { RequestLinkComponent } from '../maintenance/request-link.component';
import { ConversationStore } from '../shared/store/conversation.store';

/** From a conversation to the job on which the service pro bids. */
@Component({
  selector: 'messenger-bidding-link',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [RequestLinkComponent],
  template: `
    @if (bid(); as bid) {
      <request-link [queryParams]="{ id: bid.id }" [route]="Route.Search" [text]="'MR #' + bid.maintenance_request_id" />
    }
  `,
})
export class MessengerBiddingLinkComponent {
  private readonly thread = inject(ConversationStore).selectedThread;

  protected readonly Route = MaintenanceRoute;
  protected readonly bid = computed(() => this.thread()?.maintenance_request_bid_match?.bid);
}
