/*
 * Moves an application to another property or unit through a dialog. Saving sends the chosen unit,
 * then reads the application again together with its property and unit, and the dialog closes with
 * that record. The order matters: read any earlier, the record could still carry the old home.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { JsonApiQuery } from '@app/core/http/json-api-query';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { firstValueFrom } from 'rxjs';
import type { Application, ApplicationRecord } from '../api/application';
import { ApplicationJsonApi } from '../api/application-json.api';
import { ApplicationPropertyFormComponent } from '../forms/application-property-form.component';
import { ApplicationPropertyForm } from '../forms/application-property.form';

/**
 * Narrows the second request to the named fields and brings the related property and unit along in
 * the same response. A further field that an opener wants to read from the result has to be added
 * here.
 */
const home = new JsonApiQuery<ApplicationRecord>({
  fields: {
    application: ['property_id', 'unit_id'],
    property: ['name', 'type', 'fullAddress', 'currency'],
    units: ['name', 'bedrooms', 'bathrooms', 'price'],
  },
  include: ['property', 'unit'],
});

@Component({
  selector: 'application-property-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ApplicationPropertyFormComponent, ModalModule, PicklineFormsModule],
  template: `
    <form edits modal size="sm" [formGroup]="form" [send]="save" (sent)="modalRef.close($event)">
      <modal-title i18n>Edit property</modal-title>
      <modal-body><application-property-form [parentFormGroup]="form" /></modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="update" i18n type="submit">Update</button>
      </modal-footer>
    </form>
  `,
})
export class ApplicationPropertyModalComponent extends ModalBase<Pick<Application, 'id' | 'property_id' | 'unit_id'>, Application> {
  private readonly applicationApi = inject(ApplicationJsonApi);

  protected readonly form = new ApplicationPropertyForm(this.modalRef.data).formGroup;
  protected readonly save = async (): Promise<Application> => {
    const { id } = this.modalRef.data;
    // The property is not sent, only the unit. The assertion relies on the form being submitted
    // with a unit, which is why a missing one has to stay a validation error. getRawValue would
    // also include the unit if its control were disabled.
    await this.applicationApi.update(id, { unit: { id: this.form.getRawValue().unit_id! } });
    // Takes the first value and ends the subscription; it rejects if the stream completes without
    // one.
    return firstValueFrom(this.applicationApi.getItem(id, home));
  };
}
