/*
 * Merges the exports of all matching feature configs into one object; for a repeated type, the
 * later wins.
 */
import type { GlobalSearchTypeConfig } from './global-search';

const found = import.meta.glob<Record<string, GlobalSearchTypeConfig>>('/app/features/**/*-global-search-config.ts', { eager: true });

export const landlordSearchTypes: GlobalSearchTypeConfig = Object.assign({}, ...Object.values(found).flatMap(Object.values));
