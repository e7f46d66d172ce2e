/*
 * Collects an owner and at least two quotes in a modal and posts them as one approval. The data
 * from the opener fills the choice of owners and the currency, and `form-list` draws one row for
 * each group in `bids`. Submitting runs `save`, and what the form then emits as `sent` closes the
 * modal and becomes its result.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { UploadFileComponent } from '@app/ui/files/fields/upload-file.component';
import type { SelectOption } from '@app/ui/forms/options/select-option';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { FormListComponent, FormListItemDirective } from '@app/ui/patterns/form/form-list.component';
import { FileOther } from '@app/ui/services/media/file-other';
import { type MaintenanceApproval, MaintenanceApprovalApi } from './api/maintenance-approval.api';
import { MaintenanceApprovalForm } from './maintenance-approval.form';

/**
 * What the opener has to hand over, as the modal loads none of it. With an empty `owners` the
 * required choice cannot be made and the form stays invalid.
 */
export interface ApprovalRequestData {
  /** Of the request. */
  id: number | string;
  /** Those of the property who are connected. */
  owners: SelectOption<number>[];
  /** Of the property, for whoever may see that. */
  currency?: string;
}

/** Asks an owner to choose between quotes. */
@Component({
  selector: 'maintenance-approval-request-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FormListComponent, FormListItemDirective, ModalModule, PicklineFormsModule, UploadFileComponent],
  template: `
    <form modal [formGroup]="form" [send]="save" (sent)="modalRef.close($event)">
      <modal-title i18n>Request approval</modal-title>
      <modal-body>
        <div class="grid-form">
          <p i18n>The owner sees this request with all quotes, and approves one of them or declines them all.</p>
          <pickline-select data-test="owner" formControlName="owner_id" i18n-label label="Owner" validationField [options]="data.owners" />
        </div>
        <form-list addText="Add quote" i18n-addText i18n-name name="Quote" test="bid" [least]="fewest">
          <ng-template let-index="index" let-bid [formListItem]="form.controls.bids">
            <div class="grid-form" [attr.data-test]="index + 1 + '-bid'" [formGroup]="bid">
              <pickline-amount
                class="g-col-md-12"
                data-test="amount"
                formControlName="amount"
                i18n-label
                label="Amount"
                placeholder="0.00"
                validationField
                [currency]="data.currency"
              />
              <upload-file
                class="g-col-md-12"
                formControlName="file"
                i18n-label
                label="File"
                uploaderType="small"
                validationField
                [fileType]="fileType"
              >
                <ng-template #description i18n>What the quote says</ng-template>
              </upload-file>
            </div>
          </ng-template>
        </form-list>
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="send" i18n type="submit">Send</button>
      </modal-footer>
    </form>
  `,
  styles: `
    form-list {
      margin-top: var(--space-5);
    }
  `,
})
export class MaintenanceApprovalRequestModalComponent extends ModalBase<ApprovalRequestData, MaintenanceApproval> {
  private readonly maintenanceApprovalApi = inject(MaintenanceApprovalApi);

  /**
   * Has to stand above `form`, whose initializer reads `this.data`; fields are set in the order
   * they are written.
   */
  protected readonly data = this.modalRef.data;
  protected readonly fileType = FileOther.WorkOrderApprovalBids;
  /**
   * The same constant decides how many rows the form starts with, so the list's minimum and the
   * starting rows agree.
   */
  protected readonly fewest = MaintenanceApprovalForm.FEWEST_BIDS;
  protected readonly form = new MaintenanceApprovalForm(this.data.owners).formGroup;

  /**
   * An arrow function because the template passes it on as a value through `[send]`, and `this`
   * must stay bound to the modal.
   */
  protected readonly save = () => {
    // The raw value is needed: a single owner sits in a disabled control, which `value` leaves
    // out, and the body would then have no `owner_id`.
    const { bids, owner_id } = this.form.getRawValue();
    // The id may be a string, so '1206' is sent as 1206. The `!` leans on the form: an enabled
    // owner control is required, and a disabled one already holds the only owner's key. This holds
    // for a valid form, not for one that is still incomplete.
    return this.maintenanceApprovalApi.create({ maintenance_request_id: Number(this.data.id), owner_id: owner_id!, bids });
  };
}
