/*
 * Lets staff choose who is responsible for a ticket and sends the choice through TicketDeskApi.
 * The present assignee is kept in `former`, which both fills the form and disables the submit
 * button until somebody else is chosen. When the choice has been sent, the modal closes with
 * `true`.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { TicketPermission } from '../../shell/api/staff-permissions';
import { TicketDeskApi } from '../api/ticket-desk.api';
import { DeskUserSelectComponent } from '../pickers/desk-user-select.component';

/** Who looks after a ticket. */
@Component({
  selector: 'ticket-assignee-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [DeskUserSelectComponent, ModalModule, PicklineFormsModule],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="save" (sent)="modalRef.close(true)">
      <modal-title i18n>Assign the ticket</modal-title>
      <modal-body>
        <div class="grid-form">
          <p i18n>Whoever looks after it answers the user.</p>
          <desk-user-select
            data-test="assignee"
            formControlName="support_id"
            i18n-label
            label="Assignee"
            validationField
            [filter]="staff"
          />
        </div>
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" i18n type="submit" [disabled]="form.value.support_id === former">Assign</button>
      </modal-footer>
    </form>
  `,
})
export class TicketAssigneeModalComponent extends ModalBase<{ ticketId: string; receiverId: string; supportId?: string }, true> {
  private readonly ticketApi = inject(TicketDeskApi);

  /**
   * The data has the id as a string and the form holds numbers, so '17' becomes 17. Without that
   * the strict comparison in the template would take 17 for a change from '17'. No assignee gives
   * null.
   */
  protected readonly former = this.modalRef.data.supportId ? Number(this.modalRef.data.supportId) : null;
  /**
   * Narrows the choice to roles that may manage tickets, and hands on the receiver's id for the
   * select to filter by.
   */
  protected readonly staff = { roles: TicketPermission.rolesThat('manage'), may_take_over_from: this.modalRef.data.receiverId };
  /**
   * An unassigned ticket starts with null, which equals `former` and also fails the required
   * validator.
   */
  protected readonly form = new FormGroup({ support_id: new FormControl(this.former, Validators.required) });
  /**
   * The `!` rests on the required validator, for which null is no valid value.
   */
  protected readonly save = () => this.ticketApi.updateAssignee(this.modalRef.data.ticketId, this.form.value.support_id!);
}
