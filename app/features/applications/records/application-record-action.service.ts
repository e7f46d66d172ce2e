/*
 * Adds, edits and deletes records of one section, which a subclass names. A dialog asks the user
 * and sends the request; its answer is then dispatched to the store, followed by a second action
 * that marks the section as completed. Methods resolve to undefined when the dialog gives nothing
 * back, and in that case the store isn't touched.
 */
import { HttpErrorResponse, HttpStatusCode } from '@angular/common/http';
import { Injector, inject } from '@angular/core';
import { closeNotice } from '@app/core/http/error-body';
import { ignoreFailedRequest } from '@app/core/http/ignore-failed-request';
import { storeWith } from '@app/core/store-with';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import { firstValueFrom } from 'rxjs';
import {
  ApplicationCompletedSectionAdd,
  ApplicationRecordDeleted,
  ApplicationRecordSaved,
  ApplicationState,
} from '../api/application.state';
import { recordApis } from '../api/profile-record.api';
import type { RecordOf, RecordSection } from '../api/record-section';
import { recordTexts } from './record-texts';

/** Another tab has been quicker. */
function acceptGone(error: unknown): void {
  // A 404 on deletion means the record is gone already, which is what the user wanted, so the
  // promise resolves and the store drops it as well. Other errors are thrown on and reach the
  // dialog.
  if (!(error instanceof HttpErrorResponse && error.status === HttpStatusCode.NotFound)) throw error;
  closeNotice(error);
}

/** Changes the records that one section of the application in the store has. Each answers with nothing when the user gives it up. */
export abstract class ApplicationRecordActionService<Section extends RecordSection = RecordSection> {
  protected abstract readonly section: Section;

  protected readonly confirmAction = inject(ConfirmActionService);
  protected readonly store = storeWith(ApplicationState);
  protected readonly dialogAction = inject(DialogActionService);
  /**
   * The API depends on the section, and a subclass sets that after the fields here are
   * initialised. So it is looked up at the time of the call.
   */
  private readonly injector = inject(Injector);

  add(): Promise<RecordOf<Section> | undefined> {
    return this.openForm(recordTexts[this.section].added);
  }

  edit(record: RecordOf<Section>): Promise<RecordOf<Section> | undefined> {
    return this.openForm(recordTexts[this.section].updated, record);
  }

  async delete({ id }: Pick<RecordOf, 'id'>): Promise<true | undefined> {
    const { deleteTitle, deleteQuestion, deleted } = recordTexts[this.section];
    const done = await this.confirmAction.run({
      title: deleteTitle,
      description: deleteQuestion,
      btnCancelTitle: $localize`Cancel`,
      btnConfirmTitle: $localize`Delete`,
      success: deleted,
      // Catching inside send matters: the dialog then sees a success and the flow goes on to the
      // store.
      send: () => this.injector.get(recordApis[this.section]).delete(id).catch(acceptGone),
    });
    if (!done) return undefined;
    this.keep(new ApplicationRecordDeleted(this.section, id));
    return true;
  }

  private async openForm(success: string, record?: RecordOf<Section>): Promise<RecordOf<Section> | undefined> {
    // A snapshot from the moment of opening; an application has to be in the store by then.
    const application = this.store.selectSnapshot(ApplicationState.application)!;
    // The modal is imported when first asked for, so its form code isn't loaded with the page.
    const saved = await this.dialogAction.ask(
      import('./application-record-modal.component').then((file) => file.ApplicationRecordModalComponent),
      { section: this.section, record, application },
      success,
    );
    if (!saved) return undefined;
    this.keep(new ApplicationRecordSaved(this.section, saved));
    return saved as RecordOf<Section>;
  }

  /** Nobody waits until the section is marked as finished: whoever goes on with the next one has that done once more. */
  private keep(change: object): void {
    // The record change goes first, so the second action meets a store that already has it. A
    // failure of the second doesn't undo the first.
    this.store.dispatch(change);
    firstValueFrom(this.store.dispatch(new ApplicationCompletedSectionAdd(this.section))).catch(ignoreFailedRequest);
  }
}
