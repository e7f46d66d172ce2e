export enum InspectionEvent {
  /** Somebody has asked for an inspection, recorded something or signed it. */
  Changed = 'Modules\\Inspections\\Events\\InspectionChanged',
}
