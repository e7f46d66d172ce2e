/** What is held for a contact on one account, in one currency. */
export interface LiabilityAccount {
  id: number;
  name: string;
  currency: string;
  balance: number;
  /** Else it is a credit. A deposit can't pay for another one. */
  is_deposit: boolean;
}
