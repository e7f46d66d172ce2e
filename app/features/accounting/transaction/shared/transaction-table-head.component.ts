/*
 * Draws the column heads for a table of transactions and turns a click on a sortable one into a
 * call of `list().sort`. The list stays the owner of the order: the head reads `sorted()` back to
 * show the direction of each key, and sorting is disabled while the list is loading. The columns
 * depend on the width of the table, on `hasContact` and on whether there is a `selection`, so the
 * rows below must be given matching inputs.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, inject, input } from '@angular/core';
import { TableCellAlignDirective } from '@app/ui/lists/table/table-pieces';
import { TableSortDirective, TableSortGroupDirective } from '@app/ui/lists/table/table-sort';
import { TableViewSizeDirective } from '@app/ui/lists/table/table.component';
import type { ListPage } from '@app/ui/patterns/list/list-page';
import type { Selection } from '@app/ui/patterns/list/selection';
import { TickAllComponent } from '@app/ui/patterns/list/tick-all.component';
import type { Transaction } from '../api/transaction';
import { TransactionSort } from '../api/transaction-terms';

/** The head above `transactionTableRow`. It sorts the list. */
@Component({
  selector: 'thead[transactionTableHead]',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [TableCellAlignDirective, TableSortDirective, TableSortGroupDirective, TickAllComponent],
  template: `
    @let sorted = list().sorted();
    <tr tableSortGroup [isDisabled]="list().isLoading()" (sortChange)="list().sort($event)">
      @if (selection(); as selection) {
        <th><tick-all [selection]="selection" /></th>
      }
      <th i18n>Status</th>
      <th data-test="date-sorting" i18n tableSort [direction]="sorted[Sort.Date] ?? null" [key]="Sort.Date">Due date</th>
      @if (view.isSmallView()) {
        <th i18n>Category</th>
        <th i18n>Property</th>
      } @else {
        <th i18n>Category & property</th>
      }
      @if (hasContact()) {
        <th i18n>Contact</th>
      }
      <th data-test="amount-sorting" tableCellAlign="right" tableSort [direction]="sorted[Sort.Amount] ?? null" [key]="Sort.Amount">
        {{ view.isSmallView() ? texts.total : texts.both }}
      </th>
      @if (view.isSmallView()) {
        <th i18n tableCellAlign="right">Paid</th>
      }
      <th><span class="visually-hidden" i18n>Actions</span></th>
    </tr>
  `,
  hostDirectives: [TableViewSizeDirective],
})
export class TransactionTableHeadComponent {
  /**
   * Asks only for the three members used in the template, so a list of another kind of item fits
   * too. The alias lets the selector attribute carry the list itself.
   */
  readonly list = input.required<Pick<ListPage<unknown>, 'isLoading' | 'sort' | 'sorted'>>({ alias: 'transactionTableHead' });
  readonly hasContact = input(true, { transform: booleanAttribute });
  readonly selection = input<Selection<Transaction>>();

  protected readonly Sort = TransactionSort;
  /**
   * Translated here and not by an `i18n` attribute, because one cell chooses between the two
   * texts: a wide view says both, a small view has a separate column for the paid part.
   */
  protected readonly texts = { total: $localize`Total`, both: $localize`Total & paid` };
  /**
   * The instance that `hostDirectives` puts on this same `thead`.
   */
  protected readonly view = inject(TableViewSizeDirective);
}
