/*
 * Shows the message that is being answered or edited, with a button that takes it away. It holds
 * no state: the quote comes in from the parent, and a click goes back out as an event, leaving the
 * parent to clear it.
 */
import { ChangeDetectionStrategy, Component, computed, input, output } from '@angular/core';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import { MessengerQuoteComponent, MessengerQuoteType } from '../list/messenger-quote.component';
import type { SenderQuote } from '../../api/conversation-changes';

/** The message that is being answered or edited. */
@Component({
  selector: 'messenger-sender-quote',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnIconDirective, MessengerQuoteComponent],
  template: `
    <messenger-quote [message]="quote().message" [quoteType]="quoteType()" />
    <button
      btn-icon
      color="master"
      data-test="cancel"
      icon="ri-close-line"
      i18n-title
      title="Remove quote"
      transparent
      type="button"
      (click)="remove.emit()"
    ></button>
  `,
  styles: `
    :host {
      display: flex;
      gap: var(--space-2);
      align-items: center;
    }
  `,
})
export class MessengerSenderQuoteComponent {
  readonly quote = input.required<SenderQuote>();
  /**
   * The quote stays visible until the parent changes the input.
   */
  readonly remove = output();

  /**
   * One flag decides: whatever is not an edit is shown as a reply.
   */
  protected readonly quoteType = computed(() => (this.quote().isEdit ? MessengerQuoteType.Edit : MessengerQuoteType.Reply));
}
