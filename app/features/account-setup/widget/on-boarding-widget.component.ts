/*
 * Leads through the checklist one step at a time and keeps the position among the steps. Buttons
 * and swipes can both move it through go, which stays within the list. A new list of steps sets
 * the position back to the first open one. Closing is possible only under conditions, is confirmed
 * first, and is then done by the function the parent has passed in.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, linkedSignal } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { WellDoneActionsDirective, WellDoneDescriptionDirective } from '@app/ui/modal/well-done/well-done-slots';
import { WellDoneComponent } from '@app/ui/modal/well-done/well-done.component';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { type OnBoardingStatisticStep, areAllPassed, passedPercentage } from '../api/on-boarding-statistic';
import { OnBoardingWidgetStepComponent } from './on-boarding-widget-step.component';

/** From here on, staff who have signed in as the landlord may close it. */
const MIN_PASSED_STEPS_PERCENTAGE = 70;

/** What to do first, one step at a time, on the landlord's home page. */
@Component({
  selector: 'on-boarding-widget',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BadgeComponent,
    BtnDirective,
    BtnIconDirective,
    OnBoardingWidgetStepComponent,
    WellDoneActionsDirective,
    WellDoneComponent,
    WellDoneDescriptionDirective,
  ],
  templateUrl: './on-boarding-widget.component.html',
  styles: `
    section {
      margin: var(--space-4) 0;
      padding: var(--space-4) var(--space-5) var(--space-5);
    }

    on-boarding-widget-step {
      touch-action: pan-y;
    }

    header {
      display: flex;
      gap: var(--space-2);
      align-items: center;
      margin-bottom: var(--space-3);

      > h2 {
        margin-right: auto;
        font-size: var(--text-lg);
      }
    }

    @media (max-width: 575.98px) {
      section {
        padding-inline: var(--space-4);
      }
    }
  `,
})
export class OnBoardingWidgetComponent {
  /**
   * Expected to have at least one entry, which the home piece makes sure of through isShown.
   */
  readonly steps = input.required<readonly OnBoardingStatisticStep[]>();
  /** Once the user has confirmed it. */
  readonly close = input.required<() => Promise<unknown>>();

  private readonly confirmAction = inject(ConfirmActionService);
  private readonly userService = inject(UserService);
  protected readonly percentage = computed(() => passedPercentage(this.steps()));
  protected readonly isFinished = computed(() => areAllPassed(this.steps()));
  /**
   * Everybody may close a finished checklist. In an admin session 5 of 7 steps are enough, as 71
   * is at least 70, while 4 of 7 make 57 and aren't.
   */
  protected readonly mayClose = computed(
    () => this.isFinished() || (!!this.userService.meta().is_admin_session && this.percentage() >= MIN_PASSED_STEPS_PERCENTAGE),
  );
  /** Begins with the first that is left to do. */
  protected readonly at = linkedSignal(() =>
    Math.max(
      0,
      this.steps().findIndex((step) => !step.is_passed),
    ),
  );
  /**
   * With all steps passed, findIndex gives -1, which is raised to 0, so the first step is shown. A
   * reloaded list overrides where the user has paged to.
   */
  protected readonly step = computed(() => this.steps()[this.at()]);
  /** Where a finger has come down. */
  protected touch?: Touch;

  /**
   * Stops at both ends instead of going round: from the last of 7 steps, 6 + 1 is cut back to 6.
   */
  protected go(by: number): void {
    this.at.update((at) => Math.min(Math.max(at + by, 0), this.steps().length - 1));
  }

  /**
   * The touch field has to be set before this is called; the exclamation mark only tells the
   * compiler so.
   */
  protected swipe({ clientX, clientY }: Touch): void {
    // The way from where the finger came down; a negative x is a move to the left, which goes
    // forward. 90 across and 30 down counts, as 90 is more than 60; 50 across and 30 down doesn't.
    const [x, y] = [clientX - this.touch!.clientX, clientY - this.touch!.clientY];
    // Otherwise it scrolls the page.
    if (Math.abs(x) > Math.max(40, 2 * Math.abs(y))) this.go(x < 0 ? 1 : -1);
  }

  protected askToClose(): void {
    void this.confirmAction.run({
      title: $localize`You’re about to close this widget`,
      description: $localize`Are you sure you want to close it?`,
      btnCancelTitle: $localize`Cancel`,
      btnConfirmTitle: $localize`Confirm`,
      // The first pair of parentheses reads the input, the second runs the function found there.
      // Its promise is handed on to the confirmation.
      send: () => this.close()(),
    });
  }
}
