/*
 * Reads and changes the landlord's application settings over HTTP. Attributes go through the
 * JSON:API service as partial patches, whereas the documents have an endpoint of their own and go
 * as plain JSON. Reading also brings the default template, which the answers to later updates do
 * not carry.
 */
import type { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { JsonApiService } from '@app/core/http/json-api.service';
import type { Changes } from '@app/core/http/list-changes';
import type { StoredFile } from '@app/core/model/stored-file';
import { type Observable, firstValueFrom, map } from 'rxjs';
import type { ApplicationSettings, ApplicationSettingsChanges } from './application-settings';
import type { ApplicationCustomization } from './customization';

export class ApplicationSettingsApiConfig {
  static readonly TYPE = 'application_user_setting';
  static readonly ENDPOINT = '/applications/settings';
  static readonly LAST_UPDATED = `${ApplicationSettingsApiConfig.ENDPOINT}/last_updated`;
  static readonly FILES = `${ApplicationSettingsApiConfig.ENDPOINT}/files`;
}

/**
 * Joins two parts of one answer: the settings come from its data, the default from its meta.
 */
export interface ApplicationSettingsAnswer extends ApplicationSettings {
  /** As it is for landlords who have changed nothing. */
  default_customization: ApplicationCustomization;
}

/** What the landlord asks of everybody who applies from now on. */
@Injectable({ providedIn: 'root' })
export class ApplicationSettingsApi {
  private readonly apiService = inject(ApiService);
  private readonly jsonApiService = inject(JsonApiService);

  getSettings(context?: HttpContext): Observable<ApplicationSettingsAnswer> {
    return this.jsonApiService
      .get<ApplicationSettings>(ApplicationSettingsApiConfig.ENDPOINT, { params: { include: ['application_files'] }, context })
      .pipe(map(({ data, meta }) => ({ ...data, default_customization: meta['default_customization'] as ApplicationCustomization })));
  }

  /**
   * Sends just the given changes and resolves to the settings from the answer. These lack
   * default_customization, so a caller who needs it keeps it from getSettings.
   */
  async update(settings: ApplicationSettingsChanges, context?: HttpContext): Promise<ApplicationSettings> {
    const { ENDPOINT, TYPE } = ApplicationSettingsApiConfig;
    const { data } = await firstValueFrom(this.jsonApiService.patch<ApplicationSettings>(ENDPOINT, TYPE, settings, { context }));
    return data;
  }

  /** Marks them as changed. */
  async lastUpdated(context?: HttpContext): Promise<void> {
    // The attributes are empty because the endpoint alone says what is to be done; no setting is
    // sent.
    const { LAST_UPDATED, TYPE } = ApplicationSettingsApiConfig;
    await firstValueFrom(this.jsonApiService.patch(LAST_UPDATED, TYPE, {}, { context }));
  }

  /**
   * Takes what Changes makes of a list of files, not the StoredFile list itself.
   */
  async updateFiles(files: Changes<{ files: readonly StoredFile[] }>['files'], context?: HttpContext): Promise<void> {
    await firstValueFrom(this.apiService.put(ApplicationSettingsApiConfig.FILES, { files }, { context }));
  }
}
