import { FormControl, FormGroup, Validators } from '@angular/forms';
import type { StoredFile } from '@app/core/model/stored-file';
import type { DocumentElement } from '../api/document-element';
import { DocumentSourceType, type DocumentTemplate, GroupType } from '../api/document-template';

const choice = () => new FormControl<boolean | null>(null);

/** All that the wizard asks. Each of its steps has one of these as its control. */
export class DocumentWizardForm {
  readonly name = new FormControl('', { nonNullable: true, validators: [Validators.required, Validators.maxLength(100)] });
  readonly type = new FormControl<GroupType | null>(null, Validators.required);
  readonly text = new FormGroup({
    content: new FormControl('', { nonNullable: true, validators: Validators.required }),
    elements: new FormControl<DocumentElement[]>([], { nonNullable: true }),
  });
  /** A PDF in place of a text, and the fields on it. */
  readonly pdf = new FormControl<StoredFile | null>(null, Validators.required);
  readonly fields = new FormControl<DocumentElement[]>([], { nonNullable: true, validators: Validators.required });
  readonly hasFiles = choice();
  readonly files = new FormControl<StoredFile[]>([], { nonNullable: true, validators: Validators.required });
  readonly isReviewed = choice();
  readonly isSigned = choice();

  constructor(readonly source: DocumentSourceType) {
    // What follows is asked again.
    this.hasFiles.valueChanges.subscribe(() => [this.files, this.isReviewed, this.isSigned].forEach((control) => control.reset()));
  }

  get isPdf(): boolean {
    return this.source === DocumentSourceType.UploadedFile;
  }

  get isNotice(): boolean {
    return this.type.value === GroupType.NoticeTenant;
  }

  get isForOwner(): boolean {
    return this.type.value === GroupType.AgreementOwner;
  }

  /** What is not asked, or answered with no, is told too: an earlier save may have said something else. */
  read(): DocumentTemplate {
    const general = { group: { name: this.name.value, type: this.type.value ?? undefined }, source_type: this.source };
    if (this.isPdf) return { ...general, uploaded_file: this.pdf.value, elements: this.fields.value };
    return {
      ...general,
      ...this.text.getRawValue(),
      files: this.files.value,
      can_review_files: !!this.isReviewed.value && !this.isNotice,
      is_default_signature_enabled: !!this.isSigned.value && !this.isForOwner,
    };
  }
}
