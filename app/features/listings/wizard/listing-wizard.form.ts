/*
 * Holds the answers of the wizard in one object that the steps, the draft and the screen share.
 * The keys of wizardSections decide which questions come from the listing's page, and the form
 * groups are built from them. The remaining questions have controls of their own. fill() then puts
 * a listing into the existing controls, which leaves them pristine.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { DEFAULT_SCREENING_PACKAGE, type ScreeningPackageType } from '@app/features/screening/api/screening-package-type';
import type { Listing } from '../api/listing';
import { toSites } from '../api/listing-syndication';
import { type ListingSection, listingSections } from '../forms/listing-sections';
import { syndicationForm } from '../syndication/syndication-form';
import { ListingWizardStep as Step } from './listing-wizard-step';

/**
 * A function, so that every question gets its own control. Null means not answered yet, which
 * differs from a no.
 */
const choice = () => new FormControl<boolean | null>(null);

/** Steps that ask what the listing's page asks too. */
export const wizardSections = {
  [Step.BasicAmenities]: listingSections.basicAmenities,
  [Step.PropertyAmenities]: listingSections.amenities,
  [Step.PropertyFeatures]: listingSections.features,
  [Step.PropertyPhotos]: listingSections.photos,
  [Step.MarketingDescription]: listingSections.marketing,
  [Step.LeaseDetails]: listingSections.terms,
  [Step.Pet]: listingSections.pets,
  [Step.Ribbon]: listingSections.ribbon,
  [Step.ContactInformation]: listingSections.contact,
} satisfies Partial<Record<Step, ListingSection>>;

export type SectionStep = keyof typeof wizardSections;

export const sectionSteps = Object.keys(wizardSections) as SectionStep[];

/** All that the wizard asks. */
export class ListingWizardForm {
  readonly unitId = new FormControl<number | null>(null, Validators.required);
  /**
   * Built without a listing, so the groups start with their defaults until fill() is called.
   */
  readonly sections = Object.fromEntries(sectionSteps.map((step) => [step, wizardSections[step].form()])) as Record<SectionStep, FormGroup>;
  readonly arePetsAllowed = choice();
  readonly isOnline = choice();
  /** Nothing for whoever wants no reports. */
  readonly screening = new FormControl<ScreeningPackageType | null>(DEFAULT_SCREENING_PACKAGE);
  readonly hasFee = choice();
  readonly sites = syndicationForm({ syndication: toSites([], { rent_path: { enabled: false, synced_until: null } }) });
  /**
   * A fee of 0 is refused here; whoever wants none says no in the question before.
   */
  readonly fee = new FormGroup({ fee_amount: new FormControl<number | null>(null, [Validators.required, Validators.min(1)]) });

  /** Begins with what is known of the home, or goes on from an earlier visit. */
  fill(listing: Listing): void {
    // The groups are reset and not replaced, because the steps hold references to them. The raw
    // value includes disabled controls, which the plain value would leave out. unitId isn't
    // touched: a change there would make the component drop the listing.
    for (const step of sectionSteps) this.sections[step].reset(wizardSections[step].form(listing).getRawValue());
    const { pets_allowed, enable_receive_online, screening_package_type, fee_enabled, fee_amount } = listing;
    this.arePetsAllowed.reset(pets_allowed);
    this.isOnline.reset(enable_receive_online);
    this.screening.reset(screening_package_type ?? DEFAULT_SCREENING_PACKAGE);
    this.hasFee.reset(fee_enabled);
    this.fee.reset({ fee_amount });
    this.sites.reset(syndicationForm(listing).value);
  }
}
