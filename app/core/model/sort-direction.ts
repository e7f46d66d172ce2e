/**
 * Names directions and sort keys; `SortDirectionHelper` joins the two, writing descending "name"
 * as "-name".
 */
export enum SortDirection {
  ASC = 'ASC',
  DESC = 'DESC',
}

export enum NameSortKey {
  Name = 'name',
  FirstName = 'firstName',
}

/**
 * Keys without direction; the dot in the second is part of the key.
 */
export enum ViewSortKey {
  ViewedAt = 'viewed_at',
  ListingPublishedAt = 'listing.published_at',
}
