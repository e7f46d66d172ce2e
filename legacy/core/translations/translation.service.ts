import { AppEnv } from '@app/core/config/api-config';
import type { AppConfigService } from '@app/core/config/app-config.service';
import type { i18n } from 'i18next';
import { textsBackend } from './texts-backend';

const WEEK = 7 * 24 * 60 * 60 * 1000;

/** The texts of legacy screens, which are looked up by key while the page runs. The library is loaded with the first one. */
export class TranslationService {
  static readonly $inject = ['AppConfigService'];

  private texts?: i18n;
  private library?: Promise<i18n>;

  constructor(private readonly appConfigService: AppConfigService) {}

  get isLoaded(): boolean {
    return !!this.texts;
  }

  init(): Promise<i18n> {
    this.library ??= this.load();
    return this.library;
  }

  async getText(key: string, values?: Record<string, unknown>): Promise<string> {
    return (await this.init()).t(key, values);
  }

  /** At once, and so the key itself before the texts are there: pages with widgets wait for them. A key may stand for a group of texts. */
  translate(key: string, values?: Record<string, unknown>): unknown {
    return this.texts ? this.texts.t(key, { ...values, returnObjects: true }) : key;
  }

  private async load(): Promise<i18n> {
    const { appEnv, appVersion } = this.appConfigService;
    // Developers see their changes at once.
    const version = appEnv === AppEnv.Local ? Math.random().toString(36) : appVersion;
    const texts = textsBackend({ version, lifetime: window.isApp ? 0 : WEEK });
    const { default: i18next } = await import('i18next');
    const library = i18next.createInstance().use(texts);
    await library.init({
      lng: 'en',
      fallbackLng: 'en',
      ns: ['en'],
      defaultNS: 'en',
      compatibilityJSON: 'v3',
      // What users have typed is neither expanded again nor markup: legacy templates bind texts as text.
      interpolation: { formatSeparator: '|', skipOnVariables: true, escapeValue: false },
    });
    const { formatter } = library.services;
    formatter?.add('lowercase', (value) => String(value).toLowerCase());
    formatter?.add('uppercase', (value) => String(value).toUpperCase());
    formatter?.add('possessive', (value, language) => (language === 'en' && typeof value === 'string' ? possessive(value) : value));
    this.texts = library;
    return library;
  }
}

function possessive(name: string): string {
  const trimmed = name.trim();
  return trimmed + (/s$/i.test(trimmed) ? "'" : "'s");
}
