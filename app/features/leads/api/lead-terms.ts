export enum LeadStatus {
  New = 'new',
  Working = 'working',
  Closed = 'closed',
}

/** How promising somebody is. */
export enum LeadType {
  Hot = 'hot',
  Warm = 'warm',
  Cold = 'cold',
}

/** Who looks for a home, and who has one to be managed. */
export enum LeadCategory {
  Tenant = 'tenant',
  Owner = 'owner',
}

/** How somebody has come first. */
export enum LeadSource {
  RentalApplication = 'rental_application',
  RequestedTour = 'requested_tour',
  SentQuestion = 'sent_question',
  Dwelio = 'dwelio',
  Zillow = 'zillow',
  PremiumLeads = 'premium_leads',
  RentPath = 'rent_path',
  Manual = 'manual',
  ContactForm = 'contact_form',
  PublicProfile = 'public_profile',
}

export enum LeadCallResult {
  Connected = 'connected',
  NoAnswer = 'no_answer',
  Voicemail = 'voicemail',
  WrongNumber = 'wrong_number',
}
