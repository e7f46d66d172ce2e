/*
 * Sends changed settings to the host and afterwards brings the store in line, so that the open
 * tabs show what was kept. Ordinary settings and files take separate requests, but both end in the
 * same update action, which merges into the settings loaded before. It also builds the choices for
 * the least number of records.
 */
import { Injectable, inject } from '@angular/core';
import { FormControl } from '@angular/forms';
import type { ListChanges } from '@app/core/http/list-changes';
import type { StoredFile } from '@app/core/model/stored-file';
import { storeWith } from '@app/core/store-with';
import { changesOf } from '@app/ui/forms/model/form-changes';
import type { SelectOption } from '@app/ui/forms/options/select-option';
import type { ApplicationSettings, ApplicationSettingsChanges } from '../api/application-settings';
import { ApplicationSettingsApi } from '../api/application-settings.api';
import { ApplicationSettingsState, UpdateApplicationSettings } from './application-settings.state';

/** Writes the landlord's settings, and keeps the store as the host has them. */
@Injectable({ providedIn: 'root' })
export class ApplicationSettingsService {
  private readonly applicationSettingsApi = inject(ApplicationSettingsApi);
  private readonly store = storeWith(ApplicationSettingsState);

  async updateSettings(settings: ApplicationSettingsChanges): Promise<void> {
    // A refused request rejects here, before the store is touched, so the store still holds what
    // was kept last.
    const kept = await this.applicationSettingsApi.update(settings);
    // Colleagues may have changed other parts of the template.
    const names = Object.keys(settings) as (keyof ApplicationSettings)[];
    // Takes the names from what was sent but the values from the answer. After sending
    // `fee_enabled` and `fee_amount`, just these two are replaced, even if the answer holds more.
    this.store.dispatch(new UpdateApplicationSettings(Object.fromEntries(names.map((name) => [name, kept[name]]))));
  }

  /** Files that were deleted for good have left the settings already: these are only marked as changed. */
  async updateFiles(files: readonly StoredFile[], isMarkedOnly = false): Promise<void> {
    const before = this.store.selectSnapshot(ApplicationSettingsState.settings)?.application_files;
    // Compares the new list with the stored one, to send the difference and not the whole list.
    // Without a difference there is no request.
    const changes = changesOf(new FormControl(files), before) as ListChanges<StoredFile> | undefined;
    if (isMarkedOnly) await this.applicationSettingsApi.lastUpdated();
    else if (changes) await this.applicationSettingsApi.updateFiles(changes);
    this.store.dispatch(new UpdateApplicationSettings({ application_files: [...files] }));
  }

  getMinimumRecordOptions(least: number, most: number): SelectOption<number>[] {
    // Both ends count, hence the `+ 1`: 0 and 3 give the four options 0, 1, 2 and 3.
    return Array.from({ length: most - least + 1 }, (_, index) => ({ key: least + index, value: String(least + index) }));
  }
}
