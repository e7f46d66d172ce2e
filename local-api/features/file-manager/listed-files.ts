/*
 * Decides which stored files a user finds in the file manager, what is said about each, and who
 * may change or delete it. A file belongs to an owner record, and most answers come from there:
 * whether the file is visible, its home and its name. Where a record doesn't know its home or
 * name, the code climbs to the records it is a part of, by way of the registered dependents. The
 * resource ties these functions to attributes, rules and filters, and the same home lookup gives
 * the number of files for each property.
 */
import type { FileContentType, ListedFileRecord } from '@app/features/documents/api/listed-file';
import type { StoredFileAttributes } from '@app/core/model/stored-file';
import { equipmentCategoryName } from '@app/features/equipment/api/equipment-category-labels';
import { UserRoleHelper } from '@app/core/user/user-role';
import { FileKind } from '@app/ui/services/media/file-kind';
import { FileOther } from '@app/ui/services/media/file-other';
import type { Call } from '../../core/call';
import { type FilterValue, dependents, extend, resource } from '../../core/feature';
import { isRecord, splitList } from '../../core/query';
import { containing, onDemand } from '../../core/rules';
import type { Row } from '../../core/store';
import type { ClientRow } from '../contacts/clients';
import { nameOf } from '../contacts/name-of';
import { keptPapers } from '../documents/kept-papers';
import { systemTemplates } from '../documents/library';
import { closedFiles } from '../files/file-owner.part';
import { type FileRow, type Holder, holderOf, isNeeded, isSealed, recordOf } from '../files/stored-files';
import { placeName, properties, units } from '../properties/properties';

interface Home {
  readonly property_id?: number | null;
  readonly unit_id?: number | null;
}

/** What a record is a part of. */
function* wholesOf(call: Call, type: string, row: Row): Generator<{ type: string; id: number }> {
  for (const { of, table, key, only = {} } of call.registry.of(dependents)) {
    // A table can be a part only under certain column values. Without such conditions the empty
    // object lets every row pass.
    const isPart = table.type === type && Object.entries(only).every(([name, value]) => row[name as 'id'] === value);
    const id: unknown = isPart && row[key as 'id'];
    // Drops both the false of a table that doesn't match and the null of a row whose key is empty.
    if (typeof id === 'number') yield { type: of, id };
  }
}

/** Where a record is, or whatever it is a part of: the photos of an inspection are in the home that was looked at. */
function homeOf(call: Call, type: string, id: number): Home {
  const row = call.store.find<Row & Home>({ type }, id);
  // A property is its own home. A missing record has none, and its undefined id says so.
  if (!row || type === properties.type) return { property_id: row?.id };
  if (type === units.type) return { property_id: row.property_id, unit_id: id };
  // A row with this column settles the matter even if it holds null, so its wholes aren't asked.
  if ('property_id' in row) return row;
  // Depth first: the first whole that leads to a property wins, and one that leads nowhere is
  // passed over. This counts on wholes not leading back to their own parts.
  for (const whole of wholesOf(call, type, row)) {
    const home = homeOf(call, whole.type, whole.id);
    if (home.property_id) return home;
  }
  return {};
}

type Named = Row & {
  readonly name?: string | null;
  readonly title?: string | null;
  readonly number?: string;
  readonly category_id?: number;
};

/** By table. Those of a home need no more than its name. */
const names: Readonly<Partial<Record<string, (row: Named) => string>>> = {
  application: () => 'Application',
  document: () => 'Template',
  inspection_item: () => 'Inspection',
  leases: ({ name }) => `Lease #${name}`,
  listings: () => 'Listing',
  maintenance_request: ({ title }) => `Request: ${title}`,
  property_equipment: ({ category_id }) => `Equipment: ${equipmentCategoryName(category_id!)}`,
  owner_agreement: ({ number }) => `Agreement #${number}`,
  property_key: () => 'Keys',
  transaction: () => 'Transaction',
  userClient: (client) => nameOf(client as Partial<ClientRow>),
};

/**
 * Tries the record itself, then its wholes in turn. A table without an entry in names, or an empty
 * name, passes the question upwards, and if nobody has an answer the result is empty.
 */
function nameOfRecord(call: Call, type: string, id: number): string {
  const row = call.store.find<Named>({ type }, id);
  if (!row) return '';
  const name = names[type]?.(row);
  if (name) return name;
  for (const whole of wholesOf(call, type, row)) {
    const found = nameOfRecord(call, whole.type, whole.id);
    if (found) return found;
  }
  return '';
}

/** Many files have the same name. */
function aboutOf({ owner }: FileRow, call: Call): string {
  if (!owner) return '';
  const { property_id = null, unit_id = null } = homeOf(call, owner.type, owner.id);
  // The place is left out when the user can't see the property, so its name doesn't leak through a
  // file.
  const place = call.seen(properties, property_id) ? placeName({ property_id, unit_id }, call) : '';
  // Empty parts are dropped before joining, so a file with a place or a name alone gets no stray
  // dot: "Linden House · Keys", but just the name for a contact.
  return [place, nameOfRecord(call, owner.type, owner.id)].filter(Boolean).join(' · ');
}

/** 0 asks for what is in no home. */
const isAt =
  (key: keyof Home) =>
  ({ owner }: FileRow, asked: FilterValue, call: Call): boolean => {
    // Kept papers can list several properties themselves. These count in place of the home that
    // the owner would lead to, though only for the property filter.
    const kept = key === 'property_id' && owner?.type === keptPapers.type ? call.store.find(keptPapers, owner.id)?.property : undefined;
    // A missing owner, property or unit becomes 0, the number by which the filter asks for files
    // without a home.
    const places = kept?.length ? kept : [(owner && homeOf(call, owner.type, owner.id)[key]) ?? 0];
    // One match is enough, so asking for 101 and 102 finds the files of both.
    return splitList(asked).some((id) => places.includes(Number(id)));
  };

/**
 * The first match wins, so SVG has to stand before the other images, or it would count as a raster
 * image.
 */
const KINDS: readonly (readonly [RegExp, FileKind])[] = [
  [/^image\/svg/, FileKind.VectorImage],
  [/^image\//, FileKind.RasterImage],
  [/^video\//, FileKind.Video],
  [/spreadsheet|excel|csv/, FileKind.Spreadsheet],
  [/zip/, FileKind.Archive],
];

/**
 * Whatever matches no pattern is a document, such as application/pdf.
 */
export const kindOf = ({ media }: FileRow): FileKind => KINDS.find(([pattern]) => pattern.test(media))?.[1] ?? FileKind.Document;

function isOfType(file: FileRow, asked: FilterValue): boolean {
  const { extensions, content_groups } = (isRecord(asked) ? asked : {}) as Partial<Record<keyof FileContentType, FilterValue>>;
  // Either is enough: a file passes by its extension or by its kind.
  return splitList(extensions).includes(file.ext) || splitList(content_groups).includes(kindOf(file));
}

/**
 * Undefined for a file without an owner, which isListed takes as a reason to leave it out.
 */
const holderFor = (call: Call, { owner }: FileRow): Holder | undefined => owner && holderOf(call, owner.type, owner.id);

/**
 * What its record shows the user, and nothing besides. Landlords find there what others have added; everybody else what they have sent,
 * and what both sides have signed.
 */
function isListed(file: FileRow, call: Call): boolean {
  const { accountId, owner, type } = file;
  // Signatures get no holder on purpose, so the next line drops them for everybody, their sender
  // included.
  const holder = type === FileOther.Signature ? undefined : holderFor(call, file);
  if (!owner || !holder || !call.sees(holder.resource, holder.row)) return false;
  const isForThem =
    accountId === call.me.accountId ||
    UserRoleHelper.isLandlordStackRole(call.me.role) ||
    (type === FileOther.DocumentFile && isSealed(call, holder));
  // A feature can close files of its own table. The record is certain to exist at this point, as
  // the holder was found above.
  const isClosed = ({ type: table, isClosed }: ReturnType<typeof closedFiles>) =>
    table === owner.type && isClosed(call.store.find<Row>({ type: table }, owner.id)!, call, file);
  return isForThem && !call.registry.of(closedFiles).some(isClosed);
}

/** They belong to the service. */
export const filesOfLibrary = closedFiles(systemTemplates, () => true);

/**
 * Only the sender may change a file, and only with the right to edit the section of its record, if
 * that has one. Once the record is sealed nobody may. The file must have a holder, which holds for
 * listed files.
 */
function mayChange(file: FileRow, call: Call): boolean {
  const holder = holderFor(call, file)!;
  const { section } = holder.resource;
  return file.accountId === call.me.accountId && (!section || call.may(section, 'edit')) && !isSealed(call, holder);
}

/**
 * Deletion asks for more than a change does: a file that is needed stays even where its sender
 * could edit it.
 */
export const mayDelete = (file: FileRow, call: Call): boolean => !isNeeded(file) && mayChange(file, call);

/**
 * Makes an attribute that reads one value from the file's record. The type parameter ties the name
 * to the type of the value, so a misspelt name doesn't compile.
 */
const told =
  <Name extends keyof StoredFileAttributes>(name: Name) =>
  (file: FileRow, call: Call) =>
    recordOf(call, file)[name];

export const listedFiles = resource<FileRow, ListedFileRecord>({
  type: 'file',
  section: 'file_manager',
  visible: isListed,
  hidden: { userId: true, media: true, content: true, owner: true, place: true, position: true },
  attributes: {
    base_name: told('base_name'),
    sender_id: told('sender_id'),
    file_url: told('file_url'),
    is_image: told('is_image'),
    sizes: told('sizes'),
    crop_area: told('crop_area'),
    processing: told('processing'),
    cannot_remove: told('cannot_remove'),
    about: aboutOf,
  },
  relations: {
    // Nobody draws them on this machine.
    preview: { of: 'file', made: () => null },
    rules: {
      of: 'file_rules',
      attributes: {
        // The rules use the functions that guard the file, and deleteAll asks the same mayDelete.
        // What the user is offered and what is accepted therefore agree.
        update: (file, call) => ({ allowed: mayChange(file, call) }),
        destroy: (file, call) => ({ allowed: mayDelete(file, call) }),
      },
    },
  },
  filters: {
    search: containing(({ name }) => [name]),
    property_id: isAt('property_id'),
    unit_id: isAt('unit_id'),
    content_type: isOfType,
  },
  sorts: { size: ({ size }) => size, created_at: ({ created_at }) => created_at },
});

/**
 * Keyed by the call, so counts last no longer than the request they were made for and never show
 * up in another one.
 */
const counted = new WeakMap<Call, ReadonlyMap<number, number>>();

/** By property, for all of them at once. */
function countsOf(call: Call): ReadonlyMap<number, number> {
  // The first property asked about counts for all of them, and the rest only look up their number.
  // Counting per property would go through all files each time.
  const known = counted.get(call);
  if (known) return known;
  const counts = new Map<number, number>();
  // Takes the filter the request gave for this count, so that only pictures are counted if
  // pictures were asked for.
  for (const { owner } of call.rows(listedFiles, call.countFilter('files'))) {
    const { property_id } = homeOf(call, owner!.type, owner!.id);
    // Files in a unit or at a lease count at the property they lead to. Those without a home are
    // left out.
    if (property_id) counts.set(property_id, (counts.get(property_id) ?? 0) + 1);
  }
  counted.set(call, counts);
  return counts;
}

/**
 * A property that isn't in the map has no matching files, hence the 0.
 */
export const filesOfProperty = extend(properties, {
  relations: {
    meta: { of: 'property_meta', attributes: { files_count: onDemand('files', ({ id }, call) => countsOf(call).get(id) ?? 0) } },
  },
});
