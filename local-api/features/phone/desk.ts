/*
 * Runs the controls beside the framed application: it saves the settings of the pretended phone,
 * logs what the application asks of it, and passes on events such as a tapped notification.
 * Settings go through `saveSettings` and take effect by a reload of the frame, requests arrive as
 * window messages, and events are direct calls to `phoneControls` in the frame.
 */
import { type PhoneSettings, readSettings, saveSettings } from './shell';

const PLUGINS = [
  ...['SignInWithApple', 'FacebookLogin', 'GoogleAuth', 'ActionSheets', 'Older action sheet', 'FileTransfer', 'FirebaseAnalytics'],
  ...['DynamicLinks', 'MediaPicker', 'PdfPreview', 'ScreenOrientation', 'Share', 'RateUs', 'MobileStripe', 'Storage'],
];

/** The shell's side of "/dev/phone", beside the frame with the application. */
export function startDesk(): void {
  const find = <Type extends Element>(selector: string) => document.querySelector<Type>(selector)!;
  const frame = find<HTMLIFrameElement>('iframe');
  const form = find<HTMLFormElement>('#settings');
  const log = find<HTMLOListElement>('#log');
  const settings = readSettings();

  find('#plugins').append(
    ...PLUGINS.map((name) => {
      const label = document.createElement('label');
      const box = Object.assign(document.createElement('input'), { type: 'checkbox', name: 'plugin', value: name });
      // The boxes show what is there, while the settings store what is missing.
      box.checked = !settings.missing.includes(name);
      label.append(box, ` ${name}`);
      return label;
    }),
  );
  for (const name of ['platform', 'osVersion', 'buildVersion', 'versionOfUpdate'] as const) {
    (form.elements.namedItem(name) as HTMLInputElement).value = settings[name];
  }
  form.onchange = () => {
    const sent = new FormData(form);
    const there = sent.getAll('plugin');
    // A form sends only ticked boxes, all named 'plugin'. They are left out here, and the unticked
    // ones become `missing` in the next line.
    const chosen = Object.fromEntries([...sent].filter(([name]) => name !== 'plugin')) as Partial<PhoneSettings>;
    saveSettings({ ...settings, ...chosen, missing: PLUGINS.filter((name) => !there.includes(name)) });
    frame.contentWindow!.location.reload();
  };

  window.onmessage = ({ source, data }) => {
    // Messages from other windows, and those that ask for nothing, stay out of the log.
    if (source !== frame.contentWindow || !data.asked) return;
    const entry = document.createElement('li');
    const title = Object.assign(document.createElement('b'), { textContent: data.asked });
    const time = Object.assign(document.createElement('time'), { textContent: new Date().toLocaleTimeString() });
    entry.append(time, title, ` ${data.data}`);
    log.prepend(entry);
  };

  // Turns 'action=message&thread_id=1' into an object with the action 'message' and the thread
  // '1'; all values stay strings.
  const toRecord = (text: string) => Object.fromEntries(new URLSearchParams(text));
  const valueOf = (id: string) => toRecord(find<HTMLInputElement>(id).value);
  const actions: Record<string, () => void> = {
    hide: () => controls().hide(),
    resume: () => controls().resume(),
    deliver: () => controls().notify('received', valueOf('#payload')),
    tap: () => controls().notify('tapped', valueOf('#payload')),
    link: () => controls().openLink(valueOf('#link')),
    clear: () => log.replaceChildren(),
  };
  // Looked up anew on each click, since a reload of the frame replaces its controls.
  const controls = () => frame.contentWindow!.phoneControls!;
  // The value of a button must be a key of `actions`, or a click on it throws.
  for (const button of document.querySelectorAll<HTMLButtonElement>('button[value]')) button.onclick = () => actions[button.value]!();
}
