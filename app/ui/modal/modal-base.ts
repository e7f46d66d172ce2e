import type { ComponentType } from '@angular/cdk/portal';
import { Directive, type TemplateRef, inject } from '@angular/core';
import { ModalRef } from './modal-ref';
import type { ModalOptions } from './modal.options';

/** Base of the components that are opened as a modal: it says which data they take, and with which result they close. */
@Directive()
export abstract class ModalBase<Data = unknown, Result = unknown> {
  protected readonly modalRef = inject<ModalRef<Data, Result>>(ModalRef);
}

export type ModalContent = ComponentType<unknown> | TemplateRef<unknown>;

export type DataOf<Content> = Content extends ComponentType<ModalBase<infer Data>> ? Data : undefined;
export type ResultOf<Content> = Content extends ComponentType<ModalBase<infer _Data, infer Result>> ? Result : unknown;

export type ModalRefOf<Content> = ModalRef<DataOf<Content>, ResultOf<Content>>;

/** Whatever needs data can't be opened without. */
export type OptionsFor<Content> =
  undefined extends DataOf<Content>
    ? [options?: ModalOptions<DataOf<Content>>]
    : [options: ModalOptions<DataOf<Content>> & { data: DataOf<Content> }];
