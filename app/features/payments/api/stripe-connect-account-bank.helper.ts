/*
 * Answers questions about a payout bank from two separate facts: its type within its account, and
 * whether that account is the main one. A third, its status, decides whether documents are needed.
 * The questions build on one another, so the meaning of a main bank is set in one place.
 */
import type { BankSource } from './customer-source';
import { type StripeConnectAccountBank, StripeConnectAccountBankStatus, StripeConnectBankAccountType } from './stripe-connect-account-bank';

/**
 * Just the fields that are read, so a partial bank will do.
 */
type Bank = Pick<StripeConnectAccountBank, 'account_type' | 'status'> & { account: Pick<StripeConnectAccountBank['account'], 'is_main'> };

export class StripeConnectAccountBankHelper {
  static readonly isMainBankOfEntity = ({ account_type }: Bank) => account_type === StripeConnectBankAccountType.Main;
  /**
   * Both levels must be main: a 'main' bank of an account whose `is_main` is false gives false.
   */
  static readonly isMainBankOfMainEntity = (bank: Bank) => StripeConnectAccountBankHelper.isMainBankOfEntity(bank) && bank.account.is_main;

  /** Banks of other entities are never offered for it. */
  static readonly canBecomeMain = (bank: Bank) => !StripeConnectAccountBankHelper.isMainBankOfEntity(bank) && bank.account.is_main;

  /** With which its owner pays others. */
  static getSource({ customer_sources: [source] }: Pick<StripeConnectAccountBank, 'customer_sources'>): BankSource {
    // At least one customer source must be there; with an empty list, reading `id` throws. The id
    // is set after the spread so that the number replaces the original: '42' becomes 42.
    return { ...source!, id: Number(source!.id) };
  }

  /**
   * Errored doesn't count: only VerificationFailed asks for documents.
   */
  static readonly requiresAdditionalDocuments = ({ status }: Bank) => status === StripeConnectAccountBankStatus.VerificationFailed;
}
