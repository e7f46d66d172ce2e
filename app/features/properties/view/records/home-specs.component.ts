import { ChangeDetectionStrategy, Component, booleanAttribute, input } from '@angular/core';
import type { HomeSpecs } from '../../api/home-records';
import { HomeRecordsComponent } from './home-records.component';
import { doorKind, floorKind, paintKind } from './spec-kinds';

/** What a building or a unit is made of. */
@Component({
  selector: 'home-specs',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [HomeRecordsComponent],
  template: `
    <div class="view-sections">
      <home-records [isUnit]="isUnit()" [kind]="paintKind" [records]="specs().paints ?? []" [save]="save()" />
      <home-records [isUnit]="isUnit()" [kind]="doorKind" [records]="specs().doors ?? []" [save]="save()" />
      <home-records [isUnit]="isUnit()" [kind]="floorKind" [records]="specs().floors ?? []" [save]="save()" />
    </div>
  `,
})
export class HomeSpecsComponent {
  readonly specs = input.required<Partial<HomeSpecs>>();
  readonly isUnit = input(false, { transform: booleanAttribute });
  readonly save = input.required<(changes: object) => Promise<unknown>>();

  protected readonly paintKind = paintKind;
  protected readonly doorKind = doorKind;
  protected readonly floorKind = floorKind;
}
