import type { ApiConfig } from './api-config';

/** The copy of the run-time configuration that outlives the page, for the day when the API host doesn't answer. */
export class ApiConfigCache {
  static readonly STORAGE_API_CONFIG_KEY = 'api_config';
  static readonly STORAGE_API_CONFIG_VERSION_KEY = 'api_config_version';

  static async cache(config: ApiConfig, version: string): Promise<void> {
    localStorage.setItem(this.STORAGE_API_CONFIG_KEY, JSON.stringify(config));
    localStorage.setItem(this.STORAGE_API_CONFIG_VERSION_KEY, version);
  }

  /** Inside the phone apps the shell keeps a copy of its own. */
  static async getApiConfig(): Promise<ApiConfig | null> {
    if (window.isApp && window.mobile?.storage) return window.mobile.storage.get(this.STORAGE_API_CONFIG_KEY);
    return JSON.parse(localStorage.getItem(this.STORAGE_API_CONFIG_KEY) ?? 'null');
  }

  static async getVersion(): Promise<string | null> {
    return localStorage.getItem(this.STORAGE_API_CONFIG_VERSION_KEY);
  }
}
