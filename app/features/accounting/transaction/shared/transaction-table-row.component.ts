/*
 * Prepares what one table row shows of a transaction: its layout and the actions of its menu. The
 * layout comes from two sources, the view size directive on the row itself and the app-wide media
 * service, which `isCompact` joins into one answer. The actions come from the action service and
 * follow `item`. Everything is derived by signals, so with `OnPush` the row is drawn again when an
 * input or one of these signals changes.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, computed, inject, input } from '@angular/core';
import { PropertyNamePipe } from '@app/features/properties/pickers/property-name.pipe';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import {
  TableAmountTitleDirective,
  TableCellAlignDirective,
  TableIconDirective,
  TableInfoDirective,
  TableInfoTitleDirective,
  TableMenuBtnIconDirective,
  TableSubtitleDirective,
  TableTitleDirective,
} from '@app/ui/lists/table/table-pieces';
import { TableViewSizeDirective } from '@app/ui/lists/table/table.component';
import { ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import { RowTickComponent } from '@app/ui/patterns/list/row-tick.component';
import type { Selection } from '@app/ui/patterns/list/selection';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { TransactionActionService } from '../actions/transaction-action.service';
import type { Transaction } from '../api/transaction';
import { TransactionContactsComponent } from './transaction-contacts.component';
import { TransactionTableStatusComponent } from './transaction-status.component';
import { TransactionAccountNamePipe, TransactionIncomePipe, TransactionTableDatePipe } from './transaction.pipes';

/** An invoice in a table: `<tr transactionTableRow [item]="invoice" [tableRowLink]="…">`. Compact tables have columns for property and paid part. */
@Component({
  selector: 'tr[transactionTableRow]',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ActionMenuComponent,
    CurrencyFormatPipe,
    PropertyNamePipe,
    RowTickComponent,
    TableAmountTitleDirective,
    TableCellAlignDirective,
    TableIconDirective,
    TableInfoDirective,
    TableInfoTitleDirective,
    TableMenuBtnIconDirective,
    TableSubtitleDirective,
    TableTitleDirective,
    TooltipDirective,
    TransactionAccountNamePipe,
    TransactionContactsComponent,
    TransactionIncomePipe,
    TransactionTableDatePipe,
    TransactionTableStatusComponent,
  ],
  templateUrl: './transaction-table-row.component.html',
  styleUrl: './transaction-table-row.component.css',
  hostDirectives: [TableViewSizeDirective],
})
export class TransactionTableRowComponent {
  readonly item = input.required<Transaction>();
  /**
   * Goes through `booleanAttribute`, so a bare attribute counts as true and the string "false" as
   * false. The default is true: a place without actions has to say so.
   */
  readonly hasActions = input(true, { transform: booleanAttribute });
  /** Off on the page of a contact. */
  readonly hasContact = input(true, { transform: booleanAttribute });
  /** Where invoices are paid together. */
  readonly selection = input<Selection<Transaction>>();

  private readonly transactionActionService = inject(TransactionActionService);
  /**
   * Needs the directive in `hostDirectives` above; without it there this injection would have no
   * instance on the row to find.
   */
  private readonly view = inject(TableViewSizeDirective);
  protected readonly isMobile = inject(MediaService).isMobile;
  /**
   * A small view counts as compact only off mobile. A narrow table on a desktop gives true, while
   * the same small view on a phone gives false, so the two layouts never apply at once.
   */
  protected readonly isCompact = computed(() => this.view.isSmallView() && !this.isMobile());
  /**
   * Computed again when `item` is replaced. A signal input compares by identity, so changing a
   * field of the same transaction object does not by itself renew the actions.
   */
  protected readonly actions = computed(() => this.transactionActionService.actionsFor(this.item()));
}
