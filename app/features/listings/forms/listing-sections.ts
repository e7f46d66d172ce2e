/*
 * Ties each part of a listing to the function that builds its form group and the component that
 * draws its fields. The two belong together: the group's control names must be those that the
 * component binds. Some components serve several sections, so `ListingPetsFormComponent` must cope
 * with the groups of `petsForm` and `petPolicyForm`, and `ListingMarketingFormComponent` with
 * those of three functions. `satisfies` checks every entry against the interface but keeps the
 * exact keys, so a misspelt section name is a type error where it is used.
 */
import type { Type } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import type { Listing } from '../api/listing';
import {
  amenitiesForm,
  basicAmenitiesForm,
  descriptionForm,
  featuresForm,
  marketingForm,
  petPolicyForm,
  petsForm,
  photosForm,
  videoForm,
} from './home-forms';
import { ListingBasicAmenitiesFormComponent } from './listing-basic-amenities-form.component';
import type { ListingForm } from './listing-form';
import { ListingMarketingFormComponent } from './listing-marketing-form.component';
import { ListingPetsFormComponent } from './listing-pets-form.component';
import { ListingPropertyAmenitiesFormComponent } from './listing-property-amenities-form.component';
import { ListingPropertyFeaturesFormComponent } from './listing-property-features-form.component';
import { ListingPropertyPhotosFormComponent } from './listing-property-photos-form.component';
import { ListingContactFormComponent } from './terms/listing-contact-form.component';
import { ListingRibbonFormComponent } from './terms/listing-ribbon-form.component';
import { ListingTermsFormComponent } from './terms/listing-terms-form.component';
import { contactForm, ribbonForm, termsForm } from './terms/terms-forms';

/** A part of a listing that is entered and saved by itself: a step of the wizard, and a dialog of the listing's page. */
export interface ListingSection {
  /**
   * The one text that is required: `petPolicy`, `description` and `video` have nothing else to
   * show as a heading. It is translated when this module is loaded, so the translations must be in
   * place before that.
   */
  title: string;
  /** What the wizard asks. */
  question?: string;
  /**
   * Independent of the question: `features` has both, `marketing` has a description without a
   * question, and the other sections have none. Whoever shows it must do without it too.
   */
  description?: string;
  /** Its controls bear the names of the listing's fields, and are all that is sent. */
  form: (listing?: Partial<Listing>) => FormGroup;
  /**
   * The class itself, not an instance, so it can be created wherever the section is opened. It
   * must extend `ListingForm`, from which the components read the listing and the group that
   * `form` made.
   */
  component: Type<ListingForm>;
}

/** Written once for both. `<listing-section>` draws the fields. */
export const listingSections = {
  basicAmenities: {
    title: $localize`Basic amenities`,
    question: $localize`What does the home offer?`,
    form: basicAmenitiesForm,
    component: ListingBasicAmenitiesFormComponent,
  },
  amenities: {
    title: $localize`Property amenities`,
    question: $localize`What can everybody in the building use?`,
    form: amenitiesForm,
    component: ListingPropertyAmenitiesFormComponent,
  },
  features: {
    title: $localize`Property features`,
    question: $localize`What makes this home special?`,
    description: $localize`Choose one feature at least.`,
    form: featuresForm,
    component: ListingPropertyFeaturesFormComponent,
  },
  photos: {
    title: $localize`Photos`,
    question: $localize`What does the home look like?`,
    form: photosForm,
    component: ListingPropertyPhotosFormComponent,
  },
  /** The wizard asks before whether there may be any. */
  pets: {
    title: $localize`Pet policy`,
    question: $localize`Which pets are welcome?`,
    form: petsForm,
    component: ListingPetsFormComponent,
  },
  petPolicy: { title: $localize`Pet policy`, form: petPolicyForm, component: ListingPetsFormComponent },
  description: { title: $localize`Marketing description`, form: descriptionForm, component: ListingMarketingFormComponent },
  video: { title: $localize`Video tour`, form: videoForm, component: ListingMarketingFormComponent },
  marketing: {
    title: $localize`Marketing description`,
    description: $localize`Good descriptions communicate a rental’s features, along with the benefits, which make it the most desirable choice.`,
    form: marketingForm,
    component: ListingMarketingFormComponent,
  },
  terms: {
    title: $localize`Lease details`,
    question: $localize`What does it cost, and from when on?`,
    form: termsForm,
    component: ListingTermsFormComponent,
  },
  contact: {
    title: $localize`Listing contact`,
    question: $localize`Who answers questions about this home?`,
    form: contactForm,
    component: ListingContactFormComponent,
  },
  ribbon: {
    title: $localize`Ribbon`,
    question: $localize`What should catch the eye?`,
    form: ribbonForm,
    component: ListingRibbonFormComponent,
  },
} satisfies Record<string, ListingSection>;
