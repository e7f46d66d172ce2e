/** How somebody has come to ask about a home, by the names of the host's counters. */
export enum ListingLeadSource {
  RentalApplication = 'leads_rental_application',
  RequestedTour = 'leads_requested_tour',
  SentQuestion = 'leads_sent_question',
  Dwelio = 'leads_dwelio',
  Zillow = 'leads_zillow',
  PremiumLeads = 'premium_leads',
  RentPath = 'leads_rent_path',
}

/** Where it was looked at. */
export enum ListingViewSource {
  Map = 'views_find_a_place',
  Website = 'views_website',
}

/** A missing one is 0. */
export type ListingStatistic = Partial<Record<ListingLeadSource | ListingViewSource, number>>;
