import type { FileRecord } from '@app/ui/services/media/file-record';
import type { FcaPermission, FcaStatus } from './fca';
import type { PaymentIntentStatus } from './payment-intent-status';
import type { PaymentSourceType } from './payment-source-type';

export enum PaymentSourceAddonType {
  SetupIntent = 'setup_intent',
  /** The connection to the bank through which the account was added. */
  Fca = 'fca',
}

export interface SetupIntentAddon {
  addon_type: PaymentSourceAddonType.SetupIntent;
  addon_id: string;
  details: {
    status?: PaymentIntentStatus;
    /** Of bank accounts that wait for proof: how it is given, and with which secret. */
    client_secret?: string;
    next_action?: { verify_with_microdeposits: { microdeposit_type: 'descriptor_code' | 'amounts' } };
  };
}

export interface FcaAddon {
  addon_type: PaymentSourceAddonType.Fca;
  addon_id: string;
  details: { status: FcaStatus; permissions: FcaPermission[] };
}

export type CustomerSourceAddon = SetupIntentAddon | FcaAddon;

interface SourceBase {
  id: number;
  last4: string;
  is_default: boolean;
  created_at: string;
  /** Those of the provider: the first one is in use. */
  paymentMethods: { gateway_method_id: string }[];
  addons: CustomerSourceAddon[];
}

export interface CardSource extends SourceBase {
  type: PaymentSourceType.Card;
  details: {
    card_brand: string;
    funding: string;
    exp_month: number;
    exp_year: number;
    owner: { first_name: string; last_name: string };
  };
}

export interface BankSource extends SourceBase {
  type: PaymentSourceType.BankAccount;
  routing_number: string;
  details: { bank_name: string; account_name: string };
  /** The first one is the authorization to debit and credit the account. */
  files: FileRecord[];
  meta: { rules: { can_delete: { result: boolean; reason: string | null } } };
}

/** With what somebody pays, kept for the next time. */
export type CustomerSource = CardSource | BankSource;

/** Only then it can pay. */
export const isSourceVerified = (status: PaymentIntentStatus | undefined): boolean => status === 'succeeded';

export const isSourceCard = (source: CustomerSource): source is CardSource => source.type === 'card';
