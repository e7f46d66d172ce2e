/*
 * Opens the dialogs for a question and hands their outcome back as promises; a confirmed removal
 * is only an answer, and the caller does the deleting.
 */
import { Injectable, inject } from '@angular/core';
import { ModalService } from '@app/ui/modal/modal.service';
import type { ApplicationQuestion } from '../../api/application-question';

@Injectable({ providedIn: 'root' })
export class ApplicationQuestionActionService {
  private readonly modalService = inject(ModalService);

  create = () => this.ask(undefined);
  edit = (question: ApplicationQuestion) => this.ask(question);

  confirmRemove(): Promise<boolean> {
    return this.modalService.confirm({
      title: $localize`You're about to delete this background question`,
      description: $localize`Are you sure you want to delete this background question?`,
      btnConfirmColor: 'danger',
    });
  }

  /** Nothing when it was cancelled. */
  private ask(question: ApplicationQuestion | undefined): Promise<ApplicationQuestion | undefined> {
    // The import runs when a dialog is asked for, so the modal's code isn't loaded along with this
    // service. Called by create, the same modal gets undefined and adds a question.
    const modal = import('./application-settings-question-edit-modal.component');
    return this.modalService.ask(
      modal.then((file) => file.ApplicationSettingsQuestionEditModalComponent),
      question,
    );
  }
}
