/*
 * Shows "Seen" or "Delivered" under a message, depending on its `is_read`. Whether anything is
 * shown at all is decided in one computed value, from the message and from who wrote it.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import type { Message } from '../../api/message';
import { MessengerAccessStateService } from '../messenger-access-state.service';

/** Under what the user has written: whether somebody has read it. */
@Component({
  selector: 'messenger-message-status',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (isShown()) {
      <span data-test="seen">
        @if (message().is_read) {
          <i aria-hidden="true" class="ri-check-double-line"></i> <ng-container i18n>Seen</ng-container>
        } @else {
          <i aria-hidden="true" class="ri-check-line"></i> <ng-container i18n>Delivered</ng-container>
        }
      </span>
    }
  `,
  styles: `
    span {
      color: var(--muted);
      font-size: var(--text-xs);
    }

    i {
      margin-right: 2px;
      font-size: 15px;
      vertical-align: -2px;
    }

    .ri-check-double-line {
      color: var(--brand-word);
    }
  `,
})
export class MessengerMessageStatusComponent {
  readonly message = input.required<Message>();

  private readonly access = inject(MessengerAccessStateService);
  /**
   * A deleted message has no status, nor has one with neither text nor files, such as one that
   * carries just a notice. A message without text but with one file does get it, provided that it
   * is the user's own.
   */
  protected readonly isShown = computed(() => {
    const { body, files, is_deleted } = this.message();
    return !is_deleted && (!!body || files.length > 0) && this.access.isMyMessage(this.message());
  });
}
