/*
 * Wraps the responsibility panel in the section layout for the utilities tab, passing the required
 * unit straight through.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import type { Unit } from '../../api/unit';
import { UnitResponsibilityComponent } from '../../view/panels/unit-responsibility.component';

@Component({
  selector: 'unit-utilities',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [UnitResponsibilityComponent],
  template: `<div class="view-sections"><unit-responsibility [unit]="unit()" /></div>`,
})
export class UnitUtilitiesComponent {
  readonly unit = input.required<Unit>();
}
