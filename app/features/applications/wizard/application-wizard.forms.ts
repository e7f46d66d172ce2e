/*
 * Builds the wizard's forms from one loaded application and returns them as a single object, keyed
 * by what they cover. Each form starts from the values the application already has. The exported
 * type is inferred from the builder, so a form added or renamed there changes the type with it.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import type { Application } from '../api/application';
import { ApplicationAnswersForm } from '../forms/application-answers.form';
import { ApplicationApplicantForm } from '../forms/application-applicant.form';
import { ApplicationPropertyForm } from '../forms/application-property.form';
import { ApplicationAttachmentsForm, ApplicationDocumentsForm, ApplicationTermsForm } from '../forms/application-attachments.form';
import type { Explained } from '../records/explanation-texts';

/**
 * The field's name is also the control's name, so `residences_explain` gives a group with one
 * control of that name. Up to 1000 characters are valid, and so is an empty text.
 */
const explanation = (field: Explained, { profile }: Application) =>
  new FormGroup({ [field]: new FormControl(profile[field], Validators.maxLength(1000)) });

/** What is entered in the steps, but for the records, which are saved one by one. */
export function applicationWizardForms(application: Application) {
  // The move-in date lies on the application and not on the profile, so it is merged into the
  // applicant's values below.
  const { answers, blank_documents, filled_documents, preferred_move_in_date, profile } = application;
  return {
    property: new ApplicationPropertyForm(application).formGroup,
    applicant: new ApplicationApplicantForm({ ...profile, preferred_move_in_date }).formGroup,
    explanations: {
      residences_explain: explanation('residences_explain', application),
      employments_explain: explanation('employments_explain', application),
    } satisfies Record<Explained, FormGroup>,
    questions: new ApplicationAnswersForm(answers),
    attachments: new ApplicationAttachmentsForm(application).formGroup,
    documents: new ApplicationDocumentsForm(filled_documents, blank_documents.length).formGroup,
    terms: new ApplicationTermsForm(application).formGroup,
  };
}

export type ApplicationWizardForms = ReturnType<typeof applicationWizardForms>;
