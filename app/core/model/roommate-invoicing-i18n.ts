/** By the invoicing type of a lease: an invoice for each roommate, or one for all. */
export const roommateInvoicingI18n: Record<number, string> = {
  0: $localize`Separated`,
  1: $localize`Combined`,
};
