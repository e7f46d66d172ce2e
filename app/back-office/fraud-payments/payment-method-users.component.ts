/*
 * Shows the last four digits of one party's card or bank account and looks up who else has one of
 * that type with those digits. The lookup runs through a RecordPage, and `others` takes the owner
 * out of its result. The template then shows a table, a line that nobody else uses it, or, as long
 * as there is no record, the record-share element with the same page.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { PaymentSourceType } from '@app/features/payments/api/payment-source-type';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { RecordShareComponent } from '@app/ui/patterns/record/record-share.component';
import type { RowTable } from '@app/ui/patterns/table/column';
import { ColumnTableComponent } from '@app/ui/patterns/table/column-table.component';
import { UserProfileRoute } from '../users/api/user-profile-route';
import type { FraudPaymentMethod, PaymentParty } from './fraud-payment';
import { FraudPaymentApi } from './fraud-payment.api';

const methods: Record<PaymentSourceType, string> = {
  [PaymentSourceType.Card]: $localize`Card`,
  [PaymentSourceType.BankAccount]: $localize`Bank account`,
};

/** The card or bank of one party, and who else uses it. */
@Component({
  selector: 'payment-method-users',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ColumnTableComponent, RecordShareComponent],
  template: `
    <p data-test="payment-method">{{ methods[method().type] }} •••• {{ method().last_four }}</p>
    @if (others(); as others) {
      @if (others.length) {
        <p i18n>Others use one with the same last four digits:</p>
        <column-table data-test="suspicious-users" isCards [rows]="others" [table]="accounts()" />
      } @else {
        <p i18n>Nobody else uses it.</p>
      }
    } @else {
      <record-share failure="Who else uses it could not be loaded" i18n-failure isSmall [page]="page" />
    }
  `,
  styles: `
    p {
      margin-bottom: var(--space-2);
    }
  `,
})
export class PaymentMethodUsersComponent {
  readonly method = input.required<FraudPaymentMethod>();
  readonly ownerId = input.required<number>();
  readonly table = input.required<RowTable<PaymentParty>>();

  private readonly fraudPaymentApi = inject(FraudPaymentApi);

  protected readonly methods = methods;
  /**
   * The method is read inside the closure, when the load runs. A required input has no value
   * during construction, and reading it there would throw.
   */
  protected readonly page = new RecordPage({ param: null, load: () => this.fraudPaymentApi.getAuthCardLog(this.method()) });
  /**
   * Undefined without a record, which sends the template to record-share. An empty array is truthy
   * and gets to the inner check: if the list holds only the owner, the result is [] and the text
   * says that nobody else uses it.
   */
  protected readonly others = computed(() => this.page.record()?.list.filter(({ id }) => id !== this.ownerId()));
  /** Where fraud is judged. */
  protected readonly accounts = computed((): RowTable<PaymentParty> => {
    // Keeps the columns of the given table and replaces its link. A user for whom the given link
    // returns nothing stays without one, and the others lead to their account page. The given
    // table must therefore have a link, as the assertion checks nothing at run time.
    const table = this.table();
    return { ...table, link: (user) => table.link!(user) && UserProfileRoute.Account(user.role, user.id) };
  });
}
