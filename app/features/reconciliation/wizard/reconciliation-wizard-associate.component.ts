import { ChangeDetectionStrategy, Component, effect, inject, input } from '@angular/core';
import { toObservable } from '@angular/core/rxjs-interop';
import { type FormControl, ReactiveFormsModule } from '@angular/forms';
import type { Payment, PaymentRecord } from '@app/features/accounting/transaction/api/payment';
import { PaymentApi } from '@app/features/accounting/transaction/api/payment.api';
import { UserClientSelectComponent } from '@app/features/contacts/pickers/user-client-select.component';
import { PropertyFilterElementComponent } from '@app/features/properties/pickers/property-filter-element.component';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { FilterLimitDirective } from '@app/ui/lists/filter/filter-limit.directive';
import { FilterItemStubComponent, FilterItemStubLabelDirective, FilterItemStubValueDirective } from '@app/ui/lists/filter/filter-tag';
import { FilterComponent } from '@app/ui/patterns/list/filter/filter.component';
import { FilterTemplateDirective } from '@app/ui/patterns/list/filter/filter-template.directive';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListRowsComponent } from '@app/ui/patterns/list/list-rows.component';
import { Selection } from '@app/ui/patterns/list/selection';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import { first, switchMap } from 'rxjs';
import type { Reconciliation } from '../api/reconciliation';
import { incomePaymentInclude, incomePaymentSelectionTable } from '../selection/income-payment-selection-table';
import { associateFilter } from './reconciliation-wizard-associate.filter';

/** Payments since the start of a report that belong to no bank yet. The ticked ones are the value of its control. */
@Component({
  selector: 'reconciliation-wizard-associate',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    DateFormatPipe,
    FilterComponent,
    FilterItemStubComponent,
    FilterItemStubLabelDirective,
    FilterItemStubValueDirective,
    FilterLimitDirective,
    FilterTemplateDirective,
    ListRowsComponent,
    PropertyFilterElementComponent,
    ReactiveFormsModule,
    UserClientSelectComponent,
    ValidationFieldDirective,
  ],
  template: `
    <div class="filters">
      <filter-item-stub data-test="bank">
        <filter-item-stub-label i18n>Bank account</filter-item-stub-label>
        <filter-item-stub-value>•••• {{ reconciliation().bank.last4 }}</filter-item-stub-value>
      </filter-item-stub>
      <filter-item-stub data-test="between">
        <filter-item-stub-label i18n>Between</filter-item-stub-label>
        <filter-item-stub-value i18n>{{ reconciliation().date_start | dateFormat: 'date' }} - Today</filter-item-stub-value>
      </filter-item-stub>
      <filter [list]="list">
        <ng-template filterContent="property_id" let-control>
          <property-filter-element type="multiple" [formControl]="control" />
        </ng-template>
        <ng-template filterContent="client_id" let-control>
          <user-client-select
            allowClear
            data-test="client-select"
            filterLimit
            i18n-placeholder
            placeholder="Select client"
            preselect
            validationField
            [formControl]="control"
          />
        </ng-template>
      </filter>
    </div>
    <list-rows [list]="list" [selection]="selection" [texts]="texts" />
  `,
  styles: `
    .filters {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-2);
      align-items: start;
    }

    /* From edge to edge of its panel. */
    list-rows {
      display: block;
      margin: 0 calc(-1 * var(--space-5)) calc(-1 * var(--space-5));
    }

    @media (max-width: 767.98px) {
      list-rows {
        margin: 0;
      }
    }
  `,
})
export class ReconciliationWizardAssociateComponent {
  readonly reconciliation = input.required<Reconciliation>();
  readonly payments = input.required<FormControl<number[]>>();

  private readonly paymentApi = inject(PaymentApi);
  /** The list asks before the inputs are there. */
  private readonly reconciliation$ = toObservable(this.reconciliation);

  protected readonly texts = {
    icon: 'ri-money-dollar-circle-line',
    empty: $localize`No payments to link`,
    description: $localize`All payments since the start of the report belong to a bank account.`,
    failed: $localize`The payments could not be loaded`,
  };
  protected readonly list = new ListPage<Payment, PaymentRecord>({
    filter: associateFilter,
    appends: true,
    table: incomePaymentSelectionTable(),
    load: ({ filter, sort = '-date', custom }) =>
      this.reconciliation$.pipe(
        first(),
        switchMap(({ bank, date_start }) =>
          this.paymentApi.getList({
            filter: { currency: bank.currency, bank_account_id: '', date: { gte: date_start }, ...filter },
            // Rows that are equal otherwise keep their order.
            sort: [sort, '-id'],
            custom,
            include: [...incomePaymentInclude],
          }),
        ),
      ),
  });
  protected readonly selection = new Selection(this.list);

  constructor() {
    effect(() => {
      const ids = this.selection.rows().map(({ id }) => Number(id));
      this.payments().setValue(ids);
      if (ids.length) this.payments().markAsDirty();
    });
  }
}
