/*
 * Keeps the application settings of the account in the store, next to the default template that
 * comes in the same answer. Loading fills both, an update merges single settings into those that
 * are there, and clearing empties the state. The selectors return undefined until something is
 * loaded, which readers have to expect.
 */
import { Injectable, inject } from '@angular/core';
import { withoutNotice } from '@app/core/http/request-context';
import { Action, Selector, State, type StateContext } from '@ngxs/store';
import { type Observable, tap } from 'rxjs';
import type { ApplicationSettings } from '../api/application-settings';
import { ApplicationSettingsApi, type ApplicationSettingsAnswer } from '../api/application-settings.api';
import type { ApplicationCustomization } from '../api/customization';

export class InitApplicationSettings {
  static readonly type = '[Application settings] Init';
}

export class UpdateApplicationSettings {
  static readonly type = '[Application settings] Update';
  constructor(readonly data: Partial<ApplicationSettings>) {}
}

export class ClearApplicationSettings {
  static readonly type = '[Application settings] Clear';
}

interface Model {
  default_customization?: ApplicationCustomization;
  settings?: ApplicationSettings;
}

/** What the host has kept last. */
@State<Model>({ name: 'application_settings', defaults: {} })
@Injectable()
export class ApplicationSettingsState {
  private readonly applicationSettingsApi = inject(ApplicationSettingsApi);

  @Selector()
  static settings({ settings }: Model): ApplicationSettings | undefined {
    return settings;
  }

  @Selector()
  static customizations({ settings }: Model): ApplicationCustomization | undefined {
    return settings?.customizations;
  }

  @Selector()
  static defaultCustomization({ default_customization }: Model): ApplicationCustomization | undefined {
    return default_customization;
  }

  /**
   * Returning the observable ties the request to the action. If a second load begins before the
   * first has ended, the first is cancelled, and its late answer can't overwrite the newer one.
   */
  @Action(InitApplicationSettings, { cancelUncompleted: true })
  init({ setState }: StateContext<Model>): Observable<ApplicationSettingsAnswer> {
    return this.applicationSettingsApi
      .getSettings(withoutNotice())
      .pipe(tap(({ default_customization, ...settings }) => setState({ default_customization, settings })));
  }

  @Action(UpdateApplicationSettings)
  update({ getState, patchState }: StateContext<Model>, { data }: UpdateApplicationSettings): void {
    const { settings } = getState();
    // Without loaded settings the update is dropped, since a few properties alone would look like
    // complete settings. The merge is shallow: new `customizations` replace the old ones as a
    // whole and therefore must be complete.
    if (settings) patchState({ settings: { ...settings, ...data } });
  }

  @Action(ClearApplicationSettings)
  clear({ setState }: StateContext<Model>): void {
    setState({});
  }
}
