/*
 * Lets a service pro name, change or remove the client of a request. The select starts with the
 * present client, and `save` sends the chosen id, or null if it was cleared. The modal then closes
 * with a word for what happened, so that whoever opened it can tell the two outcomes apart.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { ContactSelectCreateDirective } from '@app/features/contacts/pickers/contact-select-create.directive';
import { UserClientSelectComponent } from '@app/features/contacts/pickers/user-client-select.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { MaintenanceRequest } from '../../api/maintenance';
import { MaintenanceApi } from '../../api/maintenance.api';

@Component({
  selector: 'maintenance-view-add-client-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ContactSelectCreateDirective, ModalModule, PicklineFormsModule, UserClientSelectComponent],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="save" (sent)="modalRef.close($event)">
      <modal-title i18n>Add client</modal-title>
      <modal-body>
        <p i18n>Select a client from the list. This task is visible to you only and not shared with your client</p>
        <user-client-select
          allowClear
          contactSelectCreate
          formControlName="id"
          i18n-label
          label="Client"
          name="client.id"
          validationField
          [preselect]="false"
        />
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="add" i18n type="submit">Add</button>
      </modal-footer>
    </form>
  `,
  styles: `
    p {
      margin-bottom: var(--space-4);
    }
  `,
})
export class MaintenanceViewAddClientModalComponent extends ModalBase<MaintenanceRequest, 'added' | 'removed'> {
  private readonly maintenanceApi = inject(MaintenanceApi);

  /**
   * A missing client gives NaN, which `||` turns into null, the empty value of the select; an id
   * such as '42' becomes the number 42. There is no required rule, because an empty choice is how
   * a client is removed.
   */
  protected readonly form = new FormGroup({ id: new FormControl(Number(this.modalRef.data.client?.id) || null) });

  protected readonly save = async (): Promise<'added' | 'removed'> => {
    const { id } = this.form.getRawValue();
    // A null id is sent on purpose: leaving out `client` would not tell the server to remove it.
    await this.maintenanceApi.update(this.modalRef.data.id, { client: { id } });
    // Any chosen id counts as added, also when it replaces another client. Both results are
    // non-empty texts and therefore truthy, unlike an undefined result.
    return id ? 'added' : 'removed';
  };
}
