import { Directive, inject } from '@angular/core';
import { _IdGenerator } from '@angular/cdk/a11y';
import { ModalRef } from '../modal-ref';

/** The title, which also is the name of the dialog for screen readers. */
@Directive({
  selector: 'modal-title, [modalTitle]',
  host: { role: 'heading', 'aria-level': '3', 'data-test': 'modal-title', class: 'modal-title', '[id]': 'id' },
})
export class ModalTitleDirective {
  protected readonly id = inject(_IdGenerator).getId('modal-title-');

  constructor() {
    inject(ModalRef, { optional: true })?.container._addAriaLabelledBy(this.id);
  }
}

@Directive({ selector: 'modal-body, [modalBody]', host: { 'data-test': 'modal-body', class: 'modal-body' } })
export class ModalBodyDirective {}

@Directive({ selector: 'modal-footer, [modalFooter]', host: { role: 'contentinfo', class: 'modal-footer' } })
export class ModalFooterDirective {}
