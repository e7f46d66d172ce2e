export enum LeadEvent {
  /** Somebody has asked, or a colleague has changed something. */
  Changed = 'Modules\\Leads\\Events\\LeadsChanged',
}
