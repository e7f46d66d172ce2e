/*
 * Turns the submit event of a form into closing its modal without a result; the modal is looked up
 * at that moment.
 */
import { Directive } from '@angular/core';
import { injectEnclosingModal } from './modal-parent-lookup';

/** Submitting the form closes the modal around it. */
@Directive({ selector: 'form[modalFormSubmitClose]', host: { '(submit)': 'closeModal($event)' } })
export class ModalFormSubmitCloseDirective {
  private readonly findModal = injectEnclosingModal();

  protected closeModal(event: Event): void {
    // Otherwise the browser would send the form itself and leave the page.
    event.preventDefault();
    this.findModal()?.close();
  }
}
