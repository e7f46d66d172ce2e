/*
 * Shows the dialog in which a request is finished, either for good or by sending it on for review.
 * Everything is read once from the data it was opened with: that picks the wording, fills the form
 * and decides whether a message can be offered. The offer needs both a thread on the request and
 * the permission to create messages. The form's value then goes to the API under the id of the
 * same request.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { PermissionService } from '@app/core/permissions/permission.service';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { MaintenanceRequest } from '../api/maintenance';
import { MaintenanceApi, type ResolvedRequest } from '../api/maintenance.api';
import { MaintenanceMaterialRowsComponent } from '../materials/maintenance-material-rows.component';
import { MaintenanceResolveUserInfoComponent, type ReportPerson } from './maintenance-resolve-user-info.component';
import { resolveForm } from './maintenance-resolve.form';

export interface ReportData {
  /** As the queries for reports ask for it. */
  request: MaintenanceRequest;
  /** By whom, or for whom, the work was done. */
  person?: ReportPerson | null;
  /** To their page. */
  link?: string | null;
  /** The landlord has the last word. */
  isForReview?: boolean;
}

/** Ends the work on a request with a report, or hands it to the landlord. */
@Component({
  selector: 'maintenance-resolve-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [MaintenanceMaterialRowsComponent, MaintenanceResolveUserInfoComponent, ModalModule, PicklineFormsModule],
  templateUrl: './maintenance-resolve-modal.component.html',
  styles: `
    h3 {
      margin-bottom: var(--space-2);
      font-size: var(--text-sm);
      font-weight: 600;
    }

    maintenance-resolve-user-info {
      display: block;
      margin-bottom: var(--space-5);
    }
  `,
})
export class MaintenanceResolveModalComponent extends ModalBase<ReportData, ResolvedRequest> {
  private readonly maintenanceApi = inject(MaintenanceApi);

  /**
   * Field initializers run from top to bottom: `request`, `texts`, `canTell` and `form` all build
   * on this one and have to stay below it.
   */
  protected readonly data = this.modalRef.data;
  protected readonly request = this.data.request;
  protected readonly texts = this.data.isForReview
    ? { title: $localize`Send this request for review`, button: $localize`Send for review` }
    : { title: $localize`Resolve this maintenance`, button: $localize`Resolve` };
  /** Nobody would read it otherwise. */
  protected readonly canTell =
    !!this.request.thread && inject(PermissionService).hasPermission(PermissionSection.Messages, PermissionAction.Create);
  protected readonly form = resolveForm(this.request);
  /**
   * An arrow function, so `this` holds when it is passed around as a value. The type of `report`
   * is derived from `form`, so a control added there reaches the API call without a second
   * declaration.
   */
  protected readonly save = (report: Entered<typeof this.form>) => this.maintenanceApi.resolve(this.request.id, report);
}
