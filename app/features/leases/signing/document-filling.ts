import { inject, signal } from '@angular/core';
import { FormControl } from '@angular/forms';
import type { StoredFile } from '@app/core/model/stored-file';
import { AgreementSignatureService } from '@app/features/documents/signature/api/agreement-signature.service';
import { ESignatureActionService } from '@app/features/documents/signature/api/e-signature-action.service';
import { ESignatureConsentText } from '@app/features/documents/signature/api/e-signature-consent-text';
import type { DocumentElement } from '@app/features/documents/template/api/document-element';
import type { SignatureValue, StoredSignature } from '@app/features/documents/template/api/signature';
import { isOwn } from '../api/agreement-fields';

/** What a tenant fills in before signing. It outlives that the documents are read again. For a component's field. */
export class DocumentFilling {
  /** Given in a document. */
  readonly signature = signal<StoredSignature | undefined>(undefined);
  /** Whoever leaves now would lose something, once it is dirty. */
  readonly control = new FormControl(false);

  private readonly agreementSignatureService = inject(AgreementSignatureService);
  private readonly eSignatureActionService = inject(ESignatureActionService);
  /** By the place of the document and the token of the field: two that were made of one template have the same tokens. */
  private readonly typed = signal<Readonly<Record<string, string>>>({});

  /** Fields that are for any receiver are the reader's. */
  lay(elements: readonly DocumentElement[], contactId: number, place = 0): DocumentElement[] {
    const typed = this.typed();
    return elements.map((element) => ({
      ...element,
      ...(isOwn(element, contactId) && { assignee_id: contactId }),
      prefilled_value: typed[`${place} ${element.token}`] ?? element.prefilled_value,
    }));
  }

  /** `laid` are the fields as they stand there. */
  fillIn({ token, prefilled_value }: DocumentElement, laid: readonly DocumentElement[], place = 0): void {
    const value = prefilled_value ?? '';
    const known = laid.find((element) => element.token === token);
    if (value === (known?.prefilled_value ?? '')) return;
    this.typed.update((typed) => ({ ...typed, [`${place} ${token}`]: value }));
    this.control.markAsDirty();
  }

  async sign(known: StoredSignature | undefined, keep: (drawn: SignatureValue) => void): Promise<void> {
    const drawing = this.eSignatureActionService.getDrawSignature(this.signature() ?? known);
    await this.eSignatureActionService.openESignatureModal(drawing, ESignatureConsentText, async (value) => {
      const stored = await this.agreementSignatureService.sign(value);
      this.signature.set(stored);
      this.control.markAsDirty();
      keep(this.eSignatureActionService.getDrawSignature(stored)!);
    });
  }
}

/** What the host takes of a document that was filled in. */
export const ownValues = (elements: readonly DocumentElement[], contactId: number) =>
  elements.filter((element) => isOwn(element, contactId)).map(({ token, prefilled_value = null }) => ({ token, prefilled_value }));

export const storedOf = (signer?: { signature?: StoredFile | null; initials?: StoredFile | null }): StoredSignature | undefined =>
  signer?.signature && signer.initials ? { signature: signer.signature, initials: signer.initials } : undefined;
