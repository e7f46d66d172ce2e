import { SupportPermission } from '@app/back-office/shell/api/staff-permissions';
import type { HelpItem, HelpItemCategory } from '@app/back-office/content/api/help-admin';
import type { Call } from '../../core/call';
import { invalid, notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import { list, nullable, optional, richText, text, whole } from '../../core/fields';
import { type ArticleRow, type CategoryRow, helpArticles, helpCategories, inOrder, portals } from '../support/help-center';

/** Sections are those for whom the help is. */
const portalOf = (section: unknown) => {
  const portal = portals[Number(section) - 1];
  if (!portal) throw notFound();
  return portal;
};

const itemsIn = (call: Call, id: number): readonly ArticleRow[] => call.store.by(helpArticles, 'category_ids', id);
const below = (call: Call, id: number): readonly CategoryRow[] => call.store.by(helpCategories, 'parent_category_id', id);

const tellCategory = (call: Call, { id, name, parent_category_id, portal }: CategoryRow): HelpItemCategory => ({
  id,
  name,
  parent_category_id,
  parent_id: portals.indexOf(portal) + 1,
  items_count: itemsIn(call, id).length,
  subcategories_count: below(call, id).length,
});

const tellItem = ({ body, category_ids, id, related_ids = [], title }: ArticleRow): HelpItem => ({
  id,
  title,
  text: body,
  articles: [...related_ids],
  // The narrowest comes first.
  category_id: category_ids[0] ?? null,
});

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
    parent_category_id: optional(nullable(whole(1, 1e9))),
  });
  const place = { portal: portalOf(parent_id), parent_category_id };
  const above = call.store.find(helpCategories, parent_category_id);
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
  text: richText(50_000),
  category_id: whole(1, 1e9),
  articles: optional(list(whole(1, 1e9), 20)),
};

/** A main category has what those below it have. */
function saveItem(call: Call, row?: ArticleRow): HelpItem {
  const { articles, category_id, text: body, title } = call.body(itemFields, row && tellItem(row));
  const category = call.store.find(helpCategories, category_id);
  if (!category) throw invalid({ category_id: 'Choose a category.' });
  const category_ids = [category.id, ...(category.parent_category_id ? [category.parent_category_id] : [])];
  const others = row?.category_ids.filter((id) => call.store.find(helpCategories, id)?.portal !== category.portal) ?? [];
  const values = { title, body, category_ids: [...category_ids, ...others], related_ids: articles?.filter((id) => id !== row?.id) ?? [] };
  return tellItem(row ? call.store.change(helpArticles, row.id, values) : call.store.add(helpArticles, values));
}

export const helpAdminRoutes = routes((api) => {
  const access = { staff: SupportPermission };
  api.get('/admin/faq/category', access, (call) => {
    const { only_parent, parent_id } = call.query;
    const found = inOrder(call.store.by(helpCategories, 'portal', portalOf(parent_id)));
    return { list: found.filter((each) => only_parent !== '1' || !each.parent_category_id).map((each) => tellCategory(call, each)) };
  });
  api.get('/admin/faq/:id/subcategories', access, (call) => ({
    list: inOrder(below(call, call.id)).map((each) => tellCategory(call, each)),
  }));
  api.post('/admin/faq/category', access, addCategory);
  api.put('/admin/faq/category/sortable', access, (call) => {
    const { ids } = call.body({ ids: list(whole(1, 1e9)) });
    ids.forEach((id, position) => call.store.find(helpCategories, id) && call.store.change(helpCategories, id, { position }));
  });
  api.put('/admin/faq/category/:id', access, (call) => {
    const category = categoryIn(call);
    const { name } = call.body({ name: text(100), parent_id: optional(whole(1, portals.length)) });
    demandOwnName(call, name, category, category.id);
    return tellCategory(call, call.store.change(helpCategories, category.id, { name: name.trim() }));
  });
  api.delete('/admin/faq/category/:id', access, (call) => {
    const { id } = categoryIn(call);
    if (itemsIn(call, id).length || below(call, id).length) throw invalid({}, 'Move or remove what stands in it first.');
    call.store.remove(helpCategories, id);
  });
  api.get('/admin/faq/category/:id/items', access, (call) => call.page(itemsIn(call, categoryIn(call).id).map(tellItem)));
  api.get('/admin/faq/articles', access, (call) => ({
    list: [...call.store.all(helpArticles)]
      .sort((one, other) => one.title.localeCompare(other.title))
      .map(({ id, title }) => ({ id, title })),
  }));

  api.get('/admin/faq/:id', access, (call) => tellItem(itemIn(call)));
  api.post('/admin/faq', access, (call) => saveItem(call));
  api.put('/admin/faq/:id', access, (call) => saveItem(call, itemIn(call)));
  api.delete('/admin/faq/:id', access, (call) => {
    const { id } = itemIn(call);
    for (const other of call.store.by(helpArticles, 'related_ids', id)) {
      call.store.change(helpArticles, other.id, { related_ids: other.related_ids!.filter((each) => each !== id) });
    }
    call.store.remove(helpArticles, id);
  });
});
