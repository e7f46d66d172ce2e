/*
 * Describes the kinds of content that staff write, as plain data: addresses, endpoint, fields and
 * texts. Four are defined here, and the others come from the files for posts and notifications.
 * The descriptions hold no behaviour of their own; the classes in content.api.ts read the endpoint
 * from them, and contentApis uses their keys to find the class for a type.
 */
import { ImageType } from '@app/ui/services/media/image-type';
import { type ContentType, WebinarStatus } from './content-type';
import { paths, text } from './content-fields';
import { dash, feeds } from './notification-types';
import { blog, laws, lost } from './post-types';

/**
 * Shared by the removal texts of shortcodes and product updates; podcasts and webinars use "lost"
 * instead.
 */
const sure = $localize`Are you sure you want to delete it?`;

/**
 * The addresses are written out because they differ from what paths() gives: a podcast is added at
 * /podcasts/create, and podcast 3 is edited at /podcasts/3 without a trailing /edit.
 */
const podcasts: ContentType = {
  key: 'podcast',
  url: '/podcasts',
  addUrl: '/create',
  editUrl: '/:id',
  endpoint: '/admin/podcasts',
  nameKey: 'title',
  fields: {
    title: text($localize`Title`, { isListed: true }),
    added_at: { label: $localize`Date`, kind: 'date', isListed: true },
    description: { label: $localize`Description`, kind: 'long', max: 459 },
    embed_code: { label: $localize`Embed code`, kind: 'embed', max: 2000 },
    google_link: { label: $localize`Google link`, kind: 'url' },
    spotify_link: { label: $localize`Spotify link`, kind: 'url' },
    apple_link: { label: $localize`Apple link`, kind: 'url' },
  },
  texts: {
    list: $localize`Podcasts`,
    add: $localize`Add new podcast`,
    edit: $localize`Edit podcast`,
    empty: $localize`No podcasts`,
    description: $localize`There are no podcasts on this page.`,
    saved: $localize`Podcast has been saved`,
    removal: { title: $localize`You're about to delete this podcast`, description: lost, done: $localize`Podcast has been deleted` },
  },
};

/**
 * The two links exclude each other by status: registration_link belongs to an upcoming webinar,
 * resource_link to a recorded one. A field without a status, such as title or start_date, belongs
 * to both. The keys of the fields are the names in the record, so renaming one changes what is
 * read and sent, whereas "test" only names the field for tests.
 */
const webinars: ContentType = {
  ...paths('/webinars'),
  key: 'webinar',
  endpoint: '/admin/webinars',
  nameKey: 'title',
  isRecorded: true,
  fields: {
    avatar: { label: $localize`Picture`, kind: 'image', imageType: ImageType.WebinarAva, isOptional: true },
    title: text($localize`Post Title`, { isListed: true, placeholder: $localize`Type title here` }),
    start_date: { label: $localize`Date`, kind: 'date', isListed: true, test: 'webinar-schedule' },
    registration_link: {
      label: $localize`Registration Link`,
      kind: 'url',
      status: WebinarStatus.Upcoming,
      test: 'registration-link',
      placeholder: 'https://www.example.com',
    },
    resource_link: {
      label: $localize`YouTube Link`,
      kind: 'url',
      status: WebinarStatus.Recorded,
      placeholder: 'https://www.youtube.com',
      test: 'youtube-link',
    },
    description: { label: $localize`Description`, kind: 'rich', max: 10_000, isOptional: true },
  },
  texts: {
    list: $localize`Webinars`,
    add: $localize`Add new webinar`,
    edit: $localize`Edit webinar`,
    empty: $localize`No webinars`,
    description: $localize`There are no webinars on this page.`,
    saved: $localize`Webinar has been saved`,
    removal: { title: $localize`You're about to delete this webinar`, description: lost, done: $localize`Webinar has been deleted` },
  },
};

/**
 * The name and the unique value are separate fields here: two shortcodes may share a title, but
 * not an alias. "updated" is given because "saved" speaks of creating, which would be wrong after
 * an edit.
 */
const shortcodes: ContentType = {
  ...paths('/shortcodes'),
  key: 'shortcode',
  endpoint: '/admin/shortcodes',
  nameKey: 'name',
  uniqueKey: 'alias',
  fields: {
    name: text($localize`Title`, { isListed: true }),
    alias: text($localize`Shortcode`, { isListed: true, max: 100 }),
    text: { label: $localize`Text`, kind: 'rich', max: 10_000 },
  },
  texts: {
    list: $localize`Shortcodes`,
    add: $localize`Add new shortcode`,
    edit: $localize`Edit shortcode`,
    empty: $localize`No shortcodes`,
    description: $localize`There are no shortcodes on this page.`,
    saved: $localize`Shortcode has been created`,
    updated: $localize`Shortcode has been updated`,
    removal: { title: $localize`You're about to delete this shortcode`, description: sure, done: $localize`Shortcode has been deleted` },
  },
};

/**
 * Being common to all organizations, these may be changed only where mayChange allows it, which
 * for this type means window.company.isKS. Here the address for editing has no /edit at its end
 * either, so paths() doesn't fit.
 */
const productUpdates: ContentType = {
  key: 'product_update',
  url: '/product_updates',
  addUrl: '/add',
  editUrl: '/:id',
  endpoint: '/admin/product_updates',
  nameKey: 'title',
  isCommon: true,
  fields: {
    avatar: { label: $localize`Picture`, kind: 'image', imageType: ImageType.ProductUpdateAva, isOptional: true },
    title: text($localize`Title`, { isListed: true }),
    date: { label: $localize`Date`, kind: 'date', isListed: true },
    text: { label: $localize`Text`, kind: 'rich', max: 10_000 },
  },
  texts: {
    list: $localize`Product Updates`,
    add: $localize`Add new update`,
    edit: $localize`Edit update`,
    empty: $localize`No product updates`,
    description: $localize`There are no product updates on this page.`,
    saved: $localize`Product update has been saved`,
    removal: {
      title: $localize`You're about to delete this product update`,
      description: sure,
      done: $localize`Product update has been deleted`,
    },
  },
};

/**
 * The names here are for code, and differ from the keys inside: "podcasts" has the key "podcast".
 * A type added here also needs its class in contentApis, whose keys are plain strings, so the
 * compiler won't report a missing entry.
 */
export const contentTypes = { blog, laws, podcasts, webinars, shortcodes, productUpdates, feeds, dash };
