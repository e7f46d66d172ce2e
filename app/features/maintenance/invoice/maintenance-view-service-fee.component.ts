/*
 * Shows a notice with the fee for a request and a button to bill it. It changes nothing itself:
 * the amount is derived from the item passed in, and a click is only reported to the parent. It
 * does not ask canAdd either, so whoever places it has to decide when it appears.
 */
import { ChangeDetectionStrategy, Component, computed, input, output } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import type { MaintenanceRequest } from '../api/maintenance';
import { MaintenanceServiceFeeHelper } from './api/maintenance-service-fee.helper';

/** Reminds a property manager to bill the owners, once the work is done. */
@Component({
  selector: 'maintenance-view-service-fee',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, CurrencyFormatPipe, PermissionTooltipDirective],
  template: `
    <div>
      <h3 data-test="service-fee-title" i18n>Service fee</h3>
      <p data-test="service-fee-description" i18n>
        Do you want to add an invoice for a Service Fee for {{ amount() | currencyFormat: item().property?.currency }}?
      </p>
    </div>
    <button *permissionTooltip="right" btn-default data-test="create-service-fee" i18n type="button" (click)="addServiceFeeClick.emit()">
      Create
    </button>
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-3) var(--space-5);
      align-items: center;
      justify-content: space-between;
      margin: 0 var(--space-5) var(--space-4);
      padding: var(--space-4);
      border: 1px solid var(--line);
      border-radius: var(--radius);
    }

    h3,
    p {
      margin: 0;
    }

    h3 {
      font-size: var(--text-md);
    }

    @media (max-width: 767.98px) {
      button {
        width: 100%;
      }
    }
  `,
})
export class MaintenanceViewServiceFeeComponent {
  /**
   * Required, so a template that leaves it out does not compile. The currency is read from its
   * property and may be undefined when there is none.
   */
  readonly item = input.required<MaintenanceRequest>();
  /**
   * Carries no value, because the parent already holds the request it passed in.
   */
  readonly addServiceFeeClick = output();

  /**
   * A computed runs when it is first read, which is after the input has been set; a plain field
   * that called item() here would throw. It follows each new item, so the amount changes with the
   * expenses.
   */
  protected readonly amount = computed(() => MaintenanceServiceFeeHelper.getAmount(this.item()));
  /**
   * The template gives this to permissionTooltip, which stands on the button alone, so the notice
   * and its amount are not tied to the right to create accounting entries.
   */
  protected readonly right = { section: PermissionSection.Accounting, action: PermissionAction.Create };
}
