import { NgModule } from '@angular/core';
import { ClickStopPropagationDirective } from './click-stop-propagation.directive';
import { ModalCloseDirective } from './close/modal-close.directive';
import { ModalFormSubmitCloseDirective } from './close/modal-form-submit-close.directive';
import { ModalBodyDirective, ModalFooterDirective, ModalTitleDirective } from './frame/modal-slots';
import { ModalComponent } from './frame/modal.component';

/** What the template of a modal is made of. */
@NgModule({
  imports: [
    ClickStopPropagationDirective,
    ModalBodyDirective,
    ModalCloseDirective,
    ModalComponent,
    ModalFooterDirective,
    ModalFormSubmitCloseDirective,
    ModalTitleDirective,
  ],
  exports: [
    ClickStopPropagationDirective,
    ModalBodyDirective,
    ModalCloseDirective,
    ModalComponent,
    ModalFooterDirective,
    ModalFormSubmitCloseDirective,
    ModalTitleDirective,
  ],
})
export class ModalModule {}
