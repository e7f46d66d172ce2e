import { ChangeDetectionStrategy, Component } from '@angular/core';

/** A filter bar with a neighbour, such as a menu for the chosen rows. */
@Component({
  selector: 'filter-with-custom-content-wrapper',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '<ng-content />',
  styles: `
    @media (min-width: 768px) {
      :host {
        display: grid;
        grid-template-columns: 1fr auto;
        align-items: start;
      }
    }

    :host(.filter-separator-line) {
      margin-bottom: var(--space-4);
      border-bottom: 1px solid var(--line);
    }
  `,
})
export class FilterWithCustomContentWrapperComponent {}
