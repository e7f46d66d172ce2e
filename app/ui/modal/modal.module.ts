import { NgModule } from '@angular/core';
import { ClickStopPropagationDirective } from './click-stop-propagation.directive';
import { ModalCloseDirective } from './close/modal-close.directive';
import { ModalFormSubmitCloseDirective } from './close/modal-form-submit-close.directive';
import { ModalBodyDirective, ModalFooterDirective, ModalTitleDirective } from './frame/modal-slots';
import { ModalComponent } from './frame/modal.component';

const pieces = [
  ClickStopPropagationDirective,
  ModalBodyDirective,
  ModalCloseDirective,
  ModalComponent,
  ModalFooterDirective,
  ModalFormSubmitCloseDirective,
  ModalTitleDirective,
];

/** What the template of a modal is made of. */
@NgModule({ imports: pieces, exports: pieces })
export class ModalModule {}
