import { Injectable, Injector, inject } from '@angular/core';
import { ignoreFailedRequest } from '@app/core/http/ignore-failed-request';
import { storeWith } from '@app/core/store-with';
import { ModalService } from '@app/ui/modal/modal.service';
import { NotifyService } from '@app/ui/notify/notify.service';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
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

/** Changes the records of the application in the store, one at a time. Nothing happens when the user gives it up. */
@Injectable({ providedIn: 'root' })
export class ApplicationRecordActionService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly injector = inject(Injector);
  private readonly modalService = inject(ModalService);
  private readonly notifyService = inject(NotifyService);
  private readonly store = storeWith(ApplicationState);

  add(section: RecordSection): Promise<void> {
    return this.openForm(section, recordTexts[section].added);
  }

  edit(section: RecordSection, record: RecordOf): Promise<void> {
    return this.openForm(section, recordTexts[section].updated, record);
  }

  async delete(section: RecordSection, { id }: RecordOf): Promise<void> {
    const { deleteTitle, deleteQuestion, deleted } = recordTexts[section];
    const done = await this.confirmAction.run({
      title: deleteTitle,
      description: deleteQuestion,
      btnCancelTitle: $localize`Cancel`,
      btnConfirmTitle: $localize`Delete`,
      success: deleted,
      send: () => this.injector.get(recordApis[section]).delete(id),
    });
    if (done) this.keep(section, new ApplicationRecordDeleted(section, id));
  }

  private async openForm(section: RecordSection, success: string, record?: RecordOf): Promise<void> {
    const application = this.store.selectSnapshot(ApplicationState.application)!;
    const saved = await this.modalService.ask(
      import('./application-record-modal.component').then((file) => file.ApplicationRecordModalComponent),
      { section, record, application },
    );
    if (!saved) return;
    this.keep(section, new ApplicationRecordSaved(section, saved));
    this.notifyService.success(success);
  }

  /** Nobody waits until the section is marked as finished: whoever goes on with the next one has that done once more. */
  private keep(section: RecordSection, change: object): void {
    this.store.dispatch(change);
    firstValueFrom(this.store.dispatch(new ApplicationCompletedSectionAdd(section))).catch(ignoreFailedRequest);
  }
}
