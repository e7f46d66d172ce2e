import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { PropertyApi } from '../api/property.api';
import { PropertyAddComponent } from './property-add.component';

@Component({
  selector: 'property-edit',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PropertyAddComponent],
  template: '<property-add [page]="page" />',
})
export class PropertyEditComponent {
  private readonly propertyApi = inject(PropertyApi);
  protected readonly page = new RecordPage((id) =>
    this.propertyApi.getItem(id, { include: ['avatar', 'files', 'gallery', 'meta', 'unitSingle'] }),
  );
}
