export enum ApplicationEvent {
  /** Its applicant has handed it in or changed it, or the landlord has decided. */
  Changed = 'Modules\\Applications\\Events\\ApplicationsChanged',
}
