/** An answer that is given on the item itself. */
export enum FeedAction {
  AcceptConnection = 'accept_connection',
  DeclineConnection = 'decline_connection',
  IgnoreInvite = 'ignore_invite',
  SendInvite = 'send_invite',
}
