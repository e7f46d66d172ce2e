import type { ApiConfig } from '@app/core/config/api-config';
import type { Call } from '../../core/call';
import { part } from '../../core/feature';

/** A part of a record within records, at any depth. */
type PartOf<Value> = Value extends object ? { readonly [Key in keyof Value]?: PartOf<Value[Key]> } : Value;

/** What "/config" tells every visitor of a feature: only what clients read, and no secret. The parts of all become one record. */
export const configuration = part((make: (call: Call) => PartOf<ApiConfig>) => ({ make }));
