/*
 * Loads the invoice to copy by its id and binds that page to the invoice form, along with an
 * expense flag that follows the loaded record.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { TransactionItemQuery } from '../api/transaction-queries';
import { TransactionCategory } from '../api/transaction-terms';
import { TransactionApi } from '../api/transaction.api';
import { InvoiceFormComponent } from './invoice-form.component';

@Component({
  selector: 'invoice-clone',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [InvoiceFormComponent],
  template: '<invoice-form [isExpense]="isExpense()" [page]="page" />',
})
export class InvoiceCloneComponent {
  private readonly transactionApi = inject(TransactionApi);
  protected readonly page = new RecordPage((id) => this.transactionApi.getItem(id, new TransactionItemQuery()));
  /**
   * False while no record is there yet, then worked out again from its category.
   */
  protected readonly isExpense = computed(() => this.page.record()?.category === TransactionCategory.Expense);
}
