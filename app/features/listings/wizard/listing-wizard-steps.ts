/*
 * Turns a draft into the list of questions for the wizard. An entry couples a control of the
 * draft's form with a condition and a save that goes through the draft. Conditions and saves read
 * the form and the listing when they are called, so one fixed list follows the answers as they
 * change. The first step has to succeed before the others can save, because begin() sets the
 * listing whose id they need.
 */
import { CountryHelper } from '@app/core/model/country.helper';
import { type UnitField, UnitFieldRules } from '@app/features/properties/api/unit-field-rules';
import type { WizardStep } from '@app/ui/wizard/wizard-options';
import { ListingSyndicationHelper } from '../api/listing-syndication';
import type { ListingSection } from '../forms/listing-sections';
import type { ListingWizardDraft } from './listing-wizard-draft';
import { ListingWizardCategory as Category, ListingWizardStep as Step } from './listing-wizard-step';
import { type SectionStep, wizardSections } from './listing-wizard.form';

const { isAdvancedOptionEnabledAndUnpaid } = ListingSyndicationHelper;

/** What is asked, and when. Each step is saved when it is left. */
export function listingWizardSteps(draft: ListingWizardDraft): WizardStep[] {
  const { form, listing } = draft;
  // One permitted field is enough to ask the question. A shop, for instance, keeps the basic
  // amenities but loses the amenities, the pets and their terms.
  const allows = (...fields: UnitField[]) => fields.some((field) => UnitFieldRules.checkPermission(listing()?.unit?.type, field));
  const isInUsa = () => CountryHelper.isUSA(listing()?.property?.country);
  // An unanswered question is null and counts as no, so what depends on it stays out until there
  // is a yes.
  const isOnline = () => !!form.isOnline.value;

  // For questions shared with the listing's page. The id finds both the texts and the form group,
  // and the group's value is read at the time of saving, not when the list is built.
  const section = (id: SectionStep, category: Category, when?: () => boolean): WizardStep => {
    const { title, question, description }: ListingSection = wizardSections[id];
    const control = form.sections[id];
    return { id, category, title: question ?? title, description, control, when, save: () => draft.save(control.value) };
  };

  // Keeps the order of the enum, on which isBehind relies. If PetAsk was reached, at index 7, the
  // entries from 0 to 7 count as answered unless their control is invalid.
  const steps: WizardStep[] = [
    {
      id: Step.PropertySelect,
      category: Category.Home,
      title: $localize`Which home do you want to list?`,
      control: form.unitId,
      save: () => draft.begin(),
    },
    section(Step.BasicAmenities, Category.Home, () => allows('parking_type', 'laundry_type', 'air_conditioning_type')),
    section(Step.PropertyAmenities, Category.Home, () => allows('amenities')),
    section(Step.PropertyFeatures, Category.Home, () => allows('features')),

    section(Step.PropertyPhotos, Category.Photos),
    section(Step.MarketingDescription, Category.Photos),

    section(Step.LeaseDetails, Category.Terms),
    {
      id: Step.PetAsk,
      category: Category.Terms,
      title: $localize`Do you allow pets in your property?`,
      description: $localize`Let your tenants know if pets are allowed in the property.`,
      control: form.arePetsAllowed,
      isChoice: true,
      when: () => allows('pets'),
      save: () => draft.allowPets(),
    },
    section(Step.Pet, Category.Terms, () => allows('pets') && !!form.arePetsAllowed.value),

    {
      id: Step.ApplicationOnlineAsk,
      category: Category.Applications,
      title: $localize`Do you want to receive rental applications online?`,
      description: $localize`You can find more details in the Rental applications settings.`,
      control: form.isOnline,
      isChoice: true,
      save: () => draft.receiveOnline(),
    },
    section(Step.Ribbon, Category.Applications),
    {
      id: Step.ScreeningAsk,
      category: Category.Applications,
      title: $localize`Do you want a screening report of your applicants?`,
      description: $localize`It tells about their credit, their past rentals and their record.`,
      control: form.screening,
      when: () => isOnline() && isInUsa(),
      save: () => draft.requireScreening(),
      nextText: () => (form.screening.value ? $localize`Include` : undefined),
    },
    {
      id: Step.FeeAsk,
      category: Category.Applications,
      title: $localize`Do you require your applicants to pay application fee?`,
      description: $localize`You can find more details in the Rental applications settings.`,
      control: form.hasFee,
      isChoice: true,
      when: isOnline,
      // Saves a no at once. A yes is saved together with the amount in the next step.
      save: () => draft.askForFee(),
    },
    {
      id: Step.Fee,
      category: Category.Applications,
      title: $localize`Application fee`,
      description: $localize`Enter the application fee below.`,
      control: form.fee,
      // A yes to the fee can remain in the form after online applications were turned off, so both
      // answers are checked.
      when: () => isOnline() && !!form.hasFee.value,
      save: () => draft.save({ fee_enabled: true, ...form.fee.value }),
    },

    section(Step.ContactInformation, Category.Publishing),
    {
      id: Step.Syndication,
      category: Category.Publishing,
      title: $localize`Where should the listing appear?`,
      control: form.sites,
      when: isInUsa,
      // Stores the choice of sites. Payment and listing follow in publish(), which the wizard
      // component calls as its send.
      save: () => draft.save(form.sites.value),
      nextText: () => (isAdvancedOptionEnabledAndUnpaid(form.sites.value.syndication) ? $localize`Pay & submit listing` : undefined),
    },
  ];
  // Asked through a function, because the draft learns in begin(), long after this list is built,
  // how far an earlier visit came.
  return steps.map((step) => ({ ...step, isDoneBefore: () => draft.isBehind(step) }));
}
