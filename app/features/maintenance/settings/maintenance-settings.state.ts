/*
 * Holds the host's last answer in the store for the settings pages. Both actions end by replacing
 * the whole `settings`, one after reading, the other after a change, and the selector gives it
 * out. Until the first answer it is undefined.
 */
import { Injectable, inject } from '@angular/core';
import { withoutNotice } from '@app/core/http/request-context';
import { Action, Selector, State, type StateContext } from '@ngxs/store';
import { type Observable, tap } from 'rxjs';
import type { MaintenanceSettings } from './api/maintenance-settings';
import { type MaintenanceSettingsAnswer, SettingsMaintenanceApi } from './api/settings-maintenance.api';

export class FetchMaintenanceSettings {
  static readonly type = '[Maintenance settings] Fetch';
}

/** Of one subject. */
export class UpdateMaintenanceSettings {
  static readonly type = '[Maintenance settings] Update';
  constructor(readonly data: Partial<MaintenanceSettings>) {}
}

interface Model {
  settings?: MaintenanceSettingsAnswer;
}

/** What the host has kept last, for all subjects of both pages. */
@State<Model>({ name: 'maintenance_settings', defaults: {} })
@Injectable()
export class MaintenanceSettingsState {
  private readonly settingsMaintenanceApi = inject(SettingsMaintenanceApi);

  @Selector()
  static settings({ settings }: Model): MaintenanceSettingsAnswer | undefined {
    return settings;
  }

  /**
   * A new fetch cancels one still under way, so an older answer can't overwrite a newer one.
   */
  @Action(FetchMaintenanceSettings, { cancelUncompleted: true })
  fetch({ patchState }: StateContext<Model>): Observable<MaintenanceSettingsAnswer> {
    return this.settingsMaintenanceApi.list(withoutNotice()).pipe(tap((settings) => patchState({ settings })));
  }

  /**
   * Not cancelled by a later update, which may carry the fields of another subject.
   */
  @Action(UpdateMaintenanceSettings)
  async update({ patchState }: StateContext<Model>, { data }: UpdateMaintenanceSettings): Promise<void> {
    // If the request fails, the await throws before the patch, and the settings held so far stay.
    patchState({ settings: await this.settingsMaintenanceApi.update(data) });
  }
}
