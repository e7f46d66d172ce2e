/*
 * Shows the orders placed with the bureaus and lets a person or a test move them along by hand.
 * One GET route lists them in reverse of the store's order, as a page or as plain data, and three
 * POST routes bring a part, end an order or identify its subject. Page and data share one reduced
 * view of an order. Each button on the page carries the path and JSON body of its POST, which the
 * inline script sends before it reloads the list.
 */
import { ScreeningStatus } from '@app/features/screening/api/screening-request';
import { escapeHtml } from '@app/ui/services/text/escape-html';
import type { Call } from '../../core/call';
import { notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import { choice, text } from '../../core/fields';
import { ownPage } from '../../core/own-page';
import { type BureauOrder, bureauOrders, deliver, endOrder, identify, tell } from './bureau-orders';
import { TEST_PEOPLE } from './findings';

/**
 * Both the buttons on the page and the body that the end route reads are built from this list, so
 * a status added here is offered and accepted together.
 */
const ENDS = [
  ScreeningStatus.Suspended,
  ScreeningStatus.IdRequired,
  ScreeningStatus.CanceledUnknown,
  ScreeningStatus.Error,
  ScreeningStatus.NotFound,
] as const;

const orderIn = (call: Call): BureauOrder => {
  const order = call.store.find(bureauOrders, call.id);
  if (!order) throw notFound();
  return order;
};

/**
 * The right answer is stored as a key, so its text is looked up among the choices: with right "3"
 * the answer is the text of the choice whose key is "3".
 */
const told = ({ id, reference, subject, last4, waiting, is_identified, ended, questions }: BureauOrder) => ({
  id,
  screening_id: reference,
  name: `${subject.first} ${subject.last}`,
  last4,
  waiting,
  is_identified,
  ended,
  questions: questions.map(({ text: question, choices, right }) => ({
    text: question,
    right,
    answer: choices.find(({ key }) => key === right)?.text,
  })),
});

/** The bureaus' desk: a page for people, JSON for tests. */
export const bureauPages = routes((api) => {
  api.get('/dev/screening', { open: true }, (call) => {
    // Reversing works in place, so it is done on a copy made by the spread.
    const orders = [...call.store.all(bureauOrders)].reverse().map(told);
    // A request without an accept header becomes the text "undefined" here and so gets the data,
    // not the page.
    if (!String(call.asked.headers['accept']).includes('text/html')) return orders;
    return ownPage(call, {
      title: 'Screening bureaus',
      script: SCRIPT,
      content: `<p>What has been ordered, with the right answers to the identity questions. Reports come by themselves as time passes.</p>
        ${orders.length ? `<ul>${orders.map(orderItem).join('')}</ul>` : '<small>Nothing has been ordered yet.</small>'}
        <h2>Social security numbers</h2>
        <ul>${Object.entries(TEST_PEOPLE)
          .map(([ssn, { what }]) => `<li><article><h2>${ssn.replace(/^(...)(..)/, '$1-$2-')}</h2><small>${what}</small></article></li>`)
          .join('')}</ul>`,
    });
  });

  /** Brings a part of the report now. */
  api.post('/dev/screening/:id/deliver', { open: true }, (call) => {
    const order = orderIn(call);
    const { part } = call.body({ part: text(20) });
    // The text sent is exchanged for the equal entry of the waiting list, which gives deliver a
    // value of that list's type. A part that isn't waiting ends as not found, and so does any part
    // before the subject is identified.
    const waiting = order.waiting.find((other) => other === part);
    if (!waiting || !order.is_identified) throw notFound();
    deliver(call, order, waiting);
  });

  api.post('/dev/screening/:id/end', { open: true }, (call) => endOrder(call, orderIn(call), call.body({ status: choice(ENDS) }).status));

  /** Somebody has called, and the bureau believes them. */
  api.post('/dev/screening/:id/identify', { open: true }, (call) => {
    const order = orderIn(call);
    // A repeated identification is refused before identify or tell runs.
    if (order.is_identified) throw notFound();
    identify(call, order);
    tell(call, { reference: order.reference, isIdentified: true });
  });
});

/**
 * The JSON is full of double quotes, which would close the attribute early if they weren't
 * escaped.
 */
const button = (id: number, action: string, body: object, label: string): string =>
  `<button name="/dev/screening/${id}/${action}" value="${escapeHtml(JSON.stringify(body))}">${label}</button>`;

function orderItem({ id, screening_id, name, last4, waiting, is_identified, ended, questions }: ReturnType<typeof told>): string {
  // The order of the tests matters: an ended order may still have parts waiting, and an
  // unidentified one with parts waiting has to read "asks who it is", not "searches".
  const state = ended ? `ended (${ScreeningStatus[ended]})` : !is_identified ? 'asks who it is' : waiting.length ? 'searches' : 'complete';
  const buttons = ended
    ? []
    : is_identified
      ? waiting.map((part) => button(id, 'deliver', { part }, `Deliver ${part.replace('-', ' ')}`))
      : [button(id, 'identify', {}, 'Identify by phone')];
  // Ending is offered before identification too, as long as something is waiting.
  const ends = waiting.length && !ended ? ENDS.map((status) => button(id, 'end', { status }, ScreeningStatus[status])) : [];
  return `<li><article><h2>${escapeHtml(name)}, •••-••-${last4}</h2><small>Request ${screening_id}: ${state}</small>${questions
    .map(({ text: question, answer }) => `<div>${escapeHtml(question)} <b>${escapeHtml(answer ?? '')}</b></div>`)
    .join('')}<div>${buttons.join(' ')}</div>${ends.length ? `<div><small>End it:</small> ${ends.join(' ')}</div>` : ''}</article></li>`;
}

const SCRIPT = `
  document.head.insertAdjacentHTML('beforeend', '<style>main button{display:inline-block;width:auto;margin:4px 0;padding:4px 12px;border:1px solid #bcccdc;border-radius:6px;background:#fff}main > h2{margin:24px 0 8px}</style>');
  for (const button of document.querySelectorAll('button')) button.onclick = async () => {
    await fetch(button.name, { method: 'POST', headers: { 'content-type': 'application/json' }, body: button.value });
    location.reload();
  };
`;
