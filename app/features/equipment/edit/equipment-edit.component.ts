import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { EquipmentApi } from '../api/equipment.api';
import { EquipmentAddComponent } from './equipment-add.component';

@Component({
  selector: 'equipment-edit',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [EquipmentAddComponent],
  template: '<equipment-add [page]="page" />',
})
export class EquipmentEditComponent {
  private readonly equipmentApi = inject(EquipmentApi);
  protected readonly page = new RecordPage((id) => this.equipmentApi.getItem(id, { include: ['avatar', 'files', 'unit', 'property'] }));
}
