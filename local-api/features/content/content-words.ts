import { type ContentType, isEmptyValue } from '@app/back-office/content/api/content-type';
import { contentTypes } from '@app/back-office/content/api/content-types';
import type { Call } from '../../core/call';
import { containing } from '../../core/rules';
import type { ContentRow } from './content';

/** All texts within a value, without that part of their markup. */
const textsIn = (value: unknown, markup: RegExp): string[] =>
  typeof value === 'object' && value
    ? Object.values(value).flatMap((each) => textsIn(each, markup))
    : [String(value ?? '').replace(markup, ' ')];

const fields = Object.fromEntries(Object.values<ContentType>(contentTypes).map((type) => [type.key, Object.entries(type.fields)]));

/** As lists show it: of a choice, its label. */
const fits = containing<ContentRow>(({ type, values }) => [
  ...textsIn(values, /<[^<>]*>/g),
  ...fields[type]!.flatMap(([key, { options = [] }]) => options.find((option) => option.key === values[key])?.value ?? []),
]);

/** Those in which all of these words stand. */
export const searched = (call: Call, rows: ContentRow[], search: unknown): ContentRow[] =>
  isEmptyValue(search) ? rows : rows.filter((row) => fits(row, String(search), call, 'search', {}));

/** Links stand in the markup. Pictures are none. */
export const hasUnencryptedLinks = (values: object): boolean => textsIn(values, /<img\b[^<>]*>/gi).some((text) => /\bhttp:/i.test(text));
