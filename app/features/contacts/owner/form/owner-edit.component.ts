import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { OwnerApi } from '../api/owner.api';
import { OwnerAddComponent } from './owner-add.component';

@Component({
  selector: 'owner-edit',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [OwnerAddComponent],
  template: '<owner-add [page]="page" />',
})
export class OwnerEditComponent {
  private readonly ownerApi = inject(OwnerApi);
  protected readonly page = new RecordPage((id) => this.ownerApi.getItem(id));
}
