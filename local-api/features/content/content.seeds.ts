/*
 * Fills every content type with eighteen readable rows, and gives pictures to the types whose
 * avatar field names an imageType. An index drives it all: from it follow a row's id, subject,
 * date, status and which optional fields it has, so statusOf and valuesOf must agree on what an
 * index means. The pictures are made from the content rows, which therefore have to be there
 * first.
 */
import { ContentStatus, type ContentType, WebinarStatus, addressOf } from '@app/back-office/content/api/content-type';
import { contentTypes } from '@app/back-office/content/api/content-types';
import { BlogRedirectType } from '@app/back-office/content/api/post-types';
import { CompanyId } from '@frontend/global/company/company';
import { seeds } from '../../core/feature';
import type { SeededRows } from '../../core/seeded-rows';
import { instantOf } from '../../core/time';
import { drawnContent } from '../files/drawn-pictures';
import { placeOf } from '../files/row-files';
import { files } from '../files/stored-files';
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
  'A first home: what tenants ask',
  'Two bids for one roof',
  'How Ines filled four homes in May',
  'Smoke detectors, room by room',
];

const news: Readonly<Record<string, string>> = {
  'A short pause on Sunday night': 'From 2 to 3 a.m. nobody can sign in. Nothing that you have entered gets lost.',
  'Reports open twice as fast': 'Large accounts notice it most. You don’t have to change anything.',
  'Rent can be paid in parts now': 'Turn it on in the settings of Accounting, for all leases or for one.',
  'Your calendar on the phone': 'Connect it once, and your tasks stand beside everything else.',
  'Ten minutes: tell us what you think': 'Ten questions, and a reader’s answer for each of them in spring.',
  'Forms for the new year are here': 'You find them under Documents, by state.',
};
/**
 * Keeps the order in which news is written. Index 3 is the calendar, which valuesOf treats in a
 * way of its own, so an entry put in before it would shift that.
 */
const notices = Object.keys(news);

const shortcodes = ['Office hours', 'Support phone', 'Price of a screening', 'Trial days', 'Newsletter form', 'Author of the month'];

const namesOf: Partial<Record<string, readonly string[]>> = {
  [contentTypes.feeds.key]: notices,
  [contentTypes.dash.key]: notices,
  [contentTypes.shortcodes.key]: shortcodes,
  [contentTypes.productUpdates.key]: notices,
};

/**
 * There are as many subjects, so each is used once per type, while the six notices and six
 * shortcodes come round three times.
 */
const EACH = 18;
const PARAGRAPH =
  'Write down what was agreed, and keep it where both sides find it. Most disputes begin with a sentence that nobody remembers.';

/**
 * Each type has a hundred ids to itself, and the newest row the highest: for the third type, index
 * 0 gives 218 and index 17 gives 201. More than a hundred rows per type would run into the next
 * one's ids.
 */
const idOf = (type: ContentType, index: number): number => Object.values<ContentType>(contentTypes).indexOf(type) * 100 + EACH - index;

/** Two posts lead to others. */
const redirects: Partial<Record<number, object>> = {
  3: { redirectable_type: BlogRedirectType.Law, redirectable_id: idOf(contentTypes.laws, 0) },
  7: { redirectable_type: BlogRedirectType.Blog, redirectable_id: idOf(contentTypes.blog, 2) },
};

/** Readable, and fitting for the kind of each field. */
function valuesOf(type: ContentType, seeded: SeededRows, index: number): Record<string, unknown> {
  const names = namesOf[type.key] ?? subjects;
  const name = names[index % names.length]!;
  // Where a type has a unique key, names that come round again get a number: index 0 has the bare
  // notice, index 6 the same with 2, index 12 with 3.
  const subject = index < names.length || !type.uniqueKey ? name : `${name} ${Math.floor(index / names.length) + 1}`;
  // Recorded types start ahead of today: 20, 11 and 2 days, then -7. These first three are the
  // ones that statusOf calls upcoming.
  const days = type.isRecorded ? 20 - index * 9 : -index * 9;
  const values: Record<string, unknown> = {};
  for (const [key, { isOptional, kind, options, status }] of Object.entries(type.fields)) {
    // Optional fields are filled at every third index only, which shows rows with and without
    // them. Fields tied to another status than the row's are left out.
    const isLeft = (isOptional && index % 3 > 0) || (status && status !== statusOf(type, index));
    if (isLeft || ['image', 'post'].includes(kind) || key.startsWith('redirect.')) continue;
    // All candidates are worked out before one is picked by kind, so each has to cope with any
    // field, even one without options. For country, index / 3 is a whole number at every third
    // index only: 0 takes the first option, 3 the second.
    const value = {
      text: key === type.uniqueKey ? addressOf(subject) : key === 'author_name' ? 'Mia Osei' : subject,
      long: PARAGRAPH,
      embed: '<iframe src="https://player.keystead.test/episode"></iframe>',
      rich: `<p>${news[name] ?? PARAGRAPH}</p>`,
      url: status === WebinarStatus.Recorded ? 'https://www.youtube.com/watch?v=a1B2c3D4e5F' : 'https://www.keystead.test/read-more',
      date: seeded.day(days),
      time: seeded.time(days),
      // The first ones are near.
      select: options?.[key === 'country' ? (index / 3) % 2 : index % options.length]?.key,
    }[kind as string];
    // Adds to what the part already holds, so a second field such as "details.url" doesn't drop
    // "details.text".
    const [part, inner] = key.split('.') as [string, string?];
    values[part] = inner ? { ...Object(values[part]), [inner]: value } : value;
  }
  if (type.key === contentTypes.dash.key) {
    Object.assign(values, index % 2 ? { button_text: null, button_link: null } : { button_text: 'Read more' });
    // The one about calendars is still shown, to service pros.
    const shown = index === 3 ? { country: null, expires_on: 'never' } : { expires_on: 'week' };
    // Replaces the message from the loop, and uses the name without its number, as news is looked
    // up by it.
    Object.assign(values, { ...shown, message: `<p><b>${name}</b><br>${news[name]}</p>` });
  }
  return type.key === contentTypes.blog.key ? { ...values, redirect: redirects[index] ?? null } : values;
}

/**
 * With drafts, the indexes 1, 6, 11 and 16 become one; the rest are published.
 */
function statusOf({ hasDrafts, isRecorded }: ContentType, index: number): ContentRow['status'] {
  if (isRecorded) return index < 3 ? WebinarStatus.Upcoming : WebinarStatus.Recorded;
  return hasDrafts && index % 5 === 1 ? ContentStatus.Draft : ContentStatus.Published;
}

/**
 * Rows are made from the newest to the oldest and then reversed, so that ids rise within a type.
 */
export const contentSeeds = seeds(content, (seeded) =>
  Object.values<ContentType>(contentTypes).flatMap((type) =>
    Array.from({ length: EACH }, (_, index): ContentRow => {
      const created_at = seeded.time(-index * 9 - 1);
      const status = statusOf(type, index);
      // Nobody can have seen a draft. The other rows differ, 31 views at index 0 and 48 at index
      // 1, so that sorting by them shows.
      const views_count = status === ContentStatus.Draft ? 0 : 31 + index * 17;
      // Of types that get sent, the indexes 0 to 2 are still unsent, and index 5 belongs to the
      // other organization.
      return {
        id: idOf(type, index),
        accountId: 7,
        type: type.key,
        organization: type.isSent && index === 5 ? CompanyId.Dormly : CompanyId.Keystead,
        status,
        values: valuesOf(type, seeded, index),
        created_at,
        updated_at: instantOf(created_at),
        sent_at: type.isSent && index > 2 ? created_at : null,
        figures: { users_count: views_count * 3, views_count, references_count: index * 4, count_hide: index * 2 },
      };
    }).reverse(),
  ),
);

const FIRST_PICTURE = 98_400;

/**
 * The range holds 100 ids. Five types with pictures take 90 of them; a sixth would need 108 and
 * leave the range.
 */
export const contentPictures = seeds(files, [FIRST_PICTURE, FIRST_PICTURE + 99], (seeded) =>
  Object.values<ContentType>(contentTypes)
    .flatMap((type) => {
      // Types without such a field, or without an imageType in it, add nothing to the list.
      const { imageType } = type.fields['avatar'] ?? {};
      return imageType ? seeded.by(content, 'type', type.key).map(({ id }) => ({ id, imageType })) : [];
    })
    .map(({ id, imageType }, index) => ({
      id: FIRST_PICTURE + index,
      token: `content-${id}`,
      accountId: 7,
      type: imageType,
      position: 0,
      name: 'Photo.jpg',
      ext: 'jpg',
      media: 'image/jpeg',
      size: 90_000,
      created_at: seeded.time(-40),
      owner: { type: content.type, id },
      place: placeOf(content.type, id, 'avatar'),
      ...drawnContent(index % 2 ? 'house' : 'home', index % 2 ? [3 + (index % 9), 1 + (index % 4), 0] : [index % 4, index], imageType),
    })),
);
