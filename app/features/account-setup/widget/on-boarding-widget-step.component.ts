/*
 * Draws a single step of the checklist with its picture, its texts and what can be done next. The
 * type of the step finds the card in WidgetStepsService, and is_passed chooses between its two
 * faces. An open step offers a button if StepActionService has an action for it and a link
 * otherwise; a passed one offers to move on. Moving itself is left to the parent, which hears of
 * it through an output.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, computed, inject, input, output } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import type { OnBoardingStatisticStep } from '../api/on-boarding-statistic';
import { StepActionService } from '../shared/step-action.service';
import { WidgetStepsService } from '../shared/widget-steps.service';

/** One thing to do, with a drawing. */
@Component({
  selector: 'on-boarding-widget-step',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, BtnDirective, RouterLinkDirective],
  template: `
    @let shown = card();
    <img height="130" width="130" [alt]="shown.alt" [src]="image()" />
    <div>
      <h3 [attr.data-test]="shown.prefix + '-step-title'">{{ text().title }}</h3>
      <p [attr.data-test]="shown.prefix + '-step-description'">{{ text().description }}</p>
      @if (!step().is_passed) {
        <p class="time" [attr.data-test]="shown.prefix + '-step-time'">
          <i aria-hidden="true" class="ri-timer-line"></i> <ng-container i18n>Est. {{ shown.minutes }} min setup</ng-container>
        </p>
        @if (stepActionService.isFor(step().type)) {
          <button
            btn
            i18n
            size="sm"
            type="button"
            [attr.data-test]="shown.prefix + '-get-started'"
            (click)="stepActionService.start(step().type)"
          >
            Get started
          </button>
        } @else {
          <a btn i18n size="sm" [attr.data-test]="shown.prefix + '-get-started'" [routerLink]="shown.link">Get started</a>
        }
      } @else if (!isLast()) {
        <button btn-default i18n size="sm" type="button" [attr.data-test]="shown.prefix + '-next-step'" (click)="nextStep.emit()">
          Next step
        </button>
      }
    </div>
  `,
  styles: `
    :host {
      display: flex;
      gap: var(--space-5);
      align-items: center;
    }

    img {
      flex: none;
    }

    h3 {
      font-size: var(--text-xl);
    }

    p {
      margin: var(--space-1) 0 var(--space-3);
    }

    .time {
      display: flex;
      gap: var(--space-1);
      align-items: center;
      color: var(--muted);
      font-size: var(--text-sm);
    }

    @media (max-width: 575.98px) {
      :host {
        flex-direction: column;
        text-align: center;
      }

      .time {
        justify-content: center;
      }
    }
  `,
})
export class OnBoardingWidgetStepComponent {
  readonly step = input.required<OnBoardingStatisticStep>();
  /**
   * Matters for a passed step only, which then has no button to move on. The transform lets the
   * bare attribute count as true.
   */
  readonly isLast = input(false, { transform: booleanAttribute });
  /**
   * Sent by the button of a passed step; the component doesn't change its step itself.
   */
  readonly nextStep = output();

  /**
   * The template asks isFor before it calls start, since start takes any step it doesn't know for
   * a tenant.
   */
  protected readonly stepActionService = inject(StepActionService);
  /**
   * The signal, not its value: the cards may still change while the step is on the screen.
   */
  private readonly steps = inject(WidgetStepsService).steps;
  /**
   * Follows the cards as well as the step, so the link of the lease step is corrected when the
   * only tenant becomes known.
   */
  protected readonly card = computed(() => this.steps()[this.step().type]);
  protected readonly text = computed(() => this.card()[this.step().is_passed ? 'passed' : 'open']);
  /**
   * Each drawing needs two files: "house" is house.svg while the step is open and house-done.svg
   * once it is passed.
   */
  protected readonly image = computed(() => `/images/illustration/${this.card().image}${this.step().is_passed ? '-done' : ''}.svg`);
}
