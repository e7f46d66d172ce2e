/*
 * Shows a small form in which the tags of a ticket are chosen, and saves the choice as the whole
 * new set. The tags at opening fill the form and are also kept for comparison, so that Submit
 * stays disabled until something differs. After a successful save the modal closes with true,
 * which tells its opener that the ticket has changed.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import type { Ticket } from '@app/features/support/api/ticket';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { isSameValue } from '@app/ui/services/is-same-value';
import { TicketDeskApi } from '../api/ticket-desk.api';
import { TicketTagApi } from '../api/ticket-tag.api';

/** The chosen tags take the place of those that it has. */
@Component({
  selector: 'ticket-add-tag-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="save" (sent)="modalRef.close(true)">
      <modal-title i18n>Add tags</modal-title>
      <modal-body>
        <div class="grid-form">
          <!-- eslint-disable no-restricted-syntax -- it says that there can be several -->
          <pickline-select
            data-test="ticket-tag"
            formControlName="tags"
            i18n-label
            i18n-placeholder
            label="Tag"
            placeholder="Choose one or more tags"
            select="multiple"
            validationField
            [options]="options()"
          />
          <!-- eslint-enable no-restricted-syntax -->
        </div>
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" i18n type="submit" [disabled]="isSame(form.value.tags, former)">Submit</button>
      </modal-footer>
    </form>
  `,
})
export class TicketAddTagModalComponent extends ModalBase<Pick<Ticket, 'id' | 'tags'>, true> {
  private readonly ticketApi = inject(TicketDeskApi);

  /**
   * A ticket without tags gives an empty list. Ids are made numbers, so that the comparison with
   * the form does not fail over 5 and its text form.
   */
  protected readonly former = (this.modalRef.data.tags ?? []).map(({ id }) => Number(id));
  /**
   * A template reaches only members of its component, so the imported function is held in a field.
   */
  protected readonly isSame = isSameValue;
  /**
   * Undefined until the list has arrived, as no initial value is given.
   */
  protected readonly options = toSignal(inject(TicketTagApi).getOptionsList());
  /**
   * An empty list counts as missing for the required validator, so the last tag cannot be taken
   * away here. Being non-nullable, the control goes back to the former tags on a reset, not to
   * null.
   */
  protected readonly form = new FormGroup({ tags: new FormControl(this.former, { nonNullable: true, validators: Validators.required }) });
  /**
   * Handed to the form as a value, so it is an arrow function that keeps its this. The ids 3 and 5
   * are sent as two objects with an id each; a former tag that is no longer chosen is simply not
   * among them.
   */
  protected readonly save = () =>
    this.ticketApi.update(this.modalRef.data.id, { tags: this.form.getRawValue().tags.map((id) => ({ id })) });
}
