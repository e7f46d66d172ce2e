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
  /** The checks of that. */
  readonly fields: F;
  /** The field with the street address: a file in which most of them are wrong is sent back. */
  readonly address?: string;
  /** Makes the record. */
  readonly take: Rule<[Sent<F>, Call], void>;
}

/** What the rows of a spreadsheet can become. See `features/imports/sample-import.ts`. */
export const importKind = part(<F extends Fields>(kind: ImportKind<F>) => kind);
