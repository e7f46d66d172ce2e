/*
 * Shows the files of a request in a panel, with a button to add more when the request allows it.
 * The canAdd signal weighs the free places and the status of the request, and add opens the modal
 * that does the upload. The modal's result is a number, used to word the success message.
 * Afterwards a reload event is sent, because the request is an input that this component cannot
 * update itself.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { LinkAddDirective } from '@app/ui/buttons/link-add.directive';
import { ActionEventService } from '@app/ui/display/menu/action-event.service';
import { FilesComponent } from '@app/ui/files/list/files.component';
import { PanelMainPlaceholderComponent } from '@app/ui/panels/panel-main-placeholder.component';
import { PanelMainBodyDirective, PanelMainComponent } from '@app/ui/panels/panel-main.component';
import { PanelMainBodyPaddingDirective } from '@app/ui/panels/panel-padding';
import { PanelPieceDirective } from '@app/ui/panels/panel-pieces';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import { pluralForm } from '@app/ui/services/text/plural-form';
import type { MaintenanceRequest } from '../../api/maintenance';
import { MaintenanceStatusPermissionService } from '../../api/maintenance-status-permission.service';
import { MaintenanceConfig } from '../../api/maintenance-terms';

@Component({
  selector: 'maintenance-view-attachments',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    FilesComponent,
    LinkAddDirective,
    PanelMainBodyDirective,
    PanelMainBodyPaddingDirective,
    PanelMainComponent,
    PanelMainPlaceholderComponent,
    PanelPieceDirective,
    PermissionTooltipDirective,
  ],
  template: `
    <panel-main data-test="attachments">
      <panel-main-header>
        <panel-main-title i18n>Attachments</panel-main-title>
        @if (canAdd()) {
          <panel-main-actions>
            <button *permissionTooltip="right" data-test="add-attachment" i18n link-add type="button" (click)="add()">Add</button>
          </panel-main-actions>
        }
      </panel-main-header>
      <panel-main-body panelMainBodyPadding>
        @if (item().files.length) {
          <files [files]="item().files" />
        } @else {
          <panel-main-placeholder i18n>No attachments added</panel-main-placeholder>
        }
      </panel-main-body>
    </panel-main>
  `,
  styles: `
    panel-main-body {
      padding-top: 0;
    }
  `,
})
export class MaintenanceViewAttachmentsComponent {
  readonly item = input.required<MaintenanceRequest>();

  private readonly dialogAction = inject(DialogActionService);
  private readonly events = inject(ActionEventService);
  private readonly maintenanceStatusPermissionService = inject(MaintenanceStatusPermissionService);
  /**
   * Checked by the directive on the button, and about the user's right to edit work orders. It is
   * separate from canAdd, which looks at the state of the request.
   */
  protected readonly right = { section: PermissionSection.Workorders, action: PermissionAction.Edit };
  protected readonly canAdd = computed(() => {
    const { files, status, video } = this.item();
    // The video does not count towards the file limit, so a request without one can still take
    // something when its files are full. With a video, at least one file slot must be free. These
    // are the same tests by which the modal shows its two fields, so keep them in step or it may
    // open with nothing to fill in.
    const hasRoom = !video || files.length < MaintenanceConfig.MAX_ATTACHMENTS;
    return hasRoom && this.maintenanceStatusPermissionService.checkPermission('edit', status);
  });

  protected async add(): Promise<void> {
    // Imported on click, so the modal's code is loaded only when needed. The promise is passed on
    // without waiting for it here.
    const dialog = import('./maintenance-add-attachment-modal.component').then((file) => file.MaintenanceAddAttachmentModalComponent);
    // The count is what the modal closed with: one file and a video make 2, a single file makes 1,
    // and the wording follows from that.
    const isDone = await this.dialogAction.run(dialog, this.item(), (count) =>
      pluralForm(count, {
        single: $localize`Attachment has been added successfully`,
        plural: $localize`Attachments have been added successfully`,
      }),
    );
    // A falsy result sends no event. After a successful one, the new files show up here once the
    // parent passes in a fresh item.
    if (isDone) this.events.action$.next({ type: 'reload' });
  }
}
