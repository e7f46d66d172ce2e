/*
 * Shows the three stages of a sign-up as dots, and derives the state of each from the single
 * number it is given. With step 1 the first dot is at 100, the second is active and the third is
 * at 0.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { StepperDotComponent } from '@app/ui/display/page-pieces/stepper-dot.component';
import { StepperComponent } from '@app/ui/display/page-pieces/stepper.component';

/** How far a visitor is on the way to an account. */
@Component({
  selector: 'auth-signup-steps',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [StepperComponent, StepperDotComponent],
  template: `
    <stepper>
      @for (name of names; track name; let index = $index) {
        <stepper-dot [isActive]="index === step()" [progress]="index < step() ? 100 : 0">{{ name }}</stepper-dot>
      }
    </stepper>
  `,
  styles: `
    :host {
      display: block;
      margin-bottom: var(--space-6);
    }
  `,
})
export class AuthSignupStepsComponent {
  /** From 0. */
  readonly step = input.required<number>();

  /**
   * The position in this list is what step counts, and the template tracks by the text, so the
   * names must differ.
   */
  protected readonly names = [$localize`Account type`, $localize`Your details`, $localize`Confirmation`];
}
