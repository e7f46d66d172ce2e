import { ChangeDetectionStrategy, Component, ViewEncapsulation, input } from '@angular/core';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { rawValueSignal } from '@app/ui/forms/model/control-value-signal';
import { transMapper } from '@app/ui/services/text/trans-mapper.pipe';
import { FeeDailyType, FeeOnetimeType } from '../api/late-fee';
import { feeDailyTypeI18n, feeOnetimeTypeI18n } from '../api/late-fee-labels';
import type { LeaseWizardLateFeeForm } from './late-fee.form';

/** One kind of late fee with its amounts, in the columns of a `grid-form`. */
@Component({
  selector: 'lease-late-fee-fields',
  changeDetection: ChangeDetectionStrategy.OnPush,
  encapsulation: ViewEncapsulation.None,
  imports: [PicklineFormsModule],
  templateUrl: './lease-late-fee-fields.component.html',
  host: { class: 'grid-form' },
})
export class LeaseLateFeeFieldsComponent {
  readonly kind = input.required<'onetime' | 'daily'>();
  readonly settings = input.required<LeaseWizardLateFeeForm['formGroup']['controls']['late_fee_settings']>();
  readonly currency = input<string | null>();

  protected readonly value = rawValueSignal(this.settings);
  protected readonly FeeDailyType = FeeDailyType;
  protected readonly FeeOnetimeType = FeeOnetimeType;
  protected readonly onetimeKinds = transMapper(feeOnetimeTypeI18n);
  protected readonly dailyKinds = transMapper(feeDailyTypeI18n);
}
