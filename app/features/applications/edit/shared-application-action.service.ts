import { Injectable, inject } from '@angular/core';
import { ModalService } from '@app/ui/modal/modal.service';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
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
  private readonly modalService = inject(ModalService);

  /** Whoever asks for it says that it has worked. */
  async deleteApplication(id: Application['id']): Promise<true | undefined> {
    const done = await this.confirmAction.run({
      title: $localize`You’re about to delete the application`,
      description: $localize`Are you sure you want to delete the application?`,
      btnCancelTitle: $localize`Cancel`,
      btnConfirmTitle: $localize`Yes, I’m sure`,
      success: '',
      send: () => this.applicationApi.delete(id),
    });
    return done ? true : undefined;
  }

  async openApplicantFormModal(data: ApplicantFormData): Promise<Partial<ApplicantSaved> | undefined> {
    let all: Partial<ApplicantSaved> | undefined;
    const component = import('./application-main-applicant-modal.component').then((file) => file.ApplicationMainApplicantModalComponent);
    await this.modalService.ask(component, { ...data, onSaved: (saved) => (all = { ...all, ...saved }) });
    return all;
  }

  openPropertyFormModal(application: Pick<Application, 'id' | 'property_id' | 'unit_id'>) {
    return this.modalService.ask(
      import('./application-property-modal.component').then((file) => file.ApplicationPropertyModalComponent),
      application,
    );
  }

  openAttachmentFormModal(data: AttachmentFormData) {
    return this.modalService.ask(
      import('./application-attachment-modal.component').then((file) => file.ApplicationAttachmentModalComponent),
      data,
    );
  }

  openDocumentToFillFormModal(data: DocumentToFillFormData) {
    return this.modalService.ask(
      import('./application-document-to-fill-modal.component').then((file) => file.ApplicationDocumentToFillModalComponent),
      data,
    );
  }

  openAnswerFormModal(data: AnswerFormData) {
    return this.modalService.ask(
      import('./application-answer-modal.component').then((file) => file.ApplicationAnswerModalComponent),
      data,
    );
  }

  /** The application must be in the store. True once the fee is with the landlord’s invoices. */
  openOfflineFeeModal() {
    return this.modalService.ask(
      import('./application-fee-offline-modal.component').then((file) => file.ApplicationFeeOfflineModalComponent),
      undefined,
    );
  }
}
