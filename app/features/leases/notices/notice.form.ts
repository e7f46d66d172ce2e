import { FormArray, FormControl, FormGroup, Validators } from '@angular/forms';
import type { StoredFile } from '@app/core/model/stored-file';
import { DocumentAssigneeType, type DocumentElement } from '@app/features/documents/template/api/document-element';
import type { DocumentTemplate } from '@app/features/documents/template/api/document-template';
import { AgreementForm } from '../agreements/lease-agreement.form';
import type { NoticeBody } from './landlord-notice.api';

/** One text, for one tenant. */
export class NoticeForm extends FormGroup<{
  tenant_id: FormControl<number | null>;
  lease_id: FormControl<number | null>;
  /** None, or the one that is written. */
  documents: FormArray<AgreementForm>;
  files: FormControl<StoredFile[]>;
}> {
  /** Known once the tenant is. */
  canSend?: boolean;

  constructor() {
    super(
      {
        tenant_id: new FormControl<number | null>(null, Validators.required),
        lease_id: new FormControl<number | null>(null, Validators.required),
        documents: new FormArray<AgreementForm>([], (documents) =>
          (documents as FormArray<AgreementForm>).controls?.some(({ isFilled }) => isFilled) ? null : { required: true },
        ),
        files: new FormControl<StoredFile[]>([], { nonNullable: true }),
      },
      (form) => ((form as NoticeForm).canSend ? null : { unreachable: true }),
    );
  }

  get document(): AgreementForm | undefined {
    return this.controls.documents.at(0);
  }

  /** A copy, with what its writer sends along. */
  begin(template: DocumentTemplate, content: string): void {
    const elements = assignTo(this.value.tenant_id, template.elements ?? []);
    this.controls.documents.push(new AgreementForm(template, { content, elements }, $localize`Notice`));
    this.controls.files.setValue(template.files ?? []);
    this.markAsDirty();
  }

  close(): void {
    this.controls.documents.clear();
    this.controls.files.setValue([]);
  }

  /** The fields of whoever was chosen before are this tenant's now. */
  assign(tenantId: number): void {
    const elements = this.document?.controls.elements;
    elements?.setValue(assignTo(tenantId, elements.value));
  }

  read(): NoticeBody {
    const { tenant_id, lease_id, files } = this.getRawValue();
    return { tenant_id: tenant_id!, lease_id: lease_id!, document: this.document!.sent, files };
  }
}

const assignTo = (tenantId: number | null | undefined, elements: readonly DocumentElement[]): DocumentElement[] =>
  elements.map((element) =>
    tenantId && element.assignee_type === DocumentAssigneeType.Receiver ? { ...element, assignee_id: tenantId } : element,
  );
