import type { Model } from '@app/core/http/api-record';
import type { PaymentAddress } from '@app/ui/forms/address/address-form.model';
import type { StripeConnectAccountStatus } from './stripe-connect-account-status';

export enum PaymentAccountBusinessType {
  Individual = 'individual',
  Company = 'company',
}

/** What a list of accounts tells only to whoever asks for it, under `with_meta`. */
export enum PaymentAccountMetaKey {
  UsageStats = 'usage_stats',
  UnverifiedSourcesCount = 'unverified_sources_count',
  IsInstantVerificationEnabled = 'is_instant_verification_enabled',
  SourcesCount = 'sources_count',
}

/** A legal entity that is paid online. The list begins with the main one. */
export interface StripeConnectAccountRecord {
  type: 'user_payment_account';
  section: 'payments';
  attributes: {
    /** The provider's. All addresses name the account by it. */
    gateway_account_id: string;
    name: string;
    is_main: boolean;
    status: StripeConnectAccountStatus;
    type: PaymentAccountBusinessType;
    tax: {
      tax_info_confirmed_at: string | null;
      /** Since when its tax forms come electronically. */
      paperless_consented_at: string | null;
    };
    meta?: { sources_count: number };
  };
  filters: { account_id: string; with_meta: PaymentAccountMetaKey[] };
  meta: {
    usage_stats: { active_accounts: number };
    unverified_sources_count: number;
    /** Banks may be connected with the credentials of online banking. */
    is_instant_verification_enabled: boolean;
  };
}

export type StripeConnectAccount = Model<StripeConnectAccountRecord>;

export type StripeConnectAddress = PaymentAddress;

/** What the provider still needs. */
export interface StripeConnectRequirements {
  /** Paths of fields, such as "company.verification.document". Those of people begin with "representative" or "owners.{id}". */
  eventually_due: string[];
  current_deadline: string | null;
  errors: { requirement: string; reason: string }[];
}

interface StripeConnectHolder {
  phone?: string | null;
  address?: StripeConnectAddress | null;
}

interface PersonDetails extends StripeConnectHolder {
  first_name: string | null;
  last_name: string | null;
  email: string | null;
  /** "yyyy-MM-dd" */
  dob: string | null;
  /** The provider has the social security number, which never comes back. */
  id_number_provided: boolean;
}

export interface StripeConnectPerson extends PersonDetails {
  id: string;
  relationship: { title: string | null; owner: boolean; director: boolean; executive: boolean };
  requirements: Pick<StripeConnectRequirements, 'eventually_due'>;
}

/** All that is known of one account. */
export interface StripeConnectEntity {
  /** The `gateway_account_id` of the account. */
  id: string;
  business_type: PaymentAccountBusinessType;
  status: StripeConnectAccountStatus;
  email: string;
  doing_business_as: string | null;
  company?: StripeConnectHolder & { name: string | null; tax_id: string | null };
  individual?: PersonDetails;
  requirements: StripeConnectRequirements;
  meta?: { representative: StripeConnectPerson | null };
}

/** Whether the provider still needs a field, or a part of it: "individual.dob" is due with "individual.dob.day". */
export const isDue = ({ eventually_due }: Pick<StripeConnectRequirements, 'eventually_due'>, field: string): boolean =>
  eventually_due.some((key) => key === field || key.startsWith(`${field}.`));
