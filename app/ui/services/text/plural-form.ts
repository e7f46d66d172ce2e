/**
 * Holds the wordings of a count; a zero without its own wording takes the plural.
 */
export interface PluralForms {
  zero?: string;
  single: string;
  plural: string;
}

export const pluralForm = (count: number, { zero, single, plural }: PluralForms): string =>
  count === 1 ? single : count === 0 ? (zero ?? plural) : plural;
