/**
 * Picks a display name: company if flagged as one, else the person, else any company, else empty.
 */
interface Named {
  isCompany?: boolean | number | null;
  company?: string | null;
  firstName?: string | null;
  lastName?: string | null;
}

/** Of contacts and of accounts. */
export const nameOf = ({ isCompany, company, firstName, lastName }: Named): string =>
  (isCompany && company) || [firstName, lastName].filter(Boolean).join(' ') || company || '';
