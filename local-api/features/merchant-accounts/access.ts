import { UserRole } from '@app/core/user/user-role';

/** Team members need the right to edit payments, whatever they do here. */
const editing = { section: 'payments', action: 'edit' } as const;

export const access = {
  ...editing,
  roles: [UserRole.Landlord, UserRole.LandlordAdmin, UserRole.Owner, UserRole.Professional],
  isPersonal: 'money',
} as const;

/** Photographs of them are large. */
export const withDocuments = { ...access, megabytes: 100 };

/** What landlords alone decide. */
export const landlordAccess = { ...editing, roles: [UserRole.Landlord, UserRole.LandlordAdmin] } as const;
