import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { ControlRadioTagComponent } from '@app/ui/forms/choices/control-radio-tag.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { TagControlGroupComponent } from '@app/ui/forms/tags/tag-control-group.component';
import { transMapper } from '@app/ui/services/text/trans-mapper.pipe';
import { PropertyFormLimits } from '../api/property-form-limits';
import { UnitFeatureLabels } from '../api/unit-labels';

@Component({
  selector: 'unit-edit-features',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ControlRadioTagComponent, PicklineFormsModule, TagControlGroupComponent],
  templateUrl: './unit-edit-features.component.html',
  host: { class: 'choices' },
})
export class UnitEditFeaturesComponent {
  /** With `features` and `custom_features`. */
  readonly unitFormGroup = input.required<FormGroup>();

  protected readonly features = transMapper(UnitFeatureLabels);
  protected readonly limit = PropertyFormLimits.customFeatures;
  protected readonly messages = { notIncludedIn: $localize`You have already added this feature` };
}
