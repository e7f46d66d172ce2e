/*
 * Shows Decline and Accept under a feed entry and carries out the reader's choice. Declining goes
 * through a confirmation and sends the feed update itself, while accepting hands the whole entry
 * to a dialog that is loaded on demand. Both paths end alike: the host's callback runs only after
 * the service has resolved to a truthy value.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import { FeedAction } from '../../api/feed-action';
import type { FeedItem } from '../../api/feed-item';
import { FeedApi } from '../../api/feed.api';

/** A landlord wants to connect with a service pro, who keeps an address book too. */
@Component({
  selector: 'professional-invitation-connection',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, BtnDirective],
  template: `
    <button btn-default color="danger" i18n size="sm" type="button" (click)="decline()">Decline</button>
    <button btn i18n size="sm" type="button" (click)="accept()">Accept</button>
  `,
  styleUrl: '../../shared/feed-buttons.css',
  host: { 'data-test': 'connect-buttons' },
})
export class ProfessionalInvitationConnectionComponent {
  readonly item = input.required<FeedItem>();
  /**
   * The input holds a function, hence the double call in answered()(): the first reads the signal,
   * the second runs the callback.
   */
  readonly answered = input.required<() => void>();

  private readonly confirmAction = inject(ConfirmActionService);
  private readonly dialogAction = inject(DialogActionService);
  private readonly feedApi = inject(FeedApi);

  protected async decline(): Promise<void> {
    const isDeclined = await this.confirmAction.run({
      title: $localize`Attention!`,
      description: $localize`Are you sure you want to decline this connection request? Without a connection, you won't be able to receive tasks from this contact and communicate in ${window.company.title}:brand:.`,
      btnConfirmTitle: $localize`Decline`,
      success: $localize`The connection request has been declined`,
      // Given as a closure, so the item's id is read and the request is made only when the service
      // calls it, not when the options are built.
      send: () => this.feedApi.updateFeed(this.item().id, { action: FeedAction.DeclineConnection }),
    });
    if (isDeclined) this.answered()();
  }

  protected async accept(): Promise<void> {
    // The import starts with the click, and the service gets the promise, not the class.
    const dialog = import('./accept-connection-modal.component').then((file) => file.AcceptConnectionModalComponent);
    if (await this.dialogAction.run(dialog, this.item(), $localize`You are connected now`)) this.answered()();
  }
}
