/*
 * Supplies the loan-specific half of a tracker form; the shared half, such as filling the fields,
 * submitting and clearing, lives in the TrackerForm base class. The base class calls readRecord
 * when new data arrives and patches the values it gets into the parent form. On calculation it
 * hands the raw form values to ask and emits the answer to the page.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { PropertySelectCreateDirective } from '@app/features/properties/pickers/property-select-create.directive';
import { PropertySelectComponent } from '@app/features/properties/pickers/property-select.component';
import { PicklineTooltipComponent } from '@app/ui/display/tooltip/pickline-tooltip.component';
import { DisableControlDirective } from '@app/ui/forms/guard/disable-control.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import type { Amortization, AmortizationData } from '../api/amortization';
import { ReportAmortizationApi } from '../api/report-amortization.api';
import { ReportGenerateSectionComponent } from '../shared/report-generate-section.component';
import { ReportSectionBodyDirective, ReportSectionTitleDirective } from '../shared/report-section-slots';
import { AmortizationTrackerForm } from './amortization-tracker.form';
import { TrackerButtonsComponent } from './tracker-buttons.component';
import { TrackerForm } from './tracker-form';

@Component({
  selector: 'amortization-tracker-form',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    DisableControlDirective,
    PicklineFormsModule,
    PicklineTooltipComponent,
    PropertySelectComponent,
    PropertySelectCreateDirective,
    ReportGenerateSectionComponent,
    ReportSectionBodyDirective,
    ReportSectionTitleDirective,
    TrackerButtonsComponent,
  ],
  templateUrl: './amortization-tracker-form.component.html',
})
export class AmortizationTrackerFormComponent extends TrackerForm<AmortizationData, Amortization> {
  private readonly reportAmortizationApi = inject(ReportAmortizationApi);

  /**
   * One click can lead here more than once, because calculate asks again when the fields changed
   * while the request was running.
   */
  protected ask(entered: object) {
    return this.reportAmortizationApi.calculate(AmortizationTrackerForm.toParameters(entered));
  }

  /**
   * The id only goes into the key by which the base class knows a record again, so the same loan
   * arriving twice doesn't overwrite what the user typed. The names in values have to match the
   * form's controls, since patchValue skips names it doesn't know. Without a loan the fields stay
   * as they are.
   */
  protected readRecord({ options: { loan } }: AmortizationData) {
    if (!loan) return null;
    const { id, rate, start_date, term, total_amount } = loan;
    return { id, values: { rate, start_date, term, total_amount } };
  }
}
