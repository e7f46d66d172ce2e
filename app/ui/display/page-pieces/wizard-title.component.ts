/*
 * Puts the projected text into a centred h4, with styles that apply to this component alone.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';

@Component({
  selector: 'wizard-title',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `<h4><ng-content /></h4>`,
  styles: `
    h4 {
      margin-bottom: 15px;
      font-size: 22px;
      font-weight: 650;
      letter-spacing: -0.015em;
      text-align: center;
    }
  `,
})
export class WizardTitleComponent {}
