import { ContentStatus, type ContentType } from '@app/back-office/content/api/content-type';
import { contentTypes } from '@app/back-office/content/api/content-types';
import { CompanyId } from '@frontend/global/company/company';
import { seeds } from '../../core/feature';
import type { SeededRows } from '../../core/seeded-rows';
import { instantOf } from '../../core/time';
import { type ContentRow, content } from './content';

const subjects = [
  'Five questions before you let a home',
  'What a good listing says',
  'How deposits come back in time',
  'Winter: ten minutes for your pipes',
  'Late rent, and what helps',
  'Who pays for a new lock?',
  'Pets in rented homes',
  'Renewing a lease without a fuss',
  'Photos that show the light',
  'When a neighbour complains',
  'A calm move-out',
  'Your books in an hour a week',
  'Why inspections save money',
  'Insurance in plain words',
];

const EACH = 14;
const PARAGRAPH =
  'Write down what was agreed, and keep it where both sides find it. Most disputes begin with a sentence that nobody remembers.';

/** Readable, and fitting for the kind of each field. */
function valuesOf({ fields, nameKey }: ContentType, seeded: SeededRows, index: number): Record<string, unknown> {
  const subject = subjects[index % subjects.length]!;
  const alias = subject
    .toLowerCase()
    .replace(/[^a-z]+/g, '-')
    .replace(/-$/, '');
  return Object.fromEntries(
    Object.entries(fields).flatMap(([key, { isOptional, kind, max = 255, options }]) => {
      if (kind === 'image' || (isOptional && index % 3)) return [];
      const value = {
        text: key === nameKey ? subject : key === 'alias' ? alias : subject,
        long: PARAGRAPH,
        code: '<iframe src="https://player.keystead.test/episode"></iframe>',
        rich: `<p>${PARAGRAPH}</p>`,
        url: 'https://www.keystead.test/read-more',
        date: seeded.day(-index * 9),
        time: seeded.time(-index * 9),
        select: options?.[index % options.length]?.key,
      }[kind];
      return [[key, typeof value === 'string' && kind === 'text' ? value.slice(0, max) : value]];
    }),
  );
}

export const contentSeeds = seeds(content, (seeded) =>
  Object.values<ContentType>(contentTypes).flatMap((type, place) =>
    Array.from({ length: EACH }, (_, index): ContentRow => {
      const created_at = seeded.time(-index * 9 - 1);
      return {
        id: place * 100 + EACH - index,
        accountId: 7,
        type: type.key,
        organization: index === 5 ? CompanyId.Dormly : CompanyId.Keystead,
        status: type.hasDrafts && index % 5 === 1 ? ContentStatus.Draft : ContentStatus.Published,
        values: valuesOf(type, seeded, index),
        created_at,
        updated_at: instantOf(created_at),
        sent_at: type.isSent && index > 2 ? created_at : null,
      };
    }).reverse(),
  ),
);
