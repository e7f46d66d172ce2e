/*
 * Asks for the name of a tag, saves it and closes the modal with the result. Whether the opener
 * passed a tag decides the rest: the title, the name to start with, and whether saving updates or
 * adds.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { TicketTagApi, type TicketTagItem } from '../api/ticket-tag.api';

/** Names a tag: a new one, or one that is there. */
@Component({
  selector: 'ticket-tag-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="save" (sent)="modalRef.close($event)">
      <modal-title>{{ title }}</modal-title>
      <modal-body>
        <div class="grid-form">
          <pickline-input data-test="tag-name-field" formControlName="name" i18n-label label="Tag" name="name" validationField />
        </div>
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" i18n type="submit">Confirm</button>
      </modal-footer>
    </form>
  `,
})
export class TicketTagModalComponent extends ModalBase<TicketTagItem | undefined, TicketTagItem> {
  private readonly ticketTagApi = inject(TicketTagApi);
  /**
   * Has to stand before the title and the form, whose initializers read it. Undefined means a new
   * tag.
   */
  private readonly tag = this.modalRef.data;

  protected readonly title = this.tag ? $localize`Edit tag` : $localize`Add tag`;
  /**
   * The former name also goes to `notInitValue`, and is undefined for a new tag. `nonNullable`
   * makes a reset return to the initial name instead of null.
   */
  protected readonly form = new FormGroup({
    name: new FormControl(this.tag?.name ?? '', {
      nonNullable: true,
      validators: [Validators.required, Validators.maxLength(50), FormValidators.notInitValue(this.tag?.name)],
    }),
  });
  /**
   * An arrow function, because the template passes it on as a value and a plain method would lose
   * `this` that way.
   */
  protected readonly save = () => {
    const body = this.form.getRawValue();
    return this.tag ? this.ticketTagApi.updateItem(this.tag.id, body) : this.ticketTagApi.addItem(body);
  };
}
