/*
 * Serves the legal pages, to staff for editing and to everybody on the public site, and the fixed
 * terms of tenant screening. For each entry of PAGES one loop adds three routes: staff read, staff
 * change, public read. All three find their row through textOf, which falls back to the text of
 * the main organization, so an organization gets a row of its own only with its first change. The
 * public route picks the organization by the host that was asked, the staff routes by
 * chosenOrganization.
 */
import { PromoPermission } from '@app/back-office/shell/api/staff-permissions';
import { CompanyId } from '@frontend/global/company/company';
import type { Call } from '../../core/call';
import { routes, seeds, table } from '../../core/feature';
import { anything, optional, richText, text } from '../../core/fields';
import { readHost } from '../../core/host';
import { cleanMarkup, html } from '../../core/markup';
import type { Row } from '../../core/store';
import { instantOf } from '../../core/time';
import { reading, wwwPage } from '../public-pages/www';
import { chosenOrganization } from '../staff-users/access';
import { refuseOlder } from './content-fields';

/** By their addresses, for staff and for everybody else. */
const PAGES = {
  terms: { title: 'Terms of Use', path: '/terms' },
  privacy_policy: { title: 'Privacy Policy', path: '/privacy' },
  fair_housing: { title: 'Fair Housing', path: '/fair-housing' },
} as const;
type Page = keyof typeof PAGES;

interface LegalRow extends Row {
  readonly page: Page;
  readonly organization: string;
  readonly text1: string;
  readonly updated_at: string;
}

const legalTexts = table<LegalRow>('legal_text');

const sentences: Record<Page, string> = {
  terms: 'Whoever uses this service agrees to treat others fairly, and to pay what was ordered.',
  privacy_policy: 'We keep what the service needs, and tell nobody else without your word.',
  fair_housing: 'Homes are let to everybody on the same terms.',
};

/** That of an organization, or of the main one until it has its own. */
const textOf = ({ store }: Call, page: Page, organization: string | undefined): LegalRow => {
  // An organization without a row, and an undefined one, both end at the row of Keystead. The `!`
  // holds because the seeds give Keystead a row for each page and no route here removes one.
  const found = store.by(legalTexts, 'page', page);
  return found.find((row) => row.organization === organization) ?? found.find((row) => row.organization === CompanyId.Keystead)!;
};

/**
 * Side is 0 for Keystead and 1 for Dormly, so the ids are 1 to 3 and 11 to 13.
 */
export const legalSeeds = seeds(legalTexts, (seeded) =>
  [CompanyId.Keystead, CompanyId.Dormly].flatMap((organization, side) =>
    Object.entries(sentences).map(([page, sentence], index) => ({
      id: side * 10 + index + 1,
      page: page as Page,
      organization,
      text1: `<h2>1. What holds</h2><p>${sentence}</p><h2>2. Who answers for it</h2><p>${side ? 'Dormly' : 'Keystead'}.</p>`,
      updated_at: instantOf(seeded.time(-100)),
    })),
  ),
);

/** Nobody edits it: it is agreed upon with whoever makes the reports. */
const SCREENING = `
  <h2>1. What you agree to</h2>
  <p>A report about your credit, and about rental and criminal records where the law allows it, is made for the landlord to whom you apply.</p>
  <h2>2. Who sees it</h2>
  <p>You, and that landlord. Asking for it doesn’t change your credit score.</p>
  <h2>3. If something is wrong</h2>
  <p>You can read the report, and have mistakes corrected by whoever has made it. It costs nothing.</p>
`;

const textPage = (call: Call, title: string, text: string) =>
  wwwPage(call, {
    title,
    content: reading(
      html`<h1>${title}</h1>
        ${cleanMarkup(text, true)}`,
    ),
  });

/**
 * Taken in any form and then left alone: the page comes from the route and the organization from
 * chosenOrganization, so a body can't move a text elsewhere.
 */
const back = optional(anything);
/** Clients send the whole record back. */
const fields = { text1: richText(500_000, 1), updated_at: text(40), id: back, page: back, organization: back };

export const legalRoutes = routes((api) => {
  const access = { staff: PromoPermission, megabytes: 8 };
  for (const [page, { path, title }] of Object.entries(PAGES) as [Page, (typeof PAGES)[Page]][]) {
    api.get(`/admin/legal/${page}`, access, (call) => {
      const organization = chosenOrganization(call);
      // It comes back with a change, and says whose text that is: those who have none yet read that of the main one.
      return { item: { ...textOf(call, page, organization), organization } };
    });
    api.put(`/admin/legal/${page}`, access, (call) => {
      const { text1, updated_at } = call.body(fields);
      const row = textOf(call, page, chosenOrganization(call));
      // The row must be the one that the GET has shown, borrowed or own, since its updated_at is
      // what the client sends back. Nothing is written before this check.
      refuseOlder(row, updated_at);
      const organization = chosenOrganization(call);
      // A borrowed row belongs to Keystead, so changing it would alter the text of everybody who
      // borrows it. The first change therefore adds a row, and later ones change that row in
      // place.
      const item =
        row.organization === organization
          ? call.store.change(legalTexts, row.id, { text1, updated_at: call.stamp(row.updated_at) })
          : call.store.add(legalTexts, { page, organization, text1, updated_at: call.stamp() });
      return { item };
    });
    api.get(`/pages/www${path}`, { open: true }, (call) =>
      textPage(call, title, textOf(call, page, readHost(call.asked.host).organization).text1),
    );
  }
  api.get('/pages/www/application-tu-tenant-screening-terms-and-conditions', { open: true }, (call) =>
    textPage(call, 'Terms of tenant screening', SCREENING),
  );
});
