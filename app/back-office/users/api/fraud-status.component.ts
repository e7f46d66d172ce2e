/*
 * Shows the fraud status of a user as a coloured mark with a tooltip, taking text and colour from
 * fraudEStatus. The tabindex in the template lets the keyboard reach the mark, which is not a
 * control by itself.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { FraudStatus } from '@app/core/user/fraud-status';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import { fraudEStatus } from './fraud-e-status';

/** What staff think of a user. */
@Component({
  selector: 'fraud-status',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [EStatusComponent, TooltipDirective],
  template: `
    <e-status
      data-test="user-status"
      i18n-tooltip
      tabindex="0"
      tooltip="Fraud Status"
      [options]="options"
      [size]="size()"
      [status]="status() || none"
      [type]="type()"
    />
  `,
})
export class FraudStatusComponent {
  /**
   * May be null or left out; the template then falls back to NoStatus.
   */
  readonly status = input<FraudStatus | null>();
  readonly type = input<'fill' | 'plain'>('fill');
  readonly size = input<'sm' | 'md'>('md');

  protected readonly options = fraudEStatus;
  protected readonly none = FraudStatus.NoStatus;
}
