/*
 * Tests the bridge between page and phone with a shell whose native side is played. A helper
 * builds the shell from defaults and overrides, waits until the bridge is ready and returns the
 * stored values and a way to fire the shell's events. The tests use the bridge as the page would,
 * then check its answers or the calls that reached the shell. As the bridge replaces functions of
 * `window`, each test puts them back at its end.
 */
import { MediaPickerSource } from '@app/core/mobile/media-picker-source';
import type { NativePlugins } from '@app/core/mobile/native-plugins';
import { Company } from '@frontend/global/company/company';
import { PhoneBridge } from './phone-bridge';
import type { PhoneShell, ShellPushEvents } from './phone-shell';

/**
 * Taken before any bridge replaces them, so that the cleanup can restore the browser's own.
 */
const { open, close } = window;

/** A phone whose native side the test plays. */
async function start({ platform = 'ios', buildVersion = '43.0', ...more }: Partial<PhoneShell> & { buildVersion?: string } = {}) {
  // The bridge reads the device from this entry when it gets ready, so it has to be stored before
  // that.
  const stored = new Map<string, unknown>([
    ['mobileAppConfig', JSON.stringify({ deviceInfo: { platform, uuid: 'phone' }, buildVersion, versionOfUpdate: '7.1' })],
  ]);
  const listeners = new Map<string, () => void>();
  const shell = {
    platform,
    plugins: {},
    preferences: {
      get: async (key: string) => stored.get(key),
      set: async (key: string, value: string) => void stored.set(key, value),
      remove: async (key: string) => void stored.delete(key),
    },
    browser: { open: vi.fn(async () => undefined), close: vi.fn(async () => undefined) },
    addresses: { canOpen: async () => true, open: vi.fn(async () => undefined) },
    on: (event: string, handler: () => void) => void listeners.set(event, handler),
    ...more,
  } as unknown as PhoneShell;
  const mobile = new PhoneBridge(shell);
  onTestFinished(() => {
    // A running observer or a pending scan would otherwise reach into the next test.
    mobile.linkHandler.stopListening();
    Object.assign(window, { open, close });
    delete window.isForeground;
    document.body.replaceChildren();
  });
  // The device is read asynchronously, and the shell's events have handlers only after that.
  await mobile.onDeviceReady();
  return { mobile, shell, stored, tell: (event: string) => listeners.get(event)!() };
}

it('knows the phone, and whether its app can sign in to calendars', async () => {
  const versions = [];
  // One version below 43, the first that can, and one with three digits, which a comparison as
  // text would put below 43.
  for (const buildVersion of ['9.5', '43.0', '100.0']) {
    const { mobile } = await start({ platform: 'other', buildVersion });
    // The shell's unknown platform is expected as Android. The spread compares the device's own
    // properties, which are also what registration sends.
    expect({ ...mobile.device }).toMatchObject({ platform: 'android', uuid: 'phone', app_version: buildVersion, front_version: '7.1' });
    versions.push(mobile.isCalendarSignInAvailable());
  }
  expect(versions).toEqual([false, true, true]);
});

it('keeps values in the store of the shell, and reads nothing from what is damaged', async () => {
  const { mobile, stored } = await start();
  await mobile.storage.set('a', { b: 1 });
  // Undefined has no JSON text, so this takes the fallback in `set`.
  await mobile.storage.set('none', undefined);
  // A lone brace is no valid JSON, so reading it has to survive the parse error.
  stored.set('damaged', '{');
  expect(await Promise.all(['a', 'none', 'damaged', 'unknown'].map((key) => mobile.storage.get(key)))).toEqual([
    { b: 1 },
    null,
    null,
    null,
  ]);
});

describe('an action sheet', () => {
  const entries = [
    { key: 'edit', value: 'Edit' },
    { key: 'hidden', value: 'Hidden', displayed: () => false },
    { key: 'delete', value: 'Delete' },
  ];
  // The plugin counts from 0 and answers -1 when cancelled. The older sheet counts from 1 and
  // answers with the number after the last label.
  const plugin = (actionIndex: number) => ({ plugins: { ActionSheets: { show: vi.fn(async () => ({ actionIndex })) } } });
  const older = (number: number) => ({ actionSheet: { show: vi.fn(async () => number) } });

  it.each([
    ['of the plugin', plugin(1), 'delete'],
    ['of the plugin, cancelled', plugin(-1), undefined],
    ['of older apps', older(2), 'delete'],
    ['of older apps, cancelled', older(3), undefined],
    ['that is missing', {}, undefined],
  ])('%s answers with the key of the choice', async (_what, more, key) => {
    // Without the hidden entry "Delete" is second: index 1 of the plugin, number 2 of the older
    // sheet. Number 3 becomes index 2, beyond the end.
    expect(await (await start(more)).mobile.actionSheet.open(entries)).toBe(key);
  });

  it('is a list of the system where an Android phone has no other', async () => {
    const { mobile } = await start({ platform: 'android' });
    const chosen = vi.fn();
    await mobile.actionSheet.create([
      { text: 'Edit', click: () => undefined },
      { text: 'Delete', click: chosen },
    ]);
    const list = document.querySelector('select')!;
    // The options carry the positions of the entries as values, so this is the second one.
    list.value = '1';
    // Setting the value in code fires no event.
    list.dispatchEvent(new Event('change'));
    expect(chosen).toHaveBeenCalledOnce();
  });
});

it('makes files of pictures and videos, and nothing where none was taken', async () => {
  // One answer for each call in turn: two pictures, none, and an error as after a cancellation.
  const answers = [{ base64String: [btoa('a'), btoa('b')] }, {}, Promise.reject(new Error('cancelled'))];
  const takePicture = vi.fn(async () => answers.shift()!);
  const { mobile } = await start({ plugins: { MediaPicker: { takePicture } as unknown as NativePlugins['MediaPicker'] } });
  const photos = await mobile.mediaPicker.takePicture({ source: MediaPickerSource.Photos });
  expect(photos!.map(({ type, size, name }) => [type, size, /^[\w-]{36}\.jpeg$/.test(name)])).toEqual([
    ['image/jpeg', 1, true],
    ['image/jpeg', 1, true],
  ]);
  // The caller's source has replaced the default, and the other defaults have stayed.
  expect(takePicture).toHaveBeenCalledWith({ source: 'PHOTOS', quality: 85, direction: 'REAR', cropRatio: 0.72, fixAspectRatio: false });
  // The calls run one after the other, so the first gets the empty answer and the second the
  // error.
  expect([await mobile.mediaPicker.takePicture({}), await mobile.mediaPicker.takePicture({})]).toEqual([null, null]);
});

describe('links', () => {
  beforeEach(() => {
    const organization = { host: 'keystead.test', name: 'Keystead', short_name: 'Keystead', mobile: { deep_link: { name: 'ks' } } };
    // The link handler takes the host and the name of the app's own scheme from here at the moment
    // a link opens.
    window.company = new Company('keystead', { keystead: organization });
  });

  it.each([
    ['/leases', 'ks://leases'],
    ['#!/leases?a=1', 'ks://leases?a=1'],
    ['https://home.keystead.test/leases', 'ks://leases'],
    ['https://elsewhere.test/', undefined],
    ['//elsewhere.test/', undefined],
  ])('%s open as %s, and those of others in a browser', async (address, own) => {
    const { shell } = await start();
    // The calling script gets no window, whichever way the link goes.
    expect(window.open(address)).toBeNull();
    if (own) expect(shell.addresses.open).toHaveBeenCalledWith(own);
    else expect(shell.browser.open).toHaveBeenCalledWith(address);
  });

  it('that come later leave the app by its browser too, once for each click', async () => {
    const { shell } = await start();
    // The scan looks at the attribute as it is written, so only the first link starts with "http"
    // and gets marked.
    document.body.innerHTML = '<a href="https://elsewhere.test/">There</a><a href="/here">Here</a>';
    await vi.waitFor(() => expect(document.querySelectorAll('.js-mobile-link')).toHaveLength(1));
    // Another change starts another scan, which must not give the marked link a second click
    // handler.
    document.body.append(document.createElement('p'));
    // Longer than the 100 ms between a change and its scan.
    await new Promise((resolve) => setTimeout(resolve, 150));
    document.querySelector('a')!.click();
    expect(shell.browser.open).toHaveBeenCalledExactlyOnceWith('https://elsewhere.test/');
  });
});

it('counts as in front a moment after it has come back', async () => {
  const { tell } = await start();
  tell('hide');
  tell('resume');
  // Coming back only starts a timer of 20 ms, so the flag still has its value from `hide`.
  expect(window.isForeground).toBe(false);
  await vi.waitFor(() => expect(window.isForeground).toBe(true));
});

it('a new push channel loses none of its listeners to the removal of the old ones, and hears of its token', async () => {
  const listeners = new Map<string, (data: never) => void>();
  // Listening and removing both take a while here. A channel that did not wait for the removal
  // would see its new listeners cleared with the old ones.
  const later = () => new Promise<void>((resolve) => setTimeout(resolve, 5));
  const push: PhoneShell['push'] = {
    requestPermission: async () => true,
    // The token comes during registration itself, so the listener for it has to be in place
    // before.
    register: async () => listeners.get('registered')!({ value: 'token' } as never),
    listen: async (event, handler) => {
      await later();
      listeners.set(event, handler);
    },
    removeListeners: async () => {
      await later();
      listeners.clear();
    },
  };
  const { mobile } = await start({ push });
  const heard: unknown[] = [];
  const channel = mobile.pushNotificationFactory.create();
  channel.on('registration', (registration) => heard.push(registration));
  // The first listener of an event is expected to remain the only one, so this text must not turn
  // up.
  channel.on('registration', () => heard.push('twice'));
  channel.on('notification', (payload) => heard.push(payload));
  await vi.waitFor(() => expect(heard).toEqual([{ value: 'token' }]));
  const notification: ShellPushEvents['received'] = { title: 'News', data: { action: 'message' } };
  listeners.get('received')!(notification as never);
  listeners.get('tapped')!(notification as never);
  // The title is added to a notification received in the app; a tapped one hands over its data
  // alone.
  expect(heard.slice(1)).toEqual([{ action: 'message', title: 'News' }, { action: 'message' }]);
});
