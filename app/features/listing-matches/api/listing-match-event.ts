export enum ListingMatchEvent {
  /** A renter looks for something else, or was invited or ignored. */
  Changed = 'Modules\\Listings\\Events\\ListingMatchesChanged',
}
