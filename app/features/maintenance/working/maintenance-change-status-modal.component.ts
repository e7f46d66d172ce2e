/*
 * Asks for a new status and leaves the saving to the function that the caller passes in. The form
 * starts at the present status, the select offers what the transition service allows from there,
 * and submitting calls the caller's function. What its promise resolves to is the result with
 * which the modal closes.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { MaintenanceRequest } from '../api/maintenance';
import { MaintenanceStatusTransitionService } from '../api/maintenance-status-transition.service';
import type { MaintenanceStatus } from '../api/maintenance-terms';

/**
 * The modal knows no id and calls no api itself, so the same dialog serves whichever way the
 * caller saves.
 */
interface StatusData {
  request: Pick<MaintenanceRequest, 'status' | 'author_id'>;
  /**
   * The result goes back to whoever opened the modal, so resolve with the status that now holds;
   * undefined closes without one.
   */
  save: (status: MaintenanceStatus) => Promise<MaintenanceStatus | undefined>;
}

/** Closes with the chosen status, or with nothing when the user has thought better of it. */
@Component({
  selector: 'maintenance-change-status-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="save" (sent)="modalRef.close($event)">
      <modal-title i18n>Change status</modal-title>
      <modal-body>
        <div class="grid-form">
          <p i18n>Here you can change the current status to another.</p>
          <pickline-select
            data-test="maintenance-status"
            formControlName="status"
            i18n-label
            label="Status"
            validationField
            [options]="options"
          />
        </div>
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="change" i18n type="submit" [disabled]="form.value.status === request.status">Change</button>
      </modal-footer>
    </form>
  `,
})
export class MaintenanceChangeStatusModalComponent extends ModalBase<StatusData, MaintenanceStatus> {
  protected readonly request = this.modalRef.data.request;
  /**
   * Worked out once from the present status and the author, so the options don't change while the
   * modal is open.
   */
  protected readonly options = inject(MaintenanceStatusTransitionService).getAllowedOptions(this.request.status, this.request.author_id);
  /**
   * Beginning at the present status keeps the Change button disabled until another one is chosen,
   * and again if the user returns to the first.
   */
  protected readonly form = new FormGroup({
    status: new FormControl(this.request.status, { nonNullable: true, validators: Validators.required }),
  });
  /**
   * Returns the caller's promise, whose value reaches modalRef.close as the event of sent. As an
   * arrow function it keeps its this when the form calls it.
   */
  protected readonly save = () => this.modalRef.data.save(this.form.getRawValue().status);
}
