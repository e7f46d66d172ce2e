import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { reconciliationBankAccountEStatus } from '../api/reconciliation-labels';
import { ReconciliationBankHelper, type ReconciliationListItem } from '../api/reconciliation-bank.helper';

/** Which bank account it is, and why its report can only be read: "Operating | •••• 6789". */
@Component({
  selector: 'reconciliation-bank',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [EStatusComponent],
  template: `
    <span data-test="bank-last-four">{{ bank().name }} | •••• {{ bank().last4 }}</span>
    <e-status [options]="statuses" [status]="status()" />
  `,
  styles: `
    :host {
      display: inline-flex;
      flex-wrap: wrap;
      gap: var(--space-1) var(--space-2);
      align-items: center;
    }
  `,
})
export class ReconciliationBankComponent {
  readonly item = input.required<ReconciliationListItem>();

  protected readonly statuses = reconciliationBankAccountEStatus;
  protected readonly bank = computed(() => ReconciliationBankHelper.getBank(this.item()));
  /** Of a bank without a report, the wizard asks for what it needs. */
  protected readonly status = computed(() => {
    const item = this.item();
    return ReconciliationBankHelper.isStripeConnectAccountBank(item) ? null : ReconciliationBankHelper.getStatus(item);
  });
}
