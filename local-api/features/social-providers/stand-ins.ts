/** Asks for an address and gives the token that the API host will recognise, or nothing. */
const ask = (name: string): string => `
  const source = document.currentScript.src;
  const ask = async () => {
    const email = prompt('In place of ${name}: with which e-mail address?');
    if (!email) return undefined;
    const body = JSON.stringify({ email });
    const answer = await fetch(source, { method: 'POST', headers: { 'content-type': 'application/json' }, body });
    return (await answer.json()).token;
  };`;

/**
 * Wraps everything in a function of its own, so that `source` and `ask` don't become globals of
 * the page and several of the scripts can run side by side. `source` has to be read while the
 * script tag runs: `document.currentScript` is null in later callbacks.
 */
const script = (name: string, calls: string): string => `(() => {${ask(name)}${calls}})();\n`;

/**
 * The keys are also the providers that the routes accept. Each script ends an unanswered question
 * in its own shape, which the page has to handle: `error_callback` with a type, an answer without
 * `authResponse`, or a rejected promise.
 */
export const STAND_INS: Record<string, string> = {
  google: script(
    'Google',
    `
  const initTokenClient = ({ callback, error_callback }) => ({
    async requestAccessToken() {
      const access_token = await ask();
      if (access_token) callback({ access_token });
      else error_callback({ type: 'popup_closed' });
    },
  });
  const initCodeClient = ({ callback, error_callback }) => ({
    async requestCode() {
      const code = await ask();
      if (code) callback({ code });
      else error_callback({ type: 'popup_closed' });
    },
  });
  window.google = { accounts: { oauth2: { initCodeClient, initTokenClient } } };
`,
  ),
  facebook: script(
    'Facebook',
    `
  window.FB = {
    init() {},
    async login(done) {
      const accessToken = await ask();
      done(accessToken ? { authResponse: { accessToken } } : {});
    },
    logout: (done) => done({}),
  };
`,
  ),
  'apple-id': script(
    'Apple',
    `
  let state;
  const signIn = async () => {
    const code = await ask();
    if (!code) throw { error: 'popup_closed_by_user' };
    return { authorization: { code, id_token: code, state } };
  };
  window.AppleID = { auth: { init: (options) => void ({ state } = options), signIn } };
`,
  ),
};
