/*
 * Shows a welcome that names the other participant of the selected thread. The name is looked up
 * from the user and the thread, both read inside one computed value, so the greeting follows when
 * another thread is selected.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { MessengerThreadHelper } from '../messenger-thread.helper';
import { ConversationStore } from '../store/conversation.store';

/** Greets above the first message. */
@Component({
  selector: 'messenger-list-connected-info',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <h2 data-test="placeholder-title" i18n>Welcome</h2>
    <p data-test="placeholder-description">
      @if (name(); as name) {
        <ng-container i18n>You and {{ name }} are now connected on Messenger!</ng-container>
      } @else {
        <ng-container i18n>You are now connected on Messenger!</ng-container>
      }
    </p>
  `,
  styles: `
    :host {
      display: block;
      padding: var(--space-4) var(--space-5) var(--space-2) calc(var(--space-5) + 60px);
      color: var(--muted);

      @media (max-width: 767.98px) {
        padding-inline: var(--space-4);
      }
    }

    h2 {
      color: var(--ink);
      font-size: var(--text-lg);
    }
  `,
})
export class MessengerListConnectedInfoComponent {
  private readonly conversation = inject(ConversationStore);
  private readonly userService = inject(UserService);

  protected readonly name = computed(
    () => MessengerThreadHelper.getParticipant(this.userService.user(), this.conversation.selectedThread())?.name,
  );
}
