/** The orders of the professional's job search. `NewFirst` holds when the address names none. */
export enum JobSortOrder {
  NewFirst = 'new_first',
  OldFirst = 'old_first',
  ZipCodes = 'zip_codes',
  Submitted = 'submitted',
}
