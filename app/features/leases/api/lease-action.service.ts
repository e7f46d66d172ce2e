import { Injectable, inject } from '@angular/core';
import { ESignatureActionService } from '@app/features/documents/signature/api/e-signature-action.service';
import { ESignatureConsentText } from '@app/features/documents/signature/api/e-signature-consent-text';
import { SignatureSettingsApi } from '@app/features/documents/signature/api/signature-settings.api';
import type { StoredSignature } from '@app/features/documents/template/api/signature';
import { InfoType } from '@app/ui/display/info-type.options';
import { ModalService } from '@app/ui/modal/modal.service';
import { NotifyService } from '@app/ui/notify/notify.service';
import { LandlordLeaseApi, type LeaseEndBody } from './landlord-lease.api';
import { LeaseApi } from './lease.api';

/** What forms ask about a lease. */
@Injectable({ providedIn: 'root' })
export class LeaseActionService {
  private readonly eSignatureActionService = inject(ESignatureActionService);
  private readonly eSignatureApi = inject(SignatureSettingsApi);
  private readonly landlordLeaseApi = inject(LandlordLeaseApi);
  private readonly leaseApi = inject(LeaseApi);
  private readonly modalService = inject(ModalService);
  private readonly notifyService = inject(NotifyService);

  /** Takes an agreement out of those that are about to be sent, with all that was changed in it. */
  deleteDocument(): Promise<boolean> {
    return this.modalService.confirm({
      title: $localize`You're about to delete this template`,
      description: $localize`Are you sure you want to delete it?. This action cannot be undone.`,
      btnConfirmColor: 'danger',
    });
  }

  saveDraft(): Promise<boolean> {
    return this.modalService.confirm({
      title: $localize`Save as draft`,
      description: $localize`Are you sure you want to save this lease as a draft? You will be able to complete it later and make it active.`,
    });
  }

  async deleteDraft(id: number | string): Promise<boolean> {
    const isConfirmed = await this.modalService.confirm({
      title: $localize`You're about to delete this lease`,
      description: $localize`Are you sure you want to delete it? This action will remove this lease draft and attached files from your account. This action can not be undone.`,
      btnConfirmColor: 'danger',
    });
    if (isConfirmed) await this.leaseApi.delete(id);
    return isConfirmed;
  }

  /** False when the landlord has thought better of it. */
  async end(isDepositLinked: boolean, id: number | string, body: LeaseEndBody): Promise<boolean> {
    if (!(await this.confirmEnd(isDepositLinked))) return false;
    await this.landlordLeaseApi.end(id, body);
    this.notifyService.success($localize`You have ended the lease`);
    return true;
  }

  confirmEnd(isDepositLinked: boolean): Promise<boolean> {
    return this.modalService.confirm(
      isDepositLinked
        ? {
            type: InfoType.Warning,
            description: $localize`There is a deposit linked to this lease. You need to apply or return the deposit to the tenant(s) before ending the lease. Once the lease is ended, you will no longer be able to apply or return it.`,
            btnConfirmTitle: $localize`Continue`,
          }
        : {
            type: InfoType.Warning,
            title: $localize`You're about to end this lease`,
            btnConfirmTitle: $localize`Yes, I'm sure`,
            btnConfirmColor: 'danger',
          },
    );
  }

  /** For what is signed by sending it. False when the landlord has none yet, and gives none now. */
  async hasESignature(): Promise<boolean> {
    return !!((await this.eSignatureApi.getSignature()) ?? (await this.addESignature()));
  }

  /** The landlord signs, for the first time or anew. Resolves with nothing when the dialog is dismissed. */
  async addESignature(stored?: StoredSignature): Promise<StoredSignature | undefined> {
    let added: Promise<StoredSignature> | undefined;
    const drawing = this.eSignatureActionService.getDrawSignature(stored);
    await this.eSignatureActionService.openESignatureModal(
      drawing,
      ESignatureConsentText,
      (signature) => (added = this.eSignatureApi.createSignature(signature)),
    );
    // Who has closed the dialog before the answer came has signed all the same.
    return added?.catch(() => undefined);
  }
}
