/*
 * Serves the library of document templates: staff with the legal permission write groups,
 * templates and scopes, and landlords read the groups and the states that have a form. A template
 * starts as a draft for all states. Its text, its scope and its publication are changed by
 * separate routes, which end in `change`, where the editor and the time are stamped. Before that
 * they hand the sent `updated_at` to `refuseOlder`, so that newer work isn't overwritten. The
 * places offered for a scope come from the same functions that check it.
 */
import { LegalPermission } from '@app/back-office/shell/api/staff-permissions';
import { DocumentSettingsType } from '@app/features/documents/template/api/document-scope';
import {
  DocumentGroupKind,
  DocumentSourceType,
  DocumentStatus,
  GroupType,
  groupTypesOf,
} from '@app/features/documents/template/api/document-template';
import { FileOther } from '@app/ui/services/media/file-other';
import type { Call } from '../../core/call';
import { invalid } from '../../core/errors';
import { routes } from '../../core/feature';
import { choice, maybe, optional, text, whole, yesNo } from '../../core/fields';
import { fileSent } from '../files/row-files';
import {
  type DocumentGroupRow,
  type SystemTemplateRow,
  documentGroups,
  statesOf,
  systemFiles,
  systemTemplates,
  tellRow,
  tellTemplate,
  templatesIn,
} from './library';
import { citiesOf, countiesOf, states } from './library-places';
import { scopeFields, wholeScope } from './library-scope';
import { given, refuseOlder, textFields } from './template-fields';

/**
 * Both values may be valid alone and still not go together, so the pair is checked once the fields
 * have been read.
 */
function demandType({ section, type }: Pick<DocumentGroupRow, 'section' | 'type'>): void {
  if (!groupTypesOf[section].includes(type)) throw invalid({ type: 'Choose one of the offered values.' });
}

const sentTemplate = {
  ...textFields,
  document_group_id: optional(whole(1, Infinity)),
  source_type: optional(choice(Object.values(DocumentSourceType))),
  uploaded_file: fileSent,
  include_initials: maybe(yesNo),
  disclaimer: maybe(text(2000)),
};

/**
 * A missing file fails here like one of another type. That is why `update` calls this only when a
 * file was sent.
 */
function demandPdf(file: { readonly type: number } | null | undefined): void {
  if (file?.type !== FileOther.DocumentUploadedPdf) throw invalid({ uploaded_file: 'Choose a PDF file.' });
}

/**
 * Whatever is sent, the new row is a draft for all states: publishing and the scope have routes of
 * their own.
 */
function create(call: Call) {
  const { document_group_id, files, uploaded_file, updated_at: _, id: __, last_editor: ___, ...sent } = call.body(sentTemplate);
  // A missing group is looked up as id 0; seeded groups start at 5001.
  const group = call.row(documentGroups, document_group_id ?? 0);
  const source_type = sent.source_type ?? DocumentSourceType.TextEditor;
  // The source decides what is required: text that isn't blank for the editor, a PDF for an
  // upload. Without a source the editor is assumed.
  if (source_type === DocumentSourceType.TextEditor && !sent.content?.trim()) throw invalid({ content: 'Required field' });
  if (source_type === DocumentSourceType.UploadedFile) demandPdf(uploaded_file);
  const row = call.store.add(systemTemplates, {
    groupId: group.id,
    editor_id: call.me.id,
    created_at: call.stamp(),
    updated_at: call.stamp(),
    source_type,
    status: DocumentStatus.Drafted,
    settings_type: DocumentSettingsType.AllStates,
    settings: [],
    content: sent.content ?? '',
    elements: sent.elements ?? [],
    can_review_files: !!sent.can_review_files,
    include_initials: !!sent.include_initials,
    disclaimer: sent.disclaimer ?? null,
  });
  // The files are kept under the id of the row, so the row has to be added first.
  systemFiles.keep(call, row.id, { files, uploaded_file });
  return tellTemplate(call, row);
}

/**
 * The editor and the time come after the spread, so `changes` can't replace them.
 */
const change = (call: Call, row: SystemTemplateRow, changes: Partial<SystemTemplateRow>) =>
  tellTemplate(
    call,
    call.store.change(systemTemplates, row.id, { ...changes, editor_id: call.me.id, updated_at: call.stamp(row.updated_at) }),
  );

/** What isn't sent stays as it is. */
function update(call: Call, more: Partial<SystemTemplateRow> = {}) {
  const row = call.row(systemTemplates);
  // The group and the source are taken out and dropped: a template keeps those it was created
  // with.
  const { document_group_id: _, source_type: __, id: ___, last_editor: ____, ...sent } = call.body(sentTemplate);
  const { files, uploaded_file, updated_at, disclaimer, ...values } = sent;
  refuseOlder(row, updated_at);
  if (uploaded_file) demandPdf(uploaded_file);
  // Content that wasn't sent is left alone, but null or blanks would empty a text template and are
  // refused.
  if (values.content !== undefined && row.source_type === DocumentSourceType.TextEditor && !values.content?.trim()) {
    throw invalid({ content: 'Required field' });
  }
  // A null upload is passed on as undefined, the same as one that wasn't sent.
  systemFiles.keep(call, row.id, { files, uploaded_file: uploaded_file ?? undefined });
  // Only undefined means that no disclaimer was sent, so null is written and clears it. `more`
  // comes last and wins, which lets `publish` set the status.
  const changes = { ...given(values), ...(disclaimer !== undefined && { disclaimer }), ...more } as Partial<SystemTemplateRow>;
  return change(call, row, changes);
}

function publish(call: Call) {
  const row = call.row(systemTemplates);
  // The age is checked before the status, so someone with an old page is told to look again, not
  // that the template is published. This check has its own message; the one in `update` would come
  // too late for it.
  refuseOlder(row, call.sent((key) => key === 'updated_at')['updated_at'], 'Look at it once more before you publish it.');
  // This holds for text templates alone; one with an uploaded file may pass here again.
  if (row.source_type === DocumentSourceType.TextEditor && row.status === DocumentStatus.Published) {
    throw invalid({}, 'This template is published already.');
  }
  // The body is read once more by `update`, so text sent along with the request is saved and
  // published in one step.
  return update(call, { status: DocumentStatus.Published });
}

function changeScope(call: Call) {
  const row = call.row(systemTemplates);
  const { updated_at, ...sent } = call.body(scopeFields);
  refuseOlder(row, updated_at);
  // The sent scope replaces the old one as a whole; places that aren't named again are gone.
  return change(call, row, wholeScope(sent));
}

/** The library is the same for all organizations. Those who know the law write it. */
const access = { staff: LegalPermission, isCommon: true, megabytes: 8 };

export const libraryRoutes = routes((api) => {
  api.records(
    '/admin/documents/groups',
    documentGroups,
    {
      fields: { name: text(100), type: choice(Object.values(GroupType)), section: choice(Object.values(DocumentGroupKind)) },
      create: (sent, call) => {
        demandType(sent);
        return call.store.add(documentGroups, { ...sent, updated_at: call.stamp() });
      },
      change: (group, sent, call) => {
        // Merged with the stored group, so that sending the section alone is still checked against
        // the type that stays.
        demandType({ ...group, ...sent });
        // Sending the same type again is no change and passes. Another type is refused while the
        // group holds templates, since those were written for the old one.
        if (sent.type && sent.type !== group.type && templatesIn(call, group).length) {
          throw invalid({ type: 'The group has templates of this type.' });
        }
        return call.store.change(documentGroups, group.id, { ...sent, updated_at: call.stamp() });
      },
      remove: true,
    },
    access,
  );

  api.get('/admin/documents', access, (call) => {
    const group = call.row(documentGroups, Number(call.query['group_id']));
    // The page is cut first, so only the rows on it are turned into answers.
    const { list, pagination } = call.page(templatesIn(call, group));
    return { list: list.map((row) => tellRow(call, row)), pagination };
  });
  api.get('/admin/documents/:id', access, (call) => tellTemplate(call, call.row(systemTemplates)));
  api.post('/admin/documents', access, create);
  // Wrapped so that `update` gets the call alone and `more` stays empty.
  api.put('/admin/documents/:id', access, (call) => update(call));
  api.delete('/admin/documents/:id', access, (call) => call.removeWhole(systemTemplates, call.row(systemTemplates).id));
  api.patch('/admin/documents/:id/settings', access, changeScope);
  api.put('/admin/documents/:id/publish', access, publish);

  api.get('/admin/documents/states', access, () => ({ list: states }));
  api.get('/admin/documents/states/:key/counties', access, ({ asked }) => ({ list: countiesOf(asked.params['key']!) }));
  api.get('/admin/documents/counties/:key/cities', access, ({ asked }) => ({ list: citiesOf(asked.params['key']!) }));

  const landlords = { section: 'templates' };
  api.get('/landlord/documents/groups', landlords, (call) => {
    // Sorting works in place, so it is done on a copy and the order of the rows themselves stays.
    const byName = [...call.rows(documentGroups)].sort((one, other) => one.name.localeCompare(other.name));
    const { list, pagination } = call.page(byName);
    return { list: list.map((group) => call.record(documentGroups, group)), pagination };
  });
  api.get('/landlord/documents/groups/:id/states', landlords, (call) => statesOf(call, call.row(documentGroups)));
});
