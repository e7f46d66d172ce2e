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

    :host(:not(:first-child)) {
      margin-top: var(--space-3);
    }
  `,
  host: { class: 'form-error-title d-block', role: 'alert' },
})
export class ErrorMessageComponent {
  readonly error = input.required<string | null | undefined>();

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    afterNextRender(() => scrollIntoView(host, 'center'));
  }
}
