import { Directive, ElementRef, afterNextRender, inject, input } from '@angular/core';
import { scrollIntoView } from '../../services/scroll-into-view';

/** Scrolls the page to its host as soon as that is drawn. */
@Directive({ selector: '[autoscroll]' })
export class AutoscrollDirective {
  /** Always, or only when the page's address ends in this fragment, such as "#export". */
  readonly autoscroll = input<boolean | string>(false);
  /** Marks the host that was scrolled to. */
  readonly setClass = input<string>();

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    afterNextRender(() => {
      const when = this.autoscroll();
      if (when === true || when === '' || (when && when === location.hash)) {
        scrollIntoView(host, 'start');
        host.classList.add(...(this.setClass()?.split(' ') ?? []));
      }
    });
  }
}
