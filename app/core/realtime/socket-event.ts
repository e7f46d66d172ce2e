/** As the API host calls what it tells browsers. */
export type EventName = `${string}\\Events\\${string}` | SocketEvent.Rejoined;

/** Events that the API host pushes to browsers, as they travel. */
export enum SocketEvent {
  ApplicationDown = 'App\\Events\\Dev\\ApplicationDown',
  ApplicationUp = 'App\\Events\\Dev\\ApplicationUp',
  MaintenanceModeWasEnabled = 'App\\Events\\Dev\\MaintenanceModeWasEnabled',
  MaintenanceModeWasLaunched = 'App\\Events\\Dev\\MaintenanceModeWasLaunched',
  MaintenanceModeCompleted = 'App\\Events\\Dev\\MaintenanceModeCompleted',
  ReinitializeDevice = 'App\\Events\\Dev\\ReinitializeDevice',

  UpdateMassAuthData = 'App\\Events\\Auth\\UpdateMassAuthData',
  UpdateSingleAuthData = 'App\\Events\\Auth\\UpdateSingleAuthData',
  AuthSocialCalendarCredentials = 'App\\Events\\Auth\\AuthSocialCalendarCredentials',
  FeatureFlagUpdatedEvent = 'Modules\\FeatureFlags\\Events\\FeatureFlagUpdatedEvent',

  UpdateUserCounters = 'Modules\\Counters\\Events\\UpdateUserCounters',
  UpdateModeratorsCounters = 'Modules\\Counters\\Events\\UpdateModeratorsCounters',
  BroadcastNotificationCreated = 'App\\Events\\Notifications\\BroadcastNotificationCreated',

  MessageCreated = 'Modules\\Messenger\\Events\\MessageCreated',
  MessageUpdated = 'Modules\\Messenger\\Events\\MessageUpdated',
  MessageRead = 'Modules\\Messenger\\Events\\MessageRead',

  /** Of the client's own: the user's channel is back after a lost connection. */
  Rejoined = 'client-rejoined',

  ExportCreatedEvent = 'App\\Events\\Exportable\\ExportCreatedEvent',
  ExportDeletedEvent = 'App\\Events\\Exportable\\ExportDeletedEvent',
  ExportProgressBarEvent = 'App\\Events\\Exportable\\ExportProgressBarEvent',
  ImportProgress = 'App\\Events\\Importable\\ImportProgress',
  ImportValidation = 'App\\Events\\Importable\\ImportValidation',
  ImportValidationCompleted = 'App\\Events\\Importable\\ImportValidationCompleted',
  FileProcessed = 'App\\Events\\Files\\FileProcessed',

  StatementRecordsImportedEvent = 'Modules\\Accounting\\Events\\StatementRecordsImportedEvent',
  UpdateProgressBar = 'Modules\\Accounting\\Events\\UpdateProgressBar',
  ProvettaEvent = 'Modules\\Verification\\Events\\ProvettaEvent',
}

/** `type` of a `BroadcastNotificationCreated`. */
export enum NotificationType {
  /** With `affiliate`. */
  BalanceChanged = 'Modules\\Affiliate\\Notifications\\BalanceChanged',
  SynchronizationWasCreated = 'Modules\\Accounting\\Notifications\\SynchronizationWasCreated',
  /** With `feedback`. */
  NewTicketAdded = 'Modules\\Tickets\\Notifications\\NewTicketAdded',
  /** With `comment`. */
  TicketNewComment = 'Modules\\Tickets\\Notifications\\TicketNewComment',
  /** These four with `verification`. */
  DeclinedNotification = 'Modules\\Verification\\Notifications\\DeclinedNotification',
  UnverifiedNotification = 'Modules\\Verification\\Notifications\\UnverifiedNotification',
  VerifiedNotification = 'Modules\\Verification\\Notifications\\VerifiedNotification',
  IgnoredNotification = 'Modules\\Verification\\Notifications\\IgnoredNotification',
}
