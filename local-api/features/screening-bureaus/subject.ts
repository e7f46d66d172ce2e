/** Whom the bureaus are asked about. */
export interface Subject {
  readonly first: string;
  readonly last: string;
  /** "yyyy-MM-dd". */
  readonly birthday: string;
  readonly phone: string | null;
  /** Where the applicant lives. */
  readonly address: { street_address: string; city: string; state: string; zip: string; county?: string | null };
  /** What the applicant says to earn in a month, and would pay. */
  readonly income: number;
  readonly rent: number;
}
