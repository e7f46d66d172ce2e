/** What a landlord can take along. */
export enum ProfileExportSection {
  Property = 'property',
  Keys = 'keys',
  Equipment = 'equipment',
  Transactions = 'transactions',
  Tenants = 'tenants',
  MaintenanceRequests = 'maintenance_requests',
  RecurringRequests = 'recurring_requests',
  Applications = 'applications',
  Leads = 'leads',
  Leases = 'leases',
  TenantsMessenger = 'tenants_messenger',
  MrMessenger = 'mr_messenger',
  LeadsMessenger = 'leads_messenger',
  Tasks = 'tasks',
}

/** The same of a service pro. */
export enum AccountExportSection {
  Transactions = 'transactions',
  Contacts = 'contacts',
  MaintenanceRequests = 'maintenance_requests',
  ContactsMessenger = 'contacts_messenger',
  Tasks = 'tasks',
}
