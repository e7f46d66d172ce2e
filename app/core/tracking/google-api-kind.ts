/** What the phone apps' own Google sign-in is asked for. */
export enum GoogleApiKind {
  Calendar = 'Calendar',
  SignIn = 'SignIn',
}
