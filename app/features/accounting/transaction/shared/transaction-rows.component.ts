/*
 * Draws a list page of transactions as a table inside another page and holds no rows of its own.
 * The same `list` object goes to the rows wrapper and to the table head, so a sort chosen in the
 * head acts on the very list whose rows are drawn below it. `hasContact` is likewise handed to the
 * head and to each row, since both must have the same number of cells. A change reported by the
 * wrapper is passed on to the parent.
 */
import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { TableRowLinkDirective } from '@app/ui/lists/table/table-row-link.directive';
import { TableComponent } from '@app/ui/lists/table/table.component';
import type { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import type { ListTexts } from '@app/ui/patterns/list/list-rows.component';
import type { Transaction, TransactionRecord } from '../api/transaction';
import { TransactionRoute } from '../api/transaction-route';
import { TransactionTableHeadComponent } from './transaction-table-head.component';
import { TransactionTableRowComponent } from './transaction-table-row.component';

/** Some of the invoices, as a part of another page. */
@Component({
  selector: 'transaction-rows',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListPageModule, TableComponent, TableRowLinkDirective, TransactionTableHeadComponent, TransactionTableRowComponent],
  template: `
    <list-rows [texts]="texts()" (changed)="changed.emit()">
      <ng-template let-transactions [listRows]="list()">
        <table table>
          <thead [hasContact]="hasContact()" [transactionTableHead]="list()"></thead>
          <tbody>
            @for (transaction of transactions; track transaction.id) {
              <tr transactionTableRow [hasContact]="hasContact()" [item]="transaction" [tableRowLink]="viewLink(transaction.id)"></tr>
            }
          </tbody>
        </table>
      </ng-template>
    </list-rows>
  `,
})
export class TransactionRowsComponent {
  readonly list = input.required<ListPage<Transaction, TransactionRecord>>();
  readonly texts = input.required<ListTexts>();
  /** Not where all are of the same one. */
  readonly hasContact = input(true);

  /** So that sums beside the list are read anew. */
  readonly changed = output();

  /**
   * Held as a field because a template reaches only the members of its component. It is called
   * with a row's id, so transaction 12 links to the details of 12.
   */
  protected readonly viewLink = TransactionRoute.Details;
}
