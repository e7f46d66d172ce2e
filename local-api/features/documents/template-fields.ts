import { DocumentAssigneeType, type DocumentElement, DocumentElementType } from '@app/features/documents/template/api/document-element';
import { Refusal } from '../../core/errors';
import { anything, choice, type Kind, list, maybe, number, optional, record, text, whole, yesNo } from '../../core/fields';
import { filesSent } from '../files/row-files';

const MOST_CHARACTERS = 2_000_000;

const element = record({
  token: text(60),
  type: choice(Object.values(DocumentElementType)),
  field_key: text(60),
  page_number: maybe(whole(1, 10_000)),
  group_number: maybe(whole(1, 100)),
  is_locked: optional(yesNo),
  prefilled_value: maybe(text(500, 0)),
  placeholder: maybe(text(200, 0)),
  limit: maybe(whole(1, 500)),
  assignee_type: maybe(choice(Object.values(DocumentAssigneeType))),
  assignee_id: maybe(anything),
  x_position: maybe(number(-10_000, 10_000)),
  y_position: maybe(number(-1e7, 1e7)),
  width: maybe(number(0, 10_000)),
  height: maybe(number(0, 10_000)),
});

/** What landlords write, and what staff write for all of them. */
export const textFields = {
  content: maybe(text(MOST_CHARACTERS, 0)),
  elements: maybe(list(element, 2000)) as Kind<DocumentElement[] | null | undefined>,
  files: filesSent,
  can_review_files: maybe(yesNo),
  updated_at: maybe(text(40)),
  // Come back as they were told.
  id: optional(anything),
  last_editor: optional(anything),
};

/** What isn't sent, or is empty, stays as it is. */
export const given = <Values extends object>(values: Values) =>
  Object.fromEntries(Object.entries(values).filter(([, value]) => value != null)) as { [Key in keyof Values]?: NonNullable<Values[Key]> };

const LOSING = 'Copy what you want to keep of your text, and reload the page.';

/** Nobody writes over what somebody else has changed meanwhile. */
export function refuseOlder(row: { readonly updated_at: string }, updated_at: unknown, what = LOSING): void {
  if (updated_at !== row.updated_at) throw new Refusal(409, { message: `This template was changed in another place meanwhile. ${what}` });
}
