/*
 * Shows the transactions of one contact in a panel, with an optional link for adding an invoice.
 * The page around it passes the contact's id and, if the link is wanted, its route; it can also
 * project a button of its own marked addInvoice. The list object fetches its rows through the load
 * function given to it, and a change reported by the rows is passed on to the page through the
 * changed output.
 */
import { ChangeDetectionStrategy, Component, inject, input, output } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { LinkAddDirective } from '@app/ui/buttons/link-add.directive';
import { PanelMainBodyDirective, PanelMainComponent } from '@app/ui/panels/panel-main.component';
import { PanelMainIconDirective, PanelPieceDirective } from '@app/ui/panels/panel-pieces';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import type { Transaction, TransactionRecord } from '../api/transaction';
import { TransactionContactsListQuery } from '../api/transaction-queries';
import { TransactionApi } from '../api/transaction.api';
import { transactionTable } from './transaction-table';

/** The invoices of a contact, as the tab "transactions" of their page. */
@Component({
  selector: 'contact-transactions-section',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LinkAddDirective, ListPageModule, PanelMainBodyDirective, PanelMainComponent, PanelMainIconDirective, PanelPieceDirective],
  template: `
    <div class="view-sections">
      <panel-main data-test="contact-transactions" type="details">
        <panel-main-header>
          <panel-main-icon icon="ri-wallet-3-line" /><panel-main-title i18n>Transactions</panel-main-title>
          <panel-main-actions><ng-content select="[addInvoice]" /></panel-main-actions>
          @if (addLink(); as link) {
            <panel-main-actions>
              <a *permissionTooltip="addRight" data-test="add-invoice" i18n link-add [queryParams]="{ client_id: id() }" [routerLink]="link"
                >Add invoice</a
              >
            </panel-main-actions>
          }
        </panel-main-header>
        <panel-main-body>
          <list-rows [list]="list" [texts]="texts" (changed)="changed.emit()" />
        </panel-main-body>
      </panel-main>
    </div>
  `,
})
export class ContactTransactionsSectionComponent {
  /** Of the contact. */
  readonly id = input.required<number>();
  /** The form that writes them an invoice, where there is one. */
  readonly addLink = input<string | false>();

  /** So that sums beside the list are read anew. */
  readonly changed = output();

  private readonly transactionApi = inject(TransactionApi);

  /**
   * The right to create, checked for the add link. It is separate from the right to view, which is
   * given to the list below, so someone may see the invoices without being able to add one.
   */
  protected readonly addRight = { section: PermissionSection.Accounting, action: PermissionAction.Create };
  /**
   * Handed to list-rows, so that the wording speaks of invoices.
   */
  protected readonly texts = {
    empty: $localize`No invoices added`,
    failed: $localize`The invoices could not be loaded`,
  };
  /**
   * The table is asked to leave out the contact, since the query already limits the rows to a
   * single one.
   */
  protected readonly list = new ListPage<Transaction, TransactionRecord>({
    tab: 'transactions',
    take: 20,
    right: { section: PermissionSection.Accounting, action: PermissionAction.View },
    // The id is read inside the function because a required input throws if it is read while the
    // fields are being initialised. Sorting falls back to '-date' only when no sort is passed, as
    // a default in destructuring applies to undefined alone.
    load: ({ sort = '-date', custom }) =>
      this.transactionApi.getList(new TransactionContactsListQuery({ filter: { client_id: this.id() }, sort, custom })),
    table: transactionTable({ hasContact: false }),
  });
}
