import { Injectable, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { ModalService } from '@app/ui/modal/modal.service';
import { NotifyService } from '@app/ui/notify/notify.service';
import type { SignatureValue, StoredSignature } from '../../template/api/signature';

export interface ESignatureData {
  readonly drawing?: SignatureValue;
  readonly consentText: string;
  readonly save?: (signature: SignatureValue) => Promise<unknown>;
}

/** Asks people for their signature. */
@Injectable({ providedIn: 'root' })
export class ESignatureActionService {
  private readonly modalService = inject(ModalService);
  private readonly notifyService = inject(NotifyService);
  private readonly userService = inject(UserService);

  /** With a stored signature, the dialog begins with its picture. */
  getDrawSignature(stored: StoredSignature | undefined): SignatureValue | undefined {
    return stored && { initials: stored.initials.base_name, is_draw: true, dataUrl: stored.signature.file_url };
  }

  /** Resolves with nothing when the dialog is dismissed. It closes once `save` has accepted the signature: no drawing is lost to a failed request. */
  async openESignatureModal(
    drawing: SignatureValue | undefined,
    consentText: string,
    save?: ESignatureData['save'],
  ): Promise<SignatureValue | undefined> {
    if (this.userService.meta().is_admin_session) {
      this.notifyService.error($localize`You are signed in as this user. Only they can sign.`);
      return undefined;
    }
    const dialog = import('../dialog/e-signature-modal.component').then((file) => file.ESignatureModalComponent);
    return this.modalService.ask(dialog, { drawing, consentText, save });
  }
}
