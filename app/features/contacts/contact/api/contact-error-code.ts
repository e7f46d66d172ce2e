/** Why the host refuses something about a contact. */
export enum ContactErrorCode {
  /**
   * The values are compared with what the host sends, so they have to stay letter for letter as
   * they are; the member names can change freely.
   */
  NoPossibilityToChangeEmail = 'contacts::no_possibility_to_change_email',
  NoAccessPendingTransactions = 'contacts::no_access_pending_transactions',
  NoAccessNotArchived = 'contacts::no_access_not_archived',
  NoAccessNotOwn = 'contacts::no_access_not_own',
  NoAccessWithoutEmail = 'contacts::no_access_without_email',
  NoAccessRecentlyRequested = 'contacts::no_access_recently_requested',
  StatusNotAllowed = 'contacts::status_not_allowed',
  AlreadyConnected = 'contacts::already_connected',
}
