/*
 * Wraps the invoice form for a new invoice and binds an expense flag to it, read from the URL of
 * the route snapshot when the component is created.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { HybridActivatedRoute } from '@app/core/router/hybrid-activated-route';
import { InvoiceRoute } from '../api/transaction-route';
import { InvoiceFormComponent } from './invoice-form.component';

@Component({
  selector: 'invoice-add',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [InvoiceFormComponent],
  template: '<invoice-form [isExpense]="isExpense" />',
})
export class InvoiceAddComponent {
  protected readonly isExpense = inject(HybridActivatedRoute).snapshot.url.includes(InvoiceRoute.Expense);
}
