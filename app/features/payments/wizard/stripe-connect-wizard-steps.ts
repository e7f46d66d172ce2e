/*
 * Turns the loaded draft and the forms into the ordered list of wizard steps. A company gets its
 * details, representative and owners, an individual only personal details, and both end with the
 * bank. Saving goes to the draft, or to the two callbacks where something else has to be opened.
 * Some facts are read once while the list is built; the conditions given as functions or signals
 * are read when they are called.
 */
import type { FormControl } from '@angular/forms';
import type { WizardStep } from '@app/ui/wizard/wizard-options';
import type { StripeConnectWizardDraft } from './stripe-connect-wizard-draft';
import { StripeConnectWizardCategory as Category, StripeConnectWizardStep as Step } from './stripe-connect-wizard-step';
import type { StripeConnectWizardForms } from './stripe-connect-wizard.form';

/**
 * The wizard component supplies these, so the list needs no services of its own.
 */
interface Answers {
  /** Whether somebody has been added. */
  addOwner(): Promise<boolean>;
  /**
   * Its result is handed on unchanged as the result of the bank step's save.
   */
  addBank(): Promise<boolean>;
}

const submitNext = $localize`Submit & next`;

/** What the provider wants to know. Each step is saved by itself. */
export function stripeConnectWizardSteps(
  draft: StripeConnectWizardDraft,
  { personal, business, representative, hasOwners, bankType }: StripeConnectWizardForms,
  { addOwner, addBank }: Answers,
): WizardStep[] {
  // A snapshot from the time of building: isCompleted tells what an earlier visit left behind and
  // doesn't follow later saves.
  const { individual, company } = draft.entity();
  const isOwned = draft.owners().length > 0;
  // Destructuring calls the getter once, so the bank step is in or out for the whole run.
  const { hasBank } = draft;

  const companySteps: WizardStep[] = [
    {
      id: Step.BusinessDetails,
      category: Category.Details,
      control: business,
      title: $localize`Business details`,
      description: $localize`Provide the details about your company.`,
      nextText: submitNext,
      isCompleted: !!company?.name,
      // This has to come before the other company steps: it opens the account if there is none,
      // and they need its id. It may also learn enough about the representative to make the next
      // step drop out.
      save: () => draft.saveBusiness(business.value),
    },
    {
      id: Step.RepresentativeDetails,
      category: Category.Details,
      control: representative,
      title: $localize`Who represents the company?`,
      description: $localize`An executive, senior manager or somebody else who has significant responsibility for its control and management.`,
      nextText: submitNext,
      when: draft.isRepresentativeAsked,
      save: async () => {
        await draft.saveRepresentative(representative.value);
        // Reached only when the save succeeded. After a failure the number stays in the field for
        // another try.
        forget(representative.controls.id_number);
      },
    },
    {
      id: Step.CompanyOwnerAsk,
      category: Category.CompanyOwner,
      control: hasOwners,
      isChoice: true,
      title: $localize`Does anyone else serve as an owner at your company`,
      description: $localize`Information on all owners with 25% or more ownership of the company must be collected.`,
      // "No" would hide people whom the provider has already.
      when: () => !draft.owners().length,
      isCompleted: isOwned,
      // "No" passes without a request. "Yes" with one owner added leaves one in the draft, so this
      // question goes and the list shows. "Yes" with nobody added returns false and resets the
      // answer, even if addOwner() throws.
      save: async () => {
        if (!hasOwners.value) return true;
        try {
          return await addOwner();
        } finally {
          // Whoever thinks better of it hasn't answered yet.
          if (!draft.owners().length) hasOwners.reset();
        }
      },
    },
    {
      id: Step.CompanyOwnerList,
      category: Category.CompanyOwner,
      title: $localize`Owners of the company`,
      isCompleted: isOwned,
      // Unanswered counts as "No" here, so the list stays hidden until there is a "Yes".
      when: () => !!hasOwners.value,
    },
  ];

  const individualSteps: WizardStep[] = [
    {
      id: Step.PersonalDetails,
      category: Category.Details,
      control: personal,
      title: $localize`Personal Details`,
      description: $localize`This account must be activated by an executive, senior manager or someone who otherwise has significant responsibility for the control and management of your business.`,
      nextText: submitNext,
      isCompleted: !!individual?.id_number_provided,
      save: async () => {
        await draft.savePersonal(personal.value);
        forget(personal.controls.id_number);
      },
    },
  ];

  return [
    ...(draft.isCompany() ? companySteps : individualSteps),
    {
      id: Step.BankAccount,
      category: Category.BankAccount,
      control: bankType,
      title: $localize`Bank accounts`,
      description: $localize`Add a bank account to start receiving and sending funds.`,
      nextText: $localize`Set up`,
      when: () => !hasBank,
      save: addBank,
    },
  ];
}

/** The provider has it now, and this page needs it no longer. */
function forget(number: FormControl<string | null>): void {
  // Emptied without an event, so that listeners to the form don't take it for an edit.
  number.reset('', { emitEvent: false });
  // A disabled control is left out of its group's value and validity: saving the step again sends
  // no empty number, and the empty field can't block the form.
  number.disable({ emitEvent: false });
}
