import { Injectable, computed, inject, signal } from '@angular/core';
import type { StoredFile } from '@app/core/model/stored-file';
import { DocumentElementKey } from '../../api/document-element';
import type { StoredSignature } from '../../api/signature';
import type { AssigneeKey } from '../elements/assignee-option';
import { DocumentElementHelper } from '../elements/document-element.helper';
import { DocumentOptionService } from '../elements/document-option.service';
import { DocumentEditorState } from './document-editor.state';

/** What is known of the people of one document. */
@Injectable()
export class DocumentEditorService {
  private readonly state = inject(DocumentEditorState);
  private readonly options = inject(DocumentOptionService);

  /** Of those who have signed already. */
  readonly signatures = signal<ReadonlyMap<AssigneeKey, StoredSignature>>(new Map());

  /** The document has got its receivers. */
  readonly isAgreement = computed(() => this.options.getAssigneeOptions().some(({ key }) => typeof key === 'number'));

  readonly getElements = this.state.elements.asReadonly();

  closeElementSettings(): void {
    this.state.setActiveElement(undefined);
  }

  setSignature(assignee: AssigneeKey, signature: StoredSignature): void {
    this.signatures.update((signatures) => new Map(signatures).set(assignee, signature));
  }

  getSignaturePicture(key: string, assignee: AssigneeKey | undefined): StoredFile | undefined {
    if (!assignee || !DocumentElementHelper.isElementToSign(key)) return undefined;
    return this.signatures().get(assignee)?.[key === DocumentElementKey.Initials ? 'initials' : 'signature'];
  }

  hasSignatureElementInfo(key: string, assignee: AssigneeKey | undefined): boolean {
    return !!this.getSignaturePicture(key, assignee);
  }

  /** It belongs to the person who reads the document now. */
  isReceiverElement(assignee: AssigneeKey | undefined): boolean {
    return typeof assignee === 'number' && assignee === this.state.activeReceiverId();
  }

  isReceiverSignatureElement(key: string, assignee: AssigneeKey | undefined): boolean {
    return DocumentElementHelper.isElementToSign(key) && this.isReceiverElement(assignee);
  }
}
