/*
 * Lays out a header bar with projected content, its actions pushed to the right, and adds a back
 * button on phones. That button clears the selected thread in the store and tells the parent.
 */
import { ChangeDetectionStrategy, Component, inject, output } from '@angular/core';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { UnselectThread } from '../store/conversation.actions';
import { ConversationStore } from '../store/conversation.store';

/** The bar above a conversation. On phones it takes the place of the page's own header, and leads back to the list. */
@Component({
  selector: 'messenger-header-frame',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnIconDirective],
  host: { '[class.m-header-mobile]': 'isMobile()' },
  template: `
    @if (isMobile()) {
      <button
        btn-icon
        color="master"
        data-test="back-btn"
        icon="ri-arrow-left-line"
        i18n-title
        title="Back"
        transparent
        type="button"
        (click)="leave()"
      ></button>
    }
    <ng-content />
    <div class="actions"><ng-content select="[slot=actions]" /></div>
  `,
  styles: `
    :host {
      display: flex;
      flex: none;
      gap: var(--space-3);
      align-items: center;
      height: 60px;
      padding: 0 var(--space-4) 0 var(--space-5);
      border-bottom: 1px solid var(--line);
      background: var(--surface);

      @media (max-width: 767.98px) {
        gap: var(--space-2);
        padding: 0 var(--space-2);
      }
    }

    .actions {
      margin-left: auto;
    }
  `,
})
export class MessengerHeaderFrameComponent {
  /**
   * For parents that have something of their own to close, beside the thread in the store.
   */
  readonly left = output();

  protected readonly isMobile = inject(MediaService).isMobile;
  private readonly conversation = inject(ConversationStore);

  protected leave(): void {
    // Dispatched before the event goes out, so a listener acts after the store has been told.
    // ChannelAddress watches the selection and brings the address in line, which is why nothing is
    // navigated here.
    this.conversation.dispatch(new UnselectThread());
    this.left.emit();
  }
}
