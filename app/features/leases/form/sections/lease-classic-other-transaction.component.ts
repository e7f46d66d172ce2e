import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { hasDueDay } from '@app/features/accounting/recurring/api/recurrence-dates';
import { TransactionAccountSection } from '@app/features/accounting/transaction/api/transaction-account';
import { TransactionAccountSelectComponent } from '@app/features/accounting/transaction/shared/transaction-account-select.component';
import { PicklineInputStubComponent } from '@app/ui/forms/controls/pickline-input-stub.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { FormListComponent, FormListItemDirective } from '@app/ui/patterns/form/form-list.component';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import { recurrenceFrequencyLabels } from '@app/ui/services/dates/recurrence-frequency.options';
import { transMapper } from '@app/ui/services/text/trans-mapper.pipe';
import { LeaseConfig } from '../../api/lease-config';
import { LeaseOptionService } from '../../api/lease-option.service';
import type { LeaseTenant } from '../../api/lease-write';
import { LeaseWizardSplitListComponent } from '../../shared/lease-wizard-split-list.component';
import { setAccount } from '../models/charge';
import type { LeaseClassicTransactionForm } from '../models/lease-classic-transaction.form';

/** What is charged beside rent and deposits, once or again and again. */
@Component({
  selector: 'lease-classic-other-transaction',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    DateFormatPipe,
    FormListComponent,
    FormListItemDirective,
    LeaseWizardSplitListComponent,
    PicklineFormsModule,
    PicklineInputStubComponent,
    TransactionAccountSelectComponent,
  ],
  templateUrl: './lease-classic-other-transaction.component.html',
  styleUrl: './charge-section.css',
})
export class LeaseClassicOtherTransactionComponent {
  readonly clients = input.required<readonly LeaseTenant[]>();
  readonly currency = input.required<string>();
  readonly parentForm = input.required<LeaseClassicTransactionForm>();

  protected readonly charges = computed(() => this.parentForm().formGroup.controls.additional);
  protected readonly most = LeaseConfig.TRANSACTIONS_LIMIT;
  protected readonly accounts = { section: TransactionAccountSection.PropertyIncome };
  protected readonly periods = [{ key: 0, value: $localize`One-time` }, ...transMapper(recurrenceFrequencyLabels)];
  protected readonly days = inject(LeaseOptionService).dueDayOptions;
  protected readonly hasDueDay = hasDueDay;
  protected readonly setAccount = setAccount;
}
