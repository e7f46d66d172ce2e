import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { from } from 'rxjs';
import { ProfessionalContactApi } from '../api/professional-contact.api';
import { ContactAddComponent } from './contact-add.component';

@Component({
  selector: 'contact-edit',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ContactAddComponent],
  template: '<contact-add [page]="page" />',
})
export class ContactEditComponent {
  private readonly professionalContactApi = inject(ProfessionalContactApi);
  protected readonly page = new RecordPage((id) => from(this.professionalContactApi.getItem(id)));
}
