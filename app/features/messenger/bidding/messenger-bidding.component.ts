import { ChangeDetectionStrategy, Component, Injectable } from '@angular/core';
import { MessengerChannelName } from '../api/messenger-channel';
import { MessengerMaintenanceHeaderComponent } from '../maintenance/messenger-maintenance-header.component';
import { ProMessengerChannelListComponent } from '../shared/channels/pro-messenger-channel-list.component';
import { MessengerChannelScreenComponent } from '../shared/layout/messenger-channel-screen.component';
import { MessengerAccessStateService, SharedMessengerAccessStateService } from '../shared/messenger-access-state.service';
import { MessengerComponentConfig } from '../shared/messenger-component-config';
import { MessengerBiddingLinkComponent } from './messenger-bidding-link.component';
import { MessengerBiddingListConnectedInfoComponent } from './messenger-bidding-list-connected-info.component';
import { MessengerBiddingThreadItemComponent } from './messenger-bidding-thread-item.component';

/** Who bids is not connected with the landlord yet, and writes all the same. */
@Injectable()
class BiddingAccessStateService extends SharedMessengerAccessStateService {
  override isConnected(): boolean {
    return true;
  }
}

@Injectable()
class BiddingComponentConfig extends MessengerComponentConfig {
  override readonly threadItemComponent = MessengerBiddingThreadItemComponent;
  override readonly connectedInfoComponent = MessengerBiddingListConnectedInfoComponent;
}

/** Service pros talk with landlords about jobs on which they can bid. */
@Component({
  selector: 'messenger-bidding',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    MessengerBiddingLinkComponent,
    MessengerChannelScreenComponent,
    MessengerMaintenanceHeaderComponent,
    ProMessengerChannelListComponent,
  ],
  providers: [
    { provide: MessengerAccessStateService, useClass: BiddingAccessStateService },
    { provide: MessengerComponentConfig, useClass: BiddingComponentConfig },
  ],
  host: { class: 'messenger-page' },
  template: `
    <messenger-channel-screen [channel]="Channel.Biddings">
      <pro-messenger-channel-list messengerChannels />
      <messenger-maintenance-header messengerHeader><messenger-bidding-link /></messenger-maintenance-header>
    </messenger-channel-screen>
  `,
})
export class MessengerBiddingComponent {
  protected readonly Channel = MessengerChannelName;
}
