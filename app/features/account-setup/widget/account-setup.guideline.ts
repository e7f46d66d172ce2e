/*
 * Shows the checklist widget and its steps with made-up data, for looking at them side by side.
 * Closing only flips a local signal, so the checklist of the user isn't touched by it.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { OnBoardingStatisticEntryName } from '../api/on-boarding-statistic';
import { OnBoardingWidgetStepComponent } from './on-boarding-widget-step.component';
import { OnBoardingWidgetComponent } from './on-boarding-widget.component';

/**
 * The values come in the order in which the enum declares them.
 */
const types = Object.values(OnBoardingStatisticEntryName);

/** The widget on its way and at its end, and all steps, open and passed. */
@Component({
  selector: 'guideline-account-setup',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [OnBoardingWidgetComponent, OnBoardingWidgetStepComponent],
  template: `
    <on-boarding-widget [close]="close" [steps]="begun" />
    @if (!isClosed()) {
      <on-boarding-widget [close]="close" [steps]="finished" />
    }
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
  protected readonly types = types;
  /**
   * Two of seven are passed: the widget stands at 29 percent and begins with the third step,
   * Leases.
   */
  protected readonly begun = types.map((type, index) => ({ type, is_passed: index < 2 }));
  protected readonly finished = types.map((type) => ({ type, is_passed: true }));
  protected readonly isClosed = signal(false);
  /**
   * Async because the widget expects a promise. Both widgets get it, but only the finished one
   * disappears.
   */
  protected readonly close = async () => this.isClosed.set(true);
}
