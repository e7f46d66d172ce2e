import type { InfoType } from '@app/ui/display/info-type.options';
import type { SelectOption } from '@app/ui/forms/options/select-option';
import type { FileRecord } from '@app/ui/services/media/file-record';
import type { ImageType } from '@app/ui/services/media/image-type';

export enum ContentStatus {
  Draft = 'draft',
  Published = 'published',
}

/** It takes place, and can be watched afterwards. */
export enum WebinarStatus {
  Upcoming = 'upcoming',
  Recorded = 'recorded',
}

export interface ContentField {
  label: string;
  /** "embed" is the markup of a player, "post" another record. */
  kind: 'date' | 'embed' | 'image' | 'long' | 'post' | 'rich' | 'select' | 'text' | 'time' | 'url';
  max?: number;
  isOptional?: true;
  /** Others have none. */
  status?: WebinarStatus;
  /** Of a select. */
  options?: readonly SelectOption[];
  /** Of an image. */
  imageType?: ImageType;
  /** Stands in the list. */
  isListed?: true;
  /** The list can be narrowed by it. */
  isFilter?: true;
  placeholder?: string;
  /** Begins a part of the form. */
  heading?: string;
  /** Names it for tests, where its key doesn't. */
  test?: string;
}

/** What staff write for others: the host, its list and its form follow from this. */
export interface ContentType {
  key: string;
  /** Of its pages, and below that those to add and to edit one. */
  url: string;
  addUrl: string;
  editUrl: string;
  endpoint: string;
  /** By their names. Those of "details.url" and the like stand together in a part of the record. */
  fields: Readonly<Record<string, ContentField>>;
  /** The field that names a record. A draft needs no more. */
  nameKey: string;
  /** No two have the same there. */
  uniqueKey?: string;
  /** It is the end of an address, and is proposed from the name. */
  isAddress?: true;
  /** Fields that a record has together, or not at all. */
  block?: { heading: string; add: string; remove: string; keys: readonly string[] };
  hasDrafts?: true;
  isRecorded?: true;
  /** It is sent to users, once, and stays as it was sent. */
  isSent?: true;
  /** Links in it are looked at before it is saved. */
  checksLinks?: true;
  /** The same for all organizations. */
  isCommon?: true;
  texts: {
    list: string;
    add: string;
    edit: string;
    empty: string;
    description: string;
    saved: string;
    /** If it says something else than after adding one. */
    updated?: string;
    removal: { title: string; description: string; done: string; label?: string };
    /** Of what is sent. */
    sending?: { type: InfoType; description: string; done: string };
  };
}

export interface ContentRecord {
  id: number;
  status: ContentStatus | WebinarStatus;
  created_at: string;
  updated_at: string;
  sent_at: string | null;
  avatar?: FileRecord | null;
  /** How often it was read. */
  meta?: { views_count: number };
  /** Of what was sent: how many got it, and how many of them have looked at it, pressed its button or hidden it. */
  users_count?: number;
  views_count?: number;
  references_count?: number;
  count_hide?: number;
  is_expired?: boolean;
  [field: string]: unknown;
}

/** By the name of a field, such as "details.url". */
export const valueAt = (record: object, name: string): unknown =>
  name.split('.').reduce<unknown>((found, key) => (Object(found) as Record<string, unknown>)[key], record);

export const isEmptyValue = (value: unknown): boolean => value === undefined || value === null || value === '';

/** What an address can end with: "Late rent, and what helps" gives "late-rent-and-what-helps". */
export const addressOf = (name: string): string =>
  name
    .toLowerCase()
    .normalize('NFD')
    .replace(/[\u0300-\u036f'’]/g, '')
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '')
    .slice(0, 100);

/** What all organizations share, the main one's own page alone may change. */
export const mayChange = ({ isCommon }: Pick<ContentType, 'isCommon'>): boolean => !isCommon || window.company.isKS;
