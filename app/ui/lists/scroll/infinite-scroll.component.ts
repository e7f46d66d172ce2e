import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  ElementRef,
  NgZone,
  afterRenderEffect,
  booleanAttribute,
  inject,
  input,
  output,
} from '@angular/core';
import { ModalRef } from '../../modal/modal-ref';

/** So many heights of the visible part before the end, the next rows are asked for. */
const DISTANCE = '100%';

/** Tells when the user gets near an end of a list: in a dialog by its body, else by itself or by the window. */
@Component({
  selector: 'infinite-scroll',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '<div class="edge"></div><ng-content /><div class="edge"></div>',
  styles: `
    :host {
      display: block;
    }

    .edge {
      height: 1px;
      margin-bottom: -1px;
    }
  `,
})
export class InfiniteScrollComponent {
  /** While a page loads, and once everything is there. */
  readonly disabled = input(false, { transform: booleanAttribute });
  readonly scrollWindow = input(false, { transform: booleanAttribute });
  readonly scrollableContainer = input<string | Element | null>();
  readonly scrolled = output<void>();
  readonly scrolledUp = output<void>();

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly modal = inject(ModalRef, { optional: true });
  private readonly zone = inject(NgZone);
  private observer?: IntersectionObserver;

  constructor() {
    // A new observer tells at once when the end is still in sight: short pages go on loading until they fill the view.
    afterRenderEffect(() => {
      this.observer?.disconnect();
      if (this.disabled()) return;
      const [top, bottom] = this.host.querySelectorAll(':scope > .edge');
      const root = this.findContainer();
      this.observer = new IntersectionObserver((entries) => this.zone.run(() => this.tell(entries, bottom!)), {
        root,
        rootMargin: `${DISTANCE} 0px`,
      });
      for (const edge of [top!, bottom!]) this.observer.observe(edge);
    });
    inject(DestroyRef).onDestroy(() => this.observer?.disconnect());
  }

  private tell(entries: IntersectionObserverEntry[], bottom: Element): void {
    const near = entries.filter((entry) => entry.isIntersecting).map(({ target }) => target);
    if (near.includes(bottom)) this.scrolled.emit();
    if (near.some((edge) => edge !== bottom)) this.scrolledUp.emit();
  }

  private findContainer(): Element | null {
    const container = this.scrollableContainer();
    if (container) return typeof container === 'string' ? document.querySelector(container) : container;
    if (this.modal) return this.host.closest('.modal-body');
    return this.scrollWindow() ? null : this.host;
  }
}
