/*
 * Gives a browser window the objects that the app otherwise finds in its native shell:
 * window.phoneShell, window.phoneControls and, on Android, window.AndroidBridge. Settings kept in
 * localStorage decide the platform, the device and which plugins are left out. Events run through
 * one map of handlers: the app subscribes through the shell, and the controls, push registration
 * and focus changes emit into it. What a browser can't do is posted as a log entry to the parent
 * window, while sign-ins and payments are answered by addresses under "/dev".
 */
import type { MobileStripeOptions, NativePlugins } from '@app/core/mobile/native-plugins';
import type { PhoneShell, ShellPushEvents } from '@app/shell/mobile/phone-shell';

/** What "/dev/phone" lets one choose. */
export interface PhoneSettings {
  platform: string;
  uuid: string;
  osVersion: string;
  buildVersion: string;
  versionOfUpdate: string;
  /** Plugins that this version of the app doesn't have. */
  missing: string[];
}

/** What "/dev/phone" can do to the app. */
export interface PhoneControls {
  hide(): void;
  resume(): void;
  notify(event: 'received' | 'tapped', data: Record<string, string>): void;
  openLink(params: Record<string, string>): void;
}

type Handler = (data: never) => void;

declare global {
  interface Window {
    phoneControls?: PhoneControls;
  }
}

const KEY = 'phone';

/** As they were chosen last. */
export function readSettings(): PhoneSettings {
  const stored: Partial<PhoneSettings> = JSON.parse(localStorage.getItem(KEY) ?? '{}');
  const versions = { osVersion: '18.0', buildVersion: '43.0', versionOfUpdate: '1.0.0' };
  // The stored values are spread last, so they win over the defaults, and a field missing from an
  // older entry still gets its default.
  const settings = { platform: 'ios', uuid: crypto.randomUUID(), ...versions, missing: [], ...stored };
  // Without this the random uuid would differ on the next read, and the same browser would look
  // like a new device.
  if (!stored.uuid) saveSettings(settings);
  return settings;
}

export const saveSettings = (settings: PhoneSettings): void => localStorage.setItem(KEY, JSON.stringify(settings));

/** Stands in for the native shell of the phone apps, with what a browser has. */
export function installShell(settings: PhoneSettings): void {
  const openTab = window.open.bind(window);
  const { platform, missing } = settings;
  // The prefix keeps the app's preferences apart from the settings, which lie in the same
  // localStorage under the bare key: "mobileAppConfig" becomes "phone:mobileAppConfig".
  const preference = (key: string) => `phone:${key}`;

  /** The list at "/dev/phone" shows it. */
  const log = (asked: string, ...data: unknown[]) => {
    const text = data.map((each) => (typeof each === 'string' ? each : (JSON.stringify(each) ?? ''))).join(', ');
    // The target origin means that a parent from elsewhere doesn't receive the entry. Without a
    // frame, window.parent is this window itself.
    window.parent.postMessage({ asked, data: text.slice(0, 500) }, location.origin);
  };

  const handlers = new Map<string, Handler[]>();
  // Puts a new array in place of the old one, so a handler that subscribes during an emit doesn't
  // join the round that is running. The same handler added twice is called twice.
  const listen = (event: string, handler: Handler) => void handlers.set(event, [...(handlers.get(event) ?? []), handler]);
  // Nothing is queued: an event without a handler at that moment is lost.
  const emit = (event: string, data?: unknown) => handlers.get(event)?.forEach((handler) => handler(data as never));

  /** The position of the chosen label; -1 for "Cancel". */
  const choose = (labels: string[]) =>
    new Promise<number>((resolve) => {
      const sheet = document.createElement('dialog');
      sheet.style.cssText = `inset: auto 8px 8px; width: auto; max-width: none; padding: 0; border: 0; border-radius: 14px; background: #fff;
        font: 16px/1.4 system-ui, sans-serif; box-shadow: 0 8px 32px rgb(0 0 0 / 0.3)`;
      [...labels, 'Cancel'].forEach((label, index) => {
        const button = document.createElement('button');
        button.textContent = label;
        button.style.cssText = `display: block; width: 100%; padding: 14px; border: 0; border-top: ${index ? 1 : 0}px solid #dde;
          background: none; color: #06c; font: inherit; font-weight: ${index === labels.length ? 600 : 400}`;
        button.onclick = () => {
          sheet.returnValue = String(index);
          sheet.close();
        };
        sheet.append(button);
      });
      sheet.onclose = () => {
        // "Cancel" has the index labels.length. With two labels it sets "2"; closing with Escape
        // leaves returnValue empty and falls back to 2 as well, so both give -1. The first label
        // gives "0", which is a non-empty string and therefore isn't mistaken for a missing
        // answer.
        const index = Number(sheet.returnValue || labels.length);
        sheet.remove();
        resolve(index === labels.length ? -1 : index);
      };
      // showModal throws for a dialog that isn't in the document, so it has to be appended first.
      document.body.append(sheet);
      sheet.showModal();
    });

  const pickFile = (accept: string) =>
    new Promise<File | undefined>((resolve) => {
      const input = document.createElement('input');
      Object.assign(input, { type: 'file', accept, onchange: () => resolve(input.files?.[0]), oncancel: () => resolve(undefined) });
      input.click();
    });

  const readAsBase64 = (file: File) =>
    new Promise<string>((resolve) => {
      const reader = new FileReader();
      // The reader gives "data:image/png;base64,AAAA"; the part after the comma is the bare base64
      // text.
      reader.onload = () => resolve(String(reader.result).split(',')[1]!);
      reader.readAsDataURL(file);
    });

  const vouchFor = async (provider: string) => {
    const email = prompt(`Sign in to ${provider} with which e-mail address?`);
    // prompt gives null when it is cancelled and an empty string when nothing is typed. Both
    // reject the plugin's promise before a request is sent.
    if (!email) throw new Error('Cancelled');
    const body = JSON.stringify({ email });
    const answer = await fetch(`/dev/social/${provider}`, { method: 'POST', headers: { 'content-type': 'application/json' }, body });
    return { email, token: (await answer.json()).token as string };
  };

  const askProvider = async (path: string, sent: object) => {
    const body = JSON.stringify(sent);
    const answer = await fetch(`/dev/payments/${path}`, { method: 'POST', headers: { 'content-type': 'application/json' }, body });
    // Brings success and failure into the one shape that the callers take apart: the answer
    // without its message, or an error that holds just the message.
    const { message, ...told } = await answer.json();
    return answer.ok ? told : { error: { message } };
  };

  /** The bank's question, in the shell. */
  const confirmPayment = async ({ stripe_pk, clientSecret }: MobileStripeOptions) => {
    // The first round leaves is_approved undefined, and JSON.stringify drops such a key, so the
    // server sees a request without an answer. A second round with true or false follows only if
    // the intent comes back as "requires_action".
    const send = (answer?: boolean) => askProvider('confirm', { key: stripe_pk, client_secret: clientSecret, is_approved: answer });
    const first = await send();
    if (first.intent?.status !== 'requires_action') return first;
    const index = await choose(['Approve the card', 'Refuse']);
    // Index 0 approves and 1 refuses, and both are sent. A closed sheet gives -1 and ends here
    // with an error, without a second request.
    return index < 0 ? { error: { message: 'The question of your bank was closed without an answer.' } } : send(index === 0);
  };

  const plugins: NativePlugins = {
    SignInWithApple: {
      authorize: async () => {
        const { email, token } = await vouchFor('apple-id');
        return { response: { email, authorizationCode: token, user: email } };
      },
    },
    FacebookLogin: { login: async () => ({ accessToken: await vouchFor('facebook') }), logout: async () => undefined },
    GoogleAuth: {
      signIn: async () => {
        const { token } = await vouchFor('google');
        return { authentication: { accessToken: token }, serverAuthCode: token };
      },
      signOut: async () => undefined,
    },
    ActionSheets: { show: async ({ actions }) => ({ actionIndex: await choose(actions) }) },
    FirebaseAnalytics: {
      event: (category, parameters) => log(`Analytics: ${category}`, parameters),
      error: (name, error) => log(`Analytics: ${name}`, String(error)),
    },
    DynamicLinks: { listen: (onOpen) => listen('link', onOpen) },
    MediaPicker: {
      takePicture: async (options) => {
        log('Take a picture', options);
        const file = await pickFile('image/*');
        return file ? { base64String: await readAsBase64(file) } : {};
      },
      takeVideo: async (options) => {
        log('Take a video', options);
        const file = await pickFile('video/*');
        return file ? { webPath: URL.createObjectURL(file) } : {};
      },
    },
    PdfPreview: { canPreview: async () => true, open: async (options) => log('Show a PDF', options) },
    Share: { shareText: async (text) => log('Share', text) },
    RateUs: { callRateUs: async () => log('Ask for a rating') },
    FileTransfer: {},
    ScreenOrientation: {},
    MobileStripe: {
      confirmCardSetup: async (options) => {
        const { error, intent } = await confirmPayment(options);
        return error ? { error } : { setupIntent: intent };
      },
      confirmCardPayment: async (options) => {
        const { error, intent } = await confirmPayment(options);
        return error ? { error } : { paymentIntent: intent };
      },
      collectBankAccountForSetup: async ({ stripe_pk, clientSecret }) => {
        const banks: { bank: string; last4: string }[] = await (await fetch('/dev/payments/banks')).json();
        const index = await choose(banks.map(({ bank, last4 }) => `${bank} •••• ${last4}`));
        if (index < 0) return { error: { message: 'No bank account was chosen.' } };
        // The bank's name serves as a label in the sheet and is taken out here; the remaining
        // fields of the chosen bank go into the request.
        const { bank: _, ...chosen } = banks[index]!;
        const { error, intent } = await askProvider('banks', { key: stripe_pk, client_secret: clientSecret, ...chosen, is_instant: true });
        return error ? { error } : { setupIntent: intent };
      },
    },
    Storage: {},
  };

  const preferences: PhoneShell['preferences'] = {
    get: async (key) => localStorage.getItem(preference(key)),
    set: async (key, value) => localStorage.setItem(preference(key), value),
    remove: async (key) => localStorage.removeItem(preference(key)),
  };

  const push: PhoneShell['push'] = {
    requestPermission: async () => true,
    // Emits during the call itself, so a handler for "registered" has to be added before register
    // is called, or the token is missed.
    register: async () => emit('registered', { value: `token of ${settings.uuid}` } satisfies ShellPushEvents['registered']),
    listen: async (event, handler) => listen(event, handler),
    // Drops the handlers of these four events from the shared map, including those added through
    // "on". Handlers for links, hiding, resuming and focus stay.
    removeListeners: async () => ['registered', 'failed', 'received', 'tapped'].forEach((event) => handlers.delete(event)),
  };

  const openAddress = async (address: string) => {
    log('Open', address);
    // Its own addresses come back to the app.
    const [, own] = /^(?:keystead|dormly):\/\/(.*)/.exec(address) ?? [];
    if (own !== undefined) location.hash = `#!/${own}`;
  };

  const tell = (message: string) => (data: unknown) => log(message, data);
  if (platform === 'android') {
    window.AndroidBridge = {
      interceptResponseStatus: tell('Status of an answer'),
      handleUserData: tell('User data'),
      handleInitError: () => log('The start has failed'),
    };
  }

  // A missing plugin has no key here at all, rather than an empty object. "Older action sheet" in
  // the same list is no plugin name; it switches off actionSheet below.
  window.phoneShell = {
    platform,
    plugins: Object.fromEntries(Object.entries(plugins).filter(([name]) => !missing.includes(name))),
    preferences,
    push,
    browser: {
      open: async (address) => {
        log('Open in the browser', address);
        openTab(address, '_blank', 'noopener');
      },
      close: async () => log('Close the browser'),
    },
    addresses: { canOpen: async (address) => /^(mailto|tel):/.test(address), open: openAddress },
    geolocation: { getCurrentPosition: () => new Promise((resolve, reject) => navigator.geolocation.getCurrentPosition(resolve, reject)) },
    actionSheet: missing.includes('Older action sheet')
      ? undefined
      : {
          show: async ({ buttonLabels }) => {
            const index = await choose(buttonLabels);
            // This sheet counts from 1 and reports a cancel as one past the last label: of three
            // labels the first gives 1 and a cancel gives 4. The ActionSheets plugin passes on the
            // index from 0, and -1.
            return index < 0 ? buttonLabels.length + 1 : index + 1;
          },
        },
    messageHandlers:
      platform === 'ios'
        ? {
            serverSuccessHandler: tell('Status of an answer'),
            serverErrorHandler: tell('An answer has failed'),
            handleUserData: tell('User data'),
          }
        : undefined,
    on: (event, handler) => listen(event, handler),
  };

  const { uuid, osVersion, buildVersion, versionOfUpdate } = settings;
  const deviceInfo = { platform, uuid, manufacturer: 'Nobody', model: 'A browser', osVersion };
  // The promise can be ignored because the async function writes to localStorage before it
  // returns, so the entry exists when installShell ends.
  void preferences.set('mobileAppConfig', JSON.stringify({ deviceInfo, buildVersion, versionOfUpdate }));

  let isHidden = false;
  window.phoneControls = {
    hide() {
      isHidden = true;
      emit('hide');
    },
    resume() {
      isHidden = false;
      emit('resume');
    },
    // Has to be called as a method of phoneControls, since it reaches resume through "this". For a
    // hidden app, "resume" is emitted before "tapped".
    notify(event, data) {
      // A tap brings the app back.
      if (event === 'tapped' && isHidden) this.resume();
      emit(event, { title: 'Keystead', data } satisfies ShellPushEvents['received']);
    },
    openLink: (params) => emit('link', params),
  };
  // focusin bubbles up to the document, which focus doesn't, so one listener is enough for the
  // whole page.
  document.addEventListener('focusin', () => emit('focus'));
}
