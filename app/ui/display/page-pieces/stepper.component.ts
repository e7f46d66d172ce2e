import { ChangeDetectionStrategy, Component } from '@angular/core';

/** The steps of a wizard in a row, as `stepper-dot`s. */
@Component({
  selector: 'stepper',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { role: 'list' },
  template: `<ng-content />`,
  styles: `
    :host {
      display: flex;
      flex: 1;
      justify-content: center;
    }
  `,
})
export class StepperComponent {}
