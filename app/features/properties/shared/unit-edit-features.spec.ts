/*
 * Opens the real component with a form group and switches between the two furnishing choices, once
 * in each direction.
 */
import { FormControl, FormGroup } from '@angular/forms';
import { ChoiceGroupHarness } from '@app/ui/forms/choices/testing/choice-group.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { UnitFeature } from '../api/unit-terms';
import { UnitEditFeaturesComponent } from './unit-edit-features.component';

it('takes "Furnished" away with "Unfurnished", and the other way round', async () => {
  // Alarm belongs to neither side and has to survive both switches.
  const features = new FormControl([UnitFeature.Alarm, UnitFeature.Furnished]);
  const unitFormGroup = new FormGroup({ features, custom_features: new FormControl([]) });
  const screen = await openScreen(UnitEditFeaturesComponent, { inputs: { unitFormGroup } });
  const group = await screen.get(ChoiceGroupHarness);
  await group.choose('Unfurnished');
  expect(await group.chosen()).toEqual(['Alarm', 'Unfurnished']);
  await group.choose('Furnished');
  // Looks at the control this time, since the correction must reach the form's value and not just
  // the screen.
  expect(features.value).toEqual([UnitFeature.Alarm, UnitFeature.Furnished]);
});
