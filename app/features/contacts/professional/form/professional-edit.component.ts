import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { from } from 'rxjs';
import { ProfessionalApi } from '../api/professional.api';
import { ProfessionalAddComponent } from './professional-add.component';

@Component({
  selector: 'professional-edit',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ProfessionalAddComponent],
  template: '<professional-add [page]="page" />',
})
export class ProfessionalEditComponent {
  private readonly professionalApi = inject(ProfessionalApi);
  protected readonly page = new RecordPage((id) => from(this.professionalApi.getItem(id)));
}
