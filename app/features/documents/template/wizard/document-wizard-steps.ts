/*
 * Builds the ordered steps of the template wizard from its form and two save functions. Name and
 * type come first in both flows, then form.isPdf decides between the PDF steps and the text steps.
 * The list is built once, but its conditions and some titles are functions that read the form
 * later, so earlier answers can still drop a step or change its wording.
 */
import type { WizardStep } from '@app/ui/wizard/wizard-options';
import { DocumentWizardCategory as Category, DocumentWizardStep as Step } from './document-wizard-step';
import type { DocumentWizardForm } from './document-wizard.form';

/**
 * Save is optional on a step. NonNullable takes the undefined away, so callers have to supply a
 * function.
 */
type Save = NonNullable<WizardStep['save']>;

interface Saves {
  general: Save;
  /** After the text, or the PDF. */
  content: Save;
}

/** What is asked, and when. */
export function documentWizardSteps(form: DocumentWizardForm, save: Saves): WizardStep[] {
  // The condition picks a function and one call serves both, so pdfSteps and textSteps must keep
  // the same parameters.
  return [...generalSteps(form, save.general), ...(form.isPdf ? pdfSteps : textSteps)(form, save.content)];
}

/**
 * The save hangs on the later of the two steps, so that the name has been asked for by the time it
 * runs.
 */
function generalSteps(form: DocumentWizardForm, save: Save): WizardStep[] {
  return [
    { id: Step.Name, category: Category.General, control: form.name, title: $localize`What is the template called?` },
    {
      id: Step.Type,
      category: Category.General,
      control: form.type,
      isChoice: true,
      save,
      title: $localize`What is the template type?`,
      description: $localize`Select the type to display the template on the appropriate page.`,
    },
  ];
}

/**
 * The content save belongs to the upload, so it comes before the fields are placed. This flow has
 * four steps in all: name, type, upload and editor.
 */
const pdfSteps = (form: DocumentWizardForm, save: Save): WizardStep[] => [
  {
    id: Step.PdfUpload,
    category: Category.Upload,
    control: form.pdf,
    save,
    title: $localize`Upload Template`,
    description: $localize`Upload PDF file to edit with our dynamic PDF Editor tool.`,
  },
  { id: Step.PdfEditor, category: Category.Editor, control: form.fields, isNextHeld: true },
];

/**
 * With files, and neither a notice nor for an owner, all five steps apply. A notice without files
 * leaves three: text, the question about files, and signature.
 */
function textSteps(form: DocumentWizardForm, save: Save): WizardStep[] {
  return [
    { id: Step.TextEditor, category: Category.Builder, control: form.text, save },
    {
      id: Step.AttachmentsSelect,
      category: Category.Attachments,
      control: form.hasFiles,
      isChoice: true,
      title: $localize`Are there related materials to be added?`,
      description: $localize`These attachments will be automatically added to the template attachment section when you will be sending this template.`,
    },
    {
      id: Step.AttachmentsUpload,
      category: Category.Attachments,
      control: form.files,
      // A value that isn't set counts as no, so the upload is asked for only after a yes.
      when: () => !!form.hasFiles.value,
      title: $localize`Which files are to be added?`,
    },
    {
      id: Step.Confirmation,
      category: Category.Attachments,
      control: form.isReviewed,
      isChoice: true,
      title: $localize`Do you want to add a confirmation?`,
      description: $localize`You can require the tenants to confirm that they have reviewed all attachments.`,
      // A notice with files skips this step and goes from the upload straight to the signature.
      when: () => !!form.hasFiles.value && !form.isNotice,
    },
    {
      id: Step.Signature,
      category: Category.Attachments,
      control: form.isSigned,
      isChoice: true,
      when: () => !form.isForOwner,
      // A function, because the type is chosen after this list has been built. A plain string
      // would keep the wording that fitted the form at the start.
      title: () =>
        form.isNotice
          ? $localize`Want to add default signatures to this notice while sending to sign?`
          : $localize`Want to add default signatures to this agreement on Move in?`,
      description: () =>
        form.isNotice
          ? $localize`It will automatically add signature to your tenant at the bottom of this notice.`
          : $localize`It will automatically add signatures to all your tenants on the lease at the bottom of this agreement.`,
    },
  ];
}
