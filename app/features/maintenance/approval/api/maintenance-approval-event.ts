/** An owner was asked, has decided, or is asked no more. */
export enum MaintenanceApprovalEvent {
  Changed = 'Modules\\MaintenanceRequests\\Events\\OwnerApprovalChanged',
}
