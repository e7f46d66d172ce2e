import { Directive, inject } from '@angular/core';
import { ModalRef } from './modal-ref';

/** Base of the components that are opened as a modal. */
@Directive()
export abstract class ModalBase<Data = unknown, Result = unknown> {
  protected readonly modalRef = inject<ModalRef<Data, Result>>(ModalRef);
}
