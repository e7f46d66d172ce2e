import { Refusal } from '../../core/errors';

/** What the form says beside its fields, and nowhere else. */
export const wrongFields = (errors: Record<string, string>): Refusal =>
  new Refusal(422, { errors: Object.fromEntries(Object.entries(errors).map(([field, text]) => [field, [text]])) });
