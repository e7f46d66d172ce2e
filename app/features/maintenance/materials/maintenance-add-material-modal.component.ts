/*
 * Lets the user type new materials for an existing request and sends them. Submitting runs `save`,
 * whose result comes back through `sent` and closes the modal, so the opener receives the server's
 * full list together with the number of rows sent. Cancelling closes it without calling `save`.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { MaintenanceForm, MaintenanceRequest } from '../api/maintenance';
import { MaintenanceConfig } from '../api/maintenance-terms';
import { MaintenanceApi } from '../api/maintenance.api';
import { MaintenanceMaterialRowsComponent } from './maintenance-material-rows.component';
import { materialRows } from './maintenance-material.form';

export interface MaterialData {
  /**
   * The id says where to send the rows; the present materials are used only to count how much room
   * is left.
   */
  item: Pick<MaintenanceRequest, 'id' | 'materials'>;
  description: string;
}

/** Closes with all materials of the request, and how many of them are new. */
@Component({
  selector: 'maintenance-add-material-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [MaintenanceMaterialRowsComponent, ModalModule, PicklineFormsModule],
  template: `
    <form modal [formGroup]="form" [send]="save" (sent)="modalRef.close($event)">
      <modal-title i18n>Add materials</modal-title>
      <modal-body>
        <p>{{ data.description }}</p>
        <maintenance-material-rows [least]="1" [most]="left" [rows]="form.controls.materials" />
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="add" i18n type="submit">Add</button>
      </modal-footer>
    </form>
  `,
})
export class MaintenanceAddMaterialModalComponent extends ModalBase<
  MaterialData,
  { materials: MaintenanceRequest['materials']; added: number }
> {
  private readonly maintenanceApi = inject(MaintenanceApi);

  protected readonly data = this.modalRef.data;
  /**
   * With a limit of 10 and 8 materials present, 2 rows may be typed. `data` has to be set first,
   * as fields are initialised in order.
   */
  protected readonly left = MaintenanceConfig.MAX_MATERIALS - this.data.item.materials.length;
  /**
   * An empty object gives one starting row with the defaults of the form, a blank name and
   * quantity 1.
   */
  protected readonly form = new FormGroup({ materials: materialRows([{}]) });
  /**
   * An arrow function, because the template passes it on as a value and `this` must still be the
   * modal.
   */
  protected readonly save = async () => {
    const rows = this.form.getRawValue().materials as MaintenanceForm['materials'];
    const { materials } = await this.maintenanceApi.addMaterials(this.data.item.id, rows);
    // `added` counts the rows sent, while `materials` also holds those that were there before.
    return { materials, added: rows.length };
  };
}
