/** What a tab tells the others about the sign-in. */
export enum BroadcastActionType {
  Logout = 'logout',
  /** With the user who has signed in as `entryUser`. */
  Switch = 'switch',
}
