/*
 * Loads the paints, doors, floors and keys of a unit apart from the unit itself and lets them be
 * edited. Until `specs` is filled the template shows the shared record page; after that it shows
 * the editor.
 */
import { ChangeDetectionStrategy, Component, inject, input, signal } from '@angular/core';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { RecordShareComponent } from '@app/ui/patterns/record/record-share.component';
import { firstValueFrom, tap } from 'rxjs';
import type { Unit } from '../../api/unit';
import { UnitApi } from '../../api/unit.api';
import { HomeSpecsComponent } from '../../view/records/home-specs.component';

@Component({
  selector: 'unit-specs',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [HomeSpecsComponent, RecordShareComponent],
  template: `
    @if (specs(); as specs) {
      <home-specs [place]="{ propertyId: unit().property.id, unitId: unit().id }" [reload]="reload" [save]="save" [specs]="specs" />
    } @else {
      <record-share [page]="page" />
    }
  `,
})
export class UnitSpecsComponent {
  readonly unit = input.required<Unit>();

  private readonly unitApi = inject(UnitApi);
  protected readonly specs = signal<Unit | undefined>(undefined);
  /**
   * Every load, first or repeated, goes through here and writes to `specs`, which is what switches
   * the template.
   */
  private readonly load = (id: string) =>
    this.unitApi
      .getItem(id, { fields: { units: ['paints', 'doors', 'floors'], property_key: ['keyname', 'type'] }, include: ['keys'] })
      .pipe(tap((unit) => this.specs.set(unit)));
  /**
   * Must stay below `load` and `specs`, as field initializers run in order and both are read at
   * once.
   */
  protected readonly page = new RecordPage({ load: this.load, held: this.specs });
  protected readonly reload = () => firstValueFrom(this.load(this.unit().id));
  /**
   * If the update fails, the reload is skipped and the error reaches the caller, with `specs` left
   * as it was.
   */
  protected readonly save = async (changes: object) => {
    await this.unitApi.updateSpecs(this.unit().id, changes);
    // New records have got their ids.
    await this.reload();
  };
}
