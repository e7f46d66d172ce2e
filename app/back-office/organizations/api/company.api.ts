/*
 * Turns the organization endpoints into calls for the pages, covering the records themselves,
 * their configuration, media files and health checks. Reads are handed out as observables, while
 * writes become promises that settle with the first answer. The configuration arrives as a list of
 * entries and leaves getConfig as a map by key; updateConfig makes a list of such a map again, and
 * changeConfig joins the two into a read followed by a write. When the host refuses values,
 * renameErrors rewrites the paths inside the error so that a form can match them with its own
 * controls.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { ReadApi } from '@app/core/http/resource-api';
import { type Observable, firstValueFrom, map } from 'rxjs';
import type { CompanyMediaFile, CompanyRecord, ConfigurationEntry, ConfigurationMap } from './company-configuration';
import type { HealthCheckAnswer } from './company-health-check';

export class CompanyApiConfig {
  static readonly TYPE = 'organization';
  static readonly ENDPOINT = '/organizations';
  static readonly ITEM = (slug: number | string) => `${CompanyApiConfig.ENDPOINT}/${slug}`;
  static readonly ITEM_CONFIG = (slug: string) => `${CompanyApiConfig.ITEM(slug)}/configuration`;
  static readonly MEDIA = '/organizations/media_files';
  static readonly HEALTH = '/organizations/health_checks';
}

/** The organizations that the service runs for. */
@Injectable({ providedIn: 'root' })
export class CompanyApi extends ReadApi<CompanyRecord> {
  protected readonly config = CompanyApiConfig;
  private readonly apiService = inject(ApiService);

  add(values: { name: string; short_name: string; host: string }): Promise<{ slug: string }> {
    return firstValueFrom(this.apiService.post<{ slug: string }>(CompanyApiConfig.ENDPOINT, values));
  }

  async remove(slug: string): Promise<void> {
    await firstValueFrom(this.apiService.delete(CompanyApiConfig.ITEM(slug)));
  }

  async setEnabled(slug: string, is_enabled: 0 | 1): Promise<void> {
    await firstValueFrom(this.apiService.patch(CompanyApiConfig.ITEM(slug), { is_enabled }));
  }

  /** True once it runs. */
  async runCommand(slug: string): Promise<true> {
    await firstValueFrom(this.apiService.post(`${CompanyApiConfig.ITEM(slug)}/commands`));
    return true;
  }

  /**
   * The validations are lifted out of meta to stand beside the value, as forms need both for one
   * key. Should a key come twice, the later entry wins.
   */
  getConfig(slug: string): Observable<ConfigurationMap> {
    return this.apiService
      .get<ConfigurationEntry[]>(CompanyApiConfig.ITEM_CONFIG(slug))
      .pipe(map((entries) => Object.fromEntries(entries.map(({ key, meta, value }) => [key, { value, validations: meta.validations }]))));
  }

  /** The host names a refused value by its place among those that were sent, forms by its key. */
  async updateConfig(slug: string, values: object): Promise<void> {
    // The order of this list matters after the request too, because the host's error paths count
    // by it.
    const configs = Object.entries(values).map(([key, value]: [string, unknown]) => ({ key, value }));
    try {
      await firstValueFrom(this.apiService.patch(CompanyApiConfig.ITEM_CONFIG(slug), { configs }));
    } catch (error) {
      // With "projects" first in the list, "configs.0.value.1.name" becomes "projects.1.name". A
      // bare "configs.0.value" becomes "projects." and loses its last dot in renameErrors.
      renameErrors(error, (path) => path.replace(/^configs\.(\d+)\.value\.?/, (_all, place: number) => `${configs[place]?.key}.`));
      // Thrown again after the renaming, so that the caller still learns of the refusal and can
      // rename further.
      throw error;
    }
  }

  /** A list goes back whole: read just before, it holds what a colleague has changed meanwhile. */
  async changeConfig<Value>(slug: string, key: string, change: (value: Value) => Value): Promise<void> {
    // The read comes first because change needs the value as the host holds it now, not as the
    // page loaded it earlier.
    const { [key]: held } = await firstValueFrom(this.getConfig(slug));
    await this.updateConfig(slug, { [key]: change(held?.value as Value) });
  }

  getMediaFiles(organization: string): Observable<CompanyMediaFile[]> {
    return this.apiService.get(CompanyApiConfig.MEDIA, { params: { filter: { organization } } });
  }

  async addMediaFile(organization: string, file_id: number): Promise<void> {
    await firstValueFrom(this.apiService.post(CompanyApiConfig.MEDIA, { organization, file_id }));
  }

  async renameMediaFile(id: number, name: string): Promise<void> {
    await firstValueFrom(this.apiService.put(`${CompanyApiConfig.MEDIA}/${id}`, { name }));
  }

  async deleteMediaFile(id: number): Promise<void> {
    await firstValueFrom(this.apiService.delete(`${CompanyApiConfig.MEDIA}/${id}`));
  }

  getHealthCheck(organization: string): Observable<HealthCheckAnswer> {
    return this.apiService
      .get<{ key: string; status: string }[]>(CompanyApiConfig.HEALTH, { params: { filter: { organization } } })
      .pipe(map((found) => Object.fromEntries(found.map(({ key, status }) => [key, status]))));
  }
}

/**
 * Changes the error in place, so whoever catches it next sees the new paths. Errors of another
 * class, or without an errors object in their body, are left as they are. If two paths get the
 * same new name, the later text replaces the earlier one.
 */
export function renameErrors(error: unknown, rename: (path: string) => string): void {
  if (!(error instanceof HttpErrorResponse) || !error.error?.errors) return;
  const errors = Object.entries(error.error.errors as object).map(([path, text]) => [rename(path).replace(/\.$/, ''), text] as const);
  error.error.errors = Object.fromEntries(errors);
}
