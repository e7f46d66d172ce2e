import { CdkDialogContainer } from '@angular/cdk/dialog';
import { CdkPortalOutlet } from '@angular/cdk/portal';
import { ChangeDetectionStrategy, Component, Injector, ViewEncapsulation, afterNextRender, computed, inject, signal } from '@angular/core';
import { MediaService } from '../services/viewport/media.service';
import { motion } from '../swipe/motion';
import { SwipeDirective } from '../swipe/swipe.directive';
import { ClickStopPropagationDirective } from './click-stop-propagation.directive';
import type { ModalOptions } from './modal.options';

const ANIMATION_TIME = 400;
/** Those of files and for password managers are there, but can't be seen. */
const FIELDS = ':is(input, textarea, [contenteditable=true]):not([type=file], [type=hidden], .visually-hidden, :disabled)';

/** Holds the content of a modal, and moves it in and out. */
@Component({
  selector: 'modal-container',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // The pane, the backdrop and the content belong to other components.
  encapsulation: ViewEncapsulation.None,
  hostDirectives: [ClickStopPropagationDirective, SwipeDirective],
  host: { class: 'modal-container', tabindex: '-1', '[class]': 'classes()' },
  imports: [CdkPortalOutlet],
  template: `<ng-template cdkPortalOutlet />`,
  styleUrl: './modal-container.component.css',
})
export class ModalContainerComponent extends CdkDialogContainer<ModalOptions> {
  private readonly injector = inject(Injector);
  private readonly media = inject(MediaService);
  private readonly swipe = inject(SwipeDirective);
  readonly swipeStart = this.swipe.closeStart;

  private readonly opener = document.activeElement as HTMLElement | null;
  private readonly type = this._config.modalType ?? 'default';
  private readonly position = this._config.swipePosition ?? 'right';
  private readonly animation = computed(() =>
    this.media.isMobile() || this.type === 'side' ? `slide-in-${this.position}` : 'fade-in-top',
  );
  private readonly isOpened = signal(true);
  protected readonly classes = computed(() => [this.position, this.type, this.animation(), this.isOpened() ? 'opened' : ''].join(' '));

  constructor() {
    super();
    this.swipe.config.set({ position: this.position, animationTime: ANIMATION_TIME, mayClose: () => this.mayDismiss() });
  }

  /** The modal's own question to whoever is about to lose something. */
  mayDismiss: () => true | Promise<boolean> = () => true;

  /** Plays the exit and resolves when it is over. Whoever types on is where the modal was opened. */
  onClose(): Promise<void> {
    this.isOpened.set(false);
    const place = this.opener?.isConnected ? this.opener : document.querySelector('main');
    if (this._elementRef.nativeElement.contains(document.activeElement)) place?.focus({ preventScroll: true });
    return this.animation() === 'fade-in-top' ? motion(ANIMATION_TIME) : this.swipe.close();
  }

  /** Typing begins in the first field that one can see, except on phones, whose keyboard would cover the rest. */
  protected override _captureInitialFocus(): void {
    // Scrolling to what is still outside the screen would shift the page.
    const options = { preventScroll: true };
    const place = this._elementRef.nativeElement;
    const focusField = (): boolean => {
      const field = [...place.querySelectorAll<HTMLElement>(FIELDS)].find((each) => each.checkVisibility?.() ?? true);
      field?.focus(options);
      return !!field;
    };
    // Some fields wait for their options: they get it later, unless it has moved on.
    const waitForField = () => {
      const watch = new MutationObserver(() => {
        if (document.activeElement !== place || focusField()) watch.disconnect();
      });
      watch.observe(place, { childList: true, subtree: true });
    };
    const begin = () => focusField() || this._ngZone.runOutsideAngular(waitForField);
    if (!this.media.isMobile()) afterNextRender(begin, { injector: this.injector });
    // Without a field, the container has the focus.
    this._trapFocus(options);
  }
}
