/** What the owner of a bank account accepts before it is added. The host keeps it with the account. */
export const achAuthorization = (organization: string): string[] => [
  $localize`I authorize ${organization} and its payment provider to debit and credit my bank account electronically for the payments that I make or receive through ${organization}, and to correct entries that were made in error.`,
  $localize`I confirm that I may sign for this account, and that it is held at a bank in the USA.`,
  $localize`This authorization stays in force until I delete the bank account. Payments that are on their way by then are still carried out.`,
];
