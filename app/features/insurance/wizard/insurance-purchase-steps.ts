/*
 * Builds the two halves of the purchase wizard as lists of step descriptions, tied to the controls
 * of the one form that is passed in. The first list gathers what goes into the price request and
 * runs that request as the save of its last step; the second needs the price and goes on to plan,
 * holder, billing and payment. Conditions are functions read against the live form, so steps come
 * and go as answers change, while texts that depend on the state are chosen once, when the list is
 * built.
 */
import { UsState } from '@app/ui/forms/options/us-state.options';
import type { WizardStep } from '@app/ui/wizard/wizard-options';
import type { InsurancePurchaseForm } from './insurance-purchase.form';
import { InsuranceQuoteStep as Quote, InsuranceWizardStep as Step } from './insurance-wizard-step';

/**
 * Steps name these keys in their category, so a key can't be renamed without changing the steps
 * too.
 */
export const purchaseCategories = {
  quote: $localize`Questions`,
  plan: $localize`Plan and holder`,
  payment: $localize`Payment`,
};

/**
 * What the steps need from the component that owns the wizard. Requests and navigation stay there,
 * and the lists here stay plain data over the form.
 */
interface Ways {
  /** Of the date, which the offer has asked for already. */
  isDateKnown: boolean;
  /**
   * Asks for the price with the answers as they stand. It runs as the save of the last question.
   */
  quote: () => Promise<unknown>;
  /**
   * Gives up the purchase. The closing steps call it in place of saving anything.
   */
  leave: () => void;
}

/**
 * Spread into the step about losses. Florida and Texas have wordings of their own; any other
 * state, and a property without one, falls through to the general text.
 */
function lossesTexts(state: string | null): Pick<WizardStep, 'title' | 'description'> {
  if (state === UsState.Florida) {
    return {
      title: $localize`Excluding ‘Acts of God’, how many losses have you had in the past three years?`,
      description: $localize`A loss is any time there’s been a theft, injury or damage to property, whether it was covered or not.`,
    };
  }
  // This wording comes without a description, so the spread adds no such key to the step.
  if (state === UsState.Texas) {
    return {
      title: $localize`Have you had any losses from theft/burglary, vandalism, fire or caused damage how to a property in the past 3 years?`,
    };
  }
  return {
    title: $localize`Excluding storms, floods and other natural causes have you had any losses in the past three years?`,
    description: $localize`Natural causes are lightning, windstorm, hurricane, tornado, sinkhole collapse, flood or rising water, earthquake, earth movement, freezing, hail, sinking, landslide, snowstorm, volcanic eruption and wildfire. Losses are occurrences such as theft or physical damage to property, whether covered by insurance or not.`,
  };
}

/** What the insurer asks before it names a price. Some answers end it: nothing is left but to go back. */
export function quoteSteps(form: InsurancePurchaseForm, { isDateKnown, quote, leave }: Ways): WizardStep[] {
  const category = 'quote';
  // Makes the closing step for a refusing answer. The suffix keeps its id apart from that of the
  // question it belongs to: insuranceMobileHome is followed by insuranceMobileHome-end. The
  // condition must hold for the refusing answer alone, or the tenant is turned away too early.
  const end = (id: string, nextText: string, when: () => boolean): WizardStep => ({
    id: `${id}-end`,
    category,
    title: $localize`Assurant can't insure you here`,
    description: $localize`We are sorry. You can still record a policy of any other company on the page of your lease.`,
    nextText,
    when,
    // Nothing is stored here: the step leaves the wizard and then answers false.
    save: async () => {
      leave();
      return false;
    },
  });
  // The order matters. Each closing step stands right behind its question, so that a refusing
  // answer is met before anything else is asked, and the step that saves with the price request is
  // last, because that request reads the answers of the steps before it.
  return [
    {
      id: Step.InsuranceDate,
      category,
      title: $localize`When should your insurance begin?`,
      control: form.date,
      isCompleted: isDateKnown,
    },
    {
      id: Quote.InsuranceMobileHome,
      category,
      title: $localize`Is this property a manufactured / mobile home?`,
      description: $localize`Please specify the type of the house.`,
      control: form.isMobileHome,
      isChoice: true,
      when: form.asksForMobileHome,
    },
    end(Quote.InsuranceMobileHome, $localize`Back to lease`, () => form.asksForMobileHome() && !!form.isMobileHome.value),
    {
      id: Quote.InsuranceInterestedParty,
      category,
      title: $localize`Interested party`,
      description: $localize`Interested party is your landlord who requires to be informed of your coverage.`,
      control: form.interestedParty,
    },
    { id: Quote.InsuranceNaturalCauses, category, ...lossesTexts(form.state), control: form.losses, isChoice: true },
    {
      id: Quote.InsuranceLossesNumber,
      category,
      title: $localize`How many losses were there, and when was the last one?`,
      control: form.lossesNumber,
      // A question not answered yet holds null, which counts as No here. The form leaves number
      // and date out of the request by the same test.
      when: () => !!form.losses.value,
    },
    end(Quote.InsuranceLossesNumber, $localize`Skip`, form.hasManyLosses),
    {
      id: Quote.InsuranceAnimalCare,
      category,
      title: $localize`Do you own or care for an animal that has caused bodily injury or harm? excluding service animals`,
      description: $localize`Service animals are trained to help a person with a disability.`,
      control: form.animalInjury,
      isChoice: true,
    },
    end(Quote.InsuranceAnimalCare, $localize`Skip`, () => !!form.animalInjury.value),
    {
      id: Quote.InsuranceConstruction,
      category,
      title: $localize`Is the building made of brick, stone or concrete?`,
      control: form.constructionTypeMasonry,
      isChoice: true,
      when: form.asksForConstruction,
    },
    {
      id: Quote.InsuranceWaterSewerBackup,
      category,
      title: $localize`Do you want to add water sewer backup as additional protection?`,
      control: form.sewerBackup,
      isChoice: true,
      save: quote,
    },
  ];
}

/** From the price to the card. */
export function purchaseSteps(form: InsurancePurchaseForm): WizardStep[] {
  // Read anew at each call. The control starts out as true, so the billing address is among the
  // steps until the tenant picks the rented home.
  const isOther = () => !!form.isOtherAddress.value;
  return [
    {
      id: Step.InsurancePaymentOption,
      category: 'plan',
      title: $localize`Choose the payment option`,
      description: $localize`Protection from fire, theft and more, is just once click away.`,
      control: form.plan,
      isNextHeld: true,
    },
    {
      id: Step.InsuranceHolder,
      category: 'plan',
      title: $localize`Insurance holder information (you)`,
      description: $localize`Please provide the required information below.`,
      control: form.holder,
    },
    {
      id: Step.InsurancePropertyConfirmation,
      category: 'plan',
      title: $localize`Where do the bills go?`,
      control: form.isOtherAddress,
      isChoice: true,
    },
    { id: Step.InsurancePropertyInfo, category: 'plan', title: $localize`Billing address`, control: form.billing, when: isOther },
    {
      id: Step.InsuranceDocumentConfirmConfirmation,
      category: 'plan',
      title: $localize`Would you like to receive your documents via email?`,
      control: form.wantsMail,
      isChoice: true,
      // The billing form has its own controls for documents by mail, so this is asked only when
      // that form is skipped.
      when: () => !isOther(),
    },
    {
      id: `${Step.InsuranceDocumentConfirmConfirmation}-consent`,
      category: 'plan',
      title: $localize`Do you agree to that?`,
      control: form.consent,
      isNextHeld: true,
      // Needs both answers: with the rented home chosen and mail wanted it shows; with mail
      // refused or still null it doesn't.
      when: () => !isOther() && !!form.wantsMail.value,
    },
    {
      id: Step.InsuranceRIQuestion,
      category: 'plan',
      title: $localize`During the last ten (10) years, has any applicant been indicted for or convicted of any degree of crime of fraud, bribery, arson or any other arson-related crime in connection with this or any other property?`,
      description: $localize`Failure to disclose an arson conviction on an insurance application is a misdemeanour punishable by up to one year's imprisonment.`,
      control: form.rhodeIslandIndicator,
      isChoice: true,
      // The form sends this answer under the same condition; change both together.
      when: () => form.state === UsState.RhodeIsland,
    },
    { id: Step.InsurancePaymentInfo, category: 'payment', title: $localize`Payment information`, control: form.payment, isSecret: true },
  ];
}
