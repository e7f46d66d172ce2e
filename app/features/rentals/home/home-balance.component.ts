import { ChangeDetectionStrategy, Component, computed, inject, input, output } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { totalsOf } from '@app/core/model/money';
import type { Transaction } from '@app/features/accounting/transaction/api/transaction';
import type { RentalBalance } from '@app/features/leases/api/rental';
import { RentalApi } from '@app/features/leases/api/rental.api';
import { PayOnlineService } from '@app/features/payments/api/pay-online.service';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { catchError, of, switchMap } from 'rxjs';
import { RentalRoute, RentalViewTab } from '../api/rental-route';

/** What the tenant owes and has with their landlords, and the way to pay it. */
@Component({
  selector: 'home-balance',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDirective, CurrencyFormatPipe, LinkDirective, RouterLinkDirective],
  template: `
    <h2 i18n>Outstanding</h2>
    <strong class="owed" data-test="outstanding">
      @if (balances() === undefined) {
        <span class="skeleton-animation"></span>
      } @else if (balances(); as told) {
        {{ told.outstanding.total | currencyFormat: told.outstanding.currency }}
      } @else {
        —
      }
    </strong>
    @let action = payment();
    @if (action?.isShown) {
      <button
        btn
        class="pay"
        data-test="pay-online"
        i18n
        icon="ri-bank-card-line"
        type="button"
        [disabled]="!!action?.refusal"
        (click)="payOnline()"
      >
        Pay online
      </button>
      <small>
        @if (action?.refusal; as reason) {
          {{ reason }}
        } @else {
          @for (total of payable(); track total.currency) {
            <ng-container i18n>{{ total.amount | currencyFormat: total.currency }} can be paid online</ng-container>
          }
        }
      </small>
    }
    @if (lease(); as id) {
      <a link data-test="auto-pay" i18n [queryParams]="{ tab: Tab.Transaction }" [routerLink]="toLease(id)">Auto pay</a>
    }
    <dl>
      @for (figure of figures; track figure.key) {
        <div>
          <dt>{{ figure.label }}</dt>
          <dd [attr.data-test]="figure.key">
            @if (balances() === undefined) {
              <span class="skeleton-animation"></span>
            } @else if (balances()?.[figure.key]; as held) {
              {{ held.total | currencyFormat: held.currency }}
            } @else {
              —
            }
          </dd>
        </div>
      }
    </dl>
  `,
  styleUrl: './home-balance.component.css',
  host: { '[attr.aria-busy]': 'balances() === undefined' },
})
export class HomeBalanceComponent {
  /** Those that are open. Nothing until they are loaded. */
  readonly transactions = input<readonly Transaction[]>();
  /** Where it is clear whose rent can be paid by itself. */
  readonly lease = input<string>();
  readonly payOnlineResult = output();

  private readonly payOnlineService = inject(PayOnlineService);
  private readonly rentalApi = inject(RentalApi);

  protected readonly Tab = RentalViewTab;
  protected readonly toLease = RentalRoute.View;
  protected readonly figures: readonly { key: keyof RentalBalance['balances']; label: string }[] = [
    { key: 'deposits', label: $localize`Deposits` },
    { key: 'credits', label: $localize`Credits` },
  ];
  /** Anew with the invoices. Null when they could not be read. */
  protected readonly balances = toSignal(
    toObservable(this.transactions).pipe(
      switchMap(() => this.rentalApi.getBalance().pipe(catchError(() => of(null)))),
      switchMap((answer) => of(answer && answer.balances)),
    ),
  );
  protected readonly payment = computed(() => {
    const transactions = this.transactions();
    return transactions && this.payOnlineService.actionFor(transactions);
  });
  protected readonly payable = computed(() =>
    totalsOf(this.payOnlineService.payableOf(this.transactions() ?? []), ({ balance }) => balance),
  );

  protected async payOnline(): Promise<void> {
    if (await this.payment()?.run?.()) this.payOnlineResult.emit();
  }
}
