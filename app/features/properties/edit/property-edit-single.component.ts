/*
 * Edits the one unit of a property as a section within the property's form. The unit's controls
 * come from unit_single, while currency, state and country are read from the property around it.
 * Both follow the form group given as input. On phones the extras are left out, as the summary
 * offers dialogs there instead.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { FormSectionComponent } from '@app/ui/patterns/form/form-page.component';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { PropertyEditInsuranceComponent } from '../forms/property-edit-insurance.component';
import type { PropertyFormGroup } from '../forms/property-form.model';
import { UnitEditBasicsComponent } from '../forms/unit-edit-basics.component';
import { UnitEditExtrasComponent } from '../forms/unit-edit-extras.component';
import { UnitEditFiguresComponent } from '../forms/unit-edit-figures.component';
import { unitOptions } from '../forms/unit-options';

/** The only unit of a property. */
@Component({
  selector: 'property-edit-single',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    FormSectionComponent,
    PicklineFormsModule,
    PropertyEditInsuranceComponent,
    UnitEditBasicsComponent,
    UnitEditExtrasComponent,
    UnitEditFiguresComponent,
  ],
  template: `
    @let unit = this.unit();
    <form-section heading="Unit information" i18n-heading>
      <div class="grid-form">
        <pickline-select
          class="g-col-md-8"
          i18n-label
          label="Unit type"
          validationField
          [formControl]="unit.controls.type"
          [options]="options.types"
        />
        <unit-edit-figures [currency]="property().currency" [state]="property().state" [unitFormGroup]="unit" />
        <unit-edit-basics [unitFormGroup]="unit" />
        <property-edit-insurance isSingleFamily [country]="property().country" [parentFormGroup]="unit" [state]="property().state" />
      </div>
    </form-section>
    @if (!isMobile()) {
      <unit-edit-extras [unitFormGroup]="unit" />
    }
  `,
})
export class PropertyEditSingleComponent {
  /**
   * A required input can't be read before it is bound. The fields below therefore derive from the
   * signal and don't read it while the component is constructed.
   */
  readonly propertyFormGroup = input.required<PropertyFormGroup>();

  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly options = unitOptions;
  /**
   * Follows the values of the whole property, so that a new address or currency reaches the unit's
   * fields at once.
   */
  protected readonly property = controlValueSignal(this.propertyFormGroup);
  /**
   * The insurance fields take this group as their parent too, although they depend on the
   * property's country and state.
   */
  protected readonly unit = computed(() => this.propertyFormGroup().controls.unit_single);
}
