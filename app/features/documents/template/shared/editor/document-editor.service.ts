import { Injectable, computed, inject, signal } from '@angular/core';
import type { StoredFile } from '@app/core/model/stored-file';
import { UserService } from '@app/core/user/user.service';
import { LeaseActionService } from '@app/features/leases/api/lease-action.service';
import { SignatureSettingsApi } from '@app/features/documents/signature/api/signature-settings.api';
import { DocumentAssigneeType, type DocumentElement, DocumentElementKey } from '../../api/document-element';
import type { StoredSignature } from '../../api/signature';
import type { AssigneeKey } from '../elements/assignee-option';
import { DocumentElementHelper } from '../elements/document-element.helper';
import { DocumentOptionService, type DocumentPerson } from '../elements/document-option.service';
import { DocumentEditorState } from './document-editor.state';

/** One of the receivers of a document that was sent, beside all whom it concerns. */
export interface DocumentReader {
  /** Of the contact. */
  readonly id: number;
  readonly sender: { readonly name: string };
  readonly receivers: readonly DocumentPerson[];
  readonly signatures: ReadonlyMap<AssigneeKey, StoredSignature>;
}

export const isSignedBySender = ({ field_key, assignee_type }: DocumentElement): boolean =>
  assignee_type === DocumentAssigneeType.Sender && DocumentElementHelper.isElementToSign(field_key);

/** What is known of the people of one document. */
@Injectable()
export class DocumentEditorService {
  private readonly leaseActionService = inject(LeaseActionService);
  private readonly options = inject(DocumentOptionService);
  private readonly signatureApi = inject(SignatureSettingsApi);
  private readonly state = inject(DocumentEditorState);

  /** They write for landlords, who sign later. */
  private readonly isStaff = inject(UserService).isAdmin();
  /** Of those who have signed already. */
  private readonly signatures = signal<ReadonlyMap<AssigneeKey, StoredSignature>>(new Map());
  private loading?: Promise<StoredSignature | undefined>;
  private readonly isSent = computed(() => typeof this.state.activeReceiverId() === 'number');

  /** The document has got its receivers. */
  readonly isAgreement = computed(() => this.options.getAssigneeOptions().some(({ key }) => typeof key === 'number'));
  /** The landlord signs in it. What was sent brings its signatures along. */
  readonly needsSignature = computed(() => !this.isStaff && !this.isSent() && this.state.elements().some(isSignedBySender));
  readonly getElements = this.state.elements.asReadonly();

  /** In a document with receivers people count, and not their types. */
  getAssigneeId(type: DocumentAssigneeType | undefined): DocumentElement['assignee_id'] {
    const [, receiver] = this.options.getAssigneeOptions();
    if (!this.isAgreement()) return undefined;
    return type === DocumentAssigneeType.Sender ? type : (receiver!.key as number);
  }

  /** A new field belongs to the first receiver, until somebody else is chosen. */
  withAssignee(element: DocumentElement): DocumentElement {
    const assignee_id = element.assignee_id ?? (element.assignee_type && this.getAssigneeId(element.assignee_type));
    return assignee_id ? { ...element, assignee_id } : element;
  }

  /** Gives the field whose settings are open to somebody else. */
  assignActiveElement(key: AssigneeKey): void {
    const assignee_type = key === DocumentAssigneeType.Sender ? key : DocumentAssigneeType.Receiver;
    this.state.updateActiveElement({ assignee_type, ...(this.isAgreement() && { assignee_id: key as DocumentElement['assignee_id'] }) });
  }

  /** Who types into a field has filled it in for the others. Emptied, it is theirs again. */
  fillIn(token: string, prefilled_value: string | null | undefined): void {
    const assignee_type = prefilled_value ? DocumentAssigneeType.Sender : DocumentAssigneeType.Receiver;
    const assignee_id = this.getAssigneeId(assignee_type);
    this.state.updateElement(token, { prefilled_value, assignee_type, ...(assignee_id && { assignee_id }) });
  }

  openFor({ id, sender, receivers, signatures }: DocumentReader): void {
    this.state.activeReceiverId.set(id);
    this.options.setAgreementAssigneeOptions(receivers, sender);
    this.signatures.set(signatures);
  }

  closeElementSettings(): void {
    this.state.setActiveElement(undefined);
  }

  getSignaturePicture(key: string, assignee: AssigneeKey | undefined): StoredFile | undefined {
    if (!assignee || !DocumentElementHelper.isElementToSign(key)) return undefined;
    return this.signatures().get(assignee)?.[key === DocumentElementKey.Initials ? 'initials' : 'signature'];
  }

  /** It belongs to the person who reads the document now. */
  isReceiverElement(assignee: AssigneeKey | undefined): boolean {
    return assignee !== undefined && assignee === this.state.activeReceiverId();
  }

  isReceiverSignatureElement(key: string, assignee: AssigneeKey | undefined): boolean {
    return DocumentElementHelper.isElementToSign(key) && this.isReceiverElement(assignee);
  }

  /** The person who reads the document now ticks it, or doesn't. */
  isReceiverCheckbox(element: DocumentElement): boolean {
    return DocumentElementHelper.isCheckboxElement(element.field_key) && this.isReceiverElement(DocumentElementHelper.getAssignee(element));
  }

  /** The landlord's own, which stands in all of their documents. */
  loadSignature(): Promise<StoredSignature | undefined> {
    return (this.loading ??= this.signatureApi.getSignature().then(
      (signature) => this.keep(signature),
      (error) => {
        this.loading = undefined;
        throw error;
      },
    ));
  }

  /** Asks for it where nothing is stored yet. */
  async requireSignature(): Promise<void> {
    if (!this.isStaff && !(await this.loadSignature())) await this.editSignature();
  }

  /** Whoever clicks on a place of their own wants to see their signature there. */
  askToSign(token: string | undefined): void {
    const element = this.state.element(token);
    if (element && isSignedBySender(element)) void this.requireSignature();
  }

  async editSignature(): Promise<void> {
    const signature = await this.leaseActionService.addESignature(await this.loadSignature());
    if (signature) this.loading = Promise.resolve(this.keep(signature));
  }

  private keep(signature: StoredSignature | undefined): StoredSignature | undefined {
    if (signature) this.signatures.update((signatures) => new Map(signatures).set(DocumentAssigneeType.Sender, signature));
    return signature;
  }
}
