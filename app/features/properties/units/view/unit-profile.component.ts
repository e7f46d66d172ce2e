import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { PanelMainBodyDirective, PanelMainComponent } from '@app/ui/panels/panel-main.component';
import { PanelMainIconDirective, PanelPieceDirective } from '@app/ui/panels/panel-pieces';
import type { Unit } from '../../api/unit';
import { UnitFieldRules } from '../../api/unit-field-rules';
import { HomePapersComponent } from '../../view/panels/home-papers.component';
import { UnitFactsComponent } from '../../view/panels/unit-facts.component';
import { UnitProfileFeaturesComponent } from '../../view/panels/unit-profile-features.component';

@Component({
  selector: 'unit-profile',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    HomePapersComponent,
    PanelMainBodyDirective,
    PanelMainComponent,
    PanelMainIconDirective,
    PanelPieceDirective,
    UnitFactsComponent,
    UnitProfileFeaturesComponent,
  ],
  template: `
    <div class="view-sections">
      <panel-main type="details">
        <panel-main-header>
          <panel-main-icon icon="ri-information-line" /><panel-main-title i18n>Unit information</panel-main-title>
        </panel-main-header>
        <panel-main-body><unit-facts [currency]="unit().property.currency" [unit]="unit()" /></panel-main-body>
      </panel-main>
      @if (hasFeatures()) {
        <unit-profile-features [unit]="unit()" />
      }
      <home-papers [description]="unit().description" [files]="unit().files" />
    </div>
  `,
})
export class UnitProfileComponent {
  readonly unit = input.required<Unit>();

  protected readonly hasFeatures = computed(() => UnitFieldRules.checkPermission(this.unit().type, 'features'));
}
