import { randomBytes } from 'node:crypto';
import { escapeHtml } from '@app/ui/services/text/escape-html';
import type { Call } from '../../core/call';
import { contentPolicy } from '../../core/content-policy';
import { routes } from '../../core/feature';
import { text } from '../../core/fields';
import { sessionAccount } from './onboarding-sessions';
import { type ProviderPerson, accountOf, changeAccount, dueOf, judgeNumber, keepPerson, pathOf, peopleOf } from './provider-accounts';

import { providerScript } from './provider-pages';

const DOCUMENT = 'verification.document';

interface Asked {
  /** "company.address.line1" */
  key: string;
  /** Where whoever it belongs to has it: "address.line1". */
  field: string;
  /** Nothing for a company. */
  person?: ProviderPerson;
}

/** What the account still lacks, in its order. */
function askedOf(call: Call, token: string): Asked[] {
  const people = peopleOf(call, token);
  return dueOf(call, accountOf(call, token)).map((key) => {
    const person = people.find((each) => key.startsWith(`${pathOf(each)}.`));
    return { key, person, field: key.slice((person ? pathOf(person) : 'company').length + 1) };
  });
}

/** Documents are looked at and let go, and of a number nothing stays but what it leads to. */
function judgedBy({ asked }: { asked: readonly string[] }, field: string, value: string): object | undefined {
  if (field === DOCUMENT) return { asked: asked.filter((each) => each !== DOCUMENT) };
  return field === 'id_number' ? { id_number_provided: true, ...judgeNumber(value) } : undefined;
}

function changedBy(holder: { address: object | null }, field: string, value: string): object {
  const [name = '', part] = field.split('.');
  return { [name]: part ? { ...holder.address, [part]: value } : value };
}

function take(call: Call, token: string, { field, person }: Asked, value: string): void {
  if (person) {
    // An earlier field may have changed them.
    const now = peopleOf(call, token).find(({ id }) => id === person.id)!;
    keepPerson(call, now, judgedBy(now, field, value) ?? changedBy(now, field, value));
    return;
  }
  const account = accountOf(call, token);
  const company = { name: null, tax_id: null, phone: null, address: null, ...account.company };
  const judged = field === 'tax_id' && judgeNumber(value);
  changeAccount(
    call,
    token,
    judgedBy(account, field, value) ?? { company: { ...company, ...changedBy(company, field, value) }, ...judged },
  );
}

export const onboardingPages = routes((api) => {
  const path = '/dev/payments/onboarding';
  api.get(path, { open: true }, (call) => providerScript(call, 'onboarding'));

  api.get(`${path}/:secret`, { open: true }, (call) => {
    const nonce = randomBytes(16).toString('base64');
    call.answerHeaders['content-type'] = 'text/html; charset=utf-8';
    call.answerHeaders['content-security-policy'] = contentPolicy(nonce, true);
    return page(askedOf(call, sessionAccount(call, call.asked.params['secret']!)), nonce);
  });

  api.post(`${path}/:secret`, { open: true }, (call) => {
    const token = sessionAccount(call, call.asked.params['secret']!);
    const asked = askedOf(call, token);
    const given = call.body(Object.fromEntries(asked.map(({ key }) => [key, text(200)])));
    for (const each of asked) take(call, token, each, given[each.key]!);
  });
});

const LABELS: Record<string, string> = {
  name: 'Legal name',
  tax_id: 'Employer Identification Number',
  phone: 'Phone number',
  first_name: 'First name',
  last_name: 'Last name',
  dob: 'Date of birth',
  id_number: 'Social Security Number',
  document: 'Document',
  line1: 'Street',
  city: 'City',
  state: 'State',
  postal_code: 'ZIP code',
  country: 'Country',
};
const TYPES: Record<string, string> = { document: 'file', dob: 'date', phone: 'tel' };

function fieldOf({ key, person }: Asked): string {
  const name = person ? `${person.first_name} ${person.last_name}` : 'company';
  const last = key.split('.').at(-1)!;
  return `<label>${escapeHtml(`${LABELS[last] ?? last}, ${name}`)}<input name="${escapeHtml(key)}" type="${TYPES[last] ?? 'text'}" required></label>`;
}

const page = (asked: readonly Asked[], nonce: string): string => `<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8">
    <title>Details for the payment provider</title>
    <meta name="viewport" content="width=device-width, initial-scale=1">
    <style>
      body { margin: 0; overflow-wrap: anywhere; color: var(--colorText); font: 15px/1.5 'Inter Variable', Inter, system-ui, sans-serif; }
      form { display: grid; gap: 16px; padding: 4px; }
      label { display: grid; gap: 4px; font-weight: 560; }
      input { box-sizing: border-box; width: 100%; padding: 10px 12px; border: 1px solid #829ab1; border-radius: var(--formBorderRadius); font: inherit; }
      p { margin: 0; }
      button { justify-self: end; padding: 10px 20px; border: 0; border-radius: var(--buttonBorderRadius); background: var(--buttonPrimaryColorBackground); color: var(--buttonPrimaryColorText); font: inherit; font-weight: 600; cursor: pointer; }
    </style>
  </head>
  <body>
    <form>
      <p>${asked.length ? 'In place of the payment provider: these details are still missing.' : 'Nothing is missing.'}</p>
      ${asked.map(fieldOf).join('')}
      <p role="alert"></p>
      <button>${asked.length ? 'Submit' : 'Done'}</button>
    </form>
    <script type="module" nonce="${nonce}">
      for (const [name, value] of new URLSearchParams(location.hash.slice(1))) document.body.style.setProperty('--' + name, value);
      const form = document.querySelector('form');
      form.onsubmit = async (event) => {
        event.preventDefault();
        // Files stay here: that there is one is enough.
        const entries = [...new FormData(form)].map(([name, value]) => [name, value.name ?? value]);
        const headers = { 'content-type': 'application/json' };
        const answer = await fetch(location.pathname, { method: 'POST', headers, body: JSON.stringify(Object.fromEntries(entries)) });
        if (answer.ok) parent.postMessage('exit', '*');
        else document.querySelector('[role=alert]').textContent = (await answer.json()).message;
      };
    </script>
  </body>
</html>`;
