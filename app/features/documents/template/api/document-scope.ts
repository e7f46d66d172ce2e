/** Of a template of the library, of a state in it, and of a county: all that lies below, or the listed entries. */
export enum DocumentSettingsType {
  AllStates = 'all_states',
  AllCounties = 'all_counties',
  AllCities = 'all_cities',
  Custom = 'custom',
}

/** A state, a county, a city or a zip code. */
export interface ScopePlace {
  key: string;
  value: string;
}

export interface CityScope extends ScopePlace {
  /** None: the whole city. */
  zip_codes: ScopePlace[];
}

export interface CountyScope {
  county: ScopePlace;
  type_county: DocumentSettingsType.AllCities | DocumentSettingsType.Custom;
  cities: CityScope[];
}

export interface StateScope {
  state: ScopePlace;
  type_state: DocumentSettingsType.AllCounties | DocumentSettingsType.Custom;
  counties: CountyScope[];
}

/** For the homes of which addresses a template is offered. */
export interface DocumentScope {
  settings_type: DocumentSettingsType.AllStates | DocumentSettingsType.Custom;
  settings: StateScope[];
}
