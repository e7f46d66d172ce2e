import type { StoredFile } from '@app/core/model/stored-file';

/** A home, as its manager shares it with one of its owners. */
export interface OwnerProperty {
  id: number;
  name: string;
  avatar: StoredFile | null;
  address1: string;
  cityAddress: string;
  user: { id: number; name: string; email: string; phone: string | null };
  meta: {
    can_generate_rent_range: boolean;
    /** The manager shares the statement of owners. */
    can_view_statement: boolean;
  };
}

export interface OwnerBalances {
  /** What managers still owe the owner. */
  distribution: number;
  /** What the owner owes them. */
  contribution: number;
  currency: string;
}
