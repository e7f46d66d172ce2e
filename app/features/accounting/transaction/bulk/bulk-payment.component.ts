/*
 * Lists the open invoices of one chosen contact, narrowed by section, lease or property, and hands
 * the list to `BulkInvoices`, which holds the amounts. The filter of `list` is the shared state:
 * `chosen`, `section` and `narrows` derive from it, while `onClientChange` and `show` write to its
 * form. The filter has just the id of the contact; the contact itself, whose role `narrows` needs,
 * arrives through `onClientChange`. `list` and `bulk` refer to each other, which works because the
 * table asks for `bulk.amounts` through a function, when a cell is drawn.
 */
import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import type { FormControl } from '@angular/forms';
import { HybridActivatedRoute } from '@app/core/router/hybrid-activated-route';
import { UserClientRole } from '@app/core/user/user-role';
import type { UserClientItem } from '@app/features/contacts/contact/api/user-client';
import { UserClientSelectComponent } from '@app/features/contacts/pickers/user-client-select.component';
import { LeaseSelectComponent } from '@app/features/leases/pickers/lease-select.component';
import { PropertySelectComponent } from '@app/features/properties/pickers/property-select.component';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { TabActionDirective } from '@app/ui/tabs/tab-actions';
import { TabsComponent } from '@app/ui/tabs/tabs.component';
import { of } from 'rxjs';
import { AmountsPageComponent } from '../../shared/amounts/amounts-page.component';
import type { Transaction } from '../api/transaction';
import { TransactionDataState } from '../api/transaction-data-state';
import { BulkPaymentRoute } from '../api/transaction-route';
import { TransactionFilterStatus } from '../api/transaction-status';
import { TransactionCategory } from '../api/transaction-terms';
import { TransactionApi } from '../api/transaction.api';
import { bulkPaymentFilter, bulkRights, noInvoices } from './bulk-filters';
import { BulkInvoices } from './bulk-invoices';
import { BulkPayOnlineComponent } from './bulk-pay-online.component';
import { bulkTable } from './bulk-table';

/** As the address has it. */
type Whose = Partial<Record<'client_id' | 'lease_id' | 'property_id' | 'section', string>>;

/** Settles or deletes several open invoices of one contact. */
@Component({
  selector: 'bulk-payment',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AmountsPageComponent,
    BtnDefaultDirective,
    BulkPayOnlineComponent,
    LeaseSelectComponent,
    ListPageModule,
    PicklineFormsModule,
    PropertySelectComponent,
    TabActionDirective,
    TabsComponent,
    UserClientSelectComponent,
  ],
  templateUrl: './bulk-payment.component.html',
})
export class BulkPaymentComponent {
  private readonly transactionApi = inject(TransactionApi);
  /**
   * Both bulk payment states load this component, so the address has to tell them apart. Read once
   * at construction, it settles the label of the contact and the category that is loaded.
   */
  private readonly isExpense = inject(HybridActivatedRoute).snapshot.url.includes(BulkPaymentRoute.Expense);

  protected readonly rights = bulkRights;
  protected readonly clientLabel = this.isExpense ? $localize`Payee` : $localize`Payer`;
  protected readonly sections = [
    { key: 'property', label: $localize`Property` },
    { key: 'general', label: $localize`General` },
  ];
  protected readonly list: ListPage<Transaction> = new ListPage({
    filter: bulkPaymentFilter,
    load: ({ filter, custom }) => {
      const { client_id, lease_id, property_id, section } = filter as Whose;
      // Without a contact no request is made: an empty answer comes at once, and `bulk` below gets
      // `NoClient` for the same case.
      if (!client_id) return of(noInvoices);
      // The address holds strings. `Number('204')` is 204, a missing value becomes NaN or 0, and
      // `|| null` turns both into null, which leaves lease and property open. A missing section
      // counts as having a property, since only 'general' sets `has_property` to false.
      return this.transactionApi.getList({
        filter: {
          client_id: Number(client_id),
          item_id: Number(lease_id) || null,
          property_id: Number(property_id) || null,
          has_property: section !== 'general',
          category: [this.isExpense ? TransactionCategory.Expense : TransactionCategory.Income],
          status: TransactionFilterStatus.WithBalance,
        },
        // The oldest comes first.
        sort: ['date', 'id'],
        custom,
        fields: {
          transaction: ['date', 'balance', 'currency', 'status', 'category', 'user_id', 'user_payer_id'],
          transaction_account: ['name'],
          userClient: ['name', 'role'],
          realUser: ['name'],
          user_meta: ['payments'],
          property: ['name', 'type'],
          units: ['name'],
        },
        include: ['meta', 'account', 'account.parent', 'client', 'client.real_user', 'client.real_user.meta', 'property', 'unit'],
      });
    },
    table: bulkTable(() => this.bulk.amounts),
  });
  /**
   * The cast holds only as long as the filter has a control for each key of `Whose`; `-?` spares
   * the template checks for missing ones.
   */
  protected readonly whose = this.list.form.controls as { [Key in keyof Whose]-?: FormControl };
  protected readonly chosen = computed(() => this.list.value() as Whose);
  /**
   * Has to agree with `load` and `show`: no section means 'property'.
   */
  protected readonly section = computed(() => this.chosen().section ?? 'property');
  private readonly client = signal<UserClientItem | undefined>(undefined);
  /** Which further choice there is: tenants pay by lease. */
  protected readonly narrows = computed(() => {
    // Contact and id are set separately, so one may be there without the other: an id from the
    // address before the picker has reported its contact, for instance. The choice waits for both.
    if (this.section() !== 'property' || !this.client() || !this.chosen().client_id) return null;
    return this.client()!.role === UserClientRole.Tenant ? 'lease' : 'property';
  });
  /**
   * Has to stay below `list`, which is passed here as a value while fields are set from top to
   * bottom. The function is asked anew each time, so it follows the chosen contact.
   */
  protected readonly bulk = new BulkInvoices(this.list, () => (this.chosen().client_id ? undefined : TransactionDataState.NoClient), true);

  /** What narrows the invoices of one contact may find none of another. */
  protected onClientChange([client]: readonly UserClientItem[]): void {
    // Compares with the previous contact, so it must run before the signal is set. At the first
    // report there is none yet, and a lease or property from the address survives. Going from
    // contact 204 to 205, or to none, clears both; a repeated 204 leaves them.
    if (this.client() && client?.id !== this.client()!.id) this.list.form.patchValue({ lease_id: null, property_id: null });
    this.client.set(client);
  }

  protected show(section: unknown): void {
    // Any key but 'general' is stored as null, which `section` reads as 'property'.
    this.list.form.patchValue({ lease_id: null, property_id: null, section: section === 'general' ? section : null });
  }
}
