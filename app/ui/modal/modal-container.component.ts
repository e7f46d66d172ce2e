import { CdkDialogContainer } from '@angular/cdk/dialog';
import { CdkPortalOutlet } from '@angular/cdk/portal';
import { ChangeDetectionStrategy, Component, ViewEncapsulation, computed, inject, signal } from '@angular/core';
import { MediaService } from '../services/viewport/media.service';
import { motion } from '../swipe/motion';
import { SwipeDirective } from '../swipe/swipe.directive';
import { ClickStopPropagationDirective } from './click-stop-propagation.directive';
import type { ModalOptions } from './modal.options';

const ANIMATION_TIME = 400;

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
  private readonly media = inject(MediaService);
  private readonly swipe = inject(SwipeDirective);
  readonly swipeStart = this.swipe.closeStart;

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

  /** Plays the exit and resolves when it is over. */
  onClose(): Promise<void> {
    this.isOpened.set(false);
    return this.animation() === 'fade-in-top' ? motion(ANIMATION_TIME) : this.swipe.close();
  }

  /** Scrolling to a container that is still outside the screen would shift the page. */
  protected override _captureInitialFocus(): void {
    this._trapFocus({ preventScroll: true });
  }
}
