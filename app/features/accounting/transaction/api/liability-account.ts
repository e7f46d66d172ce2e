/** What is held for a contact on one account, in one currency. */
export interface LiabilityAccount {
  id: number;
  name: string;
  currency: string;
  balance: number;
}
