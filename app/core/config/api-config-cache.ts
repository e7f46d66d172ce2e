import type { ApiConfig } from './api-config';

/** The copy of the run-time configuration that outlives the page, for the day when the API host doesn't answer. */
export class ApiConfigCache {
  static readonly STORAGE_API_CONFIG_KEY = 'api_config';
  static readonly STORAGE_API_CONFIG_VERSION_KEY = 'api_config_version';

  /** Inside the phone apps in the shell's store, since a web view may drop what it keeps. */
  static async cache(config: ApiConfig, version: string): Promise<void> {
    if (window.mobile) {
      await window.mobile.storage.set(this.STORAGE_API_CONFIG_KEY, config);
      await window.mobile.storage.set(this.STORAGE_API_CONFIG_VERSION_KEY, version);
    } else {
      localStorage.setItem(this.STORAGE_API_CONFIG_KEY, JSON.stringify(config));
      localStorage.setItem(this.STORAGE_API_CONFIG_VERSION_KEY, version);
    }
  }

  static async getApiConfig(): Promise<ApiConfig | null> {
    if (window.mobile) return window.mobile.storage.get(this.STORAGE_API_CONFIG_KEY);
    return JSON.parse(localStorage.getItem(this.STORAGE_API_CONFIG_KEY) ?? 'null');
  }

  static async getVersion(): Promise<string | null> {
    if (window.mobile) return window.mobile.storage.get(this.STORAGE_API_CONFIG_VERSION_KEY);
    return localStorage.getItem(this.STORAGE_API_CONFIG_VERSION_KEY);
  }
}
