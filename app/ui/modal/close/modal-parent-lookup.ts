import { ElementRef, InjectionToken, inject } from '@angular/core';
import { ModalRef } from '../modal-ref';

/** The open modals, the oldest first. */
export const OPEN_MODALS = new InjectionToken<ModalRef[]>('OPEN_MODALS', { providedIn: 'root', factory: () => [] });

/** Finds the modal that an element sits in, also where it was declared by a page outside. */
export class ModalParentLookup {
  static getParentContainer(element: Element): Element | null {
    return element.parentElement?.closest('modal-container') ?? null;
  }

  static getParentRef(element: Element, modals: readonly ModalRef[]): ModalRef | null | undefined {
    const container = this.getParentContainer(element);
    return container && modals.find(({ id }) => id === container.id);
  }
}

/** For directives inside a modal: gives the modal to close, once somebody asks for it. */
export function injectEnclosingModal(): () => ModalRef | null | undefined {
  const own = inject(ModalRef, { optional: true });
  const element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  const modals = inject(OPEN_MODALS);
  return () => own ?? ModalParentLookup.getParentRef(element, modals);
}
