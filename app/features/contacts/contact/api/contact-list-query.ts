/*
 * Builds queries for lists of contacts. ContactListQuery drops the include and fields of its
 * caller and sets its own short list of fields, while everything else passes through.
 */
import { JsonApiFilterQuery, type JsonApiQuery } from '@app/core/http/json-api-query';
import { ContactType } from './contact-type';
import type { UserClientRecord } from './user-client';

export type ContactQuery = Partial<JsonApiQuery<UserClientRecord>>;

export class ContactQueryBase extends JsonApiFilterQuery<UserClientRecord> {}

/** Who they are, and nothing that belongs to them. */
export class ContactListQuery extends ContactQueryBase {
  /**
   * The caller's filter is spread last, so its contact_type replaces Active: passing Archived
   * lists the archived ones.
   */
  constructor({ include: _include, fields: _fields, filter, ...query }: ContactQuery = {}) {
    super({
      ...query,
      fields: { userClient: ['name', 'role', 'email', 'status'] },
      filter: { contact_type: ContactType.Active, ...filter },
    });
  }
}

/**
 * Typed as a tuple of literals, since a plain array would widen to string[].
 */
export const avatarFields: ['token', 'type', 'sizes', 'name', 'file_url'] = ['token', 'type', 'sizes', 'name', 'file_url'];
export const ruleFields: ['archive', 'unarchive', 'connect', 'disconnect', 'reconnect'] = [
  'archive',
  'unarchive',
  'connect',
  'disconnect',
  'reconnect',
];
