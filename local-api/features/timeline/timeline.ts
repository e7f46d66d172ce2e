/*
 * Serves the timeline of a record, as pages and in print, and the notes that people write on it. A
 * read checks access to the record, filters its history rows by kind, account and tab, and turns
 * each remaining row into an entry. A note route first demands the right to edit the record, then
 * writes. Texts and tabs are worked out on reading, from the note, file and author as they are
 * now, so a changed note moves between tabs without any change to its history row.
 */
import { DecisionReasonPermission } from '@app/back-office/shell/api/staff-permissions';
import { EntityKind } from '@app/core/model/entity-kind';
import { UserRole, UserRoleHelper } from '@app/core/user/user-role';
import { TimelineAction, type TimelineEntry, TimelineTab } from '@app/features/calendar/timeline/api/timeline';
import { escapeHtml } from '@app/ui/services/text/escape-html';
import type { Call } from '../../core/call';
import type { Frozen } from '../../core/declaration';
import { forbidden } from '../../core/errors';
import { routes } from '../../core/feature';
import { allOptional, choice, date, idOf, type Kind, maybe, optional, receive, text, whole } from '../../core/fields';
import type { Row } from '../../core/store';
import { fullName, isStaff } from '../../core/user';
import { users } from '../accounts/users';
import { fileKeepers } from '../files/file-owner.part';
import { filesSent } from '../files/row-files';
import { files, recordOf } from '../files/stored-files';
import { type HistoryRow, addNote, history, timelineOf } from './history';
import { type NoteRow, keeperOf, noteFiles, notes } from './notes';
import { printTimeline } from './printing';

/** The record that is meant, if the user may see it. */
function recordIn(call: Call, { entity_id, entity_type }: { entity_id: number; entity_type: EntityKind }): Row {
  // The kind decides which table the number belongs to and whether a rule for staff exists.
  const { resource, staff } = timelineOf(call, entity_type);
  const record = call.row(resource, entity_id);
  // With a staff rule, the kind is for staff alone, and the rule must also accept this record.
  // Without one, it is for everybody else, and staff are refused. So a contact kind without a rule
  // opens for a landlord and gives staff a 403.
  if (isStaff(call.me) ? !staff?.(record, call) : staff) throw forbidden();
  return record;
}

/** Notes belong to their record: whoever may edit it writes them. */
function demandEdit(call: Call, subject: { entity_id: number; entity_type: EntityKind }): Row {
  // Comes before the demand for edit rights, so that somebody who cannot see the record learns
  // that first.
  const record = recordIn(call, subject);
  const { section } = timelineOf(call, subject.entity_type).resource;
  // A kind without a section has no edit right of its own: whoever sees the record may then write.
  if (section) call.demand(section, 'edit');
  return record;
}

/**
 * The check answers by throwing, so the record that it returns is dropped.
 */
export const filesOfNotes = fileKeepers(notes, (note, call) => void demandEdit(call, note));

/** Clients send the number, or the name. */
const kinds = Object.values(EntityKind);
/**
 * The values of a numeric enum hold its names as well as its numbers, so the choice accepts both.
 * A name is then looked up: 'Contact' becomes EntityKind.Contact, and the rest of the code deals
 * with numbers alone.
 */
const entityKind: Kind<EntityKind> = {
  read: (sent, place) => {
    const kind = choice(kinds).read(sent, place);
    return typeof kind === 'string' ? EntityKind[kind as keyof typeof EntityKind] : kind;
  },
};
const subjectFields = { entity_id: whole(1, Infinity), entity_type: entityKind };

/**
 * Kept apart from the subject, because a change may leave out any of these but can never move the
 * note to another record.
 */
const noteFields = {
  text: text(3000),
  files: filesSent,
  remind_date: maybe(date),
  assignee_id: maybe(idOf('user')),
};

const told = (call: Call, note: NoteRow) => call.record(notes, note, ['files', 'assignee']);

/**
 * A row without a note that can be found stands in one tab: Files for an upload, Activity for the
 * rest. A note stands under Tasks if it has a date, else under Notes, and additionally under Files
 * if it has any. A dated note with a file thus gives Tasks and Files.
 */
function tabsOf(call: Call, { action, note_id }: HistoryRow): TimelineTab[] {
  const note = call.store.find(notes, note_id);
  if (!note) return [action === TimelineAction.UploadFile ? TimelineTab.Files : TimelineTab.Activity];
  const hasFiles = noteFiles.many('files').made(note, call).length > 0;
  return [note.remind_date ? TimelineTab.Tasks : TimelineTab.Notes, ...(hasFiles ? [TimelineTab.Files] : [])];
}

/**
 * The words after a percent sign are filled in by entryOf and must be keys of its words. The type
 * demands a sentence for every action, so a new action does not compile until it has one here.
 */
const sentences: Record<TimelineAction, string> = {
  [TimelineAction.Created]: '%author added this %kind',
  [TimelineAction.Changed]: '%author changed this %kind',
  [TimelineAction.ChangedPart]: '%author changed %about',
  [TimelineAction.Archived]: '%author archived this %kind',
  [TimelineAction.Unarchived]: '%author brought this %kind back from the archive',
  [TimelineAction.AskedToConnect]: '%author asked to connect',
  [TimelineAction.Connected]: '%author accepted the connection',
  [TimelineAction.Disconnected]: '%author ended the connection',
  [TimelineAction.Requested]: '%author asked for this %kind',
  [TimelineAction.Signed]: '%author signed this %kind',
  [TimelineAction.SignedInAs]: '%author signed in as this %kind',
  [TimelineAction.Deleted]: '%author deleted this %kind',
  [TimelineAction.Restored]: '%author restored this %kind',
  [TimelineAction.Started]: '%author started this %kind',
  [TimelineAction.Ended]: '%author ended this %kind',
  [TimelineAction.UploadFile]: '%author added the file %file',
  [TimelineAction.CreatedNote]: '%author wrote a note',
  [TimelineAction.CreatedSupportDemoNote]: '%author wrote a note',
  [TimelineAction.AskedOwner]: '%author asked %about to choose a quote',
  [TimelineAction.WorkorderApprovalApproved]: '%author approved a quote of %about',
  [TimelineAction.WorkorderApprovalDeclined]: '%author declined all quotes',
  [TimelineAction.Assigned]: '%author assigned this %kind to %about',
  [TimelineAction.Unassigned]: '%author left this %kind to nobody',
  [TimelineAction.Agreed]: '%author agreed to %about',
  [TimelineAction.JobEnded]: 'This %kind is no longer offered to service pros: nobody was hired in time',
  [TimelineAction.Charged]: '%author charged the landlord %about',
  [TimelineAction.ReversedTransfer]: '%author reversed a transfer of %about',
  [TimelineAction.TransferredAgain]: '%author transferred %about again',
  [TimelineAction.Shared]: '%author shared this %kind with you',
  [TimelineAction.ChangedStatus]: '%author changed the status to %about',
  [TimelineAction.Reported]: '%author reported the work as done',
  [TimelineAction.ReportedWith]: '%author reported the work as done: %about',
  [TimelineAction.LoggedCall]: '%author logged a call',
  [TimelineAction.LoggedMeeting]: '%author logged a meeting',
  [TimelineAction.Applied]: '%author submitted an application for %about',
  [TimelineAction.InvitedToApply]: '%author sent an invitation to apply for %about',
  [TimelineAction.CanBeScreened]: 'The applicant for %about can be screened',
  [TimelineAction.FoundProfile]: '%author found the public profile',
  [TimelineAction.FoundMatch]: '%author saw that they look for a home like %about',
  [TimelineAction.AskedQuestion]: 'A question about %about has arrived',
  [TimelineAction.AskedForTour]: 'Somebody would like to see %about',
  [TimelineAction.LeadCreatedFromDwelio]: 'A message about %about has arrived from Dwelio',
  [TimelineAction.LeadCreatedFromZillow]: 'A message about %about has arrived from Zillow',
  [TimelineAction.LeadCreatedFromRentPath]: 'A message about %about has arrived from RentPath',
};

/** What happens by itself, on its day. */
const withoutAuthor: Partial<Record<TimelineAction, string>> = {
  [TimelineAction.ChangedStatus]: 'The status has changed to %about',
};

/** Where people call it otherwise. */
const kindNames: Partial<Record<EntityKind, string>> = { [EntityKind.Disputes]: 'dispute', [EntityKind.Workorder]: 'request' };

/**
 * Builds what the reader sees from one history row. The result depends on who asks: the reason,
 * the author's name and the support mark may differ between two readers of the same row.
 */
function entryOf(call: Call, row: HistoryRow): Frozen<TimelineEntry> {
  const { id, action, created_at, entity_id, entity_type, file_id, file_name = '', note_id, text: about = '' } = row;
  // A reason marked this way is dropped for roles without the permission, and the sentence then
  // ends without it.
  const reason = row.isReasonForSuper && !DecisionReasonPermission.view(call.me.role) ? undefined : row.reason;
  const { more, resource, tells } = timelineOf(call, entity_type);
  const user = call.store.find(users, row.author_id);
  // The rule of the kind is asked only when there is an author to hide; without a rule the name is
  // told.
  const isTold = !user || !tells || tells(call.store.find(resource, entity_id)!, user, call);
  const name = isTold && user && fullName(user);
  // Three outcomes: 'Somebody' if the author is unknown or not to be told, 'Ada Wolf (support)' if
  // a member of staff did it and the reader is not staff, else the plain name.
  const author = !name ? 'Somebody' : isStaff(user) && !isStaff(call.me) ? `${name} (support)` : name;
  // Raw values, which are escaped when they are put into the sentence. The keys match the
  // placeholders.
  const words: Record<string, string> = {
    author,
    about,
    file: file_name,
    reason: reason ?? '',
    kind: kindNames[entity_type] ?? EntityKind[entity_type].toLowerCase(),
  };
  // People have typed them.
  const sentence = (!row.author_id && withoutAuthor[action]) || sentences[action];
  // Replaces in one pass, so a percent sign in something typed is not filled in again. Archiving a
  // contact with the reason 'Moved' gives 'Ada Wolf archived this contact: Moved', with name and
  // reason in bold and the kind plain.
  const action_text = `${sentence}${reason ? ': %reason' : ''}`.replace(/%(\w+)/g, (_, name: string) => {
    const word = escapeHtml(words[name]!);
    return name === 'kind' ? word : `<b>${word}</b>`;
  });
  // File and note may be gone or may never have been there. The entry then holds null for them,
  // while the sentence still has the file name kept in the row.
  const file = call.store.find(files, file_id);
  const note = call.store.find(notes, note_id);
  // Order matters: author, about and file replace equal keys of the stored message, and what the
  // kind adds at the end replaces anything before it.
  return {
    id,
    action,
    action_text,
    created_at,
    message_data: { ...row.message, author, ...(about && { about }), file: file ? recordOf(call, file) : null },
    note: note ? (told(call, note) as Frozen<TimelineEntry>['note']) : null,
    ...more?.(row, call),
  };
}

/** Of one tab, the newest first. */
function askedEntries(call: Call): { record: object; rows: HistoryRow[] } {
  const { entity_id, entity_type, filter } = call.query;
  const asked = { ...subjectFields, filter: choice(Object.values(TimelineTab)) };
  // No filter means the tab with everything. The three values go through the same field rules as a
  // body, so an unknown kind or tab is refused before any record is looked up.
  const { filter: tab, ...subject } = receive(call, asked, { entity_id, entity_type, filter: filter ?? TimelineTab.All });
  const row = recordIn(call, subject);
  // Looks up by the id of the row found, which need not be the number sent. That number is shared
  // between kinds and the history between accounts, so both are filtered. Rows of the same moment
  // are ordered by the higher id first.
  const rows = call.store
    .by(history, 'entity_id', row.id)
    .filter((each) => each.entity_type === subject.entity_type && each.accountId === keeperOf(call))
    .filter((each) => tab === TimelineTab.All || tabsOf(call, each).includes(tab))
    .sort((one, other) => other.created_at.localeCompare(one.created_at) || other.id - one.id);
  return { record: call.record(timelineOf(call, subject.entity_type).resource, row), rows };
}

const staffRoles = Object.values(UserRole).filter((role) => UserRoleHelper.isAdminRole(role));
const roles = [UserRole.Landlord, UserRole.LandlordAdmin, UserRole.Professional, ...staffRoles];
/** Owners write nothing down. */
const readers = [...roles, UserRole.Owner];

export const timelineRoutes = routes((api) => {
  api.get('/timeline', { roles: readers }, (call) => {
    // Cut into pages before the entries are built, so the lookups for texts, files and notes are
    // made for one page only.
    const { list, pagination } = call.page(askedEntries(call).rows);
    return { list: list.map((row) => entryOf(call, row)), pagination };
  });

  api.get('/timeline/print', { roles: readers }, (call) => {
    // Takes no page: the print has every row of the chosen tab.
    const { record, rows } = askedEntries(call);
    return printTimeline(
      call,
      record,
      rows.map((row) => entryOf(call, row)),
    );
  });

  api.post('/notes', { roles }, (call) => {
    // The files are split off because they are kept under the id of the note, which exists only
    // after it is added.
    const { files: sentFiles, ...sent } = call.body({ ...noteFields, ...subjectFields });
    // Some records have a number for each account.
    const note = addNote(call, { ...sent, entity_id: demandEdit(call, sent).id });
    // Must come before the answer is built, since that reads the files back.
    noteFiles.keep(call, note.id, { files: sentFiles });
    return told(call, note);
  });

  api.put('/notes/:id', { roles }, (call) => {
    const note = call.row(notes);
    // Goes by the record stored with the note, not by one named in the body, so sending another
    // number does not change whose rights count.
    demandEdit(call, note);
    // It stays with its record.
    const {
      files: sentFiles,
      entity_id: _id,
      entity_type: _kind,
      ...sent
    } = call.body({
      ...allOptional(noteFields),
      entity_id: optional(subjectFields.entity_id),
      entity_type: optional(subjectFields.entity_type),
    });
    noteFiles.keep(call, note.id, { files: sentFiles });
    return told(call, call.store.change(notes, note.id, sent as Partial<NoteRow>));
  });

  api.delete('/notes/:id', { roles }, (call) => {
    const note = call.row(notes);
    demandEdit(call, note);
    // Takes the history row of the note along, so its entry leaves the timeline too.
    call.removeWhole(notes, note.id);
  });
});
