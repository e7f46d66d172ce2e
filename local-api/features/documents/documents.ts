/*
 * Answers requests for document templates, from the list to the printed PDF. Bodies go through
 * read, which checks them and fills gaps from the held row; rows go out through tell, which adds
 * files and the last editor. Create and update run these checks before they write, then store the
 * row and keep its attachments under its id. Templates of the shared library can be read and
 * printed by the same addresses, but not changed or removed.
 */
import { LegalPermission } from '@app/back-office/shell/api/staff-permissions';
import type { DocumentTemplate } from '@app/features/documents/template/api/document-template';
import { DocumentSourceType, GroupType } from '@app/features/documents/template/api/document-template';
import type { DocumentElement } from '@app/features/documents/template/api/document-element';
import { UserLandlordMode, UserRole } from '@app/core/user/user-role';
import { FileOther } from '@app/ui/services/media/file-other';
import type { Call } from '../../core/call';
import { invalid } from '../../core/errors';
import { resource, routes } from '../../core/feature';
import { choice, maybe, optional, record, text, yesNo } from '../../core/fields';
import type { Row } from '../../core/store';
import { isStaff, userTable } from '../../core/user';
import { users } from '../accounts/users';
import { tellPdf } from '../files/pdf-files';
import { fileSent, rowFiles } from '../files/row-files';
import { documentGroups, systemFiles, systemTemplates, tellRow, tellTemplate, templatesFor, withInitials } from './library';
import { pdfOf } from './printing';
import { given, refuseOlder, textFields } from './template-fields';

/**
 * Name and type are stored side by side, though requests and answers nest them in group.
 */
export interface TemplateRow extends Row {
  readonly accountId: number;
  readonly name: string;
  readonly type: GroupType;
  readonly source_type: DocumentSourceType;
  readonly content: string;
  readonly elements: readonly DocumentElement[];
  readonly can_review_files: boolean;
  readonly is_default_signature_enabled: boolean;
  /** To the millisecond: who saves says on which state it rests. */
  readonly updated_at: string;
  /**
   * Whoever saved last. It goes out as last_editor, with the user's record, and not as a bare id.
   */
  readonly editor_id: number;
}

const section = 'templates';
const PDF = 'application/pdf';

interface TemplateRecord {
  type: 'document';
  section: typeof section;
  attributes: Omit<TemplateRow, 'id' | 'accountId' | 'editor_id'>;
}

export const templates = resource<TemplateRow, TemplateRecord>({
  type: 'document',
  section,
  // Rows of other accounts count as absent, so asking for one by id gives 404.
  visible: ({ accountId }, { me }) => accountId === me.accountId,
  hidden: { editor_id: true },
});

const attachments = rowFiles('document');

function tell(call: Call, row: TemplateRow) {
  const { id, name, type, source_type, content, elements, can_review_files, is_default_signature_enabled, updated_at } = row;
  const editor = call.store.find(userTable, row.editor_id);
  return {
    id,
    content,
    elements,
    can_review_files,
    is_default_signature_enabled,
    updated_at,
    source_type,
    uploaded_file: attachments.one('uploaded_file').made(row, call),
    group: { name, type },
    files: attachments.many('files').made(row, call),
    last_editor: editor && call.record(users, editor, ['avatar']),
  };
}

/** Those that have screens. */
const types = [GroupType.AgreementTenant, GroupType.NoticeTenant, GroupType.AgreementOwner];

/**
 * Name and type are optional because an update may leave them out; create and validate insist on
 * them.
 */
const fields = {
  ...textFields,
  group: optional(record({ name: optional(text(100)), type: optional(choice(types)) })),
  source_type: optional(choice(Object.values(DocumentSourceType))),
  uploaded_file: fileSent,
  is_default_signature_enabled: maybe(yesNo),
};

/**
 * In an update, a missing name, type or source is taken from the held row. Only what remains in
 * sent becomes values, so a source_type in the body does not change that of a stored row.
 */
function read(call: Call, held?: TemplateRow) {
  const { group, source_type = held?.source_type, id: _, last_editor: __, files, uploaded_file, updated_at, ...sent } = call.body(fields);
  const { name = held?.name, type = held?.type } = group ?? {};
  // The mode is that of the account, not of the caller, so members are bound by it too. If no such
  // user is found, owner agreements are refused.
  const isForOthers =
    type === GroupType.AgreementOwner && !isStaff(call.me) && call.store.find(userTable, call.me.accountId)?.mode !== UserLandlordMode.PM;
  if (isForOthers) throw invalid({ 'group.type': 'Owner agreements are for property managers.' });
  if (held && type !== held.type) throw invalid({ 'group.type': 'The type of a template can not change.' });
  const isPdf = source_type === DocumentSourceType.UploadedFile;
  if (uploaded_file && uploaded_file.type !== FileOther.DocumentUploadedPdf) throw invalid({ uploaded_file: 'Choose a PDF file.' });
  if (isPdf && type === GroupType.AgreementOwner && !isStaff(call.me))
    throw invalid({ 'group.type': 'Owner agreements can only be written so far.' });
  // The uploaded file is handed on for PDF templates only. For written ones it is undefined, so
  // the checks for null in update and validate pass.
  return { name, type, isPdf, files: { files, ...(isPdf && { uploaded_file }) }, updated_at, values: sent };
}

/**
 * Returned, not thrown, so that the throw stands in the caller and TypeScript knows both values to
 * be set after it. If both are missing, one error names both.
 */
const required = (name: string | undefined, type: GroupType | undefined) =>
  invalid({ ...(!name && { 'group.name': 'Required field' }), ...(!type && { 'group.type': 'Required field' }) });

const withoutFile = () => invalid({ uploaded_file: 'Required field' });

function create(call: Call) {
  const { name, type, isPdf, files, values } = read(call);
  if (!name || !type) throw required(name, type);
  // Refuses null and undefined alike. An update refuses only null, since there a file that is not
  // sent means that the held one stays.
  if (isPdf && !files.uploaded_file) throw withoutFile();
  const row = call.store.add(templates, {
    accountId: call.me.accountId,
    name,
    type,
    source_type: isPdf ? DocumentSourceType.UploadedFile : DocumentSourceType.TextEditor,
    editor_id: call.me.id,
    updated_at: call.stamp(),
    content: values.content ?? '',
    elements: values.elements ?? [],
    can_review_files: !!values.can_review_files,
    is_default_signature_enabled: !!values.is_default_signature_enabled,
  });
  attachments.keep(call, row.id, files);
  return tell(call, row);
}

/** What isn't sent stays as it is. */
function update(call: Call) {
  const row = call.row(templates);
  const { name, files, updated_at, values } = read(call, row);
  // Has to come before the first write: whoever saves on an older state gets 409, and the row and
  // its files stay untouched.
  refuseOlder(row, updated_at);
  if (files.uploaded_file === null) throw withoutFile();
  // The name is set, as read falls back to that of the row. The type is left out, as read lets no
  // other through.
  const changes = { ...given(values), name: name!, editor_id: call.me.id, updated_at: call.stamp(row.updated_at) };
  const changed = call.store.change(templates, row.id, changes);
  attachments.keep(call, row.id, files);
  return tell(call, changed);
}

function validate(call: Call): void {
  const { name, type, isPdf, files, values } = read(call);
  if (!name || !type) throw required(name, type);
  if (files.uploaded_file === null) throw withoutFile();
  // Content that is not sent passes; empty, blank or null content does not.
  if (!isPdf && values.content !== undefined && !values.content?.trim()) throw invalid({ content: 'Required field' });
}

function remove(call: Call): void {
  const { id } = call.row(templates);
  attachments.keep(call, id, { files: null, uploaded_file: null });
  call.store.remove(templates, id);
}

/** Lists of long texts would be slow. */
const withoutText = ({ content: _, elements: __, ...told }: ReturnType<typeof tell>) => told;

/** One of the library, which landlords read by the same address as their own. */
const isCommon = (call: Call): boolean => !!call.store.find(systemTemplates, call.id);

const withFile = (call: Call, row: TemplateRow) => ({ ...row, uploaded_file: attachments.find(call, row.id, 'uploaded_file')[0] });

/**
 * Name and type come from the group of a library template, so the group has to exist.
 */
function printedOf(call: Call) {
  const { groupId, id, ...row } = call.row(systemTemplates);
  const { name, type } = call.store.find(documentGroups, groupId)!;
  return { name, type, ...withInitials(row), uploaded_file: systemFiles.find(call, id, 'uploaded_file')[0] };
}

export const documentRoutes = routes((api) => {
  const access = { section, roles: [UserRole.Landlord, UserRole.LandlordAdmin], megabytes: 8 };
  // For validate and preview, which are sent by POST but store nothing in the templates: the right
  // to view is enough.
  const reading = { ...access, action: 'view' } as const;

  api.get('/landlord/documents', access, (call) => {
    const { type, property_id, request_source } = call.query;
    const found = call.rowsBy(templates, 'accountId', call.me.accountId).filter((row) => !type || row.type === type);
    // Sorts a copy, as sort works in place. Comparing text gives the order of time only while all
    // rows use one format.
    const newest = [...found].sort((one, other) => other.updated_at.localeCompare(one.updated_at));
    const common = request_source === 'using' ? templatesFor(call, type, property_id) : [];
    // Library templates are joined before the page is cut, so they count in the pagination and
    // come after all of the account's own. Their groupId tells them apart below.
    const { list: shown, pagination } = call.page([...newest, ...common]);
    const list = shown.map((row) => ('groupId' in row ? tellRow(call, row) : withoutText(tell(call, row))));
    return { list, pagination: { ...pagination, last_page: pagination.total_pages } };
  });
  // The library is asked first, so its ids must not overlap with those of the accounts: for a
  // shared id, its template would be shown.
  api.get('/landlord/documents/:id', access, (call) =>
    isCommon(call) ? tellTemplate(call, call.row(systemTemplates)) : tell(call, call.row(templates)),
  );
  api.post('/landlord/documents', access, create);
  api.post('/landlord/documents/validate', reading, validate);
  api.put('/landlord/documents/:id', access, update);
  api.delete('/landlord/documents/:id', access, remove);

  api.get('/landlord/documents/:id/print', access, async (call) => {
    const isAddress = !!call.query['file_url'];
    const { name, ...row } = isCommon(call) ? printedOf(call) : withFile(call, call.row(templates));
    const content = await pdfOf(call, row);
    // This answer is no PDF, so the content type is set only after it.
    if (isAddress) return { file_url: tellPdf(call, name, content) };
    call.answerHeaders['content-type'] = PDF;
    return content;
  });
  /** Also of what was never saved. */
  api.post('/documents/preview', { ...reading, roles: [...access.roles, ...LegalPermission.rolesThat('view')] }, (call) => {
    // There is no held row here, so name and type may be missing.
    const { type, files, values } = read(call);
    call.answerHeaders['content-type'] = PDF;
    return pdfOf(call, { ...(values as DocumentTemplate), type, uploaded_file: files.uploaded_file });
  });
});
