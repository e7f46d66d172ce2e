import type { CaptchaAction } from '@app/features/auth/captcha/api/captcha-action';
import type { Call } from '../../core/call';
import { routes, table } from '../../core/feature';
import { choice, optional, text } from '../../core/fields';
import { readToken, writeToken } from '../../core/session';
import type { Row } from '../../core/store';
import { configuration } from '../configuration/configuration.part';
import { wrongFields } from './field-errors';

interface CaptchaSwitch extends Row {
  /** "refuse" takes everybody for a robot. */
  mode: 'off' | 'on' | 'refuse';
}

const switches = table<CaptchaSwitch>('captcha_switch');

const modeOf = ({ store }: Call): CaptchaSwitch['mode'] => store.all(switches).at(-1)?.mode ?? 'off';

export const isProtected = (call: Call): boolean => modeOf(call) !== 'off';

export const captchaConfiguration = configuration((call) => {
  const recaptcha = { enabled: isProtected(call), key: 'local', sdk_url: `${call.origin}/captcha` };
  return { recaptcha };
});

/** Lets protected requests pass that carry a token for what they do, as long as protection is on. */
export function demandHuman(call: Call, action: CaptchaAction): void {
  const proof = { 'g-recaptcha-event': optional(text(50)), 'g-recaptcha-response': optional(text(5000, 0)) };
  const { 'g-recaptcha-event': event, 'g-recaptcha-response': token = '' } = call.body(proof);
  const mode = modeOf(call);
  if (mode === 'off') return;
  const isHuman = event === action && readToken(token, call.data.secret, call.time)?.scopes.includes(action);
  if (!isHuman || mode === 'refuse') throw wrongFields({ 'g-recaptcha-response': 'This request looks like that of a robot.' });
}

/** The calls of the vendor's script. It never asks the visitor anything either. */
const SCRIPT = `(() => {
  const source = document.currentScript.src;
  const execute = async (key, { action }) => {
    const answer = await fetch(source, { method: 'POST', headers: { 'content-type': 'application/json' }, body: JSON.stringify({ action }) });
    return (await answer.json()).token;
  };
  window.grecaptcha = { ready: (done) => done(), execute };
})();
`;

export const captchaRoutes = routes((api) => {
  // Public pages need both, and may not ask below "/dev".
  api.get('/captcha', { open: true }, (call) => {
    void call.query['render'];
    call.answerHeaders['content-type'] = 'text/javascript; charset=utf-8';
    return SCRIPT;
  });

  api.post('/captcha', { open: true }, (call) => {
    void call.query['render'];
    const { action } = call.body({ action: text(50) });
    return { token: writeToken({ sub: 'visitor', exp: Math.floor(call.time / 1000) + 120, scopes: [action] }, call.data.secret) };
  });

  /** {mode}: "on" asks for a proof that no robot signs in or up, "refuse" accepts none, "off" is how a store begins. */
  api.patch('/dev/captcha', { open: true }, (call) => void call.store.add(switches, call.body({ mode: choice(['off', 'on', 'refuse']) })));
});
