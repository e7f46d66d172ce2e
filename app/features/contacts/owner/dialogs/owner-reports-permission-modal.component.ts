/*
 * Lets the user switch an owner's reports on and off in a dialog. The list `ownerReports` drives
 * both the controls and the drawn switches, while the opener's data supplies the first values and
 * the owner's id. Submitting goes through `save`, and the dialog closes with `true` once that is
 * sent.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { FormModel } from '@app/ui/forms/model/form-model';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { ownerReportI18n } from '../api/owner-labels';
import { type OwnerReportsPermission, ownerReports } from '../api/owner-reports-permission';
import { OwnerViewApi } from '../api/owner-view.api';

export interface OwnerReportsData {
  ownerId: number | string;
  permission: OwnerReportsPermission;
}

/**
 * One boolean control for each key in `ownerReports`, starting at the given permission.
 */
class OwnerReportsPermissionForm extends FormModel {
  override readonly formGroup;

  constructor(permission: OwnerReportsPermission) {
    super();
    // Being non-nullable, a control that is reset goes back to the permission it started with and
    // not to null.
    const controls = ownerReports.map((key) => [key, new FormControl(permission[key], { nonNullable: true })]);
    // `Object.fromEntries` loses the key names, so the cast puts them back. It holds as long as
    // `ownerReports` lists each key of the permission type.
    this.formGroup = new FormGroup(Object.fromEntries(controls) as Record<keyof OwnerReportsPermission, FormControl<boolean>>);
  }
}

/** Which reports an owner may see. */
@Component({
  selector: 'owner-reports-permission-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule],
  template: `
    <form edits modal size="sm" [formGroup]="form" [send]="save" (sent)="modalRef.close(true)">
      <modal-title i18n>Report permissions</modal-title>
      <modal-body>
        <p i18n>This owner can see the reports that are switched on.</p>
        @for (report of reports; track report.key) {
          <pickline-switch [attr.data-test]="report.key" [formControlName]="report.key">{{ report.label }}</pickline-switch>
        }
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" i18n type="submit">Save</button>
      </modal-footer>
    </form>
  `,
  styles: `
    p {
      margin-bottom: var(--space-4);
    }

    pickline-switch {
      display: block;
      margin-top: var(--space-3);
    }
  `,
})
export class OwnerReportsPermissionModalComponent extends ModalBase<OwnerReportsData, true> {
  private readonly ownerViewApi = inject(OwnerViewApi);

  /**
   * Made from the same keys as the controls, so that each `formControlName` in the template finds
   * its control.
   */
  protected readonly reports = ownerReports.map((key) => ({ key, label: ownerReportI18n[key] }));
  protected readonly form = new OwnerReportsPermissionForm(this.modalRef.data.permission).formGroup;
  /**
   * Sends what the form frame hands over, not the value of the whole form.
   */
  protected readonly save = (changes: Entered<typeof this.form>) =>
    this.ownerViewApi.updateReportsPermission(this.modalRef.data.ownerId, changes);
}
