/*
 * Holds what the agreement wizard edits and turns it into the body that is sent. `setFromLease`
 * has to come first: it stores the tenants, whose ids `add` needs to assign the fields of a
 * template. Each paper is an `AgreementForm`, which keeps its template untouched beside the edited
 * controls. Papers without content and elements stay in the form, but count neither for validity
 * nor for what `read` and `findBlank` return.
 */
import { inject, signal } from '@angular/core';
import { FormArray, FormControl, FormGroup, Validators } from '@angular/forms';
import type { StoredFile } from '@app/core/model/stored-file';
import { UserService } from '@app/core/user/user.service';
import { autofillFieldsOf } from '@app/features/documents/template/api/autofill-labels';
import { DocumentAssigneeType, type DocumentElement } from '@app/features/documents/template/api/document-element';
import type { DocumentTemplate } from '@app/features/documents/template/api/document-template';
import { DocumentAutofillHelper } from '@app/features/documents/template/shared/editor/document-autofill.helper';
import type { TemplateInfo } from '@app/features/documents/template/shared/editor/document-editor.state';
import { DocumentElementHelper } from '@app/features/documents/template/shared/elements/document-element.helper';
import type { DocumentPerson } from '@app/features/documents/template/shared/elements/document-option.service';
import type { Lease } from '../api/lease';
import { SignatureStatus } from '../api/lease-agreement';
import { type Fields, assignFields, leaveToSigners } from './assign-fields';
import { blankPlaces } from './blank-places';
import type { LeaseAgreementBody, SentAgreement } from './lease-agreement.api';

/** A copy of a template, to be changed for this lease alone. */
export class AgreementForm extends FormGroup<{
  name: FormControl<string>;
  content: FormControl<string>;
  elements: FormControl<DocumentElement[]>;
  is_default_signature_enabled: FormControl<boolean>;
}> {
  /** Whoever writes it from scratch gives it a name. */
  readonly isUnnamed: boolean;

  constructor(
    readonly template: DocumentTemplate,
    { content, elements }: Fields,
    name = $localize`Lease agreement`,
  ) {
    // An empty name counts as none. A group called "Our lease" keeps that name, while a template
    // without a group gets the default and is marked as unnamed.
    const known = template.group?.name;
    super({
      name: new FormControl(known || name, { nonNullable: true, validators: [Validators.required, Validators.maxLength(100)] }),
      content: new FormControl(content, { nonNullable: true }),
      elements: new FormControl(elements, { nonNullable: true }),
      is_default_signature_enabled: new FormControl(!!template.is_default_signature_enabled, { nonNullable: true }),
    });
    this.isUnnamed = !known;
  }

  /**
   * The name doesn't count, since even an empty paper has one.
   */
  get isFilled(): boolean {
    const { content, elements } = this.getRawValue();
    return !!content || elements.length > 0;
  }

  get sent(): SentAgreement {
    const { id, source_type, uploaded_file } = this.template;
    // The controls come last, so their values are the ones sent. `readOne` adds the files and the
    // review setting from the template.
    return { source_type, document_id: id, uploaded_file, ...this.getRawValue() };
  }

  /** The landlord's signature stands in it. */
  get isSignedBySender(): boolean {
    const { is_default_signature_enabled, elements } = this.getRawValue();
    const isSigned = ({ assignee_type, field_key }: DocumentElement) =>
      assignee_type === DocumentAssigneeType.Sender && DocumentElementHelper.isElementToSign(field_key);
    // The default signature is enough by itself; otherwise one signature element given to the
    // sender will do.
    return is_default_signature_enabled || elements.some(isSigned);
  }
}

/** What the wizard asks: the papers, and who signs them. */
export class LeaseAgreementForm {
  /**
   * Read once, when the form is made. `inject` also means that the form can only be created in an
   * injection context.
   */
  private readonly mode = inject(UserService).master().mode;
  /**
   * One filled agreement makes the list valid, however many empty ones stand beside it. Angular
   * runs this validator inside the constructor of the array, before the field is assigned, which
   * is why `filled` allows for its absence.
   */
  readonly agreements = new FormArray<AgreementForm>([], () => (this.filled.length ? null : { required: true }));
  readonly signers = new FormControl<number[]>([], { nonNullable: true });
  /** As they stand on the lease. */
  readonly tenants = signal<readonly DocumentPerson[] | undefined>(undefined);

  /** It begins with what was sent last, as long as that isn't signed. */
  setFromLease({ agreements, roommates }: Lease): void {
    // Has to be read before the next line sets the tenants. An empty list counts as begun too, so
    // a later call renews the tenants and leaves all edits alone.
    const isBegun = !!this.tenants();
    this.tenants.set(roommates.map(({ contact: { id, name, email } }) => ({ id: Number(id), name, email: email ?? undefined })));
    if (isBegun) return;
    const sent = agreements.filter(({ status }) => status !== SignatureStatus.Signed);
    // With two roommates of whom one has to sign, an agreement under way gives one signer. If
    // nothing unsigned was sent, both are preselected.
    const signing = sent.length ? roommates.filter(({ is_signature_required }) => is_signature_required) : roommates;
    this.signers.setValue(signing.map(({ contact }) => Number(contact.id)));
    for (const { content, document_id, elements, files, name, uploaded_file, ...agreement } of sent) {
      const { can_review_files, is_default_signature_enabled, source_type } = agreement;
      // The sent name goes in as the group name, so that `AgreementForm` takes it over and doesn't
      // treat the paper as unnamed.
      const template = { id: document_id ?? undefined, group: { name }, can_review_files, is_default_signature_enabled, source_type };
      const held = { uploaded_file: uploaded_file as unknown as StoredFile | null, files: files as unknown as StoredFile[] };
      // Content and elements are taken as they were sent, without the autofill and assignment
      // steps that `add` applies to a fresh template.
      this.agreements.push(new AgreementForm({ ...template, ...held }, { content, elements }));
    }
  }

  /** Behind the others, or in a place among them. */
  add(template: DocumentTemplate, place = this.agreements.length): void {
    // Autofills are fitted to the landlord's mode first, so that `assignFields` works on the
    // content that will be kept.
    const content = DocumentAutofillHelper.replaceAutofillsByMode(template.content, this.mode);
    const fields = assignFields({ content, elements: template.elements ?? [] }, this.tenantIds);
    // Moves later agreements back and replaces none: with two in the list, place 0 puts it first
    // and the default 2 puts it last.
    this.agreements.insert(place, new AgreementForm(template, fields));
    // Angular doesn't mark an array as dirty when code inserts into it. `setFromLease` leaves it
    // pristine, as nothing was changed yet.
    this.agreements.markAsDirty();
  }

  get isSignedBySender(): boolean {
    return this.filled.some(({ isSignedBySender }) => isSignedBySender);
  }

  read(): LeaseAgreementBody {
    return { agreements: this.filled.map((agreement) => this.readOne(agreement)), signers: this.signers.value };
  }

  readOne(agreement: AgreementForm): SentAgreement {
    // Goes through the tenants, so the order is theirs and not that of ticking, and a signer who
    // is no longer a tenant drops out.
    const signing = this.tenantIds.filter((tenant) => this.signers.value.includes(tenant));
    const { files, can_review_files } = agreement.template;
    // The result of `leaveToSigners` has to come last, to win over the fields as they were edited.
    return { ...agreement.sent, files, can_review_files, ...leaveToSigners(agreement.getRawValue(), signing) };
  }

  /** What stays empty on paper, by agreement. */
  findBlank(values: TemplateInfo): { name: string; places: string[] }[] {
    const known = { values, labels: autofillFieldsOf(this.mode), tenants: this.tenants() ?? [], signers: this.signers.value };
    // Looks at the agreements as they would be sent, with the fields already left to the signers,
    // and drops those without a blank place.
    return this.read()
      .agreements.map((agreement) => ({ name: agreement.name, places: blankPlaces(agreement, known) }))
      .filter(({ places }) => places.length);
  }

  private get tenantIds(): number[] {
    return (this.tenants() ?? []).map((tenant) => tenant.id);
  }

  private get filled(): AgreementForm[] {
    return this.agreements?.controls.filter(({ isFilled }) => isFilled) ?? [];
  }
}
