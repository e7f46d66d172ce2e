/*
 * Supplies the purchase-specific half of a tracker form, while the TrackerForm base class fills,
 * submits and clears the fields. A purchase from the loaded data becomes form values through
 * readRecord, and the entered values go to the depreciation API through ask. It also keeps the
 * list of recovery periods in step with the purchase, so that the period in the field stays among
 * the choices.
 */
import { ChangeDetectionStrategy, Component, computed, inject, linkedSignal } from '@angular/core';
import { PropertySelectCreateDirective } from '@app/features/properties/pickers/property-select-create.directive';
import { PropertySelectComponent } from '@app/features/properties/pickers/property-select.component';
import { PicklineTooltipComponent } from '@app/ui/display/tooltip/pickline-tooltip.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { type Depreciation, type DepreciationData, recoveryPeriodOptions } from '../api/depreciation';
import { ReportDepreciationApi } from '../api/report-depreciation.api';
import { ReportGenerateSectionComponent } from '../shared/report-generate-section.component';
import { ReportSectionBodyDirective, ReportSectionTitleDirective } from '../shared/report-section-slots';
import { DepreciationTrackerForm } from './depreciation-tracker.form';
import { TrackerButtonsComponent } from './tracker-buttons.component';
import { TrackerForm } from './tracker-form';

@Component({
  selector: 'depreciation-tracker-form',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    PicklineFormsModule,
    PicklineTooltipComponent,
    PropertySelectComponent,
    PropertySelectCreateDirective,
    ReportGenerateSectionComponent,
    ReportSectionBodyDirective,
    ReportSectionTitleDirective,
    TrackerButtonsComponent,
  ],
  templateUrl: './depreciation-tracker-form.component.html',
})
export class DepreciationTrackerFormComponent extends TrackerForm<DepreciationData, Depreciation> {
  private readonly reportDepreciationApi = inject(ReportDepreciationApi);

  /** The field may go on holding those of a purchase whose property is no longer chosen. */
  private readonly further = linkedSignal<number | undefined, number | undefined>({
    // Undefined when the chosen property has no purchase.
    source: () => this.data().options.purchase?.depreciable_years_remaining,
    // Falls back to the last known number: a purchase with 20 years followed by a property without
    // one still gives 20. Before the first purchase there is nothing to fall back on, and the
    // result is undefined.
    computation: (years, previous) => years ?? previous?.value,
  });
  protected readonly periods = computed(() => recoveryPeriodOptions(this.further()));

  protected ask(entered: object) {
    return this.reportDepreciationApi.calculate(DepreciationTrackerForm.toParameters(entered));
  }

  /**
   * Null leaves the fields untouched, so what was typed survives a switch to a property without a
   * purchase. The names in values must be those of the form's controls, and the id tells the base
   * class whether this purchase was already filled in.
   */
  protected readRecord({ options: { purchase } }: DepreciationData) {
    if (!purchase) return null;
    const { id, date, depreciable_years_remaining, land_value, price } = purchase;
    return { id, values: { date, depreciable_years_remaining, land_value, price } };
  }
}
