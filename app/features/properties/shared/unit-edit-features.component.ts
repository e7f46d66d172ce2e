/*
 * Lets the features of a unit be chosen in a form group of the parent, and keeps furnished and
 * unfurnished from standing together. An effect listens to the `features` control, compares each
 * new value with the one before, and writes a corrected value back where needed.
 */
import { ChangeDetectionStrategy, Component, effect, input } from '@angular/core';
import type { AbstractControl, FormGroup } from '@angular/forms';
import { ControlRadioTagComponent } from '@app/ui/forms/choices/control-radio-tag.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { TagControlGroupComponent } from '@app/ui/forms/tags/tag-control-group.component';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import { PropertyFormLimits } from '../api/property-form-limits';
import { UnitFeatureLabels } from '../api/unit-labels';
import { UnitFeature } from '../api/unit-terms';

const FURNITURE = [UnitFeature.Furnished, UnitFeature.Unfurnished];

/** A home is either, and what was chosen last holds. */
function withoutOpposite(chosen: UnitFeature[], before: UnitFeature[]): UnitFeature[] {
  // What is new tells which one was chosen last. From Alarm and Furnished to Alarm, Furnished and
  // Unfurnished, that is Unfurnished, which leaves Alarm and Unfurnished. If both are new at once,
  // Furnished wins as the first in `FURNITURE`.
  const added = FURNITURE.find((feature) => chosen.includes(feature) && !before.includes(feature));
  // Without a new one of the pair the same array goes back, and the subscriber relies on that
  // identity.
  return added ? chosen.filter((feature) => feature === added || !FURNITURE.includes(feature)) : chosen;
}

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

  constructor() {
    effect((onCleanup) => {
      const features: AbstractControl<UnitFeature[]> = this.unitFormGroup().controls['features']!;
      let before = features.value;
      const changes = features.valueChanges.subscribe((chosen) => {
        const left = withoutOpposite(chosen, before);
        // Has to come before `setValue`, which emits again at once: that inner run then finds
        // nothing new and stops. The other way round it would go on without end.
        before = left;
        if (left !== chosen) features.setValue(left);
      });
      // Runs when another form group comes in and when the component goes, so that no old control
      // stays subscribed.
      onCleanup(() => changes.unsubscribe());
    });
  }
}
