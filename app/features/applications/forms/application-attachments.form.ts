/*
 * Builds the forms for uploaded papers, for agreeing to the terms, and for documents that come
 * back filled out. The file controls share one factory, which turns missing files into an empty
 * list. The terms have a form of their own, whose group is nested in the attachments form while
 * the application still calls for it, so that one validity covers both papers and consent.
 */
import { FormControl, FormGroup, type ValidatorFn, Validators } from '@angular/forms';
import type { SignatureValue } from '@app/features/documents/template/api/signature';
import { FormModel } from '@app/ui/forms/model/form-model';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import type { Application } from '../api/application';
import type { ApplicationAttachmentType } from '../api/application-attachment';
import { applicationIsSignatureRequired, checkTermsFormGroup } from '../api/application-terms';

/**
 * The template type turns the enum into its string values, which are property names of
 * `Application`.
 */
export type ApplicationAttachments = Pick<Application, `${ApplicationAttachmentType}`>;

type Signed = Pick<Application, 'signature_required' | 'submitted_at' | 'tenantSignature'>;

type Files = Application['filled_documents'];

/**
 * Non-nullable, so a reset gives back the files the control began with instead of null.
 */
const filesControl = (files: Files | undefined, rule?: ValidatorFn) =>
  new FormControl<Files>(files ?? [], { nonNullable: true, validators: rule });

/**
 * A stored signature has just a file address, so it is put into the shape that the signature
 * control holds. That makes the control count as filled, and nobody has to sign twice.
 */
const drawn = ({ file_url }: { file_url: string }): SignatureValue => ({ dataUrl: file_url, initials: '', is_draw: true });

export class ApplicationTermsForm extends FormModel {
  override readonly formGroup;

  /**
   * `confirm` starts unticked even where a signature is already stored, so consent is given anew
   * each time the form is built.
   */
  constructor(application: Signed) {
    super();
    const { tenantSignature } = application;
    this.formGroup = new FormGroup({
      signature: new FormControl(
        tenantSignature && drawn(tenantSignature),
        applicationIsSignatureRequired(application) ? Validators.required : null,
      ),
      confirm: new FormControl(false, { nonNullable: true, validators: FormValidators.accepted }),
    });
  }
}

/** Drawn by `application-attachment-form`, which says what is required. */
export class ApplicationAttachmentsForm extends FormModel {
  override readonly formGroup;

  constructor(attachments?: Partial<ApplicationAttachments>, application?: Signed, isTermsEnabled = false) {
    super();
    // All three conditions must hold. A submitted application gets no terms, for example, as an
    // unticked box there would make the whole form invalid.
    const terms =
      isTermsEnabled && application && checkTermsFormGroup(application) ? new ApplicationTermsForm(application).formGroup : undefined;
    // Spreading undefined adds nothing, so without terms the group has no `terms` control at all,
    // and `contains('terms')` is false.
    this.formGroup = new FormGroup({
      photo_id_files: filesControl(attachments?.photo_id_files),
      letter_of_employment_files: filesControl(attachments?.letter_of_employment_files),
      verification_income_files: filesControl(attachments?.verification_income_files),
      bank_statement_files: filesControl(attachments?.bank_statement_files),
      pay_stubs_files: filesControl(attachments?.pay_stubs_files),
      tax_returns_files: filesControl(attachments?.tax_returns_files),
      additional_files: filesControl(attachments?.additional_files),
      ...(terms && { terms }),
    });
  }
}

/** What the landlord wants filled out has to come back. */
export class ApplicationDocumentsForm extends FormModel {
  override readonly formGroup;

  /**
   * The count is read once, when the form is built. Two blank documents ask for at least two
   * files, and the default of 0 asks for none.
   */
  constructor(filled?: Files, blankCount = 0) {
    super();
    this.formGroup = new FormGroup({
      filled_documents: filesControl(filled, FormValidators.arrayMinLength(blankCount)),
    });
  }
}
