/*
 * Draws a notice inside the usual frame of a message: an icon by its source, its name, a status if
 * it has one, and the attached files below. The frame is drawn for every message, but the card and
 * the files appear only when the message carries a notice. Whoever uses the card passes the
 * actions in as content, which lands in the footer; without content the footer is empty and the
 * style hides it, so no gap remains.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import type { Message } from '../api/message';
import { MessageFilesComponent } from '../shared/list/message-files.component';
import { MessengerListItemBaseComponent } from '../shared/list/messenger-list-item-base.component';
import { messengerNoticeEStatus } from './messenger-notice-e-status';

/** A notice from the landlord. What can be done with it is its content. */
@Component({
  selector: 'messenger-system-notice-card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [EStatusComponent, MessageFilesComponent, MessengerListItemBaseComponent],
  template: `
    <messenger-list-item-base [message]="message()">
      @if (notice(); as notice) {
        <article data-test="messenger-notice">
          <i aria-hidden="true" [class]="notice.source_type === 'uploaded_file' ? 'ri-file-pdf-2-line' : 'ri-file-list-3-line'"></i>
          <div>
            <p data-test="type" i18n>Tenant notice</p>
            <h3 data-test="name">{{ notice.name }}</h3>
          </div>
          @if (notice.status) {
            <e-status data-test="status" [options]="statuses" [status]="notice.status" />
          }
          <footer><ng-content /></footer>
        </article>
        @if (message().files.length) {
          <message-files [files]="message().files" />
        }
      }
    </messenger-list-item-base>
  `,
  styles: `
    article {
      display: grid;
      grid-template-columns: auto minmax(0, 1fr) auto;
      gap: var(--space-2) var(--space-3);
      align-items: center;
      width: min(420px, 100%);
      margin-top: var(--space-1);
      padding: var(--space-3) var(--space-4);
      border: 1px solid var(--line);
      border-radius: var(--radius);
      background: var(--surface);
    }

    i {
      color: var(--master);
      font-size: 28px;
    }

    p {
      color: var(--muted);
      font-size: var(--text-sm);
    }

    h3 {
      font-size: var(--text-md);
      font-weight: 600;
      overflow-wrap: anywhere;
    }

    e-status {
      align-self: start;
    }

    footer {
      grid-column: 2 / -1;

      &:empty {
        display: none;
      }
    }
  `,
})
export class MessengerSystemNoticeCardComponent {
  readonly message = input.required<Message>();

  /**
   * Templates reach only members of the class, so the imported table is held in a field.
   */
  protected readonly statuses = messengerNoticeEStatus;
  protected readonly notice = computed(() => this.message().notice);
}
