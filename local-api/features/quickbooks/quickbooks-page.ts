/*
 * Plays the part of QuickBooks Online on a local page, where a user allows or refuses access and
 * changes the subscription and deposits of connected companies. The GET route draws buttons that
 * carry a path in `name` and a JSON body in `value`. The script posts that body to that path, then
 * shows the message, follows the link or reloads. Consent ends in a link with a code, the
 * company's id and the state, which the settings route takes to connect.
 */
import { QuickbookCompanyStatus, hasBillingProblem } from '@app/features/accounting/quickbooks/api/quickbook';
import { escapeHtml } from '@app/ui/services/text/escape-html';
import { invalid, notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import { text, yesNo } from '../../core/fields';
import { ownPage } from '../../core/own-page';
import { type Connection, connections, newPass, returnLink, subjectOf } from './connections';

/** Stands in for QuickBooks Online: who asks for access, and what has become of the companies. */
export const quickbooksPage = routes((api) => {
  api.get('/dev/quickbooks', { open: true }, (call) => {
    // Anything but a plain string counts as no request, and then the page leaves the question out.
    const state = typeof call.query['state'] === 'string' ? call.query['state'] : '';
    const companies = call.store.all(connections);
    return ownPage(call, {
      title: 'QuickBooks Online',
      script: SCRIPT,
      content: `<p>In place of QuickBooks Online. Nothing leaves this machine.</p>
        ${state ? question(state) : ''}
        ${companies.length ? `<h2>Connected companies</h2><ul>${companies.map(companyItem).join('')}</ul>` : state ? '' : '<small>No company is connected yet.</small>'}`,
    });
  });

  /** What the user has answered there. */
  api.post('/dev/quickbooks', { open: true }, (call) => {
    const { state, is_allowed } = call.body({ state: text(1000), is_allowed: yesNo });
    // Checked for a refusal as well as for consent, and before a code is made.
    if (!subjectOf(call, 'quickbooks-state', state)) throw invalid({}, 'This request is used or too old. Please begin again.');
    // The remainder stays below 10^12, so the id keeps sixteen digits whatever the time.
    const realmId = String(9_341_000_000_000_000 + (call.time % 1_000_000_000_000));
    // A refusal hands over no code, id or state. The settings route connects when both code and
    // realmId are there, so a refusal leaves everything as it was.
    return { link: returnLink(call, is_allowed ? { code: newPass(call, 'quickbooks-code', realmId), realmId, state } : {}) };
  });

  api.post('/dev/quickbooks/companies/:id', { open: true }, (call) => {
    const found = call.store.find(connections, call.id);
    if (!found) throw notFound();
    // A button turns one of the two flags but sends both, as both are written below.
    const { takes_deposits, is_subscribed } = call.body({ takes_deposits: yesNo, is_subscribed: yesNo });
    const SubscriptionStatus = is_subscribed ? QuickbookCompanyStatus.Subscribed : QuickbookCompanyStatus.Expired;
    // Spreading the company first carries over its name, currency and whatever else it holds.
    call.store.change(connections, found.id, { company: { ...found.company, AllowedDeposit: takes_deposits, SubscriptionStatus } });
  });
});

/**
 * JSON is full of double quotes, which would end the attribute, so the body is escaped; the
 * browser turns it back before the script reads `button.value`. Path and label go in as they stand
 * and must hold no markup.
 */
const button = (path: string, body: object, label: string): string =>
  `<button name="${path}" value="${escapeHtml(JSON.stringify(body))}">${label}</button>`;

const question = (state: string): string =>
  `<ul><li><article><h2>May this application read and write the books of your company?</h2>${button('/dev/quickbooks', { state, is_allowed: true }, 'Allow')} ${button('/dev/quickbooks', { state, is_allowed: false }, 'Refuse')}
  </article></li></ul>`;

function companyItem({ id, company }: Connection): string {
  // Subscribed means here that the status is no billing problem, not that it equals `Subscribed`.
  const now = { takes_deposits: company.AllowedDeposit, is_subscribed: !hasBillingProblem(company.SubscriptionStatus) };
  const path = `/dev/quickbooks/companies/${id}`;
  // For a subscribed company that takes deposits, this button sends is_subscribed false with
  // takes_deposits true, and the next one the reverse.
  const subscription = button(
    path,
    { ...now, is_subscribed: !now.is_subscribed },
    now.is_subscribed ? 'End the subscription' : 'Subscribe again',
  );
  const deposits = button(path, { ...now, takes_deposits: !now.takes_deposits }, now.takes_deposits ? 'Take no deposits' : 'Take deposits');
  return `<li><article><h2>${escapeHtml(company.CompanyName ?? '')}</h2><small>${now.is_subscribed ? 'Subscribed' : 'The subscription has ended'}, ${
    now.takes_deposits ? 'takes deposits' : 'takes no deposits'
  }</small><div>${subscription} ${deposits}</div></article></li>`;
}

/**
 * A message comes first, so that a refused request is explained and the page stays. With neither
 * message nor link, the reload shows the changed company.
 */
const SCRIPT = `
  document.head.insertAdjacentHTML('beforeend', '<style>main button{display:inline-block;width:auto;margin:12px 0 0;padding:8px 16px;border:1px solid #bcccdc;border-radius:6px;background:#fff}main > h2{margin:24px 0 8px}</style>');
  for (const button of document.querySelectorAll('button')) button.onclick = async () => {
    const answer = await fetch(button.name, { method: 'POST', headers: { 'content-type': 'application/json' }, body: button.value });
    const { link, message } = await answer.json();
    if (message) alert(message);
    else if (link) location.assign(link);
    else location.reload();
  };
`;
