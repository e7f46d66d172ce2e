/*
 * Shows the fee of one dispute as a table with a single row, or a placeholder where there is none.
 * Its row offers a retry and the details, and an action event from the table closes the dialog
 * with true. The dialog doesn't refresh the fee itself; it leaves that to whoever opened it.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { extendedTransactionEStatus } from '@app/features/accounting/transaction/api/transaction-labels';
import { ActionEventService } from '@app/ui/display/menu/action-event.service';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { PanelMainPlaceholderComponent } from '@app/ui/panels/panel-main-placeholder.component';
import type { RowTable } from '@app/ui/patterns/table/column';
import { ColumnTableComponent } from '@app/ui/patterns/table/column-table.component';
import { FeeActionService } from '../../fees/shared/fee-action.service';
import type { DisputeFee } from '../api/dispute';

/** What the landlord owes the service for a dispute. */
@Component({
  selector: 'dispute-fee-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ColumnTableComponent, ModalModule, PanelMainPlaceholderComponent],
  providers: [ActionEventService],
  template: `
    <modal size="lg">
      <modal-title i18n>Fee</modal-title>
      <modal-body>
        @if (fee) {
          <column-table [rows]="[fee]" [table]="table" />
        } @else {
          <panel-main-placeholder i18n>No fee</panel-main-placeholder>
        }
      </modal-body>
    </modal>
  `,
})
export class DisputeFeeModalComponent extends ModalBase<{ fee: DisputeFee | null }, true> {
  private readonly feeAction = inject(FeeActionService);

  /**
   * Read once when the dialog opens. Null is a normal value here and leads to the placeholder.
   */
  protected readonly fee = this.modalRef.data.fee;
  protected readonly table: RowTable<DisputeFee> = {
    columns: [
      { title: $localize`Invoice`, text: ({ id }) => `#${id}`, width: '110px' },
      { title: $localize`Date`, key: 'created-date', day: ({ date }) => date },
      { title: $localize`Details`, key: 'category', text: ({ name }) => name, width: '2fr' },
      { title: $localize`Status`, status: ({ status }) => status, options: extendedTransactionEStatus },
      { title: $localize`Amount`, key: 'fee-amount', amount: ({ amount, currency }) => ({ amount, currency }) },
    ],
    // Called with the fee of the row, which is the one the dialog was opened with.
    actions: (fee) => [this.feeAction.retry(fee), this.feeAction.details(fee)],
  };

  /**
   * The event service is provided by this component, so the dialog gets an instance of its own and
   * doesn't close on actions taken in the list behind it. The subscription needs modalRef, hence
   * super comes first.
   */
  constructor() {
    super();
    // The list behind it reads the dispute anew.
    inject(ActionEventService).action$.subscribe(() => this.modalRef.close(true));
  }
}
