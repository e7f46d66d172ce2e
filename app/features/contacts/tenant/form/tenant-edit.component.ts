import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { from } from 'rxjs';
import { TenantApi } from '../api/tenant.api';
import { TenantAddComponent } from './tenant-add.component';

@Component({
  selector: 'tenant-edit',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [TenantAddComponent],
  template: '<tenant-add [page]="page" />',
})
export class TenantEditComponent {
  private readonly tenantApi = inject(TenantApi);
  protected readonly page = new RecordPage((id) => from(this.tenantApi.getItemForEdit(id)));
}
