/*
 * Lets staff edit two trees through the same handlers: the shared accounts of one type, and the
 * maintenance categories. A Place, read from the query or the body, picks the tree, and nodesIn
 * loads it as a flat list. Children, branches and levels are then derived from parent_id within
 * that list. Reads pass the nodes through tell, while move and remove go through readMapping
 * first, which refuses fixed nodes and targets inside the moved branch. In both, the checks come
 * before the first write, so a refused request leaves the tree as it was.
 */
import { SystemPermission } from '@app/back-office/shell/api/staff-permissions';
import {
  SYSTEM_CATEGORIES_MAX_LEVEL,
  type SystemCategory,
  SystemCategoryMapMethod,
  SystemCategoryTab,
} from '@app/back-office/system/api/system-category';
import { TransactionAccount, TransactionAccountType } from '@app/features/accounting/transaction/api/transaction-account';
import * as fixedCategories from '@app/features/maintenance/category/api/maintenance-category';
import { FileOther } from '@app/ui/services/media/file-other';
import { CompanyId } from '@frontend/global/company/company';
import type { Call } from '../../core/call';
import { forbidden, invalid, notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import { anything, choice, list, numbersOf, optional, receive, record, text, whole } from '../../core/fields';
import { readHost } from '../../core/host';
import type { Table } from '../../core/store';
import { type AccountRow, accounts } from '../accounting/accounts';
import { fileKeepers } from '../files/file-owner.part';
import { fileSent } from '../files/row-files';
import { type CategoryRow, categories, categoryFiles, pictureOf } from '../maintenance/categories';
import { accountsOfCategory } from '../maintenance/category-associations';

type Node = AccountRow | CategoryRow;

/**
 * The type has to be set when tab is Transaction, because nodesIn compares it with that of each
 * account. Code that builds a Place from a request checks this itself, since the field is optional
 * here.
 */
interface Place {
  tab: SystemCategoryTab;
  /** Of the chart of accounts. */
  type?: TransactionAccountType;
}

const { Maintenance, Transaction } = SystemCategoryTab;
const { Expense, Income, Liability } = TransactionAccountType;

/** Code knows them by their numbers. */
const fixed: Record<SystemCategoryTab, ReadonlySet<number>> = {
  [Transaction]: new Set(numbersOf(TransactionAccount)),
  [Maintenance]: new Set(
    Object.entries(fixedCategories).flatMap(([name, terms]) =>
      name === 'MaintenanceCategory' ? [] : numbersOf(terms as Record<string, number | string>),
    ),
  ),
};

/** A new main category is offered by the same forms. */
const models: Record<TransactionAccountType, TransactionAccount> = {
  [Liability]: TransactionAccount.LiabilityOther,
  [Income]: TransactionAccount.IncomeOther,
  [Expense]: TransactionAccount.ExpenseOther,
};

const id = whole(1, 1e9);
const placeFields = { tab: choice(Object.values(SystemCategoryTab)), type: optional(choice([Liability, Income, Expense])) };

/**
 * Query values arrive as text, so the type goes through Number before it is compared with the
 * numeric choices. A missing type is left out altogether, as Number(undefined) would be NaN and
 * fail as a wrong choice.
 */
function askedPlace(call: Call): Place {
  const { tab, type } = call.query;
  const place = receive(call, placeFields, { tab, ...(type !== undefined && { type: Number(type) }) });
  if (place.tab === Transaction && !place.type) throw invalid({ type: 'Choose a group of accounts.' });
  return place;
}

/**
 * The casts hide which kind of row is inside. Through this table, write just the fields that both
 * kinds have, such as name and parent_id.
 */
const tableOf = ({ tab }: Place): Table<Node> => (tab === Transaction ? accounts : categories) as Table as Table<Node>;

/** Those that landlords have added are theirs. */
const nodesIn = ({ store }: Call, place: Place): readonly Node[] =>
  place.tab === Maintenance
    ? [...store.all(categories)].sort((one, other) => one.position - other.position)
    : store
        .all(accounts)
        .filter(({ accountId, type }) => accountId === null && type === place.type)
        .sort((one, other) => one.name.localeCompare(other.name));

/**
 * A parent of null gives the main categories.
 */
const below = (nodes: readonly Node[], parent: number | null) => nodes.filter(({ parent_id }) => parent_id === parent);

/**
 * The node itself comes first, then its descendants, depth first. A result of length 1 therefore
 * means that nothing stands below it, which remove relies on.
 */
const withAllBelow = (nodes: readonly Node[], node: Node): Node[] => [
  node,
  ...below(nodes, node.id).flatMap((each) => withAllBelow(nodes, each)),
];

/**
 * Counts from 1 for a main category by walking up parent_id. A parent that is absent from nodes
 * ends the walk too, so pass the whole list of the place and not a filtered one.
 */
function levelOf(nodes: readonly Node[], node: Node): number {
  const parent = nodes.find((each) => each.id === node.parent_id);
  return parent ? levelOf(nodes, parent) + 1 : 1;
}

/**
 * An association row links one category with one expense and one income account, so it is read
 * from either side. For a category with the accounts "Repairs" and "Other income" this gives
 * "Repairs, Other income"; for an account it gives the names of the categories that use it.
 */
function associated({ store }: Call, { tab }: Place, node: Node): SystemCategory['associate_category'] {
  const names =
    tab === Maintenance
      ? store
          .by(accountsOfCategory, 'category_id', node.id)
          .flatMap(({ expense_id, income_id }) => [expense_id, income_id])
          .map((each) => store.find(accounts, each)?.name)
      : [...store.by(accountsOfCategory, 'expense_id', node.id), ...store.by(accountsOfCategory, 'income_id', node.id)].map(
          ({ category_id }) => store.find(categories, category_id)?.name,
        );
  return names.length ? { name: names.join(', ') } : null;
}

/**
 * Takes the whole list once and returns a function for map. The count of subcategories covers
 * direct children, not the entire branch.
 */
const tell =
  (call: Call, place: Place, nodes: readonly Node[]) =>
  (node: Node): SystemCategory => ({
    id: node.id,
    name: node.name,
    subcategories_count: below(nodes, node.id).length,
    allowed_mapping: !fixed[place.tab].has(node.id),
    allowed_associate_button: place.tab === Maintenance,
    associate_category: associated(call, place, node),
    uses_count: call.countUses(tableOf(place), node.id),
    avatar: place.tab === Maintenance ? pictureOf(call, node) : null,
  });

function listMain(call: Call) {
  const place = askedPlace(call);
  const nodes = nodesIn(call, place);
  const asked = String(call.query['q'] ?? '').toLowerCase();
  const sort = String(call.query['sort'] ?? 'name');
  // A main category is also found by the name of anything below it. Without a search, asked is
  // empty, and every name includes the empty text, so nothing is filtered out.
  const isFound = (node: Node) => withAllBelow(nodes, node).some(({ name }) => name.toLowerCase().includes(asked));
  const found = below(nodes, null)
    .filter(isFound)
    .map(tell(call, place, nodes));
  // The sort may start with a minus, hence endsWith: "uses" and "-uses" both order by count, and
  // whatever else is sent orders by name. The minus is applied at the end by reversing the sorted
  // list.
  const order = sort.endsWith('uses')
    ? (one: SystemCategory, other: SystemCategory) => one.uses_count - other.uses_count
    : (one: SystemCategory, other: SystemCategory) => one.name.localeCompare(other.name);
  found.sort(order);
  return call.page(sort.startsWith('-') ? found.reverse() : found);
}

/**
 * The id is looked up within one place, so an income account asked for among the expenses is
 * answered like an unknown one.
 */
const findIn = (nodes: readonly Node[], wanted: number): Node => {
  const found = nodes.find((each) => each.id === wanted);
  if (!found) throw notFound();
  return found;
};

/** What nobody can name otherwise comes last. */
function makeRoom(call: Call, parent_id: number | null): number {
  // nodesIn returns categories by position, so the last sibling has the highest one.
  const siblings = below(nodesIn(call, { tab: Maintenance }), parent_id) as CategoryRow[];
  const other = siblings.find(({ name }) => name === 'Other');
  // Without an "Other" the new one goes to the end: after positions 1 and 2 it gets 3, and as a
  // first child it gets 1.
  if (!other) return (siblings.at(-1)?.position ?? 0) + 1;
  // With siblings at 1, 2 and "Other" at 3, "Other" moves to 4 and the newcomer gets 3. Siblings
  // behind "Other" shift as well, so that no two end up sharing a position.
  for (const { id: each, position } of siblings) {
    if (position >= other.position) call.store.change(categories, each, { position: position + 1 });
  }
  return other.position;
}

/**
 * Names have to differ among siblings only, regardless of case. A caller that renames or moves a
 * node passes its id as own, or the node could clash with itself.
 */
function demandOwnName(nodes: readonly Node[], name: string, parent_id: number | null, own?: number): void {
  const isTaken = below(nodes, parent_id).some((each) => each.id !== own && each.name.toLowerCase() === name.toLowerCase());
  if (isTaken) throw invalid({ name: 'There is a category of this name.' });
}

function create(call: Call): void {
  // A parent that was not sent becomes null, which is how rows mark a main category; undefined
  // would match no siblings in below.
  const { name: sent, parent_id = null, ...place } = call.body({ ...placeFields, name: text(100), parent_id: optional(id) });
  const name = sent.trim();
  if (place.tab === Transaction && !place.type) throw invalid({ type: 'Choose a group of accounts.' });
  const nodes = nodesIn(call, place);
  const parent = parent_id ? findIn(nodes, parent_id) : undefined;
  const level = parent ? levelOf(nodes, parent) + 1 : 1;
  if (level > SYSTEM_CATEGORIES_MAX_LEVEL[place.tab]) throw invalid({}, 'Nothing can stand below this category.');
  demandOwnName(nodes, name, parent_id);
  if (place.tab === Maintenance) {
    call.store.add(categories, { name, parent_id, level, position: makeRoom(call, parent_id) });
  } else {
    // An account takes the sections of its parent, which decide the forms that offer it. A main
    // one has no parent and copies them from the model of its type. The type is certain to be set
    // here, because it was checked above.
    const { sections } = (parent as AccountRow | undefined) ?? call.store.find(accounts, models[place.type!])!;
    call.store.add(accounts, { name, parent_id, sections, type: place.type!, accountId: null, can_be_hidden: false });
  }
}

/**
 * One entry in map is enough for move and remove; associate needs two, an expense and an income
 * account.
 */
const mapFields = {
  ...placeFields,
  id,
  method_map: anything,
  map: list(record({ main_category_id: id, sub_category_id: optional(id) }), 2),
};

/** What is to be moved or removed, and the place that was chosen. */
function readMapping(call: Call) {
  // The route decides what happens, so method_map is accepted and dropped.
  const { id: wanted, map, method_map: _method, ...place } = call.body(mapFields);
  const nodes = nodesIn(call, place);
  const node = findIn(nodes, wanted);
  if (fixed[place.tab].has(node.id)) throw invalid({}, 'The service itself works with this category. It has to stay where it is.');
  const [chosen] = map;
  // The subcategory wins when both are sent: main 3 with sub 12 means 12. As the search covers the
  // nodes of one place, an account cannot be mapped to one of another type.
  const target = chosen && nodes.find((each) => each.id === (chosen.sub_category_id ?? chosen.main_category_id));
  if (!target) throw invalid({ map: 'Choose a category of the same group.' });
  const branch = withAllBelow(nodes, node);
  // Compares objects, not ids, which works because branch and target come from the same nodes
  // array. A node placed below itself would make a loop, and levelOf and withAllBelow would never
  // end.
  if (branch.includes(target)) throw invalid({ map: 'Choose a category outside of this one.' });
  return { branch, node, nodes, place, target };
}

function move(call: Call): void {
  const { branch, node, nodes, place, target } = readMapping(call);
  const deepest = Math.max(...branch.map((each) => levelOf(nodes, each)));
  // How many levels the branch sinks, or rises if negative. A main category with one child, moved
  // below another main one, has step 1 + 1 - 1 = 1, and its deepest level goes from 2 to 3. That
  // sum is held against the limit, not just the level of the node itself.
  const step = levelOf(nodes, target) + 1 - levelOf(nodes, node);
  if (deepest + step > SYSTEM_CATEGORIES_MAX_LEVEL[place.tab]) throw invalid({ map: 'Nothing can stand below this category.' });
  demandOwnName(nodes, node.name, target.id, node.id);
  if (place.tab === Transaction) {
    const { sections } = target as AccountRow;
    call.store.change(accounts, node.id, { parent_id: target.id, sections });
    return;
  }
  const position = makeRoom(call, target.id);
  // Categories store their level, so the whole branch is rewritten. This happens before the node
  // gets its new parent, because levelOf derives the old levels from parent_id.
  for (const each of branch) call.store.change(categories, each.id, { level: levelOf(nodes, each) + step });
  call.store.change(categories, node.id, { parent_id: target.id, position });
}

function remove(call: Call): void {
  const { branch, node, place, target } = readMapping(call);
  // Counts shared nodes only, since nodesIn leaves out the accounts of landlords. Those are given
  // a new parent below instead of blocking the removal.
  if (branch.length > 1) throw invalid({}, 'Move or remove what stands below it first.');
  const table = tableOf(place);
  // Landlords keep the accounts that they have added below it.
  for (const own of place.tab === Transaction ? call.store.by(accounts, 'parent_id', node.id) : []) {
    // They go below the parent of the target if it has one, otherwise below the target itself. It
    // is done before the row is replaced and removed, so that none of them still points to it.
    call.store.change(accounts, own.id, { parent_id: target.parent_id ?? target.id });
  }
  call.replace(table, node.id, target.id);
  call.removeWhole(table, node.id);
}

function associate(call: Call): void {
  const { id: category_id, map } = call.body(mapFields);
  if (!call.store.find(categories, category_id)) throw notFound();
  const chosen = map.map((each) => call.store.find(accounts, each.sub_category_id ?? each.main_category_id));
  // The accounts are told apart by type, so their order in map does not matter. An account that
  // belongs to a landlord does not count, and the request is refused as if it had not been sent.
  const ofType = (wanted: TransactionAccountType) => chosen.find((account) => account?.accountId === null && account.type === wanted)?.id;
  const [expense_id, income_id] = [ofType(Expense), ofType(Income)];
  if (!expense_id || !income_id) throw invalid({ map: 'Choose an account for expenses and one for income.' });
  // Drops the former association first, so that a category keeps a single one however often this
  // is called.
  dropAssociation(call, category_id);
  call.store.add(accountsOfCategory, { category_id, expense_id, income_id });
}

function dropAssociation({ store }: Call, category_id: number): void {
  // Copied into an array first, so that the loop does not run over a list from which rows are
  // being removed.
  for (const known of [...store.by(accountsOfCategory, 'category_id', category_id)]) store.remove(accountsOfCategory, known.id);
}

/** As the category itself. */
export const filesOfSystemCategories = fileKeepers(categories, (_category, { asked, me }) => {
  // Both have to hold: a role that may manage, and a host of this organization.
  if (!SystemPermission.manage(me.role) || readHost(asked.host).organization !== CompanyId.Keystead) throw forbidden();
});

export const systemCategoryRoutes = routes((api) => {
  const access = { staff: SystemPermission, isCommon: true };
  api.get('/admin/categories', access, listMain);
  api.get('/admin/categories/filtering', access, (call) => {
    const place = askedPlace(call);
    // The action is merely checked to be a known one; the answer is the same for each of them.
    receive(call, { action: choice(Object.values(SystemCategoryMapMethod)) }, { action: call.query['action'] });
    const nodes = nodesIn(call, place);
    return below(nodes, null).map(tell(call, place, nodes));
  });
  api.get('/admin/categories/:id', access, (call) => {
    const place = askedPlace(call);
    const nodes = nodesIn(call, place);
    return { list: below(nodes, findIn(nodes, call.id).id).map(tell(call, place, nodes)) };
  });
  api.post('/admin/categories', access, create);
  api.put('/admin/categories/:id', access, (call) => {
    const { avatar, name, tab } = call.body({ name: text(100), tab: placeFields.tab, avatar: fileSent });
    const node = call.store.find(tableOf({ tab }), call.id);
    // Accounts with an owner are answered as unknown, though they lie in the same table.
    // Categories have no such field, hence the check with "in".
    if (!node || ('accountId' in node && node.accountId !== null)) throw notFound();
    // The body carries no type, so the group in which the name has to be free comes from the
    // stored account.
    const nodes = nodesIn(call, { tab, ...('type' in node && { type: node.type }) });
    demandOwnName(nodes, name.trim(), node.parent_id, node.id);
    if (avatar && (tab !== Maintenance || avatar.type !== FileOther.CategoryPicture)) throw invalid({ avatar: 'Choose an SVG file.' });
    call.store.change(tableOf({ tab }), node.id, { name: name.trim() });
    if (tab === Maintenance) categoryFiles.keep(call, node.id, { picture: avatar });
  });
  api.post('/admin/categories/move', access, move);
  api.post('/admin/categories/remove', access, remove);
  api.post('/admin/categories/associate', access, associate);
  api.delete('/admin/categories/associate/:id', access, (call) => {
    receive(call, { tab: choice([Maintenance]) }, { tab: call.query['tab'] });
    // The id in the path is that of the category, not of the association row.
    dropAssociation(call, call.id);
  });
});
