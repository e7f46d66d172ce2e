export enum ApplicationEvent {
  /** Its applicant has handed it in or changed it, or the landlord has decided. */
  Changed = 'Modules\\Applications\\Events\\ApplicationsChanged',
  /** Somebody asks the user to apply, or has thought better of it. */
  Invited = 'Modules\\Applications\\Events\\ApplicationInvitationsChanged',
}
