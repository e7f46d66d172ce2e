/*
 * Keeps the help categories and articles, and answers the GET routes under /faq from them. A
 * request is narrowed with store.by, the rows go through inOrder, and only the fields a client
 * needs leave: articles pass tellArticle, which cleans their markup first. The tables, inOrder and
 * portals are exported because the web pages of the help center are built from the same rows.
 */
import type { HelpArticle, HelpCategory } from '@app/features/support/api/help-center';
import { UserRole } from '@app/core/user/user-role';
import type { Call } from '../../core/call';
import { notFound } from '../../core/errors';
import { resource, routes } from '../../core/feature';
import { choice, receive } from '../../core/fields';
import { cleanMarkup } from '../../core/markup';
import type { Row } from '../../core/store';

export interface CategoryRow extends Row, Omit<HelpCategory, 'id'> {
  /** Whose help it is. */
  readonly portal: UserRole;
  /** Once somebody has put them in order. */
  readonly position?: number;
}

export interface ArticleRow extends Row, Omit<HelpArticle, 'id'> {
  /** The same. */
  readonly position?: number;
  /** Once somebody has changed it. */
  readonly updated_at?: string;
  /**
   * An article may stand in more than one category, and is then found under each of them.
   */
  readonly category_ids: readonly number[];
  /** Others that stand below its text. */
  readonly related_ids?: readonly number[];
}

export const helpCategories = resource<CategoryRow, { type: 'help_category'; attributes: Omit<CategoryRow, 'id'> }>({
  type: 'help_category',
  visible: () => true,
});
export const helpArticles = resource<ArticleRow, { type: 'help_article'; attributes: Omit<ArticleRow, 'id'> }>({
  type: 'help_article',
  visible: () => true,
});

/**
 * A row without a position is placed by its id, so both share one scale: id 7 without a position
 * comes after position 3. The copy is needed because sort changes the array it is called on.
 */
export const inOrder = <R extends ArticleRow | CategoryRow>(rows: readonly R[]): R[] =>
  [...rows].sort((one, other) => (one.position ?? one.id) - (other.position ?? other.id));

/**
 * The order counts: help-pages.ts reads this list by section index, where index 2 has to be the
 * tenant's.
 */
export const portals = [UserRole.Landlord, UserRole.Professional, UserRole.Tenant, UserRole.Owner];

const tellArticle = ({ id, title, body }: ArticleRow): HelpArticle => ({ id, title, body: cleanMarkup(body, true).text });

function listCategories(call: Call) {
  const { portal } = receive(call, { portal: choice(portals) }, { portal: call.query['portal'] });
  const found = inOrder(call.store.by(helpCategories, 'portal', portal));
  return { list: found.map(({ id, name, parent_category_id }) => ({ id, name, parent_category_id })) };
}

function listArticles(call: Call) {
  // The query holds text, while category_ids holds numbers: '12' has to become 12 to match.
  const category = Number(call.query['category_id']);
  return call.page(inOrder(call.store.by(helpArticles, 'category_ids', category)).map(tellArticle));
}

export const helpRoutes = routes((api) => {
  api.get('/faq/categories', listCategories);
  api.get('/faq/articles', listArticles);
  api.get('/faq/articles/:id', (call) => {
    const found = call.store.find(helpArticles, call.id);
    if (!found) throw notFound('This article is no longer there.');
    return tellArticle(found);
  });
});
