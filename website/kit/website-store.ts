/** What the page was served with. */
export interface AppConfig {
  /** The application's address, ending with "/". */
  home_url: string;
  api_url: string;
  /** The map service's access token. */
  mapbox_token: string;
  /** Where the static files are, ending with "/". */
  public_path: string;
  support_email?: string;
  /** Robots are kept out: what visitors send has to prove that they are none. */
  is_protected?: boolean;
}

interface Values {
  appConfig: AppConfig;
}

/** Values that several scripts of the page need. */
export class WebsiteStore {
  private static instance?: WebsiteStore;
  private readonly values = new Map<string, unknown>();

  constructor() {
    if (WebsiteStore.instance) throw new Error('New instance cannot be created!!');
    Object.freeze(this);
    WebsiteStore.instance = this;
  }

  get<Key extends keyof Values>(key: Key): Values[Key] {
    return this.values.get(key) as Values[Key];
  }

  set<Key extends keyof Values>(key: Key, value: Values[Key]): void {
    this.values.set(key, value);
  }
}

export const websiteStore = new WebsiteStore();
