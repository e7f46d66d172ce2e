import { ElementRef, inject } from '@angular/core';
import { NgControl } from '@angular/forms';

/** The field that a mask shapes: the native field inside the host, or the host itself. */
export class InputTarget {
  constructor(
    private readonly host: HTMLElement = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement,
    private readonly bound: { control: { setValue(value: string): void; markAsDirty?(): void } | null } | null = inject(NgControl, {
      optional: true,
      self: true,
    }),
  ) {}

  get element(): HTMLInputElement {
    return this.host.querySelector<HTMLInputElement>('input, textarea') ?? (this.host as HTMLInputElement);
  }

  write(value: string): void {
    if (this.bound?.control) {
      this.bound.control.setValue(value);
      // The browser tells nobody of a key whose effect the mask has replaced.
      this.bound.control.markAsDirty?.();
    } else {
      this.element.value = value;
    }
  }

  placeCaret(position: number | null | undefined): void {
    const { element } = this;
    // Fields of the kinds "email" and "number" know no caret.
    if (position != null && element.selectionStart !== null && element === element.ownerDocument.activeElement) {
      element.setSelectionRange(position, position);
    }
  }

  listen(listeners: Record<string, (event: KeyboardEvent) => void>): void {
    for (const [name, listener] of Object.entries(listeners)) {
      this.host.addEventListener(name, listener as (event: Event) => void);
    }
  }
}
