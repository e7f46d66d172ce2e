/*
 * Offers short forms for describing content fields and page addresses.
 */
import type { SelectOption } from '@app/ui/forms/options/select-option';
import type { ContentField, ContentType } from './content-type';

/**
 * Since "more" is spread last, it can override the label and the kind too.
 */
export const text = (label: string, more: Partial<ContentField> = {}): ContentField => ({ label, kind: 'text', ...more });

export const select = (label: string, options: readonly SelectOption[], more: Partial<ContentField> = {}): ContentField => ({
  label,
  kind: 'select',
  options,
  ...more,
});

/**
 * For '/webinars' the form to edit record 3 is at /webinars/3/edit.
 */
export const paths = (url: string): Pick<ContentType, 'addUrl' | 'editUrl' | 'url'> => ({ url, addUrl: '/add', editUrl: '/:id/edit' });
