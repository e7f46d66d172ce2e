import { Injectable, inject } from '@angular/core';
import type { ModalRef } from '../../modal/modal-ref';
import { ModalService } from '../../modal/modal.service';

export interface ExternalHrefData {
  href: string;
}

@Injectable({ providedIn: 'root' })
export class ExternalHrefActionService {
  private readonly modalService = inject(ModalService);

  async openExternalHrefWarningModal(href: string): Promise<ModalRef<ExternalHrefData, boolean>> {
    const { ExternalHrefWarningModalComponent } = await import('./external-href-warning-modal.component');
    return this.modalService.open(ExternalHrefWarningModalComponent, { data: { href } });
  }
}
