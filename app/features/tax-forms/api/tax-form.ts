import type { StoredFile } from '@app/core/model/stored-file';
import { type UserClientRole, UserRole } from '@app/core/user/user-role';
import type { ContactStatus } from '@app/features/contacts/contact/api/contact-status';

/** By which number the tax office knows somebody. */
export enum TaxIdentityType {
  /** Of people. */
  SSN = 'ssn',
  /** Of companies. */
  EIN = 'ein',
}

/** Which part of what was entered the host checks. */
export enum TaxFormTab {
  /** Who they are, and where they live. */
  Recipients = 'recipients',
  AmountsVerified = 'amounts_verified',
}

/** They get a form for their work, or for the rent of their properties. */
export const taxFormRoles = [UserRole.Professional, UserRole.Owner] as const;

export interface TaxFormData {
  recipient_type: (typeof taxFormRoles)[number];
  year: number;
}

export interface TaxIdentity {
  identity_type: TaxIdentityType;
  /** "***-**-6789" once the host has it. */
  payer_id: string | null;
}

const address = ['address1', 'city', 'state', 'zip', 'country'] as const;

export type TaxAddress = Record<(typeof address)[number], string | null>;

export interface TaxFormRecipient extends TaxAddress {
  id: number;
  name: string;
  email: string | null;
  avatar: StoredFile | null;
  role: UserClientRole;
  /** Of an owner. */
  has_properties: boolean;
  status: ContactStatus;
  /** Nothing where nothing could be added up. */
  amount: number | null;
  tax: TaxIdentity;
  /** They get a copy. Not before somebody was asked. */
  is_shared?: boolean;
}

/** The landlord, as the forms name them. */
export interface TaxFormSender extends TaxAddress {
  firstName: string | null;
  lastName: string | null;
  isCompany: boolean;
  company: string | null;
  phone: string | null;
  email: string | null;
  tax: TaxIdentity;
  address2: string | null;
}

/** One that is made. */
export interface TaxFormFile {
  recipient_id: number;
  file: StoredFile;
}

export const hasTaxNumber = ({ tax }: Pick<TaxFormRecipient, 'tax'>): boolean => !!tax.payer_id;
export const hasTaxAddress = (recipient: TaxAddress): boolean => address.every((key) => recipient[key]);

/** The smallest amount is a slip: nobody gets a form for a cent. */
export const isReported = (amount: number | null): amount is number => !!amount && amount > 0.01;
