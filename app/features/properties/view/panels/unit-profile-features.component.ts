/*
 * Lists the features of a home as one line separated by commas, or a placeholder when there are
 * none. One computed list supplies the text, the counter and the choice between them.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { PropertyHelper } from '../../api/property.helper';
import type { Unit } from '../../api/unit';
import { PanelMainPlaceholderComponent } from '@app/ui/panels/panel-main-placeholder.component';
import { UnitPanelViewDetailsComponent } from './unit-panel-view-details.component';

/**
 * Expects only the two feature fields, so whatever carries them will do, not just a complete unit.
 */
@Component({
  selector: 'unit-profile-features',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PanelMainPlaceholderComponent, UnitPanelViewDetailsComponent],
  template: `
    <unit-panel-view-details
      data-test="features"
      i18n-panelTitle
      panelIcon="ri-home-gear-line"
      panelTitle="Property features"
      [count]="features().length"
    >
      <ng-container slot="body">
        @if (features().length) {
          <p data-test="property-feature">{{ features().join(', ') }}</p>
        } @else {
          <panel-main-placeholder i18n>No features added</panel-main-placeholder>
        }
      </ng-container>
    </unit-panel-view-details>
  `,
})
export class UnitProfileFeaturesComponent {
  readonly unit = input.required<Pick<Unit, 'features' | 'custom_features'>>();

  /**
   * PropertyHelper makes one list out of the unit, and the template relies on getting an array
   * even when nothing is set, because it reads its length and joins it.
   */
  protected readonly features = computed(() => PropertyHelper.getFeatures(this.unit()));
}
