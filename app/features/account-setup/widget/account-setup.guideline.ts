import { ChangeDetectionStrategy, Component } from '@angular/core';
import { OnBoardingStatisticEntryName } from '../api/on-boarding-statistic';
import { OnBoardingWidgetStepComponent } from './on-boarding-widget-step.component';

/** All steps, open and passed. */
@Component({
  selector: 'guideline-account-setup',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [OnBoardingWidgetStepComponent],
  template: `
    @for (type of types; track type) {
      <section>
        <on-boarding-widget-step [step]="{ type, is_passed: false }" />
        <on-boarding-widget-step [step]="{ type, is_passed: true }" />
      </section>
    }
  `,
  styles: `
    section {
      display: grid;
      grid-template-columns: repeat(auto-fit, minmax(300px, 1fr));
      gap: var(--space-5);
    }
  `,
})
export default class AccountSetupGuideline {
  protected readonly types = Object.values(OnBoardingStatisticEntryName);
}
