import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  Directive,
  ElementRef,
  NgZone,
  ViewEncapsulation,
  afterRenderEffect,
  computed,
  inject,
  input,
} from '@angular/core';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import '@app/shell/frame/whole-window.css';
import { MobileNavService } from '@app/shell/mobile-nav/mobile-nav.service';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { ConversationStore } from '../store/conversation.store';

/** The search field. */
@Directive({ selector: '[messengerLayoutSearch]', host: { class: 'messenger-search' } })
export class MessengerLayoutSearchDirective {}

/** The list of threads. */
@Directive({ selector: '[messengerLayoutMessageList]', host: { class: 'messenger-threads' } })
export class MessengerLayoutMessageListDirective {}

/** The open conversation. */
@Directive({ selector: '[messengerLayoutMessageDetails]', host: { class: 'messenger-details' } })
export class MessengerLayoutMessageDetailsDirective {}

/** Fills the window, and only its lists scroll. Phones show one pane at a time. */
@Component({
  selector: 'messenger-layout',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // It also takes the room that the frame of the page leaves around other pages.
  encapsulation: ViewEncapsulation.None,
  host: { class: 'messenger-layout', '[class.is-open]': 'isOpen()' },
  template: `
    <h1 class="visually-hidden" i18n>Messaging</h1>
    <aside class="messenger-sidebar">
      <ng-content select="messenger-channel-list, [messengerChannelList]" />
      <div class="messenger-list-pane">
        <ng-content select="[messengerLayoutSearch]" />
        <ng-content select="[messengerLayoutMessageList]" />
      </div>
    </aside>
    <ng-content select="[messengerLayoutMessageDetails]" />
  `,
  styleUrl: './messenger-layout.component.css',
})
export class MessengerLayoutComponent {
  private readonly conversation = inject(ConversationStore);
  private readonly isMobile = inject(MediaService).isMobile;

  /** For what is no conversation. */
  readonly hasDetails = input<boolean>();
  protected readonly isOpen = computed(() => this.hasDetails() ?? !!this.conversation.selectedThread());

  constructor() {
    inject(BreadcrumbService).addLinkCrumb($localize`Messaging`);
    const { isShow$ } = inject(MobileNavService);
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    const destroyRef = inject(DestroyRef);
    afterRenderEffect(() => isShow$.next(!(this.isOpen() && this.isMobile())));
    destroyRef.onDestroy(() => isShow$.next(true));
    let wasOpen = false;
    afterRenderEffect(() => {
      // The button that was pressed has gone with the conversation: the keyboard goes on from the list.
      const isLost = wasOpen && !this.isOpen() && document.activeElement === document.body;
      if (isLost) host.querySelector<HTMLElement>('.messenger-thread-item')?.focus({ preventScroll: true });
      wasOpen = this.isOpen();
    });
    inject(NgZone).runOutsideAngular(() => destroyRef.onDestroy(followKeyboard(host)));
  }
}

/** Above the keyboard of a phone, less is visible than the window is high. */
function followKeyboard(host: HTMLElement): () => void {
  const viewport = window.visualViewport;
  const follow = () => {
    host.style.setProperty('--visible-height', `${viewport!.height}px`);
    // The browser has moved the page to bring the field into sight, which now stands there anyway.
    if (viewport!.offsetTop) window.scrollTo(0, 0);
  };
  viewport?.addEventListener('resize', follow);
  return () => viewport?.removeEventListener('resize', follow);
}
