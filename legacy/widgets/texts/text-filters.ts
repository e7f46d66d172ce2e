/*
 * Builds the filters that turn keys, roles, site addresses and written markup into what templates
 * show. The plain text filter reads `window.company` at each call and hands its details to the
 * translation service; three others are injected with that filter and so carry the same details.
 * The remaining two stand apart: one reads the account from the store, the other reduces markup
 * before it is marked as HTML for `$sce`.
 */
import { UserLandlordMode } from '@app/core/user/user-role';
import { cleanMarkup } from '@app/ui/services/rich-text/rich-text.pipe';
import type { ISCEService } from 'angular';
import type { TranslationService } from '../../core/translations/translation.service';
import type { AuthTransformer } from '../../core/user/auth-transformer';
import type { StoreService } from '../../core/user/store.service';

type Values = Record<string, unknown>;

/** The text of a key, or a whole group of texts. */
export type Translate = <Text = string>(key: string, values?: Values) => Text;

export function transFilter(translationService: TranslationService): Translate {
  return <Text>(key: string, values?: Values) => {
    const { id, host, config } = window.company;
    const own = { www_url: config.promos[id], support_url: config.supports[id], host, company: config.titles[id] };
    // The caller's values come last, so they win over company details of the same name.
    return translationService.translate(key, { ...own, ...values }) as Text;
  };
}
transFilter.$inject = ['TranslationService'];

export function transOrEmptyFilter(trans: Translate) {
  // Set last, so that a `defaultValue` among the caller's values cannot replace `empty`.
  return (key: string, values: Values = {}, empty = '—') => trans(key, { ...values, defaultValue: empty });
}
transOrEmptyFilter.$inject = ['transFilter'];

export interface TranslatedEntry {
  key: string | number | boolean;
  value: unknown;
}

/** A group of texts as the options of a list. Its keys stand for numbers, unless a flag says otherwise. */
export function transAsArrayFilter(trans: Translate) {
  return (key: string, isText = false, isBoolean = false): TranslatedEntry[] => {
    const group = trans<unknown>(key);
    if (typeof group !== 'object' || !group) return [];
    const read = (name: string) => {
      // This flag goes before `isText`. `'0'` gives false and `'1'` true; a name without leading
      // digits gives `NaN`, which is false as well.
      if (isBoolean) return !!Number.parseInt(name, 10);
      return isText || Number.isNaN(Number(name)) ? name : Number(name);
    };
    return Object.entries(group).map(([name, value]) => ({ key: read(name), value }));
  };
}
transAsArrayFilter.$inject = ['transFilter'];

export function transUserRoleFilter(trans: Translate) {
  return ({ mode, role }: Pick<AuthTransformer, 'mode' | 'role'>): string =>
    trans(`general.roles_names.${mode === UserLandlordMode.PM ? 'pm' : role}`);
}
transUserRoleFilter.$inject = ['transFilter'];

/** The address of the landlord's public website. */
export function publicSiteUrlFilter(storeService: StoreService) {
  return (host = window.company.host, subdomain?: string): string => {
    const owner = storeService.auth._masterOrSelf();
    // An owner's domain replaces the whole host. Otherwise the subdomain passed in goes before the
    // owner's, and owner 42 with neither gets `listings42`.
    return `https://${owner.domain || `${subdomain || owner.subdomain || `listings${owner.id}`}.${host}`}`;
  };
}
publicSiteUrlFilter.$inject = ['StoreService'];

const SCRIPT_TAG = /<\s?\/?script[^>]*>/gi;

/** Markup that somebody has written, for `ng-bind-html`. */
export function bindHtmlFilter($sce: ISCEService) {
  return (markup?: string | null): unknown => {
    let text = markup ?? '';
    let before: string;
    // What is left around a tag may be one again.
    do {
      // `<scr<script>ipt>` turns into `<script>` in the first pass and goes in the second; the
      // third changes nothing and ends the loop.
      before = text;
      text = before.replace(SCRIPT_TAG, '');
    } while (text !== before);
    return text && $sce.trustAsHtml(cleanMarkup(text));
  };
}
bindHtmlFilter.$inject = ['$sce'];
