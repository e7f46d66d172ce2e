import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { PropertyKeyApi } from '../../api/property-key.api';
import { PropertyKeyAddComponent } from './property-key-add.component';

@Component({
  selector: 'property-key-edit',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PropertyKeyAddComponent],
  template: '<property-key-add [page]="page" />',
})
export class PropertyKeyEditComponent {
  private readonly propertyKeyApi = inject(PropertyKeyApi);
  protected readonly page = new RecordPage((id) => this.propertyKeyApi.getItem(id, { include: ['avatar', 'unit', 'property'] }));
}
