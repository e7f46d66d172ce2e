/** In the order in which they are asked. */
export enum ListingWizardStep {
  /**
   * Positions count: isBehind compares indexes in this list, so moving an entry changes which
   * questions of a resumed draft are taken as answered.
   */
  PropertySelect = 'property_select',
  BasicAmenities = 'basic_amenities',
  PropertyAmenities = 'property_amenities',
  PropertyFeatures = 'property_features',
  PropertyPhotos = 'property_photos',
  MarketingDescription = 'marketing_description',
  LeaseDetails = 'lease_details',
  PetAsk = 'pet_ask',
  Pet = 'pet',
  ApplicationOnlineAsk = 'application_online_ask',
  Ribbon = 'ribbon',
  ScreeningAsk = 'screening_ask',
  FeeAsk = 'fee_ask',
  Fee = 'fee',
  ContactInformation = 'contact_information',
  Syndication = 'syndication',
}

/**
 * Groups of steps, for which the wizard component has the titles.
 */
export enum ListingWizardCategory {
  Home = 'home',
  Photos = 'photos',
  Terms = 'terms',
  Applications = 'applications',
  Publishing = 'publishing',
}
