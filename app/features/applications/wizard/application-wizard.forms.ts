import { FormControl, FormGroup, Validators } from '@angular/forms';
import type { Application } from '../api/application';
import { ApplicationAnswersForm } from '../forms/application-answers.form';
import { ApplicationApplicantForm } from '../forms/application-applicant.form';
import { ApplicationAttachmentsForm, ApplicationDocumentsForm, ApplicationTermsForm } from '../forms/application-attachments.form';

const explanation = (text: string | null) => new FormControl(text, Validators.maxLength(1000));

/** What is entered in the steps, but for the records, which are saved one by one. */
export function applicationWizardForms(application: Application) {
  const { answers, blank_documents, filled_documents, preferred_move_in_date, profile } = application;
  return {
    applicant: new ApplicationApplicantForm({ ...profile, preferred_move_in_date }).formGroup,
    residencesExplain: new FormGroup({ residences_explain: explanation(profile.residences_explain) }),
    incomesExplain: new FormGroup({ employments_explain: explanation(profile.employments_explain) }),
    questions: new ApplicationAnswersForm(answers),
    attachments: new ApplicationAttachmentsForm(application).formGroup,
    documents: new ApplicationDocumentsForm(filled_documents, blank_documents.length).formGroup,
    terms: new ApplicationTermsForm(application).formGroup,
  };
}

export type ApplicationWizardForms = ReturnType<typeof applicationWizardForms>;
