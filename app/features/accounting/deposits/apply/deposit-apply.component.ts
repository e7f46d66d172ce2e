/*
 * Lists the open invoices of a contact, sorted by date, and pays the ticked ones out of deposits
 * and credits held for that contact. The filter in the address drives the invoice list, and its
 * client_id also drives a second load, that of the held accounts. The options of a row join both
 * loads by currency. A ticked row has a form group with an account and an amount, and the
 * validators compare these groups with one another and with what is held. Sending makes one
 * transfer of all ticked rows, after which both loads run again.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, type ValidatorFn, Validators } from '@angular/forms';
import { isRefused } from '@app/core/http/error-body';
import { inBackground, withoutBar } from '@app/core/http/request-context';
import { sum } from '@app/core/model/money';
import { UserClientSelectComponent } from '@app/features/contacts/pickers/user-client-select.component';
import { LeaseSelectComponent } from '@app/features/leases/pickers/lease-select.component';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import type { SelectOption } from '@app/ui/forms/options/select-option';
import { NotifyService } from '@app/ui/notify/notify.service';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { Selection } from '@app/ui/patterns/list/selection';
import { RemoteList } from '@app/ui/patterns/picker/remote-list';
import { drawnBy } from '@app/ui/patterns/table/column';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { from, map, of } from 'rxjs';
import { AmountFieldComponent } from '../../shared/amounts/amount-field.component';
import { AmountsPageComponent } from '../../shared/amounts/amounts-page.component';
import { TickedAmounts } from '../../shared/amounts/ticked-amounts';
import type { LiabilityAccount } from '../../transaction/api/liability-account';
import type { Transaction } from '../../transaction/api/transaction';
import { TransactionAccountSection } from '../../transaction/api/transaction-account';
import { TransactionDataState, transactionDataStateI18n } from '../../transaction/api/transaction-data-state';
import { TransactionRoute } from '../../transaction/api/transaction-route';
import { TransactionFilterStatus } from '../../transaction/api/transaction-status';
import { TransactionCategory } from '../../transaction/api/transaction-terms';
import { TransactionApi } from '../../transaction/api/transaction.api';
import { AccountTransferApi } from '../api/account-transfer.api';
import {
  TransactionAccountLiabilityApi,
  TransactionAccountLiabilityService,
  liabilityKey,
  readLiabilityKey,
} from '../api/transaction-account-liability.api';
import { depositApplyFilter } from '../deposit-filters';
import { ApplyFromComponent } from './apply-from.component';

/** As the address has it. */
interface Whose {
  client_id?: string;
  lease_id?: string;
}

/**
 * An empty page in the shape that the list expects of an answer, so that the case without a
 * contact needs no request.
 */
const nothing = { list: [], pagination: { current_page: 1, per_page: 10, count: 0, total: 0, total_pages: 1 } };

const nothingHeld = {
  title: $localize`Nothing is held`,
  description: $localize`You hold no deposit and no credit for this contact.`,
};

/** Pays open invoices of a contact with what is held for them. */
@Component({
  selector: 'deposit-apply',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AmountsPageComponent, LeaseSelectComponent, LinkDirective, ListPageModule, PicklineFormsModule, UserClientSelectComponent],
  templateUrl: './deposit-apply.component.html',
})
export class DepositApplyComponent {
  private readonly accountTransferApi = inject(AccountTransferApi);
  private readonly currencyService = inject(CurrencyService);
  private readonly liabilityApi = inject(TransactionAccountLiabilityApi);
  private readonly liabilityService = inject(TransactionAccountLiabilityService);
  private readonly notifyService = inject(NotifyService);
  private readonly transactionApi = inject(TransactionApi);

  /**
   * The cells read amounts, held and off, which are set further down in the class. That works
   * because they are functions: they must not run before all fields are there.
   */
  protected readonly list: ListPage<Transaction> = new ListPage({
    filter: depositApplyFilter,
    // Ids from the address are text and are turned into numbers here. A lease_id of "10202"
    // becomes 10202, while a missing one gives NaN and so null.
    load: ({ filter, custom }) => {
      const { client_id, lease_id } = filter as Whose;
      if (!client_id) return of(nothing);
      return this.transactionApi.getList({
        filter: {
          client_id: Number(client_id),
          item_id: Number(lease_id) || null,
          category: [TransactionCategory.Income],
          status: TransactionFilterStatus.WithBalance,
        },
        // The oldest is paid first.
        sort: ['date', 'id'],
        custom,
        fields: { transaction: ['date', 'balance', 'currency'], transaction_meta: ['account_section'], transaction_account: ['name'] },
        include: ['meta', 'account', 'account.parent'],
      });
    },
    table: {
      columns: [
        { title: $localize`ID`, text: ({ id }) => id, width: '90px', card: 'none' },
        { title: $localize`Due date`, day: ({ date }) => date, card: 'note' },
        { title: $localize`Category`, text: ({ account }) => account.parent?.name ?? account.name, card: 'title' },
        { title: $localize`Sub-category`, text: ({ account }) => account.parent && account.name, card: 'note' },
        {
          title: $localize`Apply from`,
          width: 'minmax(236px, auto)',
          cell: drawnBy(ApplyFromComponent, (invoice: Transaction) => ({
            control: this.amounts.of(invoice)?.controls.apply_from_id ?? this.off,
            name: `apply_from_${invoice.id}`,
            options: this.optionsOf(invoice),
            isLoading: this.held.isLoading() && !this.optionsOf(invoice).length,
          })),
        },
        { title: $localize`Balance`, key: 'balance', amount: ({ balance, currency }) => ({ amount: balance, currency }), card: 'note' },
        {
          title: $localize`Amount`,
          width: '176px',
          cell: drawnBy(AmountFieldComponent, (invoice: Transaction) => ({
            control: this.amounts.of(invoice)?.controls.amount ?? this.off,
            currency: invoice.currency,
            label: $localize`Amount`,
            name: `payment_amount_${invoice.id}`,
            messages: this.messages,
          })),
          card: 'corner',
        },
      ],
      link: ({ id }) => TransactionRoute.Details(id),
      key: ({ id }) => String(id),
      ticksAll: true,
    },
  });
  /**
   * The filter is declared without fields of its own, so the cast names the controls. The -? takes
   * away the optional mark, and the controls can be used without a check.
   */
  protected readonly whose = this.list.form.controls as { [Key in keyof Whose]-?: FormControl };
  protected readonly chosen = computed(() => this.list.value() as Whose);
  /**
   * One date for the whole transfer: it stands in the body beside the items, not in them.
   */
  protected readonly date = new FormControl(inject(DateFormatService).today().format(), Validators.required);

  /** What is held for the contact. */
  protected readonly held = new RemoteList<{ id: string; account: LiabilityAccount }>(
    () => {
      // The contact is read at the time of loading, which is why the constructor reloads when it
      // changes. The liability key serves as the id of an entry, and is the same key that isHeld
      // looks for later.
      const { client_id } = this.chosen();
      const accounts = client_id ? this.liabilityApi.getCategories({ client_id }, inBackground()) : Promise.resolve([]);
      return from(accounts).pipe(map((list) => ({ list: list.map((account) => ({ id: liabilityKey(account), account })) })));
    },
    () => undefined,
  );
  /**
   * Before the first answer there may be no items. An empty list stands in for them, so that
   * options and isHeld need no case for loading.
   */
  private readonly accounts = computed(() => (this.held.items() ?? []).map(({ account }) => account));
  /** For each invoice those in its currency. */
  private readonly options = computed(() => {
    // A deposit can't pay an invoice that itself asks for a deposit. For such an invoice in USD a
    // credit in USD is offered, a deposit in USD isn't; for rent in USD both are.
    const offeredFor = ({ currency, meta }: Transaction) =>
      this.accounts().filter(
        (account) => account.currency === currency && !(account.is_deposit && meta.account_section === TransactionAccountSection.Deposits),
      );
    // Found by the id of the invoice, so that drawing a cell doesn't filter the accounts again.
    // While the list has no items the map is empty, and optionsOf answers with an empty list.
    return new Map(this.list.items()?.map((invoice) => [invoice.id, this.liabilityService.transformToOptions(offeredFor(invoice))]));
  });

  /**
   * The condition given to the selection holds only for invoices with at least one account to pay
   * from.
   */
  protected readonly amounts = new TickedAmounts(new Selection(this.list, (invoice) => this.optionsOf(invoice).length > 0), (invoice) => {
    // A single account is chosen beforehand. With two or more the field starts at null, and the
    // required validator holds the row back until the user has picked one.
    const [only, ...others] = this.optionsOf(invoice);
    // The maximum is the balance that the invoice has when its group is made. It limits one row by
    // itself, while isHeld limits all rows of an account together.
    const limits = [Validators.required, Validators.min(0.01), Validators.max(invoice.balance), this.isHeld];
    return new FormGroup({
      apply_from_id: new FormControl<string | null>(others.length ? null : (only?.key ?? null), Validators.required),
      amount: new FormControl<number | null>(null, limits),
    });
  });
  /** Of the rows that aren't ticked. */
  protected readonly off = new FormControl({ value: null, disabled: true });

  /**
   * The order matters: without a contact the list and the held accounts are empty too, and the
   * later texts would mislead. While the accounts have not been loaded their length is undefined,
   * not 0, so "Nothing is held" waits for an answer. Undefined as the result means that at least
   * one row is ticked.
   */
  protected readonly missing = computed(() => {
    if (!this.chosen().client_id) return transactionDataStateI18n[TransactionDataState.NoClient];
    if (this.list.isEmpty()) return transactionDataStateI18n[TransactionDataState.NoData];
    if (this.held.items()?.length === 0) return nothingHeld;
    return this.amounts.selection.count() ? undefined : transactionDataStateI18n[TransactionDataState.NotSelected];
  });
  protected readonly messages = {
    max: $localize`More than is left to pay`,
    // The error carries the account itself, from which the text takes balance and currency: 100 in
    // USD reads "Only $100.00 is held".
    held: ({ balance, currency }: LiabilityAccount) => $localize`Only ${this.currencyService.getAmount(balance, currency)}:amount: is held`,
  };

  constructor() {
    // The first value comes through as well, so this also starts the first load. The inner
    // computed passes on a change of client_id only; another lease of the same contact doesn't
    // load the accounts again.
    toObservable(computed(() => this.chosen().client_id)).subscribe(() => void this.held.reload());
    // What one row takes is missing for the others.
    this.amounts.group.valueChanges.pipe(takeUntilDestroyed()).subscribe(() => {
      // Angular checks a control when its own value changes, but isHeld depends on the other rows
      // and on the chosen account. With 100 held and amounts of 80 and 70 both rows are wrong;
      // when the 70 becomes 20, the error at the 80 has to go as well.
      for (const { amount } of Object.values(this.amounts.group.controls).map(({ controls }) => controls)) {
        // Checking again makes the group emit once more and so calls this handler anew. The
        // comparison ends that: a control whose error already agrees with isHeld is left alone.
        if (amount.hasError('held') !== !!this.isHeld(amount)) amount.updateValueAndValidity();
      }
    });
  }

  private optionsOf({ id }: Transaction): readonly SelectOption<string>[] {
    return this.options().get(id) ?? [];
  }

  protected readonly send = async (): Promise<void> => {
    // The exclamation marks rely on a valid form: a ticked row has its group, and its account is
    // chosen. The balance goes along as the page showed it.
    const items = this.amounts.selection.rows().map((invoice) => {
      const { amount, apply_from_id } = this.amounts.of(invoice)!.getRawValue();
      return { transaction_id: Number(invoice.id), amount, balance: invoice.balance, ...readLiabilityKey(apply_from_id!) };
    });
    const body = { client_id: Number(this.chosen().client_id), date: this.date.value, items };
    try {
      await this.accountTransferApi.transfer(body, withoutBar());
    } catch (error) {
      // Another window has spent or paid some of it. An answer that was lost comes with the next try, if that sends the same.
      if (isRefused(error)) this.refresh();
      // Thrown on, so that the caller learns of the failure. The ticks are not cleared then, and
      // no success is announced.
      throw error;
    }
    // The amounts typed in belong to the balances before the payment, so the ticks go before the
    // new balances are loaded.
    this.amounts.selection.tickAll(false);
    this.notifyService.success($localize`Invoices have been paid with held money`);
    this.refresh();
  };

  /**
   * A payment lowers the invoices and the held accounts alike. Reloading just one of them would
   * leave limits that no longer fit together.
   */
  private refresh(): void {
    this.list.reload();
    void this.held.reload();
  }

  /** All rows together take no more than there is. */
  private readonly isHeld: ValidatorFn = ({ parent, value }) => {
    // A control is checked for the first time before its group takes it in. It has no parent then,
    // so no account is found and the result is null.
    const key: unknown = parent?.get('apply_from_id')?.value;
    const account = this.accounts().find((each) => liabilityKey(each) === key);
    // Rows that take from another account count as 0. With 100 held, 80 and 70 from the same
    // account make 150, and either row gets the error; 80 and 20 make exactly 100, which is
    // allowed.
    const taken = Object.values(this.amounts.group.getRawValue()).map((row) => (row.apply_from_id === key ? row.amount : 0));
    // An empty amount or 0 gives no error here, since required and min already deal with those.
    return value && account && sum(taken) > account.balance ? { held: account } : null;
  };
}
