/*
 * Draws a "Pay online" button from what `bulk().online()` reports: nothing at all while `isShown`
 * is false, and with a tooltip that gives the reason as long as there is a `refusal`. The click
 * goes to `payOnline()` of the same object, so the component keeps no state and decides nothing
 * itself.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { TooltipWrapperComponent } from '@app/ui/display/tooltip/tooltip-wrapper.component';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import type { BulkInvoices } from './bulk-invoices';

/** Stands beside "Mark as paid" while one of the ticked invoices could be paid online. */
@Component({
  selector: 'bulk-pay-online',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, PermissionTooltipDirective, TooltipWrapperComponent],
  template: `
    @let online = bulk().online();
    @if (online.isShown) {
      <tooltip-wrapper [templateRef]="button" [tooltip]="online.refusal ?? undefined" [tooltipDisabled]="!online.refusal" />
    }
    <ng-template #button>
      <button
        *permissionTooltip="online.right"
        btn-default
        data-test="pay-online"
        i18n
        icon="ri-bank-card-line"
        type="button"
        (click)="bulk().payOnline()"
      >
        Pay online
      </button>
    </ng-template>
  `,
})
export class BulkPayOnlineComponent {
  /**
   * Required, as the template calls it at the first render and has no fallback.
   */
  readonly bulk = input.required<BulkInvoices>();
}
