/**
 * Lists the kinds of notice and maps each to its title and icon. The values double as CSS classes,
 * since the notice's frame binds its class to the type, so changing one also means changing the
 * styles.
 */
export enum NotifyType {
  /** A line below the head of the page, about what needs nobody's attention. */
  Hint = 'hint',
  Info = 'info',
  Question = 'question',
  Success = 'success',
  Warning = 'warning',
  Error = 'error',
}

/**
 * Being a Record over the enum, it does not compile until a new type has its entry.
 */
export const notifyTypeI18n: Record<NotifyType, string> = {
  [NotifyType.Hint]: '',
  [NotifyType.Info]: $localize`Info`,
  [NotifyType.Question]: $localize`Note`,
  [NotifyType.Success]: $localize`Success`,
  [NotifyType.Warning]: $localize`Warning`,
  [NotifyType.Error]: $localize`Error`,
};

/**
 * Question shares the icon of Info, so the title tells them apart.
 */
export const notifyTypeIcon: Record<NotifyType, string> = {
  [NotifyType.Hint]: '',
  [NotifyType.Info]: 'ri-information-fill',
  [NotifyType.Question]: 'ri-information-fill',
  [NotifyType.Success]: 'ri-checkbox-circle-fill',
  [NotifyType.Warning]: 'ri-error-warning-fill',
  [NotifyType.Error]: 'ri-close-circle-fill',
};
