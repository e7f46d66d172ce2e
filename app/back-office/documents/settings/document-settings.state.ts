/*
 * Reads the states, counties and cities that a scope can name and keeps them in signals for the
 * whole application. Counties are filed under the key of their state and cities under the key of
 * their county, so a list that is already held is not requested again. For a saved scope, load
 * starts the needed requests side by side and waits for them together.
 */
import { Injectable, inject, signal } from '@angular/core';
import type { ScopePlace, StateScope } from '@app/features/documents/template/api/document-scope';
import { DocumentSettingsApi, type ScopeCity } from '../api/document-settings.api';

/** By the key of the place around them. */
type Within<Place> = Readonly<Record<string, readonly Place[] | undefined>>;

/** The places that scopes can name. They are read once. */
@Injectable({ providedIn: 'root' })
export class DocumentSettingsState {
  private readonly settingsApi = inject(DocumentSettingsApi);

  readonly states = signal<readonly ScopePlace[] | undefined>(undefined);
  readonly counties = signal<Within<ScopePlace>>({});
  readonly cities = signal<Within<ScopeCity>>({});

  /** What the form needs to show these. */
  async load(settings: readonly StateScope[] = []): Promise<void> {
    const counties = settings.flatMap((scope) => scope.counties.map(({ county }) => this.getCities(county.key)));
    // The first request that fails rejects the whole, while the others still fill their signals.
    await Promise.all([this.getStates(), ...settings.map(({ state }) => this.getCounties(state.key)), ...counties]);
  }

  async getCounties(state: string): Promise<void> {
    // An empty list counts as read, since an array is truthy.
    if (this.counties()[state]) return;
    const found = await this.settingsApi.getCounties(state);
    // The copy starts from the record as it is after the answer, so lists that arrive in another
    // order do not overwrite one another.
    this.counties.update((counties) => ({ ...counties, [state]: found }));
  }

  async getCities(county: string): Promise<void> {
    if (this.cities()[county]) return;
    const found = await this.settingsApi.getCities(county);
    this.cities.update((cities) => ({ ...cities, [county]: found }));
  }

  private async getStates(): Promise<void> {
    if (!this.states()) this.states.set(await this.settingsApi.getStates());
  }
}
