/*
 * Describes the configuration of an organization as data: which fields there are, on which tab,
 * with which input, rules and visibility. Single values stand in blocks, which companyFields
 * flattens into one lookup by path. Lists with an entry for each app are described apart in
 * companyElements, and pictures in mediaBlocks, so neither is found in that lookup. All of it is
 * built once, when the module loads, which is why a shared constant must stand above the lists
 * that use it.
 */
import { BlockedPaymentMethodPolicy } from '@app/features/payments/api/blocked-payment-policy';
import type { SelectOption } from '@app/ui/forms/options/select-option';
import { CompanyConfigurationTab as Tab } from './company-configuration';

/**
 * Describes a field without its path, which is the key under which it is stored in the block.
 */
export interface CompanyField {
  label: string;
  /** A text, unless told otherwise. */
  kind?: 'number' | 'secret' | 'select' | 'switch';
  /**
   * Needed with the kind select. The type doesn't enforce this, so a select without options
   * compiles too.
   */
  options?: readonly SelectOption<string>[];
  /** As the host checks them. */
  rules?: readonly string[];
  /** Every visitor's page reads it. All others stay with the host. */
  isPublic?: true;
}

/**
 * A titled group of fields on one tab. Several blocks may share a tab, as General, Support and
 * Promotion do.
 */
export interface CompanyBlock {
  tab: Tab;
  title: string;
  description?: string;
  explanation?: string;
  /**
   * The keys are full paths such as general.emails.support, not names within the block. They must
   * therefore be unique across all blocks, not only in this one.
   */
  fields: Readonly<Record<string, CompanyField>>;
}

/** What stands in the place of a secret. When it comes back, the stored value stays. */
export const SECRET_MARK = '••••••••';

/**
 * The keys come from the enum of policies. A policy added there can be chosen by staff only after
 * it gets an entry here.
 */
export const blockedPaymentOptions: readonly SelectOption<string>[] = [
  { key: BlockedPaymentMethodPolicy.Allowed, value: $localize`Landlords may block payment methods` },
  { key: BlockedPaymentMethodPolicy.AllowedForSafe, value: $localize`Landlords whom staff call safe may block them` },
  { key: BlockedPaymentMethodPolicy.Forbidden, value: $localize`Nobody may block payment methods` },
];

/**
 * Rule sets shared by many fields. The same array is handed to each of them, so it must be copied
 * before it is changed, as the spread in the organization name does.
 */
const [text, url] = [
  ['string', 'max:255'],
  ['url', 'max:255'],
];

/**
 * Builds the block of one sign-in provider, with its paths made from the prefix: services.google
 * gives services.google.client_id, services.google.client_secret and services.google.enabled. The
 * flag isPublic reaches the client ID and the switch, but never the secret. Of the three providers
 * only Apple passes it; for the others the key is there with the value undefined, so test the
 * value and not whether the key exists.
 */
const provider = (name: string, prefix: string, isPublic?: true): CompanyBlock => ({
  tab: Tab.Auth,
  title: name,
  explanation: $localize`In case of editing the latest update will be applied. Configs change can have a strong impact on the log in/sign up via ${name}:provider:.`,
  fields: {
    [`${prefix}.client_id`]: { label: $localize`Client ID`, rules: text, isPublic },
    [`${prefix}.client_secret`]: { label: $localize`Client secret`, kind: 'secret', rules: text },
    [`${prefix}.enabled`]: { label: $localize`Sign in with ${name}:provider:`, kind: 'switch', isPublic },
  },
});

/** All that staff can set for an organization, by the paths under which clients and the host read it. */
export const companyBlocks: readonly CompanyBlock[] = [
  {
    tab: Tab.General,
    title: $localize`General`,
    description: $localize`How the organization is called on all pages and in e-mails.`,
    fields: {
      name: { label: $localize`Organization name`, rules: ['required', ...text], isPublic: true },
      short_name: { label: $localize`Organization short name`, rules: ['required', 'string', 'max:10'], isPublic: true },
    },
  },
  {
    tab: Tab.General,
    title: $localize`Support`,
    description: $localize`Where users ask for help.`,
    fields: {
      'general.emails.support': { label: $localize`Support email`, rules: ['email', 'max:254'], isPublic: true },
      'general.phones.support': { label: $localize`Support phone`, rules: ['string', 'max:32'], isPublic: true },
    },
  },
  {
    tab: Tab.General,
    title: $localize`Promotion`,
    fields: {
      'promo.home_url': { label: $localize`Home page`, rules: url, isPublic: true },
      'general.social.tags': { label: $localize`Hashtags`, rules: text, isPublic: true },
      'general.social_links.youtube': { label: $localize`YouTube`, rules: url, isPublic: true },
    },
  },
  provider('Facebook', 'services.facebook'),
  provider('Apple', 'services.apple-id', true),
  provider('Google', 'services.google'),
  {
    tab: Tab.Mobile,
    title: $localize`Store pages`,
    description: $localize`Where users get the phone app.`,
    fields: {
      'general.urls.app_store': { label: $localize`App Store`, rules: url, isPublic: true },
      'general.urls.google_play': { label: $localize`Google Play`, rules: url, isPublic: true },
      'mobile.native_app.app_store': { label: $localize`Native app in the App Store`, rules: url, isPublic: true },
      'mobile.native_app.google_play': { label: $localize`Native app in Google Play`, rules: url, isPublic: true },
    },
  },
  {
    tab: Tab.Mobile,
    title: $localize`Links`,
    description: $localize`How pages open in the phone app.`,
    fields: {
      'mobile.deep_link.name': { label: $localize`Scheme of links`, rules: ['alpha', 'max:50'], isPublic: true },
      'services.apple-id.mobile.client_id': { label: $localize`Apple client of the phone app`, rules: text, isPublic: true },
    },
  },
  {
    tab: Tab.Partners,
    title: $localize`Google Analytics`,
    fields: { 'services.gtm.gtm_id': { label: $localize`Tag manager ID`, rules: text, isPublic: true } },
  },
  {
    tab: Tab.Partners,
    title: $localize`Online payments`,
    fields: {
      'services.online_payments.blocked_payment_method': {
        label: $localize`Blocked payment methods`,
        kind: 'select',
        options: blockedPaymentOptions,
        isPublic: true,
      },
    },
  },
  {
    tab: Tab.Stripe,
    title: $localize`Payment provider`,
    fields: { 'services.stripe.key': { label: $localize`Publishable key`, rules: text, isPublic: true } },
  },
  {
    tab: Tab.Listings,
    title: $localize`Student housing`,
    fields: { 'syndication.dormly.enabled': { label: $localize`Listings can be published on Dormly`, kind: 'switch', isPublic: true } },
  },
];

/**
 * Finds a field by its path without knowing its block. If two blocks had the same path, the later
 * one would silently replace the earlier. A path that no block has gives undefined at run time,
 * whatever the type says.
 */
export const companyFields: Readonly<Record<string, CompanyField>> = Object.assign({}, ...companyBlocks.map(({ fields }) => fields));

/** A list with one element for each phone app, edited one by one. */
export interface CompanyElements {
  /**
   * The path of the whole list, while the keys in fields are those within one element.
   */
  key: string;
  tab: Tab;
  title: string;
  description: string;
  /** By which elements are told apart. */
  idKey: string;
  /**
   * Must contain the field that idKey names. Both lists below also make that field required, so no
   * element is left without a name.
   */
  fields: Readonly<Record<string, CompanyField>>;
  texts: Record<'add' | 'added' | 'deleted' | 'edit' | 'empty' | 'emptyText' | 'updated', string>;
  /**
   * Asks before an element is deleted, with its name filled in.
   */
  question: (name: string) => string;
}

/**
 * Stands for required, string and max:255. The blocks above can't use it, since they are built
 * before this line runs.
 */
const needed = ['required', ...text];

/**
 * None of these fields is marked as public, not even the client ID, unlike the similar field for
 * the Apple phone app in the blocks. The credentials are required but have no longest length,
 * while the other required fields end at 255 characters.
 */
export const companyElements: readonly CompanyElements[] = [
  {
    key: 'services.apple-clients',
    tab: Tab.Mobile,
    title: $localize`Apple ID`,
    description: $localize`Configure apple client for each app separately.`,
    idKey: 'app_name',
    fields: {
      app_name: { label: $localize`App Name`, rules: needed },
      id: { label: $localize`Client ID`, rules: needed },
      secret: { label: $localize`Client secret`, kind: 'secret', rules: needed },
    },
    texts: {
      add: $localize`Add a new client`,
      added: $localize`Client has been added`,
      deleted: $localize`Client has been deleted`,
      edit: $localize`Edit client`,
      empty: $localize`No clients`,
      emptyText: $localize`There are no clients on this page`,
      updated: $localize`Client has been updated`,
    },
    // The word between colons after the value names the placeholder for translators and is not
    // shown: "Demo" as a name gives a question that ends in "Demo"?
    question: (name) => $localize`Are you sure you want to delete apple client configuration for "${name}:name:"? `,
  },
  {
    key: 'fcm.projects',
    tab: Tab.PushNotification,
    title: $localize`Push notifications`,
    description: $localize`Configure push notifications for each app separately.`,
    idKey: 'project_slug',
    fields: {
      project_slug: { label: $localize`Project`, rules: needed },
      credentials: { label: $localize`Credentials`, kind: 'secret', rules: ['required'] },
      cache_store: { label: $localize`Cache store` },
      'auth.tenant_id': { label: $localize`Tenant ID` },
      'database.url': { label: $localize`Database URL`, rules: url },
      'dynamic_links.default_domain': { label: $localize`Domain of dynamic links` },
      'storage.default_bucket': { label: $localize`Storage bucket` },
      'logging.http_log_channel': { label: $localize`Log channel` },
      'logging.http_debug_log_channel': { label: $localize`Log channel for debugging` },
      'http_client_options.proxy': { label: $localize`Proxy` },
      'http_client_options.timeout': { label: $localize`Time-out, in seconds`, kind: 'number', rules: ['numeric'] },
    },
    texts: {
      add: $localize`Add a new app`,
      added: $localize`Configuration has been added`,
      deleted: $localize`Configuration has been deleted`,
      edit: $localize`Edit app`,
      empty: $localize`No Apps`,
      emptyText: $localize`There are no apps on this page`,
      updated: $localize`Configuration has been updated`,
    },
    // Has the same placeholder name as the question above, but its own sentence, so each is
    // translated separately.
    question: (name) => $localize`Are you sure you want to delete push notification configuration for "${name}:name:"? `,
  },
];

/** The pictures of a brand, by the names under which pages find them. */
export const mediaBlocks: readonly { title: string; keys: Readonly<Record<string, string>> }[] = [
  {
    title: $localize`Logos`,
    keys: { logo_icon: $localize`Square logo`, logo_svg: $localize`Logo`, logo_png: $localize`Logo for e-mails` },
  },
  {
    title: $localize`Favicons and touch icons`,
    keys: {
      favicon: $localize`Favicon`,
      favicon16: $localize`Favicon, 16 pixels`,
      favicon32: $localize`Favicon, 32 pixels`,
      safari_pinned_tab: $localize`Pinned tab`,
      apple_touch_icon: $localize`Touch icon`,
    },
  },
];

/** Browsers colour the mark of a pinned tab themselves, which takes a drawing. Phones and e-mails show none. */
const drawings: Readonly<Record<string, boolean>> = { safari_pinned_tab: true, apple_touch_icon: false, logo_png: false };

/**
 * Tells whether a file may be used for a key. A key without an entry is compared with the file
 * itself and so takes both sorts. For logo_png an SVG gives false === true and is refused. It has
 * to be ?? here: with || the false of logo_png would be skipped, and the SVG would be let through.
 */
export const fitsMedia = (key: string, isDrawing: boolean): boolean => (drawings[key] ?? isDrawing) === isDrawing;
