/**
 * Holds the name of the feed's creation event, in which each doubled backslash is one character.
 */
export enum FeedEvent {
  Created = 'Modules\\Feed\\Events\\FeedCreated',
}
