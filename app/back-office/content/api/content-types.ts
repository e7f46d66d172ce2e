import { CountryOptions } from '@app/ui/forms/address/country.options';
import type { SelectOption } from '@app/ui/forms/options/select-option';
import { usLawStateOptions } from '@app/ui/forms/options/us-state.options';
import { ImageType } from '@app/ui/services/media/image-type';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import type { ContentField, ContentType } from './content-type';

const text = (label: string, more: Partial<ContentField> = {}): ContentField => ({ label, kind: 'text', ...more });
const select = (label: string, options: readonly SelectOption[], more: Partial<ContentField> = {}): ContentField => ({
  label,
  kind: 'select',
  options,
  ...more,
});

const paths = (url: string): Pick<ContentType, 'addUrl' | 'editUrl' | 'url'> => ({ url, addUrl: '/add', editUrl: '/:id/edit' });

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
  General = 'General',
  Comparison = 'comparison',
  CaseStudies = 'case_studies',
}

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

export enum BlogRedirectType {
  Law = 'law',
  Blog = 'blog',
}

const sure = $localize`Are you sure you want to delete it?`;
const lost = $localize`Are you sure you want to delete it? This action cannot be undone.`;
const noPosts = { empty: $localize`No posts`, description: $localize`There are no posts on this page.` };

const blog: ContentType = {
  ...paths('/blog'),
  key: 'blog',
  endpoint: '/admin/blog',
  nameKey: 'name',
  uniqueKey: 'alias',
  hasDrafts: true,
  checksLinks: true,
  fields: {
    avatar: { label: $localize`Picture`, kind: 'image', imageType: ImageType.PresentationPostAva },
    name: text($localize`Name`, { max: 130, isListed: true }),
    title: text($localize`Title`, { isOptional: true }),
    alias: text($localize`Address`, { max: 100 }),
    category: select($localize`Category`, transMapper(blogCategories), { isListed: true, isFilter: true }),
    datetime: { label: $localize`Date`, kind: 'time', isListed: true },
    note1: text($localize`First note`),
    note2: text($localize`Second note`),
    text1: { label: $localize`Summary`, kind: 'rich', max: 295 },
    text2: { label: $localize`Text`, kind: 'rich', max: 100_000 },
    redirectable_type: select(
      $localize`Redirects to`,
      transMapper({ [BlogRedirectType.Law]: $localize`A law post`, [BlogRedirectType.Blog]: $localize`A blog post` }),
      { isOptional: true },
    ),
    redirectable_id: text($localize`Number of that post`, { isOptional: true, max: 12 }),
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

const lawCategories = {
  deposits: $localize`Security deposits`,
  rent: $localize`Rent and fees`,
  eviction: $localize`Eviction`,
  repairs: $localize`Repairs`,
  privacy: $localize`Entry and privacy`,
  discrimination: $localize`Discrimination`,
  lease: $localize`Lease terms`,
};

const laws: ContentType = {
  ...paths('/laws'),
  key: 'law',
  endpoint: '/admin/laws',
  nameKey: 'title',
  uniqueKey: 'alias',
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
    embed_code: { label: $localize`Embed code`, kind: 'code', max: 2000 },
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

export enum WebinarStatus {
  Upcoming = 'upcoming',
  Recorded = 'recorded',
}

const webinars: ContentType = {
  ...paths('/webinars'),
  key: 'webinar',
  endpoint: '/admin/webinars',
  nameKey: 'title',
  fields: {
    avatar: { label: $localize`Picture`, kind: 'image', imageType: ImageType.WebinarAva, isOptional: true },
    title: text($localize`Post Title`, { isListed: true, placeholder: $localize`Type title here` }),
    start_date: { label: $localize`Date`, kind: 'date', isListed: true },
    kind: select(
      $localize`Status`,
      transMapper({ [WebinarStatus.Upcoming]: $localize`Upcoming`, [WebinarStatus.Recorded]: $localize`Recorded` }),
      { isListed: true, isFilter: true },
    ),
    registration_link: { label: $localize`Registration Link`, kind: 'url', isOptional: true },
    resource_link: { label: $localize`YouTube Link`, kind: 'url', isOptional: true },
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
    saved: $localize`Shortcode has been saved`,
    removal: { title: $localize`You're about to delete this shortcode`, description: sure, done: $localize`Shortcode has been deleted` },
  },
};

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

export enum GlobalNotificationReceiver {
  All = 1,
  Landlord = 2,
  Tenant = 3,
  Pro = 4,
  Owner = 5,
}

export const globalNotificationReceiverI18n: Record<GlobalNotificationReceiver, string> = {
  [GlobalNotificationReceiver.All]: $localize`All`,
  [GlobalNotificationReceiver.Landlord]: $localize`Landlords/Property Managers`,
  [GlobalNotificationReceiver.Tenant]: $localize`Tenants`,
  [GlobalNotificationReceiver.Pro]: $localize`Service Pros`,
  [GlobalNotificationReceiver.Owner]: $localize`Owners`,
};

export enum FeedNotificationType {
  SystemFeed = 'system',
  SponsoredFeed = 'sponsored',
}

const audience = {
  receiver_type: select($localize`For`, transMapper<GlobalNotificationReceiver>(globalNotificationReceiverI18n), { isListed: true }),
  country: select($localize`Country`, CountryOptions, { isOptional: true, placeholder: $localize`All countries` }),
};

const feeds: ContentType = {
  ...paths('/feed'),
  key: 'admin_feed',
  endpoint: '/admin/feeds',
  nameKey: 'name',
  isSent: true,
  fields: {
    name: text($localize`Feed title (visible to user)`, { max: 100, isListed: true }),
    type: select(
      $localize`Type`,
      transMapper({
        [FeedNotificationType.SystemFeed]: $localize`Of the organization`,
        [FeedNotificationType.SponsoredFeed]: $localize`Sponsored`,
      }),
      { isListed: true },
    ),
    ...audience,
    text: { label: $localize`Description`, kind: 'rich', max: 2000 },
    url: { label: $localize`External url`, kind: 'url' },
  },
  texts: {
    list: $localize`Feed notifications`,
    add: $localize`New feed`,
    edit: $localize`Edit feed`,
    empty: $localize`No feeds`,
    description: $localize`There are no feeds on this page.`,
    saved: $localize`Changes have been saved`,
    removal: { title: $localize`You're about to delete this feed`, description: sure, done: $localize`Feed has been deleted` },
  },
};

export const expirations = { day: $localize`A day`, week: $localize`A week`, month: $localize`A month`, never: $localize`Never` };

const dash: ContentType = {
  ...paths('/dash'),
  key: 'global_notification',
  endpoint: '/admin/global_notifications',
  nameKey: 'name',
  isSent: true,
  fields: {
    name: text($localize`Internal name`, { max: 100, isListed: true }),
    ...audience,
    expires_on: select($localize`Expiration Time`, transMapper(expirations), { isOptional: true }),
    message: { label: $localize`Description`, kind: 'rich', max: 2000 },
    button_text: text($localize`Button text`, { max: 50, isOptional: true }),
    button_link: { label: $localize`Button link`, kind: 'url', isOptional: true },
  },
  texts: {
    list: $localize`Dash notifications`,
    add: $localize`New notification`,
    edit: $localize`Edit notification`,
    empty: $localize`No notifications`,
    description: $localize`There are no notifications on this page.`,
    saved: $localize`Changes have been saved`,
    removal: {
      title: $localize`You're about to delete this notification`,
      description: sure,
      done: $localize`Notification has been deleted!`,
    },
  },
};

export const contentTypes = { blog, laws, podcasts, webinars, shortcodes, productUpdates, feeds, dash };
