import type { HelpArticle, HelpCategory } from '@app/features/support/api/help-center';
import { UserRole } from '@app/core/user/user-role';
import type { Call } from '../../core/call';
import { notFound } from '../../core/errors';
import { resource, routes } from '../../core/feature';
import { choice, receive } from '../../core/fields';
import { cleanMarkup, html } from '../../core/markup';
import type { Row } from '../../core/store';
import { wwwPage } from '../public-pages/www';
import { siteUrl } from '../websites/site-address';

export interface CategoryRow extends Row, Omit<HelpCategory, 'id'> {
  /** Whose help it is. */
  readonly portal: UserRole;
  /** Once somebody has put them in order. */
  readonly position?: number;
}

export interface ArticleRow extends Row, Omit<HelpArticle, 'id'> {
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

export const inOrder = (rows: readonly CategoryRow[]): CategoryRow[] =>
  [...rows].sort((one, other) => (one.position ?? one.id) - (other.position ?? other.id));

export const portals = [UserRole.Landlord, UserRole.Professional, UserRole.Tenant, UserRole.Owner];

const tellArticle = ({ id, title, body }: ArticleRow): HelpArticle => ({ id, title, body: cleanMarkup(body).text });

function listCategories(call: Call) {
  const { portal } = receive(call, { portal: choice(portals) }, { portal: call.query['portal'] });
  const found = inOrder(call.store.by(helpCategories, 'portal', portal));
  return { list: found.map(({ id, name, parent_category_id }) => ({ id, name, parent_category_id })) };
}

function listArticles(call: Call) {
  const category = Number(call.query['category_id']);
  return call.page(call.store.by(helpArticles, 'category_ids', category).map(tellArticle));
}

const allArticles = (call: Call) => {
  const articles = [...call.store.all(helpArticles)].sort((one, other) => one.title.localeCompare(other.title));
  return wwwPage(call, {
    canonical: `${siteUrl(call, 'www')}/faq`,
    title: 'Help Center',
    description: 'Answers to what people ask most.',
    content: html`
      <h1>Help Center</h1>
      <ul class="plain-list">
        ${articles.map(({ id, title }) => html`<li><a href="/faq/question/${id}">${title}</a></li>`)}
      </ul>
    `,
  });
};

/** Nobody should stand before a page that says nothing: the list of all leads on. */
function article(call: Call) {
  const found = call.store.find(helpArticles, call.id);
  if (!found) return allArticles(call);
  return wwwPage(call, {
    title: found.title,
    content: html`
      <nav class="trail" aria-label="Trail"><a href="/faq">Help Center</a><span aria-current="page">${found.title}</span></nav>
      <h1>${found.title}</h1>
      ${cleanMarkup(found.body)}
      <ul class="plain-list">
        ${(found.related_ids ?? []).flatMap((id) => {
          const other = call.store.find(helpArticles, id);
          return other ? html`<li><a href="/faq/question/${id}">${other.title}</a></li>` : [];
        })}
      </ul>
    `,
  });
}

export const helpRoutes = routes((api) => {
  api.get('/faq/categories', listCategories);
  api.get('/faq/articles', listArticles);
  api.get('/faq/articles/:id', (call) => {
    const found = call.store.find(helpArticles, call.id);
    if (!found) throw notFound('This article is no longer there.');
    return tellArticle(found);
  });

  const open = { open: true };
  api.get('/pages/www/faq', open, allArticles);
  api.get('/pages/www/faq/question/:id', open, article);
  api.get('/pages/www/faq/*', open, allArticles);
});
