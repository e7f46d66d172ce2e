/*
 * Carries out what a user does to the records and the signature of an inspection. The dialogs for
 * records, photos and the closing message are loaded by dynamic import when they are asked for.
 * The record methods turn the dialog's answer into a boolean and reload nothing themselves, so the
 * caller has to refresh its page. Signing has three outcomes, and only a success leads on to the
 * closing message and the list.
 */
import { HttpErrorResponse, HttpStatusCode } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { HybridRouter } from '@app/core/router/hybrid-router';
import { ESignatureActionService } from '@app/features/documents/signature/api/e-signature-action.service';
import { ESignatureConsentText } from '@app/features/documents/signature/api/e-signature-consent-text';
import { InfoType } from '@app/ui/display/info-type.options';
import { ModalService } from '@app/ui/modal/modal.service';
import { WellDoneService } from '@app/ui/modal/well-done/well-done.service';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { deleteAction, editAction } from '@app/ui/patterns/actions/common-actions';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import type { InspectionElement, InspectionItem, InspectionSection } from '../api/inspection';
import { InspectionItemApi, InspectionItemSectionRecordApi } from '../api/inspection.api';

/** What is done inside an inspection. Each tells whether it has happened. */
@Injectable({ providedIn: 'root' })
export class InspectionReportActionService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly eSignatureActionService = inject(ESignatureActionService);
  private readonly inspectionItemApi = inject(InspectionItemApi);
  private readonly inspectionItemSectionRecordApi = inject(InspectionItemSectionRecordApi);
  private readonly modalService = inject(ModalService);
  private readonly router = inject(HybridRouter);
  private readonly wellDoneService = inject(WellDoneService);

  /**
   * The closures hold the very section and record passed in, so the list has to be built again
   * when either is replaced.
   */
  actionsFor(section: InspectionSection, record: InspectionElement): Action[] {
    return [
      editAction({ run: () => this.openRecordFormModal(section, record) }),
      { label: $localize`Photos and video`, icon: 'ri-image-add-line', type: 'gallery', run: () => this.openGalleryModal(section, record) },
      // The page of the inspection stays.
      deleteAction({ type: 'delete-record', run: () => this.deleteRecord(record.id) }),
    ];
  }

  /**
   * Without a record the dialog gets undefined for it, which is how a room asks for a new entry;
   * the edit action passes the existing one. A falsy answer, such as undefined, comes back as
   * false.
   */
  async openRecordFormModal(section: InspectionSection, record?: InspectionElement): Promise<boolean> {
    const modal = import('./record/inspection-record-modal.component').then((file) => file.InspectionRecordModalComponent);
    return !!(await this.modalService.ask(modal, { section, record }));
  }

  async openGalleryModal(section: InspectionSection, record: InspectionElement): Promise<boolean> {
    const modal = import('./record/inspection-attachment-modal.component').then((file) => file.InspectionAttachmentModalComponent);
    return !!(await this.modalService.ask(modal, { section, record }));
  }

  async deleteRecord(id: string): Promise<boolean> {
    const done = await this.confirmAction.run({
      type: InfoType.Warning,
      title: $localize`You’re about to delete this condition`,
      description: $localize`Are you sure you want to delete condition?`,
      btnCancelTitle: $localize`Cancel`,
      btnConfirmTitle: $localize`Delete`,
      success: $localize`Record has been deleted`,
      // Handed over as a function, so building these options sends nothing; the confirm service
      // decides when to call it.
      send: () => this.inspectionItemSectionRecordApi.delete(id),
    });
    return !!done;
  }

  /** Leads back to the list. False: somebody has changed it meanwhile, and the signer has to look at it again. */
  async sign({ id, updated_at }: InspectionItem, list: string): Promise<boolean | undefined> {
    // Both variables are written inside the signature callback and read after the awaited call has
    // ended. Together they tell three ends apart: signed gives true, a conflict gives false, and
    // neither of them, as when no signature was sent, gives undefined.
    let isOutdated = false;
    let signed: InspectionItem | undefined;
    await this.eSignatureActionService.openESignatureModal(undefined, ESignatureConsentText, async (signature) => {
      try {
        // updated_at goes along as the state the signer had in view, and a conflict in the answer
        // is read as a change made since then.
        signed = await this.inspectionItemApi.sign(id, { signature, updated_at });
      } catch (error) {
        // Conflict is HTTP 409. It is swallowed here, so the callback ends normally and the result
        // is reported by return value. Another failure, for example a 500, is thrown on to the
        // signature service and leaves isOutdated false.
        isOutdated = error instanceof HttpErrorResponse && error.status === HttpStatusCode.Conflict;
        // The notice says why, and the dialog goes.
        if (!isOutdated) throw error;
      }
    });
    if (isOutdated || !signed) return isOutdated ? false : undefined;
    // Goes before the navigation, because the message is handed over to be opened after one. It
    // gets the item returned by the server, not the one passed in.
    this.openSignWelDone(signed);
    await this.router.navigateByUrl(list);
    return true;
  }

  openSignWelDone(item: InspectionItem): void {
    const modal = import('./inspection-well-done-modal.component').then((file) => file.InspectionWellDoneModalComponent);
    this.wellDoneService.openAfterNavigate(modal, item);
  }
}
