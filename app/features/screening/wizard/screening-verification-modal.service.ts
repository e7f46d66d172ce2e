/*
 * Puts the outcomes of an identity check to the user as dialogs and hands back what the caller
 * needs to go on. Two of them are confirmations that resolve to a boolean; the third only tells,
 * so its promise carries no value and just marks the moment of closing.
 */
import { Injectable, inject } from '@angular/core';
import { ModalService } from '@app/ui/modal/modal.service';
import { firstValueFrom } from 'rxjs';
import { ScreeningVerificationAttemptEndModalComponent } from './screening-verification-attempt-end-modal.component';

/** What becomes of the answers. */
@Injectable({ providedIn: 'root' })
export class ScreeningVerificationModalService {
  private readonly modalService = inject(ModalService);

  /** True to try again. */
  onTimeOut(): Promise<boolean> {
    return this.modalService.confirm({
      title: $localize`The time is out!`,
      description: $localize`You can retry.`,
      btnConfirmTitle: $localize`Retry`,
    });
  }

  /** True to try again. */
  onIncorrectAnswer(): Promise<boolean> {
    return this.modalService.confirm({
      title: $localize`Sorry, your answer is incorrect.`,
      description: $localize`There is a limited amount of retries. Please answer the questions, which are based on your personal credit profile below.`,
      btnConfirmTitle: $localize`Retry`,
    });
  }

  async onAttemptEnd(id: number | string): Promise<void> {
    // With disableClose the dialog's own button is what ends it, so the phone number isn't lost to
    // a stray click.
    const modal = this.modalService.open(ScreeningVerificationAttemptEndModalComponent, { data: id, disableClose: true });
    await firstValueFrom(modal.afterClosed$);
  }
}
