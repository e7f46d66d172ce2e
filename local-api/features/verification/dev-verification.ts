/*
 * Shows a page with everybody who has handed in something to verify, and carries out the decision
 * whose button is pressed there. One pair of tables holds the decisions by name: the buttons are
 * drawn from them, the names sent back are checked against them, and the function to call is found
 * in them. The page's script sends the decision and loads the page again to show the new state.
 */
import { ProvettaStatus } from '@app/features/verification/provetta/api/provetta-status';
import { escapeHtml } from '@app/ui/services/text/escape-html';
import type { Call } from '../../core/call';
import { notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import { choice, text } from '../../core/fields';
import { ownPage } from '../../core/own-page';
import { type User, fullName } from '../../core/user';
import type { Work } from '../../core/work';
import { type Account, users } from '../accounts/users';
import { decline, ignore, unverify, verify } from './identity-decisions';
import { declineLicense, declineProgramme, orderReport, verifyProgramme } from './programme-decisions';
import { verificationOf } from './records';

const { InProgress, Skipped } = ProvettaStatus;

/**
 * The common shape that lets one route call any decision. The request itself is passed as the
 * work.
 */
type Decide = (work: Work, user: User, reason: string) => void;

/**
 * The keys are both the labels on the buttons and the values sent. Renaming one changes the page
 * and the request together.
 */
const identity: Record<string, Decide> = {
  // Wrapped to leave out the reason: the third parameter of verify is an object with options, not
  // a text.
  Verify: (work, user) => verify(work, user),
  Decline: decline,
  Ignore: ignore,
  Unverify: unverify,
};

/**
 * These buttons appear only for users who have programme data.
 */
const programme: Record<string, Decide> = {
  'Order report': orderReport,
  'Verify programme': verifyProgramme,
  'Decline programme': declineProgramme,
  'Decline license': declineLicense,
};

/**
 * Merged for the lookup by name. A name used in both tables would silently lose its first meaning,
 * so the names must differ.
 */
const decisions = { ...identity, ...programme };

/** Plays the staff who judge. Their pages call the same functions. */
export const devVerificationRoutes = routes((api) => {
  api.get('/dev/verification', { open: true }, (call) => {
    // Either process is enough: an identity request with a date, or a programme that is in
    // progress or skipped.
    const hasHandedIn = (user: Account) =>
      !!verificationOf(call, user).requested_at || (!!user.provetta && ![Skipped, InProgress].includes(user.provetta.status));
    // The dates are compared as text, latest first. Somebody without any date gets an empty one
    // and so stands last.
    const people = [...call.store.all(users)]
      .filter(hasHandedIn)
      .sort((one, other) => dateOf(call, other).localeCompare(dateOf(call, one)));
    // The helpers and the script are constants declared further down. That works because this runs
    // on a request, when the whole module has been loaded.
    return ownPage(call, {
      title: 'Verification',
      script: SCRIPT,
      content: `<p>In place of the service's staff. Phone numbers that end with 00 get no text messages.</p>
        ${people.length ? `<ul>${people.map((user) => item(user, verificationOf(call, user).status)).join('')}</ul>` : '<small>Nobody has handed in anything yet.</small>'}`,
    });
  });

  api.post('/dev/verification/:id', { open: true }, (call) => {
    // The choice admits only known names, so the lookup below finds a function. The reason may be
    // empty, and then reaches the decision as an empty text, not as null.
    const { decision, reason } = call.body({ decision: choice(Object.keys(decisions)), reason: text(500, 0) });
    const user = call.store.find(users, call.id);
    if (!user) throw notFound();
    decisions[decision]!(call, user, reason);
  });
});

/** Whoever has asked last stands first. */
const dateOf = (call: Call, user: Account): string => verificationOf(call, user).requested_at ?? user.provetta?.requested_at ?? '';

const words = (status: string): string => escapeHtml(status.replace(/_/g, ' '));
const buttons = (all: object): string =>
  Object.keys(all)
    .map((name) => `<button value="${name}">${name}</button>`)
    .join(' ');

/**
 * One form for each person, with a single reason field that serves the buttons of both groups.
 */
const item = (user: Account, status: string): string => `
  <li><article><h2>${escapeHtml(fullName(user))}</h2><small>${escapeHtml(user.email)}</small>
    <form action="/dev/verification/${user.id}"><input name="reason" aria-label="Reason" placeholder="Reason">
      <b>Identity: ${words(status)}</b>${buttons(identity)}
      ${user.provetta ? `<b>Programme: ${words(user.provetta.status)}</b>${buttons(programme)}` : ''}</form></article></li>`;

/**
 * Runs in the browser. The button that was pressed says which decision is meant, so the form needs
 * no hidden field. A refusal shows the message of the answer and leaves the typed reason in place.
 */
const SCRIPT = `
  document.head.insertAdjacentHTML('beforeend', '<style>form{display:flex;flex-wrap:wrap;gap:8px;align-items:center;margin-top:8px}form b{width:100%}form input{flex:1 1 160px;padding:6px 8px;font:inherit}main button{display:inline-block;width:auto;padding:4px 12px;border:1px solid #bcccdc;border-radius:6px;background:#fff}</style>');
  for (const form of document.querySelectorAll('form')) form.onsubmit = async (event) => {
    event.preventDefault();
    const body = JSON.stringify({ decision: event.submitter.value, reason: form.reason.value });
    const answer = await fetch(form.getAttribute('action'), { method: 'POST', headers: { 'content-type': 'application/json' }, body });
    if (answer.ok) location.reload();
    else alert((await answer.json()).message);
  };
`;
