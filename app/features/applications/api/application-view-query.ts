import { JsonApiQuery } from '@app/core/http/json-api-query';
import type { ApplicationRecord } from './application';

/** All that the page of an application shows. */
export const applicationViewQuery = new JsonApiQuery<ApplicationRecord>({
  include: [
    ...(['additional_files', 'bank_statement_files', 'letter_of_employment_files', 'pay_stubs_files'] as const),
    ...(['photo_id_files', 'tax_returns_files', 'verification_income_files', 'blank_documents', 'filled_documents'] as const),
    ...(['profile', 'profile.avatar', 'profile.emergency_contacts', 'profile.references', 'profile.incomes'] as const),
    ...(['profile.residences', 'profile.pets', 'profile.pets.avatar', 'profile.vehicles'] as const),
    ...(['property', 'property.avatar', 'unit', 'unit.avatar', 'landlord', 'applicants', 'rules', 'meta', 'screenings'] as const),
    ...(['thread', 'thread.meta', 'transaction', 'transaction.meta', 'transaction.client'] as const),
  ],
});
