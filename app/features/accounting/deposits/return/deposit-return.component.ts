import { ChangeDetectionStrategy, Component, computed, inject, signal, viewChild } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { difference } from '@app/core/model/money';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { PermissionService } from '@app/core/permissions/permission.service';
import { UserClientRole } from '@app/core/user/user-role';
import { refundCodeI18n } from '@app/features/payments/api/refund-code';
import { UserClientSelectComponent } from '@app/features/contacts/pickers/user-client-select.component';
import { LeaseSelectComponent } from '@app/features/leases/pickers/lease-select.component';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { TooltipWrapperComponent } from '@app/ui/display/tooltip/tooltip-wrapper.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalService } from '@app/ui/modal/modal.service';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { Selection } from '@app/ui/patterns/list/selection';
import { drawnBy } from '@app/ui/patterns/table/column';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { of } from 'rxjs';
import { AmountFieldComponent } from '../../shared/amounts/amount-field.component';
import { AmountsPageComponent } from '../../shared/amounts/amounts-page.component';
import { TickedAmounts } from '../../shared/amounts/ticked-amounts';
import type { LiabilityAccount } from '../../transaction/api/liability-account';
import type { Payment } from '../../transaction/api/payment';
import { paymentMethodI18n } from '../../transaction/api/payment-method-labels';
import { TransactionDataState } from '../../transaction/api/transaction-data-state';
import { TransactionRoute } from '../../transaction/api/transaction-route';
import { goesBackOnline } from '../../transaction/payments/payment.form';
import { DepositReturnApi } from '../api/deposit-return.api';
import { liabilityKey, readLiabilityKey } from '../api/transaction-account-liability.api';
import { depositReturnFilter } from '../deposit-filters';
import { TransactionAccountLiabilitySelectComponent } from '../shared/transaction-account-liability-select.component';
import { DepositReturnDataState, paymentDataStateI18n } from './payment-data-state';

/** As the address has it. */
interface Whose {
  client_id?: string;
  account_id?: string;
  lease_id?: string;
}

const nothing = { list: [], pagination: { current_page: 1, per_page: 10, count: 0, total: 0, total_pages: 1 } };

/** Gives deposits back to whoever has paid them. */
@Component({
  selector: 'deposit-return',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AmountsPageComponent,
    CurrencyFormatPipe,
    LeaseSelectComponent,
    ListPageModule,
    PicklineFormsModule,
    TooltipWrapperComponent,
    BtnDefaultDirective,
    TransactionAccountLiabilitySelectComponent,
    UserClientSelectComponent,
  ],
  templateUrl: './deposit-return.component.html',
})
export class DepositReturnComponent {
  private readonly currencyService = inject(CurrencyService);
  private readonly depositReturnApi = inject(DepositReturnApi);
  private readonly modalService = inject(ModalService);

  protected readonly tenants = { roles: [UserClientRole.Tenant] };
  protected readonly list: ListPage<Payment> = new ListPage({
    filter: depositReturnFilter,
    take: inject(MediaService).isMobile() ? 5 : 10,
    load: ({ filter, custom }) => {
      const { client_id, account_id, lease_id } = filter as Whose;
      if (!client_id || !account_id) return of(nothing);
      const asked = { client_id: Number(client_id), lease_id: Number(lease_id) || null, ...readLiabilityKey(account_id) };
      return this.depositReturnApi.getDepositPayments(asked, custom);
    },
    table: {
      columns: [
        {
          title: $localize`Payment`,
          width: '2fr',
          text: (payment) => this.methodOf(payment),
          note: (payment) => (goesBackOnline(payment) ? $localize`Can go back online` : $localize`Goes back by hand`),
          icon: ({ online }) => {
            const title = refundCodeI18n[online?.refund_refusal ?? ''];
            return title ? { icon: 'ri-information-line', title } : null;
          },
          below: { title: $localize`Date`, day: ({ date }) => date },
        },
        { title: $localize`Number`, text: ({ id }) => id, card: 'none' },
        { title: $localize`Payer`, key: 'client-name', text: ({ client }) => client?.name, card: 'none' },
        {
          title: $localize`Held`,
          key: 'balance',
          amount: ({ currency, meta }) => ({ amount: meta.balance, currency }),
          card: 'note',
        },
        {
          title: $localize`To return`,
          width: '176px',
          cell: drawnBy(AmountFieldComponent, (payment: Payment) => ({
            control: this.amounts.of(payment)?.controls.amount ?? this.off,
            currency: payment.currency,
            label: $localize`To return`,
            name: `refund_amount_${payment.id}`,
            messages: this.messages(),
          })),
          card: 'corner',
        },
      ],
      link: ({ transaction_id }) => TransactionRoute.Details(transaction_id),
      key: () => 'deposit-payment',
      ticksAll: true,
    },
  });
  protected readonly whose = this.list.form.controls as { [Key in keyof Whose]-?: FormControl };
  protected readonly chosen = computed(() => this.list.value() as Whose);
  protected readonly amounts = new TickedAmounts(new Selection(this.list), ({ meta: { balance } }: Payment) => {
    const limits = [Validators.required, Validators.min(0.01), Validators.max(balance)];
    return new FormGroup({ amount: new FormControl<number | null>(null, limits) });
  });
  /** Of the rows that aren't ticked. */
  protected readonly off = new FormControl({ value: null, disabled: true });

  private readonly accounts = signal<readonly LiabilityAccount[]>([]);
  private readonly accountSelect = viewChild(TransactionAccountLiabilitySelectComponent);
  private readonly account = computed(() => this.accounts().find((account) => liabilityKey(account) === this.chosen().account_id));
  protected readonly missing = computed(() => {
    const { client_id, account_id } = this.chosen();
    const state = !client_id
      ? TransactionDataState.NoClient
      : !account_id
        ? DepositReturnDataState.NoCategory
        : this.list.isEmpty()
          ? TransactionDataState.NoData
          : !this.amounts.selection.count() && TransactionDataState.NotSelected;
    return state ? paymentDataStateI18n[state] : undefined;
  });
  /** What stays on the account. */
  protected readonly rest = computed(() => {
    const [total] = this.amounts.totals();
    const account = this.account();
    // Fields say it where somebody types more than is held.
    const isHeld = total && account && total.amount <= account.balance;
    return isHeld && { amount: difference(account.balance, total.amount), currency: account.currency };
  });
  protected readonly messages = computed(() => ({
    max: ({ max }: { max: number }) => $localize`${this.show(max)}:amount: is held`,
  }));

  private methodOf({ method, method_details }: Payment): string {
    return [method ? paymentMethodI18n[method] : $localize`Payment`, method_details].filter(Boolean).join(', ');
  }

  /** An account whose money is spent is offered no longer. */
  protected follow(accounts: readonly LiabilityAccount[]): void {
    this.accounts.set(accounts);
    const { account_id } = this.whose;
    if (account_id.value && !this.account()) account_id.setValue(null);
  }

  /** It debits a bank of the account. */
  protected readonly mayPayOnline = inject(PermissionService).hasPermission(PermissionSection.Payments, PermissionAction.Edit);
  /** What was paid in another way can only be marked as paid. */
  protected readonly offline = computed(() => {
    const ids = this.amounts.selection.rows().flatMap((payment) => (goesBackOnline(payment) ? [] : `#${payment.id}`));
    return ids.length ? $localize`Can't go back online: ${ids.join(', ')}:payments:. Mark this as paid instead.` : undefined;
  });
  protected readonly payNow = $localize`Pay now`;
  protected readonly markAsPaid = $localize`Mark as paid`;
  private isOnline = this.mayPayOnline;

  protected async recordAsPaid(frame: { submit(): Promise<unknown> }): Promise<void> {
    this.isOnline = false;
    await frame.submit();
    this.isOnline = this.mayPayOnline;
  }

  protected readonly send = async (): Promise<void> => {
    const { isOnline } = this;
    const sources = this.amounts.selection.rows().map((payment) => ({ payment, amount: this.amounts.of(payment)!.value.amount! }));
    const modal = import('./deposit-return-modal.component').then((file) => file.DepositReturnModalComponent);
    let isReturned = false;
    const refusal = await this.modalService.ask(modal, {
      sources,
      isOnline,
      account_id: this.account()!.id,
      client_id: Number(this.chosen().client_id),
      successCallback: () => {
        isReturned = true;
        this.amounts.selection.tickAll(false);
      },
    });
    // Not before: an account that is empty by now leaves the address, and dialogs close when that changes. After a refusal too, since
    // another window has returned some of it.
    if (isReturned || refusal) this.refresh();
    if (refusal) throw refusal;
  };

  private refresh(): void {
    this.list.reload();
    void this.accountSelect()?.refresh();
  }

  private show(amount: number): string {
    return this.currencyService.getAmount(amount, this.account()?.currency);
  }
}
