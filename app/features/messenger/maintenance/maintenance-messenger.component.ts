/*
 * Shows conversations about maintenance requests to several roles on one shared screen. The user's
 * role picks the list of channels, and the selected thread decides on the banner and on whether
 * the screen is closed. Those answers come from a maintenance access state that is provided here,
 * next to a configuration that swaps in the maintenance row and the request details. The header,
 * its link and the details read the selected thread from the conversation store themselves, so
 * nothing is handed down to them.
 */
import { ChangeDetectionStrategy, Component, Injectable, computed, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { MessengerChannelName } from '../api/messenger-channel';
import { MessengerDisconnectedBannerComponent } from '../shared/banners/messenger-banners';
import { ProMessengerChannelListComponent } from '../shared/channels/pro-messenger-channel-list.component';
import { TenantMessengerChannelListComponent } from '../shared/channels/tenant-messenger-channel-list.component';
import { MessengerChannelScreenComponent } from '../shared/layout/messenger-channel-screen.component';
import { MessengerAccessStateService } from '../shared/messenger-access-state.service';
import { MessengerComponentConfig } from '../shared/messenger-component-config';
import { ConversationStore } from '../shared/store/conversation.store';
import { MaintenanceMessengerAccessStateService } from './maintenance-messenger-access-state.service';
import { MessengerMaintenanceEmptyPlaceholderComponent } from './messenger-maintenance-empty-placeholder.component';
import { MessengerMaintenanceHeaderComponent } from './messenger-maintenance-header.component';
import { MessengerMaintenanceLeftConversationComponent } from './messenger-maintenance-left-conversation.component';
import { MessengerMaintenanceLinkComponent } from './messenger-maintenance-link.component';
import { MessengerMaintenanceListConnectedInfoComponent } from './messenger-maintenance-list-connected-info.component';
import { MessengerMaintenanceThreadItemComponent } from './messenger-maintenance-thread-item.component';

/**
 * Reaches the shared messenger parts through the MessengerComponentConfig token, so they can draw
 * maintenance content without importing it.
 */
@Injectable()
class MaintenanceComponentConfig extends MessengerComponentConfig {
  /**
   * Its thread comes in through the input of its host directive, so the directive has to stay on
   * the component.
   */
  override readonly threadItemComponent = MessengerMaintenanceThreadItemComponent;
  override readonly connectedInfoComponent = MessengerMaintenanceListConnectedInfoComponent;
}

/** Landlords, tenants and service pros talk about maintenance requests. */
@Component({
  selector: 'messenger-maintenance',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    MessengerChannelScreenComponent,
    MessengerDisconnectedBannerComponent,
    MessengerMaintenanceEmptyPlaceholderComponent,
    MessengerMaintenanceHeaderComponent,
    MessengerMaintenanceLeftConversationComponent,
    MessengerMaintenanceLinkComponent,
    ProMessengerChannelListComponent,
    TenantMessengerChannelListComponent,
  ],
  providers: [
    MaintenanceMessengerAccessStateService,
    { provide: MessengerAccessStateService, useExisting: MaintenanceMessengerAccessStateService },
    { provide: MessengerComponentConfig, useClass: MaintenanceComponentConfig },
  ],
  host: { class: 'messenger-page' },
  template: `
    <messenger-channel-screen [channel]="Channel.Workorders" [isClosed]="hasLeft()">
      @if (isProfessional()) {
        <pro-messenger-channel-list messengerChannels />
      } @else {
        <tenant-messenger-channel-list messengerChannels />
      }
      <messenger-maintenance-header messengerHeader><messenger-maintenance-link /></messenger-maintenance-header>
      @if (!isConnected()) {
        <messenger-disconnected-banner messengerBanner />
      } @else if (hasLeft()) {
        <messenger-maintenance-left-conversation messengerBanner />
      }
      <messenger-maintenance-empty-placeholder messengerPlaceholder [isLoading]="conversation.threadsLoading()" />
    </messenger-channel-screen>
  `,
})
export class MaintenanceMessengerComponent {
  /**
   * Injected by its own class because hasLeft() is declared there. The general token points to it
   * with useExisting, so the shared parts ask this same instance; useClass would create a second
   * one.
   */
  private readonly access = inject(MaintenanceMessengerAccessStateService);
  private readonly userService = inject(UserService);
  protected readonly conversation = inject(ConversationStore);

  protected readonly Channel = MessengerChannelName;
  protected readonly isProfessional = computed(() => this.userService.isProfessional());
  /**
   * Counts participants, not contacts: one is too few and two are enough. Without a selected
   * thread the count is 0 and this is false.
   */
  protected readonly isConnected = computed(() => this.access.isConnected(this.conversation.selectedThread()));
  /**
   * Can be true together with a missing connection. If the user has gone and one other person
   * remains, the count is 1, so the disconnected banner wins in the template while isClosed still
   * closes the screen. With two others left, the banner about leaving shows instead.
   */
  protected readonly hasLeft = computed(() => this.access.hasLeft(this.conversation.selectedThread()));
}
