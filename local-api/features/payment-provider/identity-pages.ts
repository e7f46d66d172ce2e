/*
 * Serves a small page that stands in for the provider's identity check, and takes what is sent
 * from it. The secret in the path finds the session, whose type decides which fields are shown.
 * The page's script posts the chosen answer and the filled fields back to the same path, and tells
 * the window around it once that has worked.
 */
import { randomBytes } from 'node:crypto';
import { type SessionStep, VerificationStep } from '@app/features/verification/api/verification-step';
import { escapeHtml } from '@app/ui/services/text/escape-html';
import { contentPolicy } from '../../core/content-policy';
import { routes } from '../../core/feature';
import { choice, recordOf, text } from '../../core/fields';
import { IDENTITY_ANSWERS, type IdentityAnswer, answerIdentity, openedIdentity } from './identity-sessions';

const path = '/dev/payments/identity';

/** The window in which somebody proves who they are. `sdk.ts` puts it over the page. */
export const identityPages = routes((api) => {
  api.get(`${path}/:secret`, { open: true }, (call) => {
    // Drawn anew for each page. The policy in the header and the script tag must carry the same
    // value, or a browser that enforces the policy will not run the inline script.
    const nonce = randomBytes(16).toString('base64');
    call.answerHeaders['content-type'] = 'text/html; charset=utf-8';
    call.answerHeaders['content-security-policy'] = contentPolicy(nonce, true);
    return page(openedIdentity(call, call.asked.params['secret']!).type, nonce);
  });

  api.post(`${path}/:secret`, { open: true }, (call) => {
    // The session is looked up again by its secret, since the page may have been open for a while.
    const session = openedIdentity(call, call.asked.params['secret']!);
    // The answer must be a key of IDENTITY_ANSWERS. A photo arrives as text in a data URL, which
    // is why a field may hold up to 400,000 characters.
    const { answer, given } = call.body({
      answer: choice(Object.keys(IDENTITY_ANSWERS) as IdentityAnswer[]),
      given: recordOf(text(400_000, 0)),
    });
    answerIdentity(call, session, answer, given);
  });
});

/**
 * The names of the inputs become the keys of given. The pattern has two backslashes because a
 * template literal would turn a single one before d into a plain d.
 */
const FIELDS: Record<SessionStep, string> = {
  [VerificationStep.Document]:
    '<label>Photo of the document<input type="file" name="photo" accept="image/*" capture="environment"></label>',
  [VerificationStep.Address]: `<label>Full name<input name="name" autocomplete="name"></label>
    <label>Date of birth<input type="date" name="birthday"></label><label>Address<input name="address" autocomplete="street-address"></label>`,
  [VerificationStep.IdNumber]: `<label>Full name<input name="name" autocomplete="name"></label>
    <label>Last 4 digits of the Social Security Number<input name="last4" inputmode="numeric" maxlength="4" pattern="\\d{4}"></label>`,
};

/**
 * The value is the key that the route accepts, the name is what people read. It takes one pair, so
 * it can be mapped over Object.entries.
 */
const button = ([value, name]: [string, string]): string => `<button value="${value}">${escapeHtml(name)}</button>`;

/**
 * The pressed button is the answer, read from the event's submitter. Empty fields are not sent: a
 * file input without a file yields size 0, and an empty text is dropped as well. Pictures are
 * drawn again as JPEG with the longer side at most 800 pixels: 1600 by 1200 is scaled by 0.5 to
 * 800 by 600, while 400 by 300 keeps its size because the scale never exceeds 1. The surrounding
 * window hears of the answer after the server took it; otherwise the server's message appears in
 * the alert and the form stays open.
 */
const page = (type: SessionStep, nonce: string): string => `<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8">
    <title>Identity check</title>
    <meta name="viewport" content="width=device-width, initial-scale=1">
    <style>
      body { margin: 0; color: #102a43; font: 15px/1.5 'Inter Variable', Inter, system-ui, sans-serif; }
      form { display: grid; gap: 16px; padding: 4px; }
      label { display: grid; gap: 4px; font-weight: 560; }
      input { box-sizing: border-box; width: 100%; padding: 10px 12px; border: 1px solid #829ab1; border-radius: 8px; font: inherit; }
      p { margin: 0; }
      fieldset { display: flex; flex-wrap: wrap; gap: 8px; margin: 0; padding: 0; border: 0; }
      legend { padding: 0 0 8px; font-weight: 560; }
      button { padding: 10px 16px; border: 1px solid #829ab1; border-radius: 8px; background: #fff; color: inherit; font: inherit; font-weight: 600; cursor: pointer; }
      button:first-of-type { border-color: #2d782d; background: #2d782d; color: #fff; }
    </style>
  </head>
  <body>
    <form>
      <p>In place of the payment provider. Fields may stay empty here.</p>
      ${FIELDS[type]}
      <fieldset><legend>What comes of it?</legend>${Object.entries(IDENTITY_ANSWERS).map(button).join('')}</fieldset>
      <p role="alert"></p>
    </form>
    <script type="module" nonce="${nonce}">
      // Large enough to be read by staff, and no larger.
      const draw = async (file) => {
        const picture = await createImageBitmap(file);
        const scale = Math.min(1, 800 / Math.max(picture.width, picture.height));
        const canvas = Object.assign(document.createElement('canvas'), { width: picture.width * scale, height: picture.height * scale });
        canvas.getContext('2d').drawImage(picture, 0, 0, canvas.width, canvas.height);
        return canvas.toDataURL('image/jpeg', 0.7);
      };
      const form = document.querySelector('form');
      const alert = document.querySelector('[role=alert]');
      form.onsubmit = async (event) => {
        event.preventDefault();
        const answer = event.submitter.value;
        try {
          const given = {};
          for (const [name, value] of new FormData(form)) if (value.size ?? value) given[name] = value.size ? await draw(value) : value;
          const headers = { 'content-type': 'application/json' };
          const told = await fetch(location.pathname, { method: 'POST', headers, body: JSON.stringify({ answer, given }) });
          if (told.ok) parent.postMessage({ identity: answer }, '*');
          else alert.textContent = (await told.json()).message;
        } catch {
          alert.textContent = 'This could not be sent. Is it a picture?';
        }
      };
    </script>
  </body>
</html>`;
