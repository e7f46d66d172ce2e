type SettingsClass<Settings> = abstract new (...args: never[]) => Settings;

/** Readers of a state's data find their settings by class: the key is the author's choice. */
export class RouteDataUtil {
  static getData<Settings>(data: object | undefined, type: SettingsClass<Settings>): Settings | undefined {
    return Object.values(data ?? {}).find((value) => value instanceof type);
  }

  static getDataArr<Settings>(data: object | undefined, type: SettingsClass<Settings>): Settings[] {
    return Object.values(data ?? {})
      .flat()
      .filter((value) => value instanceof type);
  }
}
