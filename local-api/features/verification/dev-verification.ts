import { VerificationStatus } from '@app/features/verification/api/verification-status';
import { escapeHtml } from '@app/ui/services/text/escape-html';
import { notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import { choice, text } from '../../core/fields';
import { ownPage } from '../../core/own-page';
import { type User, fullName, userTable } from '../../core/user';
import type { Work } from '../../core/work';
import { decline, ignore, unverify, verify } from './identity-decisions';
import { verificationOf, verifications } from './records';

type Decide = (work: Work, user: User, reason: string) => void;

const identity: Record<string, Decide> = {
  Verify: (work, user) => verify(work, user),
  Decline: decline,
  Ignore: ignore,
  Unverify: unverify,
};

/** Plays the staff who judge. Their pages call the same functions. */
export const devVerificationRoutes = routes((api) => {
  api.get('/dev/verification', { open: true }, (call) => {
    const people = [...call.store.all(verifications)]
      .filter(({ status }) => status !== VerificationStatus.InProgress)
      .reverse()
      .flatMap(({ user_id }) => call.store.find(userTable, user_id) ?? []);
    return ownPage(call, {
      title: 'Verification',
      script: SCRIPT,
      content: `<p>In place of the service's staff. Phone numbers that end with 00 get no text messages.</p>
        ${people.length ? `<ul>${people.map((user) => item(user, verificationOf(call, user).status)).join('')}</ul>` : '<small>Nobody has handed in anything yet.</small>'}`,
    });
  });

  api.post('/dev/verification/:id', { open: true }, (call) => {
    const { decision, reason } = call.body({ decision: choice(Object.keys(identity)), reason: text(500, 0) });
    const user = call.store.find(userTable, call.id);
    if (!user) throw notFound();
    identity[decision]!(call, user, reason);
  });
});

const item = (
  user: User,
  status: string,
): string => `<li><article><h2>${escapeHtml(fullName(user))}</h2><small>${escapeHtml(user.email)}</small>
  <form action="/dev/verification/${user.id}"><b>Identity: ${escapeHtml(status.replace(/_/g, ' '))}</b>
  <input name="reason" aria-label="Reason" placeholder="Reason">${Object.keys(identity)
    .map((name) => `<button value="${name}">${name}</button>`)
    .join(' ')}</form></article></li>`;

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
