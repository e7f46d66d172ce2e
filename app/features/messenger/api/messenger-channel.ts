/** With whom, or about what, threads are. The API host names channels so. */
export enum MessengerChannelName {
  /** The landlord's own team. */
  Admins = 'admins',
  Tenant = 'tenant',
  /** A tenant's conversations with landlords and their teams. */
  TenantChat = 'tenant_chat',
  Professional = 'professional',
  Biddings = 'biddings',
  Owner = 'owner',
  Publications = 'property_boards',
  Workorders = 'maintenance_requests',
  /** With people of other roles, such as a service pro's landlords. */
  Chat = 'client',
  Leads = 'leads',
}

/** Of landlords: conversations with contacts whom they have archived or deleted, to read only. */
export const ARCHIVE_CHANNEL = 'archive_client';

export enum MessengerThreadType {
  PrivateClient = 'private_client',
  Team = 'team',
  Leads = 'leads',
  PrivateSubAdmin = 'private_sub_admin',
  MaintenanceRequests = 'maintenance_requests',
  MaintenanceRequestsBidding = 'biddings',
}

/** Messages that the service writes itself. */
export enum MessageSystemType {
  JoinConversation = 'join_conversation',
  LeftConversation = 'left_conversation',
  Notice = 'notice',
  TaxForm = 'tax_form',
}

export type MessengerChannels = Record<MessengerChannelName, boolean>;
