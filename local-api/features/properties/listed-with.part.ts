import type { Call } from '../../core/call';
import { part } from '../../core/feature';
import type { UnitRow } from './properties';

/** Begins the listing of a new property with one unit, where its form asks for that. */
export const listedWithProperty = part((begin: (call: Call, unit: UnitRow) => void) => ({ begin }));
