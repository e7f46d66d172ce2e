/** An event under the name by which the API host tells it to browsers. */
export type EventName = `${string}\\Events\\${string}` | SocketEvent.Rejoined;

/** Events that the API host pushes to browsers, as they travel. */
export enum SocketEvent {
  ApplicationDown = 'App\\Events\\Dev\\ApplicationDown',
  ApplicationUp = 'App\\Events\\Dev\\ApplicationUp',
  MaintenanceModeWasEnabled = 'App\\Events\\Dev\\MaintenanceModeWasEnabled',
  MaintenanceModeWasLaunched = 'App\\Events\\Dev\\MaintenanceModeWasLaunched',

  UpdateMassAuthData = 'App\\Events\\Auth\\UpdateMassAuthData',
  UpdateSingleAuthData = 'App\\Events\\Auth\\UpdateSingleAuthData',
  FeatureFlagUpdatedEvent = 'Modules\\FeatureFlags\\Events\\FeatureFlagUpdatedEvent',

  /** A notification, whose `type` says of what. */
  BroadcastNotificationCreated = 'Modules\\Notifications\\Events\\BroadcastNotificationCreated',

  UpdateUserCounters = 'Modules\\Counters\\Events\\UpdateUserCounters',
  UpdateModeratorsCounters = 'Modules\\Counters\\Events\\UpdateModeratorsCounters',

  /** Told by the client itself: the user's channel is back after a lost connection. */
  Rejoined = 'client-rejoined',
}
