import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';

export type Portal = 'landlord' | 'tenant' | 'owner' | 'professional' | 'staff';

/**
 * What a `*.lazy-states.ts` file exports as `states`: its future states (names ending in ".**") by role portal.
 * "everyone" holds for each signed-in role, "open" also without a session.
 */
export type PortalStates = Partial<Record<Portal | 'everyone' | 'open', NgHybridStateDeclaration[]>>;
