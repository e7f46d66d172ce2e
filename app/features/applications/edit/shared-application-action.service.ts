/*
 * Opens the dialogs that change an application and hands their outcome to the calling page. Each
 * dialog component is loaded by a dynamic import when its method is called, which is why the
 * dialogs' files give only types to the imports above. Plain edits go through DialogActionService
 * together with their success text. The applicant dialog gathers its result through a callback
 * instead, and a deletion asks for confirmation first.
 */
import { Injectable, inject } from '@angular/core';
import { ModalService } from '@app/ui/modal/modal.service';
import { NotifyService } from '@app/ui/notify/notify.service';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import type { Application } from '../api/application';
import { ApplicationJsonApi } from '../api/application-json.api';
import type { AnswerFormData } from './application-answer-modal.component';
import type { AttachmentFormData } from './application-attachment-modal.component';
import type { DocumentToFillFormData } from './application-document-to-fill-modal.component';
import type { ApplicantFormData, ApplicantSaved } from './application-main-applicant-modal.component';

/** Changes an application, one section at a time. Each answers with what has been saved, and with nothing when the user gives it up. */
@Injectable({ providedIn: 'root' })
export class SharedApplicationActionService {
  private readonly applicationApi = inject(ApplicationJsonApi);
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly dialogAction = inject(DialogActionService);
  private readonly modalService = inject(ModalService);
  private readonly notifyService = inject(NotifyService);

  /** Whoever asks for it says that it has worked. */
  async deleteApplication(id: Application['id'], success = ''): Promise<true | undefined> {
    const done = await this.confirmAction.run({
      title: $localize`You’re about to delete the application`,
      description: $localize`Are you sure you want to delete the application?`,
      btnCancelTitle: $localize`Cancel`,
      btnConfirmTitle: $localize`Yes, I’m sure`,
      success,
      // Passed as a function, so that no request starts before the user has confirmed.
      send: () => this.applicationApi.delete(id),
    });
    // Turns a refusal by the user into undefined, which matches what the other methods give for a
    // dialog that was given up.
    return done ? true : undefined;
  }

  /**
   * Undefined means that nothing was saved, and a single key means that only that record was. An
   * opener therefore has to check each key before using it.
   */
  async openApplicantFormModal(data: ApplicantFormData): Promise<Partial<ApplicantSaved> | undefined> {
    let all: Partial<ApplicantSaved> | undefined;
    const component = import('./application-main-applicant-modal.component').then((file) => file.ApplicationMainApplicantModalComponent);
    // The value of the dialog itself is ignored. Merging keeps earlier saves: an application saved
    // at the first try and a profile saved at the second give both keys, and a repeated save of
    // one record replaces the older copy.
    await this.modalService.ask(component, { ...data, onSaved: (saved) => (all = { ...all, ...saved }) });
    // Also by a dialog that was dismissed afterwards.
    if (all) this.notifyService.success($localize`Applicant has been updated`);
    return all;
  }

  /**
   * The dialog needs no more than the ids, since it fetches the changed application with its
   * property and unit by itself.
   */
  openPropertyFormModal(application: Pick<Application, 'id' | 'property_id' | 'unit_id'>) {
    return this.dialogAction.ask(
      import('./application-property-modal.component').then((file) => file.ApplicationPropertyModalComponent),
      application,
      $localize`Property has been updated`,
    );
  }

  /**
   * The dialog's result holds all attachment lists and not just the changed ones.
   */
  openAttachmentFormModal(data: AttachmentFormData) {
    return this.dialogAction.ask(
      import('./application-attachment-modal.component').then((file) => file.ApplicationAttachmentModalComponent),
      data,
      $localize`Attachments has been updated`,
    );
  }

  /**
   * Both lists are needed: the filled out documents to start from, the blank ones for the number
   * that is asked for.
   */
  openDocumentToFillFormModal(data: DocumentToFillFormData) {
    return this.dialogAction.ask(
      import('./application-document-to-fill-modal.component').then((file) => file.ApplicationDocumentToFillModalComponent),
      data,
      $localize`Documents has been updated`,
    );
  }

  /**
   * The dialog's result is the whole list of answers, including those that were unchanged and not
   * sent.
   */
  openAnswerFormModal(data: AnswerFormData) {
    return this.dialogAction.ask(
      import('./application-answer-modal.component').then((file) => file.ApplicationAnswerModalComponent),
      data,
      $localize`Answers has been updated`,
    );
  }

  /** The application must be in the store. True once the fee is with the landlord’s invoices. */
  openOfflineFeeModal() {
    // Goes straight to the modal service, as there is no success text to show. The data is
    // undefined because the dialog takes the application from the store.
    return this.modalService.ask(
      import('./application-fee-offline-modal.component').then((file) => file.ApplicationFeeOfflineModalComponent),
      undefined,
    );
  }
}
