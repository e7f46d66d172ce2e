import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import { MaintenanceApprovalStatus } from '../api/maintenance-terms';

const texts: Partial<Record<MaintenanceApprovalStatus, string>> = {
  [MaintenanceApprovalStatus.Pending]: $localize`Bids pending`,
  [MaintenanceApprovalStatus.Approved]: $localize`Bid approved`,
  [MaintenanceApprovalStatus.Declined]: $localize`Bids declined`,
};

/** How an owner has answered. A question that was taken back leaves no mark. */
@Component({
  selector: 'maintenance-approval-icon',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [TooltipDirective],
  template: `
    @if (text(); as text) {
      <i
        class="ri-auction-line"
        role="img"
        data-test="approval-status-tooltip"
        [attr.aria-label]="text"
        [class.declined]="status() === Status.Declined"
        [tooltip]="text"
      ></i>
    }
  `,
  styles: `
    i {
      margin-left: var(--space-1);
      color: var(--brand-active);
      font-weight: 400;

      &.declined {
        color: var(--faint);
      }
    }
  `,
})
export class MaintenanceApprovalIconComponent {
  readonly status = input.required<MaintenanceApprovalStatus>();

  protected readonly Status = MaintenanceApprovalStatus;
  protected readonly text = computed(() => texts[this.status()]);
}
