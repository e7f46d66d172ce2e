import { ChangeDetectionStrategy, Component } from '@angular/core';

/** A panel without records. */
@Component({
  selector: 'unit-no-data-placeholder',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `<p data-test="placeholder-description"><ng-content /></p>`,
  styles: `
    p {
      margin: 0;
      padding: 13px var(--space-4);
      border-radius: var(--radius-pill);
      background: var(--surface-hover);
      color: var(--muted);
      text-align: center;
    }
  `,
})
export class UnitNoDataPlaceholderComponent {}
