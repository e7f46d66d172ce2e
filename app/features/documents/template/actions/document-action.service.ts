/*
 * Builds the menu entries for a document template and carries out what they start. `actionsFor`
 * and `useActionFor` only describe the entries; their `run` callbacks capture the template or its
 * id and call the methods below. Using a template first hands it to `UsedTemplateService` and then
 * navigates, so the template itself does not travel in the URL. Deleting goes through a
 * confirmation, and printing and previewing through the waiting service.
 */
import { Injectable, inject } from '@angular/core';
import { HybridRouter } from '@app/core/router/hybrid-router';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { rightsIn } from '@app/core/permissions/rights-in';
import { NoticeRoute } from '@app/features/leases/api/notice-route';
import { WaitingService } from '@app/shell/waiting/waiting.service';
import { WellDoneService } from '@app/ui/modal/well-done/well-done.service';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { DocumentRoute } from '../api/document-route';
import { type DocumentTemplate, GroupType } from '../api/document-template';
import { DocumentApi, DocumentApiConfig, printedPart } from '../api/document.api';
import { UsedTemplateService } from '../api/used-template.service';

/**
 * The section is fixed here and the action given later. Editing and deleting use it, whereas "Use"
 * asks for a right on leases.
 */
const right = rightsIn(PermissionSection.Templates);

const isNotice = ({ group }: DocumentTemplate): boolean => group?.type === GroupType.NoticeTenant;

/** What can be done with one template. */
@Injectable({ providedIn: 'root' })
export class DocumentActionService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly documentApi = inject(DocumentApi);
  private readonly isMobile = inject(MediaService).isMobile;
  private readonly router = inject(HybridRouter);
  private readonly usedTemplateService = inject(UsedTemplateService);
  private readonly waitingService = inject(WaitingService);
  private readonly wellDoneService = inject(WellDoneService);

  actionsFor(template: DocumentTemplate): Action[] {
    // Expects a saved template. The `!` checks nothing at run time, and the edit, print and delete
    // entries all depend on this id.
    const id = template.id!;
    return [
      this.useActionFor(template),
      {
        label: $localize`Edit template`,
        icon: 'ri-pencil-line',
        link: DocumentRoute.EditPersonal(id),
        // Long texts with fields want a larger screen.
        isShown: !this.isMobile(),
        right: right(PermissionAction.Edit),
        type: 'edit',
      },
      {
        label: $localize`Print`,
        icon: 'ri-printer-line',
        // Hidden for a template with an uploaded file, while the preview is offered for both
        // sorts.
        run: () => this.print(id),
        isShown: !template.uploaded_file,
        type: 'print',
      },
      { label: $localize`Preview`, icon: 'ri-eye-line', run: () => this.preview(template), type: 'preview' },
      {
        label: $localize`Delete template`,
        icon: 'ri-delete-bin-line',
        run: () => this.deleteDocument(id),
        right: right(PermissionAction.Delete),
        isDanger: true,
        type: 'delete',
      },
    ];
  }

  /** Forms of the service belong to homes of one state, or of all. */
  useActionFor(template: DocumentTemplate, state?: string): Action {
    return {
      label: $localize`Use`,
      icon: 'ri-send-plane-line',
      // `actionsFor` passes no state, so from its menu this is undefined.
      run: () => this.useTemplate(template, state),
      isShown: template.group?.type === GroupType.AgreementTenant || isNotice(template),
      right: rightsIn(PermissionSection.Leases)(PermissionAction.Edit),
      type: 'use',
    };
  }

  print(id: number): Promise<void> {
    // Only the id is sent, as in "/landlord/documents/7/print", so edits that are not saved yet
    // are not part of the request.
    return this.waitingService.print(DocumentApiConfig.PRINT(id), { params: { file_url: true } });
  }

  /** Also of what was never saved. */
  preview(template: DocumentTemplate): Promise<void> {
    // The content itself is sent and no id is needed; `printedPart` leaves out the rest, such as
    // scope and attachments.
    return this.waitingService.preview(DocumentApiConfig.PREVIEW, printedPart(template));
  }

  async useTemplate(template: DocumentTemplate, state?: string): Promise<void> {
    // Awaited so that the template is kept before the next page opens.
    await this.usedTemplateService.keep(template);
    // Only a tenant notice goes to the notice page, and without the state; everything else goes to
    // the move-in page with it as a query parameter.
    if (isNotice(template)) await this.router.navigateByUrl(NoticeRoute.Send);
    else await this.router.navigateByUrl(this.router.createUrlTree([DocumentRoute.MoveIn], { queryParams: { state } }));
  }

  /** On the page to which the user is taken next. */
  openWellDone(template: DocumentTemplate): void {
    // The modal's code is loaded on demand, and the promise is handed on without waiting for it.
    const modal = import('./document-well-done-modal.component').then((file) => file.DocumentWellDoneModalComponent);
    this.wellDoneService.openAfterNavigate(modal, { item: template });
  }

  /** False when the user has thought better of it. */
  async deleteDocument(id: number): Promise<boolean> {
    const isDeleted = await this.confirmAction.run({
      description: $localize`Are you sure you want to delete this document? This action can not be undone.`,
      btnCancelTitle: $localize`Cancel`,
      btnConfirmTitle: $localize`Confirm`,
      // Passed as a callback, so that the request is left to the confirmation and not sent while
      // these options are built.
      send: () => this.documentApi.delete(id),
    });
    // Any empty result becomes false, so callers get a real boolean.
    return !!isDeleted;
  }
}
