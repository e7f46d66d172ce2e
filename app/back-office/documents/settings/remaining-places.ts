import type { ScopePlace } from '@app/features/documents/template/api/document-scope';

/** What can still be chosen: each place can be named once, and a choice stays among its own options. Nothing until they are loaded. */
export const remainingPlaces = (
  places: readonly ScopePlace[] | undefined,
  chosen: readonly (string | null)[],
  own: string | null,
): ScopePlace[] | undefined => places?.filter(({ key }) => key === own || !chosen.includes(key));
