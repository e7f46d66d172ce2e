import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { PropertyRoute } from '../../api/property-route';
import { UnitApi } from '../../api/unit.api';
import { onlyUnitsElsewhere } from '../only-units-elsewhere';
import { UnitAddComponent } from './unit-add.component';

@Component({
  selector: 'unit-edit',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [UnitAddComponent],
  template: '<unit-add [page]="page" />',
})
export class UnitEditComponent {
  private readonly unitApi = inject(UnitApi);
  private readonly toProperty = onlyUnitsElsewhere((id) => PropertyRoute.Edit(id));

  protected readonly page = new RecordPage((id) =>
    this.unitApi.getItem(id, { include: ['avatar', 'gallery', 'files', 'property'] }).pipe(this.toProperty),
  );
}
