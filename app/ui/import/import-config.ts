import type { ComponentType } from '@angular/cdk/portal';
import { InjectionToken } from '@angular/core';
import type { ModalBase } from '../modal/modal-base';
import type { ImportRow } from './import.api';

export interface ImportField {
  /** Columns with this title map themselves. */
  label: string;
  /** And so do columns with these. */
  otherLabels?: readonly string[];
  isRequired?: boolean;
}

/** What a feature says of an import: `import-page` does the rest. */
export interface ImportConfig {
  /** What the rows become, as the API host names it. */
  TYPE: string;
  /** Of the example file, on the API host. */
  TEMPLATE: string;
  /** Of an article on the help site. */
  FAQ_LINK: string;
  /** By the keys of the mapping, in the order in which they are listed. */
  fields: Readonly<Record<string, ImportField>>;
  /** Names of what the rows hold, where they differ from the mapped fields: "units.0.price". */
  labels?: Readonly<Record<string, string>>;
  /** What a row shows of itself in the table. */
  columns: readonly { title: string; value: (data: ImportRow['mapped_data']) => unknown }[];
  /** The dialog that corrects a row. */
  editRow: () => Promise<ComponentType<ModalBase<ImportRow, true>>>;
  /** The list in which the rows will be found. */
  listLink: string;
}

export const IMPORT_CONFIG = new InjectionToken<ImportConfig>('IMPORT_CONFIG');

/** Of a field in a row, for people. */
export const labelOf = ({ fields, labels }: ImportConfig, key: string): string => labels?.[key] ?? fields[key]?.label ?? key;
