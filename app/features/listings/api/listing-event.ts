export enum ListingEvent {
  /** Somebody has changed a listing, or its time is over. */
  Changed = 'Modules\\Listings\\Events\\ListingsChanged',
}
