/*
 * Opens an address in a new tab after asking the user, unless that address is on the list of those
 * to skip. The check comes first, and only a miss loads and opens the warning modal, whose result
 * decides.
 */
import { Injectable, inject } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import type { ModalRef } from '../../modal/modal-ref';
import { ModalService } from '../../modal/modal.service';
import { ExternalHrefService } from './external-href.service';

export interface ExternalHrefData {
  href: string;
}

@Injectable({ providedIn: 'root' })
export class ExternalHrefActionService {
  private readonly externalHrefService = inject(ExternalHrefService);
  private readonly modalService = inject(ModalService);

  /** In a tab of its own, once the user has agreed. */
  async open(href: string): Promise<void> {
    if (await this.isAgreed(href)) window.open(href, '_blank', 'noopener noreferrer');
  }

  async openExternalHrefWarningModal(href: string): Promise<ModalRef<ExternalHrefData, boolean>> {
    // Imported on demand, so the modal's code is loaded only once a warning is needed.
    const { ExternalHrefWarningModalComponent } = await import('./external-href-warning-modal.component');
    return this.modalService.open(ExternalHrefWarningModalComponent, { data: { href } });
  }

  private async isAgreed(href: string): Promise<boolean> {
    // A storage that can't be read counts as empty.
    if (await this.externalHrefService.isSkippedFor(href).catch(() => null)) return true;
    const modal = await this.openExternalHrefWarningModal(href);
    // A modal closed without a result counts as a refusal.
    return !!(await firstValueFrom(modal.afterClosed$));
  }
}
