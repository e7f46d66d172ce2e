/*
 * Sets down, for each screen, which fields and related records of a screening request the host is
 * asked for. Every query starts from the same few state fields, and only the page of a single
 * request adds the reports, which keeps rows and banners light. As JSON:API has it, `fields`
 * narrows what a type carries and `include` brings related records along; a type without an entry
 * in `fields`, such as the rules, is left to the host's defaults.
 */
import { type JsonApiQuery } from '@app/core/http/json-api-query';
import type { ScreeningRequestRecord } from './screening-request';

/**
 * Partial, because the queries below set nothing but fields and include.
 */
type Query = Partial<JsonApiQuery<ScreeningRequestRecord>>;

/**
 * These are the keys of ScreeningReports. Without `as const` the list would be mere strings and no
 * longer fit the field names.
 */
const REPORTS = [
  'trans_union_credit_report',
  'trans_union_criminal_report',
  'trans_union_eviction_report',
  'trans_union_income_insights_report',
  'taz_works_reports',
] as const;

/**
 * Part of every query below, so an addition here makes all of them larger. Keep status and
 * expires_at together: it takes both to tell an expired report.
 */
const STATE = ['application_id', 'status', 'package_type', 'payment_responsible', 'created_at', 'expires_at'] as const;

export class ScreeningRequestQuery {
  /** All that the page of a request shows. */
  static readonly view: Query = {
    fields: {
      screening_request: [...STATE, 'is_awaiting_renter_identity_verification', ...REPORTS],
      application: ['status'],
      application_meta: ['requestable_screening_package_types'],
      application_rules: ['update'],
      renter_profile: ['name', 'birthday'],
      user: ['name'],
      property: ['fullAddress', 'zip'],
    },
    include: [
      ...(['rules', 'meta', 'application.rules', 'application.meta', 'application.profile', 'application.landlord'] as const),
      'application.property',
    ],
  };

  /** What the renter's wizard begins with. */
  static readonly request: Query = {
    fields: {
      screening_request: [...STATE, 'price', 'is_awaiting_renter_identity_verification'],
      application: ['status'],
      user: ['name'],
      renter_profile: ['birthday', 'name', 'phone', 'email'],
      residence: ['address', 'is_current'],
      income: ['type', 'is_current', 'income'],
      property: ['name', 'type', 'state'],
      units: ['name'],
    },
    include: [
      ...(['application.landlord', 'application.profile', 'application.profile.residences'] as const),
      ...(['application.profile.incomes', 'application.property', 'application.unit'] as const),
    ],
  };

  /** What a tenant is asked for at home. */
  static readonly banner: Query = {
    fields: {
      screening_request: [...STATE, 'is_awaiting_renter_identity_verification'],
      application: ['status'],
      user: ['name'],
      property: ['name', 'type'],
      units: ['name'],
    },
    include: ['application.landlord', 'application.property', 'application.unit'],
  };

  /** For rows. */
  static readonly list: Query = {
    fields: { screening_request: [...STATE], application: ['status'], renter_profile: ['name'] },
    include: ['rules', 'meta', 'application.profile'],
  };
}
