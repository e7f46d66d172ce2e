/*
 * Asks before a written notice is thrown away, and opens a preview of one. It keeps no state of
 * the notice itself: the caller passes in what to preview and acts on the answer.
 */
import { Injectable, inject } from '@angular/core';
import { WaitingService } from '@app/shell/waiting/waiting.service';
import { InfoType } from '@app/ui/display/info-type.options';
import { ModalService } from '@app/ui/modal/modal.service';
import type { SentAgreement } from '../agreements/lease-agreement.api';
import { LandlordNoticeApiConfig } from './landlord-notice.api';

/** What can be done with a notice before it is sent. */
@Injectable({ providedIn: 'root' })
export class NoticeActionService {
  private readonly modalService = inject(ModalService);
  private readonly waitingService = inject(WaitingService);

  remove(): Promise<boolean> {
    // Deletes nothing by itself. The caller has to drop the document when the answer is true.
    return this.modalService.confirm({
      type: InfoType.Warning,
      title: $localize`You're about to delete this template`,
      description: $localize`Are you sure you want to delete it?.\nThis action cannot be undone.`,
      btnCancelTitle: $localize`Discard`,
      btnConfirmTitle: $localize`Yes, I'm sure`,
      btnConfirmColor: 'danger',
    });
  }

  /** As the tenant would get it today. */
  preview(leaseId: number, body: SentAgreement & { tenant_id: number }): Promise<void> {
    // The lease goes into the address, while the tenant travels in the body beside the document.
    return this.waitingService.preview(LandlordNoticeApiConfig.PREVIEW(leaseId), body);
  }
}
