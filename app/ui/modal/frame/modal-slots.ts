import { _IdGenerator } from '@angular/cdk/a11y';
import { DestroyRef, Directive, ElementRef, afterNextRender, inject } from '@angular/core';
import { ModalRef } from '../modal-ref';

/** The id of an element that is the name of the modal around it for screen readers. */
export function injectModalNameId(): string {
  const id = inject(_IdGenerator).getId('modal-title-');
  const container = inject(ModalRef, { optional: true })?.container;
  // A title that depends on something appears while the container around it is being drawn.
  afterNextRender(() => container?._addAriaLabelledBy(id));
  inject(DestroyRef).onDestroy(() => container?._removeAriaLabelledBy(id));
  return id;
}

@Directive({
  selector: 'modal-title, [modalTitle]',
  host: { role: 'heading', 'aria-level': '2', 'data-test': 'modal-title', class: 'modal-title', '[id]': 'id' },
})
export class ModalTitleDirective {
  protected readonly id = injectModalNameId();
}

@Directive({ selector: 'modal-body, [modalBody]', host: { 'data-test': 'modal-body', class: 'modal-body' } })
export class ModalBodyDirective {
  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    // A long text without a link or a field could not be scrolled by keyboard everywhere.
    afterNextRender(() => {
      if (host.scrollHeight > host.clientHeight && !host.querySelector('a, button, input, textarea, [tabindex]')) host.tabIndex = 0;
    });
  }
}

@Directive({ selector: 'modal-footer, [modalFooter]', host: { role: 'contentinfo', class: 'modal-footer' } })
export class ModalFooterDirective {}
