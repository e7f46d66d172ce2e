import { basicHeaders } from '@app/core/auth/basic-headers';
import type { ApiConfig } from '@app/core/config/api-config';
import { ApiConfigCache } from '@app/core/config/api-config-cache';
import { apiHost } from '@app/core/config/api-host';
import { fetchConfig } from '@app/core/config/load-api-config';
import type { EarlyUser } from '@app/core/early-page';
import { PATIENCE } from '@app/core/http/patience';
import { showStartFailure } from '@app/shell/start/start-failure';
import { drawSignIn, showBrand } from './sign-in';

/** Stands in the head of the application's page, and so runs before any of its files has come. The application takes over what is begun here. */
async function begin(): Promise<void> {
  const token = localStorage.getItem('access_token')?.replace(/^"(.*)"$/, '$1');
  const { pathname, search } = location;
  window.early = { config: keep(fetchConfig()) };
  const isSigningIn = !token && /^\/(login)?$/.test(pathname) && !new URLSearchParams(search).has('access_token');
  // Until the page is read; nobody sees "Loading" in between.
  if (isSigningIn) document.documentElement.classList.add('signs-in');

  const stored = await ApiConfigCache.getApiConfig().catch(() => null);
  if (token && stored && pathname !== '/logout') window.early.user = askUser(token, stored);
  if (isSigningIn) {
    document.addEventListener('readystatechange', () => drawSignIn(stored), { once: true });
    const { data } = await (await window.early.config).clone().json();
    showBrand(data);
  }
}

function askUser(token: string, { app_version }: ApiConfig): EarlyUser {
  const url = `${apiHost()}/auth/user`;
  const headers = basicHeaders(app_version, token);
  return { url, token, answer: keep(fetch(url, { headers, credentials: 'include', signal: AbortSignal.timeout(PATIENCE.start) })) };
}

/** Read whole at once: on a slow line the application comes when the host's time to answer is long over. Whoever takes it says what has failed. */
function keep(asked: Promise<Response>): Promise<Response> {
  const answer = asked.then(async (response) => new Response(await response.text(), response));
  answer.catch(() => undefined);
  return answer;
}

addEventListener(
  'error',
  (event) => {
    // The application itself hasn't come. Scripts of others are no modules.
    if (!(event.target instanceof HTMLScriptElement) || event.target.type !== 'module') return;
    Object.assign(window, { $localize: String.raw });
    showStartFailure(event);
  },
  true,
);

// Only the name of such a page tells where the API host is; the phone apps know it by themselves.
if (!window.mobile && apiHost() !== location.origin) begin().catch(() => undefined);
