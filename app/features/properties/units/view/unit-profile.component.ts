/*
 * Lays out the profile tab of a unit: its facts, its features where the unit type has them, and
 * its description and files. Everything is read from one required unit, which the template passes
 * on to the panels.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import type { Unit } from '../../api/unit';
import { UnitFieldRules } from '../../api/unit-field-rules';
import { HomePapersComponent } from '../../view/panels/home-papers.component';
import { UnitFactsComponent } from '../../view/panels/unit-facts.component';
import { UnitProfileFeaturesComponent } from '../../view/panels/unit-profile-features.component';
import { ViewSectionComponent } from '@app/ui/patterns/view/view-section.component';

@Component({
  selector: 'unit-profile',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [HomePapersComponent, UnitFactsComponent, UnitProfileFeaturesComponent, ViewSectionComponent],
  template: `
    <div class="view-sections">
      <view-section heading="Unit information" i18n-heading icon="ri-information-line">
        <unit-facts [currency]="unit().property.currency" [unit]="unit()" />
      </view-section>
      @if (hasFeatures()) {
        <unit-profile-features [unit]="unit()" />
      }
      <home-papers [description]="unit().description" [files]="unit().files" />
    </div>
  `,
})
export class UnitProfileComponent {
  readonly unit = input.required<Unit>();

  /**
   * Asks the field rules by unit type, not by content: a unit whose type allows features gets the
   * panel even when its feature list is empty.
   */
  protected readonly hasFeatures = computed(() => UnitFieldRules.checkPermission(this.unit().type, 'features'));
}
