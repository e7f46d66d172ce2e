/*
 * Renders the help center as web pages, from the rows that the /faq routes also use. Each route
 * leads to a list of all sections, one section, one category or one article, and these share
 * trail, titles and sectionPart. A section is known by its index alone, which ties together its
 * path in SECTIONS, its entry in portals and its label, so the three must keep the same order.
 */
import { faqParentCategoryI18n } from '@app/back-office/content/api/help-admin';
import type { Call } from '../../core/call';
import { routes } from '../../core/feature';
import { cleanMarkup, html } from '../../core/markup';
import { reading, wwwPage } from '../public-pages/www';
import { siteUrl } from '../websites/site-address';
import { type ArticleRow, type CategoryRow, helpArticles, helpCategories, inOrder, portals } from './help-center';

/** The sections, as addresses name them. */
const SECTIONS = ['landlord', 'professional', 'tenant', 'owner'] as const;

/**
 * Labels are read from 1 and sections counted from 0: section 2 takes entry 3.
 */
const labelOf = (section: number): string => faqParentCategoryI18n[section + 1]!;

const titles = (articles: readonly ArticleRow[]) =>
  articles.length > 0 &&
  html`
    <ul class="topic-list">
      ${articles.map(({ id, title }) => html`<li><a href="/faq/question/${id}">${title}</a></li>`)}
    </ul>
  `;

/** A main category has what those below it have: there it stands once. */
function categoryPart({ store }: Call, category: CategoryRow) {
  const within = inOrder(store.by(helpCategories, 'parent_category_id', category.id)).map((below) => ({
    name: below.name,
    articles: inOrder(store.by(helpArticles, 'category_ids', below.id)),
  }));
  // An article filed both here and in a category below is shown only below. The check compares row
  // objects, not ids, so it counts on both lookups giving the same object for one article.
  const own = inOrder(store.by(helpArticles, 'category_ids', category.id)).filter(
    (article) => !within.some(({ articles }) => articles.includes(article)),
  );
  // Categories below without articles get no heading. If nothing is left here either, the whole
  // part is false instead of a bare title.
  const filled = within.filter(({ articles }) => articles.length);
  return (
    (own.length > 0 || filled.length > 0) &&
    html`
      <section>
        <h3>${category.name}</h3>
        ${titles(own)}
        ${filled.map(
          ({ articles, name }) =>
            html`<h4>${name}</h4>
              ${titles(articles)}`,
        )}
      </section>
    `
  );
}

function sectionPart(call: Call, section: number) {
  // Those with a parent are left out, as categoryPart prints them beneath it.
  const categories = inOrder(call.store.by(helpCategories, 'portal', portals[section]!)).filter((each) => !each.parent_category_id);
  return html`<div class="topics">${categories.map((category) => categoryPart(call, category))}</div>`;
}

const trail = (title: string) =>
  html`<nav class="trail" aria-label="Trail"><a href="/faq">Help Center</a><span aria-current="page">${title}</span></nav>`;

const allSections = (call: Call) =>
  wwwPage(call, {
    canonical: `${siteUrl(call, 'www')}/faq`,
    title: 'Help Center',
    description: 'Answers to what people ask most.',
    content: html`
      <h1>Help Center</h1>
      ${SECTIONS.map(
        (path, section) =>
          html`<h2><a href="/faq/${path}">${labelOf(section)}</a></h2>
            ${sectionPart(call, section)}`,
      )}
    `,
  });

/**
 * The section is fixed when the route is registered, the call comes with each request.
 */
const oneSection = (section: number) => (call: Call) => {
  const title = labelOf(section);
  return wwwPage(call, {
    title,
    content: html`${trail(title)}
      <h1>${title}</h1>
      ${sectionPart(call, section)}`,
  });
};

function oneCategory(call: Call) {
  const found = call.store.find(helpCategories, call.id);
  if (!found) return allSections(call);
  // Only articles that name this category themselves: those filed solely in a category below don't
  // show up here.
  const articles = inOrder(call.store.by(helpArticles, 'category_ids', found.id));
  return wwwPage(call, {
    title: found.name,
    content: reading(
      html`${trail(found.name)}
        <h1>${found.name}</h1>
        ${titles(articles)}`,
    ),
  });
}

/** Nobody should stand before a page that says nothing: the list of all leads on. */
function article(call: Call) {
  const found = call.store.find(helpArticles, call.id);
  if (!found) return allSections(call);
  // Ids whose article is gone are dropped and the rest keep their order: [5, 9, 7] without 9 gives
  // 5, 7.
  const related = (found.related_ids ?? []).flatMap((id) => call.store.find(helpArticles, id) ?? []);
  const content = html`${trail(found.title)}
    <h1>${found.title}</h1>
    ${cleanMarkup(found.body, true)} ${titles(related)}`;
  return wwwPage(call, { title: found.title, content: reading(content) });
}

export const helpPages = routes((api) => {
  const open = { open: true };
  api.get('/pages/www/faq', open, allSections);
  SECTIONS.forEach((path, section) => api.get(`/pages/www/faq/${path}`, open, oneSection(section)));
  api.get('/pages/www/faq/category/:id', open, oneCategory);
  api.get('/pages/www/faq/question/:id', open, article);
  api.get('/pages/www/faq/*', open, allSections);
});
