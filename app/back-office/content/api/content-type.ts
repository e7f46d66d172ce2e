import type { SelectOption } from '@app/ui/forms/options/select-option';
import type { ImageType } from '@app/ui/services/media/image-type';

export enum ContentStatus {
  Draft = 'draft',
  Published = 'published',
}

export interface ContentField {
  label: string;
  /** "code" is markup that is never shown as it stands. */
  kind: 'code' | 'date' | 'image' | 'long' | 'rich' | 'select' | 'text' | 'time' | 'url';
  max?: number;
  isOptional?: true;
  /** Of a select. */
  options?: readonly SelectOption[];
  /** Of an image. */
  imageType?: ImageType;
  /** Stands in the list. */
  isListed?: true;
  /** The list can be narrowed by it. */
  isFilter?: true;
  placeholder?: string;
}

/** What staff write for others: the host, its list and its form follow from this. */
export interface ContentType {
  key: string;
  /** Of its pages, and below that those to add and to edit one. */
  url: string;
  addUrl: string;
  editUrl: string;
  endpoint: string;
  fields: Readonly<Record<string, ContentField>>;
  /** The field that names a record. A draft needs no more. */
  nameKey: string;
  /** No two have the same there. */
  uniqueKey?: string;
  hasDrafts?: true;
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
    removal: { title: string; description: string; done: string };
  };
}

export interface ContentRecord {
  id: number;
  status: ContentStatus;
  created_at: string;
  updated_at: string;
  sent_at: string | null;
  /** How many got it, and how many of them have looked at it. */
  users_count?: number;
  views_count?: number;
  [field: string]: unknown;
}
