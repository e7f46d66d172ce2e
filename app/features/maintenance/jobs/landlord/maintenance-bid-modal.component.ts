/*
 * Asks for a due date and a size, and creates a job for the request that was passed in as modal
 * data. The form calls `save` on submit, and the created bid arrives through `sent`, which closes
 * the modal with it. That result is what `MaintenanceBidActionService.add` receives and puts into
 * the store. The date starts from the request's own one if it hasn't passed yet.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ControlRadioPointComponent } from '@app/ui/forms/choices/control-radio-point.component';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { NamedFormats } from '@app/ui/services/dates/date-formats.options';
import { toDateTime } from '@app/ui/services/dates/date-time';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import type { MaintenanceRequest } from '../../api/maintenance';
import { maintenanceJobSizeI18n } from '../../api/maintenance-labels';
import { MaintenanceJobSize } from '../../api/maintenance-terms';
import type { MaintenanceBid } from '../api/maintenance-bid';
import { MaintenanceBidApi } from '../api/maintenance-bid.api';

/** Offers a request to the service pros nearby. */
@Component({
  selector: 'maintenance-bid-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ControlRadioPointComponent, ModalModule, PicklineFormsModule],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="save" (sent)="modalRef.close($event)">
      <modal-title i18n>Post a job</modal-title>
      <modal-body>
        <div class="grid-form">
          <p i18n>
            Service pros nearby read what is to be done and see the town, but neither the address nor who lives there. The job is offered
            for two weeks, or until you hire somebody.
          </p>
          <pickline-date-picker data-test="date" formControlName="date" i18n-label label="Due date" min="today" validationField />
          <div>
            <p class="pkl-label" id="size" i18n>How long will it take?</p>
            <control-radio-group aria-labelledby="size" data-test="size" formControlName="size" name="size" validationField>
              @for (option of sizes; track option.key) {
                <control-radio-point [attr.data-test]="option.key" [key]="option.key">{{ option.value }}</control-radio-point>
              }
            </control-radio-group>
          </div>
        </div>
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="post" i18n type="submit">Post job</button>
      </modal-footer>
    </form>
  `,
})
export class MaintenanceBidModalComponent extends ModalBase<Pick<MaintenanceRequest, 'id' | 'due'>, MaintenanceBid> {
  private readonly bidApi = inject(MaintenanceBidApi);

  protected readonly sizes = transMapper(maintenanceJobSizeI18n);
  /** As far as it lies ahead. */
  private get due(): string {
    // Can be read while the fields below are set up, because `modalRef` belongs to the base class,
    // which is constructed first.
    const { due } = this.modalRef.data;
    // Compares text, which follows the calendar as long as both sides are written year first. If
    // today is 2026-05-10, a due date of 2026-05-10 is kept, while 2026-05-09 or null gives an
    // empty field.
    return due && due >= toDateTime().format(NamedFormats.DBDateString) ? due : '';
  }

  /**
   * An empty date fails `Validators.required`, so a request without a usable due date can't be
   * posted until one is picked. The size needs no validator as it starts with a choice.
   */
  protected readonly form = new FormGroup({
    date: new FormControl(this.due, { nonNullable: true, validators: Validators.required }),
    size: new FormControl(MaintenanceJobSize.Small, { nonNullable: true }),
  });
  /**
   * An arrow function, so that `this` still holds when the template passes it on as `[send]`. The
   * names of the controls become keys of the body: request 1206 gives `{ maintenance_request: {
   * id: 1206 }, date, size }`. Renaming a control would therefore change what is sent.
   */
  protected readonly save = () => this.bidApi.create({ maintenance_request: { id: this.modalRef.data.id }, ...this.form.getRawValue() });
}
