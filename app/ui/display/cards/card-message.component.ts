import { ChangeDetectionStrategy, Component, booleanAttribute, computed, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { MessengerRoute } from '@app/features/messenger/api/messenger-route';
import { BtnIconDirective } from '../../buttons/btn-icon.directive';
import { TooltipDirective } from '../tooltip/tooltip.directive';

/** The way from a record to its messages, with a mark for new ones. */
@Component({
  selector: 'card-message',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnIconDirective, RouterLinkDirective, TooltipDirective],
  template: `
    <a
      btn-icon
      transparent
      class="card-message"
      color="neutral"
      data-test="card-messages"
      icon="ri-chat-3-line"
      aria-label="Messages"
      i18n-aria-label
      tooltip="Messages"
      i18n-tooltip
      [class.active]="newMessages()"
      [disabled]="disabled()"
      [queryParams]="queryParams()"
      [routerLink]="list"
      [tooltipDisabled]="disabled()"
    ></a>
  `,
  styles: `
    a {
      position: relative;

      &.active::after {
        position: absolute;
        right: 7px;
        bottom: 7px;
        width: 8px;
        height: 8px;
        border: 1px solid var(--surface);
        border-radius: 50%;
        background: var(--danger);
        content: '';
      }
    }
  `,
})
export class CardMessageComponent {
  readonly clientId = input<number | string | null>();
  readonly threadId = input<number | string | null>();
  readonly channelName = input<string | null>();
  readonly newMessages = input<number | boolean | null>();
  readonly disabled = input(false, { transform: booleanAttribute });

  protected readonly list = MessengerRoute.List;
  protected readonly queryParams = computed(() => ({
    clientId: this.clientId(),
    channel: this.channelName(),
    threadId: this.threadId(),
  }));
}
