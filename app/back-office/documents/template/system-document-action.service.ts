/*
 * Builds the menu of actions for a template and carries out those that are more than a link. The
 * view page takes the whole menu, while the editing pages call the preview directly with a record
 * that already holds their unsaved entries. Edit and Settings lead to routes, the preview goes
 * through the waiting service, and a deletion has to be confirmed first.
 */
import { Injectable, inject } from '@angular/core';
import { DocumentSourceType, type DocumentTemplate } from '@app/features/documents/template/api/document-template';
import { DocumentApiConfig, printedPart } from '@app/features/documents/template/api/document.api';
import { WaitingService } from '@app/shell/waiting/waiting.service';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { SystemDocumentRoute } from '../api/system-document-route';
import { SystemDocumentApi } from '../api/system-document.api';

/** What can be done with a template of the library. */
@Injectable({ providedIn: 'root' })
export class SystemDocumentActionService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly documentApi = inject(SystemDocumentApi);
  private readonly waitingService = inject(WaitingService);

  actionsFor(template: DocumentTemplate, selectedPage = 1): Action[] {
    // The template must be a saved one with its group loaded. The exclamation marks check nothing
    // at run time: without a group this line throws.
    const [id, section] = [template.id!, template.group!.section!];
    // The source decides where Edit leads: an uploaded file opened at page 3 goes to the PDF
    // editor with selectedPage 3, while a written text goes to the text editor and the page is
    // dropped.
    const isPdf = template.source_type === DocumentSourceType.UploadedFile;
    // The library is changed under the main brand alone.
    const isShown = window.company.isKS;
    return [
      {
        label: $localize`Edit`,
        icon: 'ri-pencil-line',
        link: isPdf ? SystemDocumentRoute.PdfEditor(section, id) : SystemDocumentRoute.Edit(section, id),
        queryParams: isPdf ? { selectedPage } : undefined,
        type: 'edit',
        isShown,
      },
      { label: $localize`Settings`, icon: 'ri-map-pin-line', link: SystemDocumentRoute.Settings(section, id), type: 'settings', isShown },
      { label: $localize`Preview in PDF`, icon: 'ri-eye-line', run: () => this.openInPdf(template), type: 'preview' },
      {
        label: $localize`Delete`,
        icon: 'ri-delete-bin-line',
        run: () => this.deleteDocument(id),
        isDanger: true,
        type: 'delete',
        isShown,
      },
    ];
  }

  openInPdf(template: DocumentTemplate): Promise<void> {
    return this.waitingService.preview(DocumentApiConfig.PREVIEW, printedPart(template));
  }

  /** False when the user has thought better of it. */
  async deleteDocument(id: number): Promise<boolean> {
    const isDeleted = await this.confirmAction.run({
      description: $localize`Are you sure you want to delete it?`,
      // Handed over as a function, so that building the question sends nothing yet.
      send: () => this.documentApi.delete(id),
    });
    // Whatever comes back is reduced to a boolean, so callers need not know what the request
    // answers.
    return !!isDeleted;
  }
}
