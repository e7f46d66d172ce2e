import { ChangeDetectionStrategy, Component, ViewEncapsulation } from '@angular/core';

/** Says what a step of a wizard is about. */
@Component({
  selector: 'wizard-step-header',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // Title and description belong to the templates that fill it.
  encapsulation: ViewEncapsulation.None,
  host: { class: 'wizard-step-header' },
  template: `<ng-content />`,
  styles: `
    .wizard-step-header {
      display: block;
      margin-bottom: 50px;
      text-align: center;
    }

    .wizard-step-header-title {
      display: block;
      color: var(--ink);
      font-size: 18px;
      font-weight: 650;
      letter-spacing: -0.01em;
      line-height: 1.3;
      text-wrap: balance;

      @media (min-width: 768px) {
        font-size: 22px;
      }
    }

    .wizard-step-header-description {
      display: block;
      margin-top: var(--space-2);
      padding: 0 12%;
      font-size: var(--text-md);
      text-wrap: pretty;

      @media (min-width: 768px) {
        font-size: var(--text-xl);
      }
    }
  `,
})
export class WizardStepHeaderComponent {}
