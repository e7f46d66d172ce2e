import { FormArray, FormControl, FormGroup } from '@angular/forms';
import { DocumentAssigneeType, type DocumentElement } from '@app/features/documents/template/api/document-element';
import type { DocumentTemplate } from '@app/features/documents/template/api/document-template';
import { DocumentElementHelper } from '@app/features/documents/template/shared/elements/document-element.helper';
import { assignFields } from './assign-fields';
import type { LeaseAgreementBody, SentAgreement } from './lease-agreement.api';

/** A copy of a template, to be changed for this lease alone. */
export class AgreementForm extends FormGroup<{
  content: FormControl<string>;
  elements: FormControl<DocumentElement[]>;
  is_default_signature_enabled: FormControl<boolean>;
}> {
  readonly name: string;

  constructor(
    readonly template: DocumentTemplate,
    content: string,
  ) {
    super({
      content: new FormControl(content, { nonNullable: true }),
      elements: new FormControl(template.elements ?? [], { nonNullable: true }),
      is_default_signature_enabled: new FormControl(!!template.is_default_signature_enabled, { nonNullable: true }),
    });
    this.name = template.group?.name || $localize`Lease agreement`;
  }

  get isFilled(): boolean {
    const { content, elements } = this.getRawValue();
    return !!content || elements.length > 0;
  }

  /** The landlord's signature stands in it. */
  get isSignedBySender(): boolean {
    const { is_default_signature_enabled, elements } = this.getRawValue();
    const isSigned = ({ assignee_type, field_key }: DocumentElement) =>
      assignee_type === DocumentAssigneeType.Sender && DocumentElementHelper.isElementToSign(field_key);
    return is_default_signature_enabled || elements.some(isSigned);
  }
}

/** What the wizard asks: the papers, and who signs them. */
export class LeaseAgreementForm {
  readonly agreements = new FormArray<AgreementForm>([], () => (this.filled.length ? null : { required: true }));
  readonly signers = new FormControl<number[]>([], { nonNullable: true });
  /** The contacts, as they stand on the lease. */
  tenants: readonly number[] = [];

  get isSignedBySender(): boolean {
    return this.filled.some(({ isSignedBySender }) => isSignedBySender);
  }

  read(): LeaseAgreementBody {
    return { agreements: this.filled.map((agreement) => this.readOne(agreement)), signers: this.signers.value };
  }

  readOne({ name, template, value }: AgreementForm): SentAgreement {
    const { id, source_type, uploaded_file } = template;
    const { content = '', elements = [], is_default_signature_enabled } = value;
    const fields = assignFields({ content, elements }, this.tenants, this.signers.value);
    return { name, source_type, document_id: id, uploaded_file, is_default_signature_enabled, ...fields };
  }

  private get filled(): AgreementForm[] {
    return this.agreements?.controls.filter(({ isFilled }) => isFilled) ?? [];
  }
}
