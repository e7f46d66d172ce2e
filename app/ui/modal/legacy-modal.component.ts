import { ChangeDetectionStrategy, Component, DestroyRef, ElementRef, inject } from '@angular/core';
import { ModalBase } from './modal-base';

/** A modal whose content a legacy template draws. The data puts it into the element, and answers with what takes it away again. */
@Component({
  selector: 'legacy-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '',
  styles: `
    :host {
      display: block;
    }
  `,
})
export class LegacyModalComponent extends ModalBase<(host: HTMLElement) => () => void, boolean> {
  constructor() {
    super();
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    inject(DestroyRef).onDestroy(this.modalRef.data(host));
  }
}
