import type { UserRole } from '@app/core/user/user-role';
import type { Call } from '../../core/call';
import { type Rule, part } from '../../core/feature';
import type { Fields, Sent } from '../../core/fields';
import type { Cell } from '../../core/spreadsheet';

export interface ImportKind<F extends Fields = Fields> {
  readonly type: string;
  /** Whose right to create a user needs. */
  readonly section?: string;
  /** Who may import it. Without them, everybody. */
  readonly roles?: readonly UserRole[];
  /** Of the columns, by field, as the example file has them. A "*" marks what must be there. */
  readonly titles: Readonly<Record<string, string>>;
  readonly examples: readonly (readonly Cell[])[];
  /** How the texts of a row become what its form holds. Without it, they are that already. */
  readonly read?: Rule<[Readonly<Record<string, string | null>>, Call], object>;
  /** What follows from that, each time it is checked: whom it means among the records that are there. */
  readonly complete?: Rule<[Readonly<Record<string, unknown>>, Call], object>;
  /** The checks of all that. */
  readonly fields: F;
  /** Refuses what is wrong beside other fields, or beside the rows above it. */
  readonly check?: Rule<[Sent<F>, Call, above: readonly Readonly<Record<string, unknown>>[]], void>;
  /** The fields of the address: a file in which most addresses are wrong is sent back. */
  readonly address?: readonly string[];
  /** Makes the record. */
  readonly take: Rule<[Sent<F>, Call], void>;
}

/** What the rows of a spreadsheet can become. See `features/imports/sample-import.ts`. */
export const importKind = part(<F extends Fields>(kind: ImportKind<F>) => kind);
