/*
 * Keeps the forms of the document library and their templates, decides who may see them, and
 * shapes them for lists and single views. The two tables lean on each other: a form takes its
 * visibility, date and count from its templates, while a template asks its form whether the
 * account's mode fits. For one address templatesFor picks a single template per form, whereas
 * statesOf tells for which places a form has one. Lists get rows without text and fields, which
 * tellTemplate puts back.
 */
import { UserLandlordMode } from '@app/core/user/user-role';
import type { DocumentGroupRecord } from '@app/features/documents/template/api/document-group';
import {
  DocumentAssigneeType,
  type DocumentElement,
  DocumentElementKey,
  DocumentElementType,
} from '@app/features/documents/template/api/document-element';
import { type DocumentScope, DocumentSettingsType } from '@app/features/documents/template/api/document-scope';
import {
  type DocumentGroupKind,
  DocumentGroupSource,
  type DocumentSourceType,
  DocumentStatus,
  GroupType,
} from '@app/features/documents/template/api/document-template';
import type { Call } from '../../core/call';
import type { Frozen } from '../../core/declaration';
import { dependents, resource } from '../../core/feature';
import type { Row } from '../../core/store';
import { isStaff, userTable } from '../../core/user';
import { users } from '../accounts/users';
import { rowFiles } from '../files/row-files';
import { properties } from '../properties/properties';
import { closenessOf, states } from './library-places';

/** One form of the library. Its templates are variants for different places. */
export interface DocumentGroupRow extends Row {
  readonly name: string;
  readonly type: GroupType;
  readonly section: DocumentGroupKind;
  readonly updated_at: string;
}

export interface SystemTemplateRow extends Row, Frozen<DocumentScope> {
  readonly groupId: number;
  readonly source_type: DocumentSourceType;
  readonly status: DocumentStatus;
  readonly content: string;
  readonly elements: readonly DocumentElement[];
  readonly can_review_files: boolean;
  readonly include_initials: boolean;
  readonly disclaimer: string | null;
  readonly created_at: string;
  /** To the millisecond: who saves says on which state it rests. */
  readonly updated_at: string;
  readonly editor_id: number;
}

const section = 'templates';

interface SystemTemplateRecord {
  type: 'system_document';
  section: typeof section;
  attributes: Omit<SystemTemplateRow, 'id' | 'groupId' | 'editor_id'>;
}

/**
 * The mode is that of the account's own user row, so every member of a team gets the same answer.
 * Without such a row the answer is no.
 */
const isPM = ({ store, me }: Call): boolean => store.find(userTable, me.accountId)?.mode === UserLandlordMode.PM;
const isFor = ({ type }: DocumentGroupRow, call: Call): boolean => type !== GroupType.AgreementOwner || isPM(call);

/**
 * Newest first, by comparing dates as text, so created_at needs a format that sorts in time order.
 * The copy keeps the sort from reordering the array that rowsBy handed out, and statesOf relies on
 * the order.
 */
export function templatesIn(call: Call, { id }: DocumentGroupRow): SystemTemplateRow[] {
  return [...call.rowsBy(systemTemplates, 'groupId', id)].sort((one, other) => other.created_at.localeCompare(one.created_at));
}

export const documentGroups = resource<DocumentGroupRow, DocumentGroupRecord>({
  type: 'document_group',
  section,
  // Staff also see a form that is still without templates; for others it stays hidden until
  // templatesIn finds one.
  visible: (group, call): boolean => isStaff(call.me) || (isFor(group, call) && templatesIn(call, group).length > 0),
  attributes: {
    source_type: () => DocumentGroupSource.System,
    /** Of the form, or of one of its texts. */
    updated_at: (group, call): string =>
      templatesIn(call, group).reduce((latest, { updated_at }) => (updated_at > latest ? updated_at : latest), group.updated_at),
    documents_count: (group, call): number => templatesIn(call, group).length,
  },
  filters: { section: (group, asked) => group.section === asked },
});

/** Staff see all, landlords what is published for them. */
export const systemTemplates = resource<SystemTemplateRow, SystemTemplateRecord>({
  type: 'system_document',
  section,
  // For staff the form is not looked up at all. For others it must exist, because isFor reads its
  // type.
  visible: ({ status, groupId }, call): boolean =>
    isStaff(call.me) || (status === DocumentStatus.Published && isFor(call.store.find(documentGroups, groupId)!, call)),
  hidden: { groupId: true, editor_id: true },
});

export const templatesOfGroup = dependents({ of: documentGroups.type, table: systemTemplates, key: 'groupId' });

export const systemFiles = rowFiles(systemTemplates.type);

/** As lists tell it: its text and its fields are long. */
export function tellRow(call: Call, { groupId, editor_id, content: _, elements: __, ...row }: SystemTemplateRow) {
  const { settings, settings_type, status, ...shown } = row;
  const editor = call.store.find(userTable, editor_id);
  // A single state is told when there is exactly one setting: a template with two places, or with
  // none, gives null.
  return {
    ...shown,
    state: settings.length === 1 ? settings[0]!.state.value : null,
    group: call.record(documentGroups, call.store.find(documentGroups, groupId)!),
    files: systemFiles.many('files').made(row, call),
    uploaded_file: systemFiles.one('uploaded_file').made(row, call),
    ...(isStaff(call.me) && { settings, settings_type, status, last_editor: editor && call.record(users, editor, ['avatar']) }),
  };
}

type Text = Pick<SystemTemplateRow, 'content' | 'elements' | 'include_initials'>;

/** Below the text each signer has a place for the initials. Whoever writes the text sees it without them. */
export function withInitials({ content, elements, include_initials }: Text): Pick<Text, 'content' | 'elements'> {
  if (!include_initials || !content) return { content, elements };
  const { Sender, Receiver } = DocumentAssigneeType;
  const [type, field_key] = [DocumentElementType.Custom, DocumentElementKey.Initials];
  // The same token goes into the element and into its span in the text. Drawing finds what belongs
  // in a span by that token, so the two must agree.
  const places = [Sender, Receiver].map((assignee_type) => ({ token: `initials-${assignee_type}`, type, field_key, assignee_type }));
  const fields = places.map(
    ({ token }) => `<span class="custom-card" data-token="${token}" data-name="${field_key}" data-type="${type}"></span>`,
  );
  return { content: `${content}<h3>Initials</h3><p>${fields.join(' ')}</p>`, elements: [...elements, ...places] };
}

export const tellTemplate = (call: Call, row: SystemTemplateRow) => {
  const { content, elements } = isStaff(call.me) ? row : withInitials(row);
  return { ...tellRow(call, row), content, elements };
};

/** Of each form the template that names the address most closely, and the newest of several. */
export function templatesFor(call: Call, type: unknown, propertyId: unknown): SystemTemplateRow[] {
  const property = propertyId ? call.row(properties, Number(propertyId)) : undefined;
  const chosen = new Map<number, { template: SystemTemplateRow; closeness: number }>();
  for (const template of call.rows(systemTemplates)) {
    if (type && call.store.find(documentGroups, template.groupId)!.type !== type) continue;
    const closeness = closenessOf(template, property);
    // Undefined leaves the template out; a closeness of zero would still count, hence the strict
    // comparison.
    if (closeness === undefined) continue;
    const other = chosen.get(template.groupId);
    const isCloser = !other || closeness > other.closeness;
    // A closer template wins whatever its date, and the date decides between equals. With
    // closeness 1 from March, 1 from May and 2 from January, May replaces March and January then
    // replaces May. On equal dates the first one met stays.
    if (isCloser || (closeness === other.closeness && template.created_at > other.template.created_at)) {
      chosen.set(template.groupId, { template, closeness });
    }
  }
  return [...chosen.values()].map(({ template }) => template);
}

/** Where most homes of the account are. */
function stateOfAccount(call: Call): string | undefined {
  const counts = new Map<string, number>();
  for (const { state } of call.rowsBy(properties, 'accountId', call.me.accountId)) counts.set(state, (counts.get(state) ?? 0) + 1);
  // With homes in CA, TX and TX the counts are 1 and 2, and TX comes first. The sort is stable, so
  // on a tie the state met first wins; without homes the result is undefined.
  return [...counts].sort(([, one], [, other]) => other - one)[0]?.[0];
}

interface StateEntry {
  state?: { id: number; abbreviation: string };
  document_id: number;
}

/** The places for which a form has a template. What a landlord wants to see first comes first: their own state, then all of them. */
export function statesOf(call: Call, group: DocumentGroupRow): StateEntry[] {
  const newest = templatesIn(call, group);
  const home = stateOfAccount(call);
  const common = newest.find(({ settings_type }) => settings_type === DocumentSettingsType.AllStates);
  const named = states.flatMap(({ key }, index): StateEntry[] => {
    const within = newest.flatMap(({ id, settings }) =>
      settings.filter(({ state }) => state.key === key).map((scope) => ({ id, ...scope })),
    );
    // A template for the whole state goes before one for some of its counties, even a newer one.
    // Failing that, the first is the newest, as the order of templatesIn carries through.
    const whole = within.find(({ type_state }) => type_state === DocumentSettingsType.AllCounties) ?? within[0];
    // The id is the state's position in the list of states, counted from one: the third gets 3,
    // and reordering that list would change the ids. A state without a template yields no entry.
    return whole ? [{ state: { id: index + 1, abbreviation: key }, document_id: whole.id }] : [];
  });
  const isHome = ({ state }: StateEntry) => state?.abbreviation === home;
  // For a home in TX with templates for CA, TX and all states the order is TX, all states, CA.
  // Without homes nothing counts as home, and the entry for all states leads.
  return [...named.filter(isHome), ...(common ? [{ document_id: common.id }] : []), ...named.filter((entry) => !isHome(entry))];
}
