/*
 * Types a webinar record, with plain values apart from the related picture. The picture, both
 * links and the description may be null.
 */
import type { AvatarRecord } from '@app/core/model/avatar-record';
import type { WebinarStatus } from './content-type';

export interface WebinarRecord {
  type: 'webinar';
  attributes: {
    title: string;
    start_date: string;
    status: WebinarStatus;
    registration_link: string | null;
    resource_link: string | null;
    description: string | null;
    created_at: string;
    updated_at: string;
  };
  relations: { avatar: AvatarRecord | null };
  filters: { search: string };
}
