import { ChangeDetectionStrategy, Component, computed, inject, linkedSignal } from '@angular/core';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { OnBoardingStatisticStoreService } from '../on-boarding-statistic-store.service';
import { OnBoardingWidgetStepComponent } from './on-boarding-widget-step.component';

/** What to do first, one step at a time, on the landlord's home page. */
@Component({
  selector: 'on-boarding-widget',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BadgeComponent, BtnDirective, BtnIconDirective, OnBoardingWidgetStepComponent],
  templateUrl: './on-boarding-widget.component.html',
  styles: `
    section {
      margin: var(--space-4) 0;
      padding: var(--space-4) var(--space-5) var(--space-5);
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

    .done {
      text-align: center;

      > p {
        margin: var(--space-1) 0 var(--space-4);
      }
    }
  `,
})
export class OnBoardingWidgetComponent {
  private readonly confirmAction = inject(ConfirmActionService);
  protected readonly store = inject(OnBoardingStatisticStoreService);
  protected readonly steps = this.store.steps;
  /** Begins with the first that is left to do. */
  protected readonly at = linkedSignal(() =>
    Math.max(
      0,
      this.steps().findIndex((step) => !step.is_passed),
    ),
  );
  protected readonly step = computed(() => this.steps()[this.at()]);

  protected go(by: number): void {
    this.at.update((at) => Math.min(Math.max(at + by, 0), this.steps().length - 1));
  }

  protected close(): void {
    void this.confirmAction.run({
      title: $localize`You’re about to close this widget`,
      description: $localize`Are you sure you want to close it?`,
      btnCancelTitle: $localize`Cancel`,
      btnConfirmTitle: $localize`Confirm`,
      send: () => this.store.close(),
    });
  }
}
