/*
 * Shows a form with one field, the link of a ticket, and stores it through TicketDeskApi. The
 * field starts with the link from the modal's data. On submit the form runs `save`, and once that
 * has been sent the modal closes with `true`.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import type { Ticket } from '@app/features/support/api/ticket';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { TicketDeskApi } from '../api/ticket-desk.api';

/** Where developers work on what the ticket is about. */
@Component({
  selector: 'ticket-add-task-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="save" (sent)="modalRef.close(true)">
      <modal-title i18n>Add Jira task</modal-title>
      <modal-body>
        <div class="grid-form">
          <pickline-input
            data-test="add-task-field"
            formControlName="jira_link"
            i18n-label
            i18n-placeholder
            label="Link"
            name="jira_link"
            placeholder="Put Jira link here"
            validationField
          />
        </div>
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" i18n type="submit">Submit</button>
      </modal-footer>
    </form>
  `,
})
export class TicketAddTaskModalComponent extends ModalBase<Partial<Pick<Ticket, 'jira_link'>> & Pick<Ticket, 'id'>, true> {
  private readonly ticketApi = inject(TicketDeskApi);

  /**
   * A ticket without a link gives null or undefined, which `?? ''` turns into an empty text for
   * the non-nullable control. The required validator rejects that text, so a link can't be emptied
   * here; `deleteJiraLink` in TicketDeskActionService does that.
   */
  protected readonly form = new FormGroup({
    jira_link: new FormControl(this.modalRef.data.jira_link ?? '', {
      nonNullable: true,
      validators: [Validators.required, FormValidators.url],
    }),
  });
  /**
   * An arrow function, as the template hands it to `send` and `this` must survive that. The raw
   * value already has the shape of the body, `{ jira_link }`.
   */
  protected readonly save = () => this.ticketApi.update(this.modalRef.data.id, this.form.getRawValue());
}
