/*
 * Chooses between the inspections page and a placeholder by one feature flag. The branch that is
 * not shown is not created either, so the page component does not start.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import { featureFlagSignal } from '@app/core/flags/feature-flag-signal';
import { PlaceholderNoFeatureComponent } from '@app/ui/display/placeholders/placeholder-no-feature.component';
import { InspectionListPageComponent } from './inspection-list-page.component';

/** While the feature is off, nothing is asked for. */
@Component({
  selector: 'inspection-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [InspectionListPageComponent, PlaceholderNoFeatureComponent],
  template: `
    @if (isOn()) {
      <inspection-list-page />
    } @else {
      <placeholder-no-feature />
    }
  `,
})
export class InspectionListComponent {
  /**
   * A signal read in the template, so a change of its value swaps the two branches.
   */
  protected readonly isOn = featureFlagSignal(FeatureFlagKey.Inspections);
}
