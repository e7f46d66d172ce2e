/*
 * Builds the steps of the wizard from a loaded application and its draft, and finds the step that
 * belongs to a refused field. The renter's list comes first; for a landlord its property step is
 * replaced, its terms are dropped and some texts change. Each step then learns whether it is
 * finished and gets a save that also records its section as completed. The draft must have begun
 * before, because its forms and record controls are read while the list is built.
 */
import type { WizardStep } from '@app/ui/wizard/wizard-options';
import { type Application, ApplicationCompletedSectionType as Section } from '../api/application';
import { ApplicationAttachmentType } from '../api/application-attachment';
import { isSectionShown } from '../api/customization';
import { type ProfileSection, profileSections, sectionKeys } from '../api/record-section';
import { type Explained, explanationTexts } from '../records/explanation-texts';
import type { ApplicationWizardDraft } from './application-wizard-draft';
import { Category, Step } from './application-wizard-step';

/**
 * Looked up by the first part of a field's path. Attachment types are added from their enum, so a
 * new one leads to the attachments step without a change here.
 */
const places: Readonly<Record<string, Step>> = {
  answers: Step.BackgroundQuestions,
  filled_documents: Step.DocumentsToFillOut,
  signature: Step.Terms,
  ...Object.fromEntries(Object.values(ApplicationAttachmentType).map((type) => [type, Step.Attachments])),
};

/** Where somebody can do something about what the host has refused: "profile.pets.2.name", "answers.0.explain", "pay_stubs_files". */
export function stepOf(field: string): Step {
  // Only the first two parts count. "profile.pets.2.name" gives "profile" and "pets", which is
  // matched against the error keys of the sections. "answers.0.explain" skips that search and is
  // found in the table above.
  const [first, name] = field.split('.') as [string, string?];
  const section = first === 'profile' && profileSections.find((each) => sectionKeys[each].errors === name);
  // The section is false outside the profile and undefined for a profile field that belongs to no
  // section; both fall through. What the table doesn't know either ends at the applicant step.
  return (section as Step | false | undefined) || places[first] || Step.Applicant;
}

/**
 * Narrows a step id to a section that can be stored as completed. Not every step is one.
 */
const isSection = (id: string): id is Section => Object.values<string>(Section).includes(id);

/** Where a landlord fills it in for somebody. */
const landlordTexts: { readonly [Id in Step]?: Pick<WizardStep, 'title' | 'description'> } = {
  [Step.Property]: {
    title: $localize`Create an application`,
    description: $localize`Select a property below and proceed to filling out the rental application for it.`,
  },
  [Step.Applicant]: { description: $localize`Provide applicant’s contact information and specify the preferred move-in date.` },
  [Step.AdditionalOccupants]: {
    description: $localize`Include any co-occupants who will be living with the main applicant, if applicable.`,
  },
};

/** With which a landlord begins. */
export const landlordPropertyStep = { id: Step.Property, category: Category.Property, ...landlordTexts[Step.Property] };

/**
 * The property step counts as completed from the start, since the home was stored when the
 * application was created. Steps without an entry in the landlord's texts keep the renter's,
 * because spreading undefined adds nothing.
 */
const forLandlord = (steps: readonly WizardStep[], draft: ApplicationWizardDraft): WizardStep[] => [
  { ...landlordPropertyStep, control: draft.forms.property, save: () => draft.saveProperty(), isCompleted: true },
  ...steps.filter(({ id }) => id !== Step.Property && id !== Step.Terms).map((step) => ({ ...step, ...landlordTexts[step.id as Step] })),
];

/** Whoever comes back another day goes on at the first step that isn't finished. */
export function applicationWizardSteps(application: Application, draft: ApplicationWizardDraft, isLandlord: boolean): WizardStep[] {
  const steps = isLandlord ? forLandlord(stepsOf(application, draft), draft) : stepsOf(application, draft);
  // A stored completion isn't enough where Next is held. If pets were completed earlier but the
  // landlord's demands are no longer met, the control is invalid and the step is open again. For
  // other steps an invalid control doesn't undo the completion.
  const isFinished = ({ id, isNextHeld, control }: WizardStep) =>
    isSection(id) && application.completed_sections.includes(id) && !(isNextHeld && control?.invalid);
  // The spread comes first so that the fields after it override those of the step. The last step
  // of the list gets no text for Next.
  return steps.map((step, place) => ({
    ...step,
    nextText: step.id === steps.at(-1)!.id ? undefined : $localize`Next`,
    // A step that is no section has been passed by whoever has finished a later one.
    isCompleted: step.isCompleted || isFinished(step) || (!isSection(step.id) && steps.slice(place).some(isFinished)),
    // The step's own save goes first, so a failure leaves the section uncompleted. Steps without
    // one, such as those for records, only record the completion.
    save: async () => {
      await step.save?.();
      if (isSection(step.id)) await draft.complete(step.id);
    },
  }));
}

/** What the landlord doesn't ask for has no step. */
function stepsOf(application: Application, draft: ApplicationWizardDraft): WizardStep[] {
  const { answers, blank_documents, customization, landlord, profile, root_id } = application;
  const { applicant, attachments, documents, explanations, questions, terms } = draft.forms;
  // Has no save, because these records are stored one by one. The control only tells whether the
  // section is whole, and isNextHeld makes that count when completion is judged.
  const records = (section: ProfileSection, title: string): WizardStep => ({
    id: section,
    category: Category.Records,
    title,
    control: draft.records[section],
    isNextHeld: true,
    when: () => isSectionShown(customization, section),
  });
  /** Follows its section, and hides with it. */
  const explanation = (id: Step, field: Explained, section: ProfileSection, description: string): WizardStep => ({
    id,
    category: Category.Records,
    title: explanationTexts[field].label,
    description,
    control: explanations[field],
    when: () => isSectionShown(customization, section),
    // A text already in the profile marks the step as completed, even if no later section is
    // finished.
    save: () => draft.saveExplanation(field),
    isCompleted: !!profile[field],
  });
  // The order matters beyond display: a step that is no section counts as passed once any step
  // after it is finished. Terms have no save, since the signature is stored on signing.
  return [
    {
      id: Step.Property,
      category: Category.Property,
      title: $localize`Start the application process`,
      description: $localize`Fill out and submit the rental application for the property below listed by ${landlord.name}:landlord:.`,
    },
    {
      id: Step.Applicant,
      category: Category.Applicant,
      title: $localize`Applicant information`,
      description: $localize`Provide your contact information and specify the preferred move-in date.`,
      control: applicant,
      save: () => draft.saveApplicant(),
    },
    {
      id: Step.AdditionalOccupants,
      category: Category.Applicant,
      title: $localize`Additional occupants`,
      description: root_id
        ? $localize`Other occupants associated with this application process are listed below.`
        : $localize`Add co-occupants who will live with you if you have any.`,
      when: () => isSectionShown(customization, 'applicants'),
    },
    records(Step.Pets, $localize`Pet information`),
    records(Step.Vehicles, $localize`Vehicle information`),
    records(Step.Residences, $localize`Residential history`),
    explanation(
      Step.ResidencesExplain,
      'residences_explain',
      'residences',
      $localize`Include any details from residential history that may be relevant for this application.`,
    ),
    records(Step.Incomes, $localize`Income history`),
    explanation(
      Step.IncomesExplain,
      'employments_explain',
      'incomes',
      $localize`Include any details from income history that may be relevant for this application.`,
    ),
    records(Step.EmergencyContacts, $localize`Emergency contact`),
    records(Step.References, $localize`References`),
    {
      id: Step.BackgroundQuestions,
      category: Category.Papers,
      title: $localize`Screening questions`,
      control: questions.formGroup,
      // An application without questions skips the step.
      when: () => answers.length > 0,
      save: () => draft.saveAnswers(),
    },
    {
      id: Step.Attachments,
      category: Category.Papers,
      title: $localize`Attachments`,
      control: attachments,
      save: () => draft.saveAttachments(),
    },
    {
      id: Step.DocumentsToFillOut,
      category: Category.Papers,
      title: $localize`Documents to fill out`,
      control: documents,
      // Hidden when the landlord has given no blank documents.
      when: () => blank_documents.length > 0,
      save: () => draft.saveDocuments(),
    },
    {
      id: Step.Terms,
      category: Category.Papers,
      title: $localize`Terms`,
      control: terms,
    },
  ];
}
