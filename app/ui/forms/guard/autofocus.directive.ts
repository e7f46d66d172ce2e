import { Directive, ElementRef, afterNextRender, booleanAttribute, inject, input } from '@angular/core';
import { ModalRef } from '../../modal/modal-ref';
import { scrollIntoView } from '../../services/scroll-into-view';
import { MediaService } from '../../services/viewport/media.service';

/** Puts the caret into the first field, except on phones, whose keyboard would cover the page. */
@Directive({ selector: '[autofocus]' })
export class AutofocusDirective {
  readonly autofocus = input(true, { transform: booleanAttribute });
  readonly autofocusScroll = input(true, { transform: booleanAttribute });

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    const { isMobile } = inject(MediaService);
    const modal = inject(ModalRef, { optional: true });

    afterNextRender(() => {
      if (isMobile() || !this.autofocus()) {
        return;
      }
      // A dialog takes the focus for itself as it opens.
      setTimeout(() => {
        const target = host.querySelector('input') ?? host.querySelector('textarea') ?? host;
        target.focus({ preventScroll: true });
        if (this.autofocusScroll()) {
          scrollIntoView(target, modal ? 'start' : 'center');
        }
      });
    });
  }
}
