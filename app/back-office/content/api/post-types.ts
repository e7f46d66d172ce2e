/*
 * Declares blog posts and law posts as data for the shared content screens: addresses, endpoints,
 * fields with their limits, and texts. Maps of keys to labels go through transMapper to become the
 * options of the select fields. Both types name alias as their unique key and have drafts; the
 * blog alone checks links and has a block of fields for a redirect.
 */
import { usLawStateOptions } from '@app/ui/forms/options/us-state.options';
import { ImageType } from '@app/ui/services/media/image-type';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import type { ContentType } from './content-type';
import { paths, select, text } from './content-fields';

/**
 * The values are the keys of the category options, so a label may be reworded freely, while a
 * changed value is another category.
 */
export enum BlogCategory {
  Applications = 'applications',
  Accounting = 'accounting',
  Maintenance = 'maintenance',
  MoveInAndSecurity = 'move_in_and_security',
  RentalAdvertising = 'rental_advertising',
  RentalInvesting = 'rental_investing',
  Trends = 'trends',
  GrowYourBusiness = 'grow_your_business',
  LandlordAndTenant = 'landlord_and_tenant',
  Sustainability = 'sustainability',
  SystemUpdates = 'system_updates',
  LandlordTips = 'landlord_tips',
  Covid19 = 'covid_19',
  ForTenants = 'for_tenants',
  /**
   * Capitalized, unlike the other values; a change of case would make it a different key.
   */
  General = 'General',
  Comparison = 'comparison',
  CaseStudies = 'case_studies',
}

/**
 * Typed as a Record over the enum, so a category added there does not compile until it is given a
 * label here.
 */
const blogCategories: Record<BlogCategory, string> = {
  [BlogCategory.Applications]: $localize`Applications`,
  [BlogCategory.Accounting]: $localize`Accounting`,
  [BlogCategory.Maintenance]: $localize`Maintenance`,
  [BlogCategory.MoveInAndSecurity]: $localize`Move-in and security`,
  [BlogCategory.RentalAdvertising]: $localize`Rental advertising`,
  [BlogCategory.RentalInvesting]: $localize`Rental investing`,
  [BlogCategory.Trends]: $localize`Trends`,
  [BlogCategory.GrowYourBusiness]: $localize`Grow your business`,
  [BlogCategory.LandlordAndTenant]: $localize`Landlord and tenant`,
  [BlogCategory.Sustainability]: $localize`Sustainability`,
  [BlogCategory.SystemUpdates]: $localize`System updates`,
  [BlogCategory.LandlordTips]: $localize`Landlord tips`,
  [BlogCategory.Covid19]: $localize`Covid-19`,
  [BlogCategory.ForTenants]: $localize`For tenants`,
  [BlogCategory.General]: $localize`General`,
  [BlogCategory.Comparison]: $localize`Comparison`,
  [BlogCategory.CaseStudies]: $localize`Case studies`,
};

/**
 * Tells which kind of post a redirect leads to. The post's id is held in a field next to it and
 * has to be read together with this type.
 */
export enum BlogRedirectType {
  Law = 'law',
  Blog = 'blog',
}

const blogRedirectTypeOptions = transMapper({
  [BlogRedirectType.Law]: $localize`A law post`,
  [BlogRedirectType.Blog]: $localize`A blog post`,
});

/**
 * Exported for other types to share. Laws use it below, while the blog words its own warning.
 */
export const lost = $localize`Are you sure you want to delete it? This action cannot be undone.`;
/**
 * Spread into the texts of both types. The description in their removal texts lies one level
 * deeper, so the two do not overwrite each other.
 */
const noPosts = { empty: $localize`No posts`, description: $localize`There are no posts on this page.` };

/**
 * Records are named by name, which is required, while title is optional and far longer (10,000
 * characters against 130). A draft may still be saved with nothing but its name, as the spec
 * shows, though other fields are not marked optional. The redirect block lists its two fields by
 * their full dotted keys, which must stay the same as in fields.
 */
export const blog: ContentType = {
  ...paths('/blog'),
  key: 'blog',
  endpoint: '/admin/blog',
  nameKey: 'name',
  uniqueKey: 'alias',
  isAddress: true,
  hasDrafts: true,
  checksLinks: true,
  fields: {
    avatar: { label: $localize`Picture`, kind: 'image', imageType: ImageType.PresentationPostAva },
    name: text($localize`Name`, { max: 130, isListed: true }),
    title: text($localize`Title`, { isOptional: true, max: 10_000 }),
    alias: text($localize`Address`, { max: 100 }),
    category: select($localize`Category`, transMapper(blogCategories), { isListed: true, isFilter: true }),
    datetime: { label: $localize`Date`, kind: 'time', isListed: true },
    note1: { label: $localize`First note`, kind: 'long', max: 10_000 },
    note2: { label: $localize`Second note`, kind: 'long', max: 10_000 },
    text1: { label: $localize`Summary`, kind: 'rich', max: 295 },
    text2: { label: $localize`Text`, kind: 'rich', max: 100_000 },
    'redirect.redirectable_type': select($localize`Redirects to`, blogRedirectTypeOptions),
    'redirect.redirectable_id': { label: $localize`Post`, kind: 'post' },
  },
  block: {
    heading: $localize`Redirect`,
    add: $localize`Add redirect`,
    remove: $localize`Remove redirect`,
    keys: ['redirect.redirectable_type', 'redirect.redirectable_id'],
  },
  texts: {
    list: $localize`Blog`,
    add: $localize`Add new post`,
    edit: $localize`Edit post`,
    ...noPosts,
    saved: $localize`Post has has been saved as published`,
    removal: {
      title: $localize`You're about to delete this post`,
      description: $localize`Are you sure you want to delete it? All information will be deleted!`,
      done: $localize`Post has been removed`,
    },
  },
};

/**
 * No enum stands behind these keys, so this map is the one place here that lists them. Adding a
 * line adds an option to the category field of laws.
 */
const lawCategories = {
  deposits: $localize`Security deposits`,
  rent: $localize`Rent and fees`,
  eviction: $localize`Eviction`,
  repairs: $localize`Repairs`,
  privacy: $localize`Entry and privacy`,
  discrimination: $localize`Discrimination`,
  lease: $localize`Lease terms`,
};

/**
 * Unlike the blog, a law post has no name field: its title is what nameKey points to, and it is
 * required, with at most 100 characters. It is dated by day (kind date) where the blog uses kind
 * time, and it can be filtered by state as well as by category.
 */
export const laws: ContentType = {
  ...paths('/laws'),
  key: 'law',
  endpoint: '/admin/laws',
  nameKey: 'title',
  uniqueKey: 'alias',
  isAddress: true,
  hasDrafts: true,
  fields: {
    avatar: { label: $localize`Picture`, kind: 'image', imageType: ImageType.LawAva },
    title: text($localize`Title`, { max: 100, isListed: true }),
    author_name: text($localize`Author`, { max: 100, isListed: true }),
    state: select($localize`State`, usLawStateOptions, { isListed: true, isFilter: true }),
    category: select($localize`Category`, transMapper(lawCategories), { isListed: true, isFilter: true }),
    alias: text($localize`Address`, { max: 100 }),
    date: { label: $localize`Date`, kind: 'date', isListed: true },
    text: { label: $localize`Text`, kind: 'rich', max: 100_000 },
    seo_title: text($localize`Title for search engines`, { max: 400, isOptional: true }),
    seo_description: { label: $localize`Description for search engines`, kind: 'long', max: 400, isOptional: true },
  },
  texts: {
    list: $localize`Laws`,
    add: $localize`Add new post`,
    edit: $localize`Edit post`,
    ...noPosts,
    saved: $localize`Post has has been saved as published`,
    removal: { title: $localize`You're about to delete this post`, description: lost, done: $localize`Post has been deleted` },
  },
};
