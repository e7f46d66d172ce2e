/*
 * Draws the status of a transaction after working out an extended status from the plain one and
 * the meta data. `shown` is computed anew when either input changes, and it goes to the display
 * together with `options`, which therefore has to know the statuses that the helper returns.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, computed, input } from '@angular/core';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import type { TransactionMeta } from '../api/transaction';
import { extendedTransactionEStatus } from '../api/transaction-labels';
import { TransactionExtendedStatusHelper, type TransactionStatus } from '../api/transaction-status';

@Component({
  selector: 'transaction-status',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [EStatusComponent],
  template: '<e-status data-test="status" [isIcon]="isIcon()" [options]="options" [size]="size()" [status]="shown()" [type]="type()" />',
})
export class TransactionStatusComponent {
  readonly status = input.required<TransactionStatus>();
  /**
   * May be left unbound or be null; either way the helper gets it as it is.
   */
  readonly meta = input<Partial<TransactionMeta> | null>();
  readonly isIcon = input(false, { transform: booleanAttribute });
  readonly size = input<'sm' | 'md'>('md');
  readonly type = input<'fill' | 'plain'>('fill');

  protected readonly options = extendedTransactionEStatus;
  protected readonly shown = computed(() => TransactionExtendedStatusHelper.getExtendedStatus(this.status(), this.meta()));
}
