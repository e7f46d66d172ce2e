/*
 * Wraps the message button of a contact in a tooltip that explains why it is off. A single signal,
 * `refusal`, steers both: a text disables the button and enables the tooltip, and null does the
 * opposite. The two can therefore not contradict each other.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { CardMessageComponent } from '@app/ui/display/cards/card-message.component';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import { ContactMessageAccessService } from './contact-message-access.service';
import type { Addressee } from './message-action';

/** The way to the messages with a contact, or why there is none: `<contact-message channel="tenant" [contact]="tenant" />`. */
@Component({
  selector: 'contact-message',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CardMessageComponent, TooltipDirective],
  template: `
    <span data-test="message" [tooltip]="refusal()" [tooltipDisabled]="!refusal()">
      <card-message [channelName]="channel()" [clientId]="contact().id" [disabled]="!!refusal()" [threadId]="contact().thread?.id" />
    </span>
  `,
  styles: `
    /* Above the link of the card or row around it, also while the button is off. */
    span {
      position: relative;
      z-index: 1;
      display: inline-flex;
    }
  `,
})
export class ContactMessageComponent {
  /**
   * `status` and `archived_at` have to be given, since the decision rests on them: a missing
   * status would read as not accepted.
   */
  readonly contact = input.required<Required<Pick<Addressee, 'status' | 'archived_at'>> & Addressee>();
  readonly channel = input.required<'tenant' | 'owner' | 'professional' | 'client'>();

  private readonly access = inject(ContactMessageAccessService);
  /**
   * A pending contact yields the text about connected users if the permission is there, an
   * accepted one yields null.
   */
  protected readonly refusal = computed(() =>
    this.access.isDisabledMessage(this.contact()) ? this.access.getMessageTooltip(this.contact()) : null,
  );
}
