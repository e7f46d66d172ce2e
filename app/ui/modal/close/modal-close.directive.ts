import { Directive, ElementRef, inject, input } from '@angular/core';
import { injectEnclosingModal } from './modal-parent-lookup';

/** A click on its host closes the modal around it, with the attribute's value as the result. */
@Directive({ selector: '[modalClose]', host: { '(click)': 'closeModal()' } })
export class ModalCloseDirective {
  readonly result = input<unknown>('', { alias: 'modalClose' });

  private readonly findModal = injectEnclosingModal();

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    // A closing button never submits the form around it.
    if (host instanceof HTMLButtonElement) host.type = 'button';
  }

  protected closeModal(): void {
    this.findModal()?.close(this.result(), true);
  }
}
