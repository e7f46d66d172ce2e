/** Whether a guarded section or action of a page is offered, and why not. */
export enum SectionVisibility {
  Shown = 'shown',
  Hidden = 'hidden',
  NotVerified = 'not_verified',
  NoPermission = 'no_permission',
}
