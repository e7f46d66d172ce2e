/*
 * Lets support staff maintain the help center: categories in two levels within each portal, and
 * the articles in them. Requests name a portal by its section number, which portalOf resolves and
 * tellCategory turns back. An article holds the ids of its categories, narrowest first, and of
 * related articles; the code here keeps both lists in order when articles are added, changed or
 * removed. Sorting writes positions, by which inOrder arranges the lists.
 */
import { SupportPermission } from '@app/back-office/shell/api/staff-permissions';
import type { HelpItem, HelpItemCategory } from '@app/back-office/content/api/help-admin';
import type { UserRole } from '@app/core/user/user-role';
import type { Call } from '../../core/call';
import { invalid, notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import { allOptional, list, maybe, optional, richText, text, whole } from '../../core/fields';
import { refuseOlder } from './content-fields';
import { type ArticleRow, type CategoryRow, helpArticles, helpCategories, inOrder, portals } from '../support/help-center';

/** Sections are those for whom the help is. */
const portalOf = (section: unknown) => {
  // Sections count from 1, so section 1 is portals[0]. Section 0, a number past the end or a
  // missing value finds nothing and is answered as not found.
  const portal = portals[Number(section) - 1];
  if (!portal) throw notFound();
  return portal;
};

/**
 * The lookup matches any article whose list of categories contains the id, so a main category also
 * finds the articles of those below it.
 */
const itemsIn = (call: Call, id: number): readonly ArticleRow[] => inOrder(call.store.by(helpArticles, 'category_ids', id));
const below = (call: Call, id: number): readonly CategoryRow[] => call.store.by(helpCategories, 'parent_category_id', id);

const tellCategory = (call: Call, { id, name, parent_category_id, portal }: CategoryRow): HelpItemCategory => ({
  id,
  name,
  parent_category_id,
  parent_id: portals.indexOf(portal) + 1,
  items_count: itemsIn(call, id).length,
  subcategories_count: below(call, id).length,
});

/**
 * Hands out a copy of the related ids, so that changing the answer can't touch the stored row.
 */
const tellItem = ({ body, category_ids, id, related_ids = [], title, updated_at }: ArticleRow): HelpItem => ({
  id,
  title,
  text: body,
  articles: [...related_ids],
  updated_at: updated_at ?? null,
  // The narrowest comes first.
  category_id: category_ids[0] ?? null,
});

/**
 * A name has to be unique only among categories with the same parent in the same portal. "Rent "
 * and "rent" count as equal. The id leaves out the category being renamed, which may therefore
 * keep its name.
 */
function demandOwnName(
  call: Call,
  name: string,
  { parent_category_id, portal }: Pick<CategoryRow, 'parent_category_id' | 'portal'>,
  id?: number,
) {
  const others = call.store.by(helpCategories, 'portal', portal).filter((each) => each.parent_category_id === parent_category_id);
  const plain = (value: string) => value.trim().toLowerCase();
  if (others.some((each) => each.id !== id && plain(each.name) === plain(name)))
    throw invalid({ name: 'There is a category of this name.' });
}

function addCategory(call: Call) {
  const {
    name,
    parent_category_id = null,
    parent_id,
  } = call.body({
    name: text(100),
    parent_id: whole(1, portals.length),
    parent_category_id: maybe(whole(1, 1e9)),
  });
  const place = { portal: portalOf(parent_id), parent_category_id };
  const above = call.store.find(helpCategories, parent_category_id);
  // Keeps the tree at two levels: the parent must exist, belong to the same portal and have no
  // parent itself. A parent that isn't found has no portal and so fails the first comparison.
  if (parent_category_id && (above?.portal !== place.portal || above.parent_category_id)) throw invalid({}, 'Choose a main category.');
  demandOwnName(call, name, place);
  return tellCategory(call, call.store.add(helpCategories, { ...place, name: name.trim() }));
}

function categoryIn(call: Call): CategoryRow {
  const found = call.store.find(helpCategories, call.id);
  if (!found) throw notFound();
  return found;
}

function itemIn(call: Call): ArticleRow {
  const found = call.store.find(helpArticles, call.id);
  if (!found) throw notFound();
  return found;
}

const itemFields = {
  title: text(200),
  text: richText(50_000, 1),
  category_id: whole(1, 1e9),
  articles: optional(list(whole(1, 1e9), 20)),
};

/** A main category has what those below it have. */
function categoriesOf(call: Call, id: number, row?: ArticleRow): number[] {
  const category = call.store.find(helpCategories, id);
  if (!category) throw invalid({ category_id: 'Choose a category.' });
  // Only places in the category's own portal are replaced. An article that also stands in another
  // portal keeps its place there.
  const others = row?.category_ids.filter((each) => call.store.find(helpCategories, each)?.portal !== category.portal) ?? [];
  // Choosing category 12 below main category 5, for an article that also stands in 30 of another
  // portal, gives [12, 5, 30]. The chosen one must stay first, because tellItem reports the first
  // as the article's category.
  return [category.id, ...(category.parent_category_id ? [category.parent_category_id] : []), ...others];
}

function addItem(call: Call): HelpItem {
  const { articles = [], category_id, text: body, title } = call.body(itemFields);
  // An unknown category is refused here, before anything is added.
  const category_ids = categoriesOf(call, category_id);
  return tellItem(
    call.store.add(helpArticles, { title, body, category_ids, related_ids: linked(call, articles), updated_at: call.stamp() }),
  );
}

/** Others that are there, each of them once. */
const linked = (call: Call, ids: readonly number[], own?: number): number[] =>
  [...new Set(ids)].filter((id) => id !== own && call.store.find(helpArticles, id));

/** What isn't sent stays. */
function changeItem(call: Call): HelpItem {
  const row = itemIn(call);
  const fields = { ...allOptional(itemFields), updated_at: maybe(text(40)) };
  // The defaults apply to what is undefined, so a field left out takes its stored value.
  const {
    articles = row.related_ids ?? [],
    category_id,
    text: body = row.body,
    title = row.title,
    updated_at,
  } = call.body(fields, tellItem(row));
  // A row that was never stamped has nothing to compare with and accepts the change. From then on
  // it carries a stamp.
  if (row.updated_at) refuseOlder({ updated_at: row.updated_at }, updated_at);
  // Categories are worked out again only if one was sent. The related ids are filtered either way,
  // and the article's own id is among those dropped.
  const changes = {
    title,
    body,
    category_ids: category_id ? categoriesOf(call, category_id, row) : row.category_ids,
    related_ids: linked(call, articles, row.id),
    updated_at: call.stamp(row.updated_at),
  };
  return tellItem(call.store.change(helpArticles, row.id, changes));
}

/** No other item leads to it any more. */
function removeItem(call: Call): void {
  const { id } = itemIn(call);
  // Links run one way, so the articles that point here have to be searched for and cleaned before
  // this one goes.
  for (const other of call.store.by(helpArticles, 'related_ids', id)) {
    call.store.change(helpArticles, other.id, { related_ids: other.related_ids!.filter((each) => each !== id) });
  }
  call.store.remove(helpArticles, id);
}

/**
 * One category in the portal is enough, as an article can stand in several portals.
 */
const inSection = (call: Call, { category_ids }: ArticleRow, portal: UserRole): boolean =>
  category_ids.some((id) => call.store.find(helpCategories, id)?.portal === portal);

export const helpAdminRoutes = routes((api) => {
  const access = { staff: SupportPermission, isCommon: true };
  api.get('/admin/faq/category', access, (call) => {
    const { only_parent, parent_id } = call.query;
    const found = inOrder(call.store.by(helpCategories, 'portal', portalOf(parent_id)));
    return {
      list: found
        .filter((each) => !['1', 'true'].includes(String(only_parent)) || !each.parent_category_id)
        .map((each) => tellCategory(call, each)),
    };
  });
  api.get('/admin/faq/:id/subcategories', access, (call) => {
    // A category_id in the query takes precedence over the id in the path.
    const { category_id = call.id, parent_id } = call.query;
    // The portal narrows the list only when a parent_id is given.
    const found = below(call, Number(category_id)).filter(({ portal }) => !parent_id || portal === portalOf(parent_id));
    return { list: inOrder(found).map((each) => tellCategory(call, each)) };
  });
  api.post('/admin/faq/category', access, addCategory);
  api.put('/admin/faq/category/sortable', access, (call) => {
    const { ids } = call.body({ ids: list(whole(1, 1e9)) });
    // The place in the list becomes the position. Unknown ids are skipped but still use up their
    // number: with 99 gone, [7, 99, 3] gives 7 position 0 and 3 position 2, which keeps the order.
    ids.forEach((id, position) => call.store.find(helpCategories, id) && call.store.change(helpCategories, id, { position }));
  });
  api.put('/admin/faq/category/:id', access, (call) => {
    const category = categoryIn(call);
    const { name } = call.body({ name: text(100), parent_id: optional(whole(1, portals.length)) });
    // The name is compared within the category's present place, since a rename doesn't move it.
    demandOwnName(call, name, category, category.id);
    return tellCategory(call, call.store.change(helpCategories, category.id, { name: name.trim() }));
  });
  api.delete('/admin/faq/category/:id', access, (call) => {
    const { id } = categoryIn(call);
    // Removing a category that is still in use would leave articles or subcategories holding an id
    // that leads nowhere.
    if (itemsIn(call, id).length || below(call, id).length) throw invalid({}, 'Move or remove what stands in it first.');
    call.store.remove(helpCategories, id);
  });
  api.get('/admin/faq/category/:id/items', access, (call) => ({ list: itemsIn(call, categoryIn(call).id).map(tellItem) }));

  api.get('/admin/faq', access, (call) => ({ list: inOrder(call.store.all(helpArticles)).map(tellItem) }));
  api.get('/admin/faq/articles', access, (call) => {
    const portal = portalOf(call.query['parent_id']);
    // Takes articles from the whole portal, whatever their category, and returns just enough to
    // choose a link from.
    const found = call.store.all(helpArticles).filter((row) => inSection(call, row, portal));
    return { list: found.map(({ id, title }) => ({ id, title })).sort((one, other) => one.title.localeCompare(other.title)) };
  });
  api.put('/admin/faq/sortable', access, (call) => {
    const { ids } = call.body({ ids: list(whole(1, 1e9)) });
    // The position belongs to the article and not to its place in a category, so sorting one list
    // also affects the other lists in which the article stands.
    ids.forEach((id, position) => call.store.find(helpArticles, id) && call.store.change(helpArticles, id, { position }));
  });
  api.get('/admin/faq/:id', access, (call) => tellItem(itemIn(call)));
  api.post('/admin/faq', access, addItem);
  api.put('/admin/faq/:id', access, changeItem);
  api.delete('/admin/faq/:id', access, removeItem);
  // A second path to the same removal, with the same cleaning of links.
  api.delete('/admin/faq/articles/:id', access, removeItem);
});
