import { NgModule } from '@angular/core';
import { BtnDefaultDirective } from '../buttons/btn-default.directive';
import { BtnDirective } from '../buttons/btn.directive';
import { ClickStopPropagationDirective } from './click-stop-propagation.directive';
import { ModalCloseDirective } from './close/modal-close.directive';
import { ModalFormSubmitCloseDirective } from './close/modal-form-submit-close.directive';
import { ModalBodyDirective, ModalFooterDirective, ModalTitleDirective } from './frame/modal-slots';
import { ModalComponent } from './frame/modal.component';

/** What the template of a modal is made of, its buttons included. */
@NgModule({
  imports: [
    BtnDefaultDirective,
    BtnDirective,
    ClickStopPropagationDirective,
    ModalBodyDirective,
    ModalCloseDirective,
    ModalComponent,
    ModalFooterDirective,
    ModalFormSubmitCloseDirective,
    ModalTitleDirective,
  ],
  exports: [
    BtnDefaultDirective,
    BtnDirective,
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
