/*
 * Shows the error text of a form and, once it has been drawn, scrolls the page to itself.
 */
import { ChangeDetectionStrategy, Component, ElementRef, afterNextRender, inject, input } from '@angular/core';
import { scrollIntoView } from '../../services/scroll-into-view';

/** The error of a whole form. The page moves to it. */
@Component({
  selector: 'error-message',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `{{ error() }}`,
  styles: `
    :host {
      color: var(--danger-ink);
      font-weight: 500;
    }

    :host(.is-waiting) {
      color: var(--muted);
    }

    :host(:not(:first-child)) {
      margin-top: var(--space-3);
    }
  `,
  host: { class: 'form-error-title d-block', '[attr.role]': "isWaiting() ? 'status' : 'alert'", '[class.is-waiting]': 'isWaiting()' },
})
export class ErrorMessageComponent {
  readonly error = input.required<string | null | undefined>();
  /** Nothing is wrong yet. */
  readonly isWaiting = input(false);

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    // Runs once per instance, after the text is in the page, so a later change of `error` doesn't
    // scroll again. A waiting message scrolls only to the nearest edge.
    afterNextRender(() => scrollIntoView(host, this.isWaiting() ? 'nearest' : 'center'));
  }
}
