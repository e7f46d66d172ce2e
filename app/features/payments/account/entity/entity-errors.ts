import type { StripeConnectRequirements } from '../../api/stripe-connect-account';

/** How payers read the account on the statements of their banks. */
const STATEMENT_DESCRIPTORS = [
  'settings.payments.statement_descriptor',
  'settings.card_payments.statement_descriptor_prefix',
  'settings.payments.statement_descriptor_kana',
  'settings.payments.statement_descriptor_kanji',
];

/** Those of the entity itself: what is wrong with its people is said beside them. */
export const getEntityErrors = (errors: StripeConnectRequirements['errors'] = []): string[] =>
  errors
    .filter(({ requirement }) => /^(company|individual)/.test(requirement) || STATEMENT_DESCRIPTORS.includes(requirement))
    .map(({ reason }) => reason);
