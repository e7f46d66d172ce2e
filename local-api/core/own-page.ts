/*
 * Puts together a whole HTML document and, on the way, sets the headers of the answer on the
 * `call` that it was given. Content type, caching and content policy are therefore settled once
 * the markup is returned. One nonce ties the two halves together: the policy names it and the
 * script element carries it, so both must come from the same run.
 */
import { randomBytes } from 'node:crypto';
import { escapeHtml } from '@app/ui/services/text/escape-html';
import type { Call } from './call';
import { contentPolicy } from './content-policy';
import { readHost } from './host';

/** A page of the local API itself, for the people who work with it. */
export function ownPage(call: Call, { title, content, script = '' }: { title: string; content: string; script?: string }): string {
  // Made anew for each page: 16 random bytes, 24 characters in base64.
  const nonce = randomBytes(16).toString('base64');
  call.answerHeaders['content-type'] = 'text/html; charset=utf-8';
  call.answerHeaders['cache-control'] = 'no-store';
  call.answerHeaders['content-security-policy'] = contentPolicy(nonce);
  // Only `title` is escaped here. `content` and `script` go in as they are, so callers must escape
  // whatever they put into them.
  return `<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8">
    <title>${escapeHtml(title)}</title>
    <meta name="viewport" content="width=device-width, initial-scale=1">
    <link rel="icon" href="/favicon.ico">
    <style>${STYLE}</style>
  </head>
  <body>
    <main>
      <img src="/brand/${readHost(call.asked.host).organization}/logo.svg" alt="" height="32">
      <h1>${escapeHtml(title)}</h1>
      ${content}
    </main>
    <script type="module" nonce="${nonce}">${script}</script>
  </body>
</html>`;
}

/**
 * Read only when a page is made, so it may stand below the function. Some lengths depend on each
 * other: the 72px before `details` are the button's padding, first column and gap, 16 + 40 + 16,
 * which lines its text up with the button's second column.
 */
const STYLE = `
  body { margin: 0; background: #f0f4f8; color: #334e68; font: 15px/1.5 'Inter Variable', Inter, system-ui, sans-serif; }
  main { box-sizing: border-box; max-width: 640px; margin: 0 auto; padding: 48px 16px; }
  h1 { margin: 32px 0 16px; color: #102a43; font-size: 24px; line-height: 1.3; }
  h2 { margin: 0; color: #102a43; font-size: 15px; }
  p { margin: -12px 0 24px; color: #486581; }
  small { color: #486581; font-size: 13px; }
  ul { margin: 0; padding: 0; border-radius: 8px; background: #fff; box-shadow: 0 1px 3px rgb(16 42 67 / 0.12); list-style: none; overflow: hidden; }
  li + li { border-top: 1px solid #dae2ec; }
  article { padding: 16px; overflow-wrap: anywhere; white-space: pre-line; }
  a { color: #2d782d; }
  button {
    display: grid; grid-template-columns: 40px 1fr auto; gap: 0 16px; align-items: center; width: 100%; padding: 12px 16px;
    border: 0; background: none; color: inherit; font: inherit; text-align: start; cursor: pointer;
  }
  details { padding: 0 16px 12px 72px; font-size: 13px; }
  summary { cursor: pointer; }
  button:hover { background: #f7f9fc; }
  button:focus-visible { outline: 2px solid #326198; outline-offset: -2px; }
  button:disabled { opacity: 0.5; }
  button > b { grid-row: span 2; display: grid; place-items: center; height: 40px; border-radius: 50%; background: #dbf1db; color: #245c24; }
  button > em { grid-area: 1 / 3 / span 2; color: #486581; font-size: 13px; font-style: normal; }
`;
