/** The organization of the product itself and that of its student-housing sibling. All others exist only as keys of the configuration. */
export enum CompanyId {
  Keystead = 'keystead',
  Dormly = 'dormly',
}

export interface MediaFile {
  file_url: string;
}

export interface StoreLinks {
  app_store?: string;
  google_play?: string;
}

export interface OrganizationConfig {
  host: string;
  name: string;
  short_name: string;
  is_enabled?: 0 | 1;
  promo?: { home_url?: string };
  media?: Record<string, MediaFile | undefined>;
  mobile?: { native_app?: StoreLinks; deep_link?: { name?: string } };
  general?: {
    urls?: StoreLinks;
    emails?: { support?: string };
    phones?: { support?: string };
    social?: { tags?: string };
    social_links?: { youtube?: string };
  };
  services?: {
    /** The addresses of the provider's scripts stand beside the publishable key. */
    stripe?: { key?: string; sdk_url?: string; onboarding_url?: string };
    gtm?: { gtm_id?: string };
    'apple-id'?: { enabled?: boolean; client_id?: string; mobile?: { client_id?: string } };
    online_payments?: { blocked_payment_method?: unknown };
    [service: string]: unknown;
  };
  syndication?: Record<string, { enabled?: boolean } | undefined>;
  applications?: Record<string, unknown>;
}

export type Organizations = Record<string, OrganizationConfig>;

interface AppLinks {
  ios?: string;
  android?: string;
}

/** One map per field, each from organization id to value. */
export class CompanyConfig {
  readonly companies = Object.keys(this.organizations);
  readonly hosts = this.mapConfigValues((organization) => organization.host);
  readonly media = this.mapConfigValues((organization) => organization.media);
  readonly mobile = this.mapConfigValues((organization) => organization.mobile);
  readonly general = this.mapConfigValues((organization) => organization.general);
  readonly services = this.mapConfigValues((organization) => organization.services);
  readonly disabled = this.mapConfigValues((organization) => !organization.is_enabled);
  readonly promos = this.mapConfigValues((organization) => organization.promo?.home_url);
  readonly supports = this.mapConfigValues((organization) => `https://support.${organization.host}`);
  readonly titles = this.mapConfigValues((organization) => organization.name);
  readonly titlesShort = this.mapConfigValues((organization) => organization.short_name);
  readonly syndication = this.mapConfigValues((organization) => organization.syndication);
  readonly applications = this.mapConfigValues((organization) => organization.applications);
  readonly hashtags = this.mapConfigValues((organization) => organization.general?.social?.tags);
  readonly mobileApps = this.mapConfigValues((organization) => appLinks(organization.general?.urls));
  readonly nativeApp = this.mapConfigValues((organization) => appLinks(organization.mobile?.native_app));

  constructor(private readonly organizations: Organizations) {}

  mapConfigValues<Value>(take: (organization: OrganizationConfig, id: string) => Value): Record<string, Value> {
    return Object.fromEntries(Object.entries(this.organizations).map(([id, organization]) => [id, take(organization, id)]));
  }
}

function appLinks(links: StoreLinks | undefined): AppLinks {
  return { ios: links?.app_store, android: links?.google_play };
}

/** One white-label organization. `window.company` is the one that serves the page. */
export class Company {
  static companies: string[] = [];
  static readonly default: string = CompanyId.Keystead;

  /** Kept on the page, since its stand-alone scripts carry copies of this model. */
  static get initialCompany(): Company | undefined {
    return globalThis.__initialCompany__;
  }

  readonly isKS: boolean;
  readonly config: CompanyConfig;

  constructor(
    readonly id: string,
    readonly configObj: Organizations,
  ) {
    this.isKS = Company.isKS(id);
    this.config = new CompanyConfig(configObj);
    Company.companies = this.config.companies;
    globalThis.__initialCompany__ ??= this;
    Object.freeze(this);
  }

  static isKS(id: string): boolean {
    return id === CompanyId.Keystead;
  }

  static isValidCompany(id: string): boolean {
    return Company.companies.includes(id);
  }

  static getIdByHost(host: string | undefined, organizations: Organizations): string | undefined {
    const { companies, hosts } = new CompanyConfig(organizations);
    return companies.find((id) => hosts[id] && host?.includes(hosts[id]));
  }

  static getIdByHostOrDefault(host: string | undefined, organizations: Organizations): string {
    return Company.getIdByHost(host, organizations) ?? Company.default;
  }

  static getIdFromUserOrDefault(user: { organization?: string }): string {
    if (user.organization && Company.isValidCompany(user.organization)) return user.organization;
    return Company.initialCompany?.id ?? Company.default;
  }

  get isDisabled() {
    return this.config.disabled[this.id] ?? true;
  }
  get host() {
    return this.config.hosts[this.id] ?? '';
  }
  get title() {
    return this.config.titles[this.id] ?? '';
  }
  get titleShort() {
    return this.config.titlesShort[this.id] ?? '';
  }
  get promo() {
    return this.config.promos[this.id];
  }
  get support() {
    return this.config.supports[this.id] ?? '';
  }
  get hashtag() {
    return this.config.hashtags[this.id];
  }
  get media() {
    return this.config.media[this.id] ?? {};
  }
  get generalConfig() {
    return this.config.general[this.id];
  }
  get services() {
    return this.config.services[this.id];
  }
  get mobileApps() {
    return this.config.mobileApps[this.id] ?? {};
  }
  get nativeApp() {
    return this.config.nativeApp[this.id] ?? {};
  }
  get mobileConfig() {
    return this.config.mobile[this.id];
  }
  get syndication() {
    return this.config.syndication[this.id];
  }
  get applicationsConfig() {
    return this.config.applications[this.id];
  }
}

declare global {
  var __initialCompany__: Company | undefined;
}
