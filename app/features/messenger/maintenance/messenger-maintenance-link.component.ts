/*
 * Takes the request of the selected thread and draws its number as a link, with the route built
 * from id and the visible number from original_id, so the two must not be swapped.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { MaintenanceRoute } from '@app/features/maintenance/api/maintenance-route';
import { ConversationStore } from '../shared/store/conversation.store';
import { RequestLinkComponent } from './request-link.component';

/** From a conversation to the request that it is about. */
@Component({
  selector: 'messenger-maintenance-link',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [RequestLinkComponent],
  template: `
    @if (request(); as request) {
      <request-link [route]="Route.View(request.id)" [text]="'MR #' + request.original_id" />
    }
  `,
})
export class MessengerMaintenanceLinkComponent {
  private readonly thread = inject(ConversationStore).selectedThread;

  protected readonly Route = MaintenanceRoute;
  /**
   * Undefined without a thread or a request, and then the template draws nothing.
   */
  protected readonly request = computed(() => this.thread()?.maintenance_request);
}
