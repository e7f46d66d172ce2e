/** What the link of the e-mail says of an invitation. */
export interface InvitationCode {
  email: string;
  confirmation_code: string;
}

export interface TeamInvitation {
  /** Who has invited the new member. */
  inviter: string;
}
