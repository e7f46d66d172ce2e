/*
 * Asks which member of staff shall take a dispute and saves the choice. The form starts with the
 * present assignee from the dialog's data, the modal form sends it through save, and once it is
 * sent the dialog closes with true.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { DisputeAssigneePermission } from '../../shell/api/staff-permissions';
import { DeskUserSelectComponent } from '../../support/pickers/desk-user-select.component';
import { DisputeApi } from '../api/dispute.api';

@Component({
  selector: 'dispute-assignee-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [DeskUserSelectComponent, ModalModule, PicklineFormsModule],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="save" (sent)="modalRef.close(true)">
      <modal-title i18n>Assign</modal-title>
      <modal-body>
        <desk-user-select formControlName="assignee_id" i18n-label label="Assignee" validationField [filter]="staff" />
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" i18n type="submit">Assign</button>
      </modal-footer>
    </form>
  `,
})
export class DisputeAssigneeModalComponent extends ModalBase<{ id: string; assignee_id: number | null; user_id: string }, true> {
  private readonly disputeApi = inject(DisputeApi);

  /**
   * Limits the picker to roles that may manage disputes, and names the landlord as the user to
   * take over from. Reading modalRef in a field works because the base class is set up first.
   */
  protected readonly staff = {
    roles: DisputeAssigneePermission.rolesThat('manage'),
    may_take_over_from: this.modalRef.data.user_id,
  };
  protected readonly form = new FormGroup({ assignee_id: new FormControl(this.modalRef.data.assignee_id, Validators.required) });
  /**
   * The assertion relies on the required check: save must not run while the control holds null.
   */
  protected readonly save = () => this.disputeApi.update(this.modalRef.data.id, { assignee_id: this.form.getRawValue().assignee_id! });
}
