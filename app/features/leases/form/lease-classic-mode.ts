/** A new lease stays "create" for the whole visit. "draft": one of an earlier visit. "edit": a running one. "renew": the next one. */
export type LeaseClassicMode = 'create' | 'draft' | 'edit' | 'renew';
