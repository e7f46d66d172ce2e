/**
 * Gathers the API paths for rentals: the search and single homes under one prefix, and under
 * another what visitors send about a listing. Those that need an id are functions.
 */
type Id = number | string;

/** On the API host. */
export class WebsiteRentalApiConfig {
  static readonly PUBLIC_RENTALS_POINTS = '/dwelio/rentals/search/points';
  static readonly PUBLIC_RENTALS_LIST = '/dwelio/rentals/search';
  static readonly PUBLIC_RENTALS_ITEM = (id: Id) => `/dwelio/rentals/${id}`;
  static readonly REPORT = (uuid: Id) => `/v1/listings/${uuid}/reports`;
  static readonly SEND_QUESTIONS = (uuid: Id) => `/v1/listings/${uuid}/questions`;
  static readonly SCHEDULE_TOUR = (uuid: Id) => `/v1/listings/${uuid}/tours`;
}
