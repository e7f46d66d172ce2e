/** A spreadsheet whose rows are to be taken over. */
export interface ImportRecord {
  type: 'import';
  attributes: {
    /** What its rows become, such as "property". */
    type: string;
    /** Of the columns, in their order. */
    titles: (string | null)[];
    /** Columns that have nothing below their title. */
    empty_columns: number[];
    /** The place of the column for each field. Nothing before the first mapping. */
    mapped_titles: MappedTitles | null;
    import_first_row: boolean;
  };
}

export type MappedTitles = Record<string, number | null>;

export enum ImportRowStatus {
  Validating = 'validating',
  Valid = 'valid',
  Invalid = 'invalid',
}

export interface ImportRowRecord {
  type: 'import_row';
  attributes: {
    /** In the file. */
    row_number: number;
    status: ImportRowStatus;
    /** What was read from the row, by field. */
    mapped_data: Record<string, unknown>;
    /** By field. */
    errors: Record<string, string[]>;
  };
  filters: { import_id: string };
  sorts: 'status';
  /** How many rows there are of each kind. */
  meta: { statuses: Record<ImportRowStatus, number> };
}

/** Why a file or its mapping is refused. */
export enum ImportErrorCode {
  NotAvailable = 'not_available',
  TooManyRows = 'too_many_rows',
  TooManyColumns = 'too_many_columns',
  NotEnoughRows = 'not_enough_rows',
  TooManyAddressErrors = 'too_many_address_errors',
}

export enum ImportEvent {
  /** Rows have been taken over: with an `ImportProgress`. */
  Progress = 'App\\Events\\Importable\\ImportProgress',
  Validation = 'App\\Events\\Importable\\ImportValidation',
  ValidationCompleted = 'App\\Events\\Importable\\ImportValidationCompleted',
}

export interface ImportProgress {
  /** What its rows become, such as "property". */
  type: string;
  percent: number;
  /** All rows are there. */
  started: boolean;
  /** Numbers of rows that could not be taken over. */
  left_out?: number[];
}

/** What `start` sets. */
export const IMPORT_STARTED = 'started';

/** A file must have fewer of them. */
export const IMPORT_LIMITS = { rows: 500, columns: 20 };
