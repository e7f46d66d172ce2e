/*
 * Stacks the keys, paints, doors and floors of one building or unit. Lists absent from the specs
 * are passed on as empty ones, and a set unitId in the place marks the records as those of a unit.
 * Record changes go up through save, while the keys section handles its own actions and asks for
 * reload afterwards.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import type { HomeSpecs } from '../../api/home-records';
import type { PropertyKey } from '../../api/property-key';
import type { KeyPlace } from '../../keys/dialogs/unit-assign-key-modal.component';
import { HomeRecordsComponent } from './home-records.component';
import { PropertyUnitSpecsKeysComponent } from './property-unit-specs-keys.component';
import { doorKind, floorKind, paintKind } from './spec-kinds';

/** What a building or a unit is made of. */
@Component({
  selector: 'home-specs',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [HomeRecordsComponent, PropertyUnitSpecsKeysComponent],
  template: `
    <div class="view-sections">
      <property-unit-specs-keys [keys]="specs().keys ?? []" [place]="place()" [reload]="reload()" />
      <home-records [isUnit]="!!place().unitId" [kind]="paintKind" [records]="specs().paints ?? []" [save]="save()" />
      <home-records [isUnit]="!!place().unitId" [kind]="doorKind" [records]="specs().doors ?? []" [save]="save()" />
      <home-records [isUnit]="!!place().unitId" [kind]="floorKind" [records]="specs().floors ?? []" [save]="save()" />
    </div>
  `,
})
export class HomeSpecsComponent {
  readonly specs = input.required<Partial<HomeSpecs> & { keys?: PropertyKey[] }>();
  readonly place = input.required<KeyPlace>();
  readonly save = input.required<(changes: object) => Promise<unknown>>();
  readonly reload = input.required<() => Promise<unknown>>();

  /**
   * Held as members because a template can't reach imported constants. None of the three kinds
   * formats an amount, so no currency is passed on.
   */
  protected readonly paintKind = paintKind;
  protected readonly doorKind = doorKind;
  protected readonly floorKind = floorKind;
}
