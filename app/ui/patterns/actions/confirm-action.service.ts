import { Injectable, inject } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { InfoType } from '../../display/info-type.options';
import { type ConfirmData, type ConfirmedRequest, confirmDefaults } from '../../modal/confirm/confirm-data.options';
import { ModalConfirmComponent } from '../../modal/confirm/modal-confirm.component';
import { ModalService } from '../../modal/modal.service';
import { NotifyService } from '../../notify/notify.service';

export interface ConfirmedAction<Answer = unknown> extends Partial<ConfirmData>, ConfirmedRequest<Answer> {
  /** What a notice says afterwards. An empty text: the page itself shows it. */
  success?: string;
}

const defaults: Partial<ConfirmData> = {
  type: InfoType.Warning,
  btnCancelTitle: $localize`No`,
  btnConfirmTitle: $localize`Yes, I'm sure`,
  btnConfirmColor: 'danger',
};

/**
 * Asks, sends and says that it has worked. The question stays, with what went wrong, while the request fails.
 *
 *     const isDeleted = await this.confirmAction.run({ title: $localize`You're about to delete this note`, send: () => this.noteApi.delete(id) });
 */
@Injectable({ providedIn: 'root' })
export class ConfirmActionService {
  private readonly modalService = inject(ModalService);
  private readonly notifyService = inject(NotifyService);

  /** False when the user has thought better of it. */
  async run<Answer>({
    success = $localize`Changes have been saved`,
    ...action
  }: ConfirmedAction<Answer>): Promise<false | { answer: Answer }> {
    const modal = this.modalService.open(ModalConfirmComponent, { data: { ...confirmDefaults, ...defaults, ...action } });
    const done = await firstValueFrom(modal.afterClosed$);
    if (!done) return false;
    if (success) this.notifyService.success(success);
    return done as { answer: Answer };
  }
}
