import type { BackendModule } from 'i18next';

interface StoredTexts {
  i18nStamp: number;
  i18nVersion: string;
  [key: string]: unknown;
}

/** Reads the file of texts, or the copy that an earlier start of the same version has left in the browser. */
export function textsBackend({ version, lifetime }: { version: string; lifetime: number }): BackendModule {
  const read = async (key: string, address: string) => {
    const stored = parse(localStorage.getItem(key));
    if (stored && stored.i18nStamp + lifetime > Date.now() && stored.i18nVersion === version) return stored;
    const answer = await fetch(address);
    if (!answer.ok) throw new Error(`${address} was answered with status ${answer.status}`);
    const texts = await answer.json();
    try {
      localStorage.setItem(key, JSON.stringify({ ...texts, i18nStamp: Date.now(), i18nVersion: version }));
    } catch {
      // A full storage costs the next start a request.
    }
    return texts;
  };
  const load = (language: string, namespace: string) =>
    read(`keystead_trans_${language}-${namespace}`, `/config/${language}/${namespace}.json`);
  // On their way while the library is.
  let first: Promise<object> | undefined = load('en', 'en');
  first.catch(() => undefined);
  return {
    type: 'backend',
    init: () => undefined,
    read: (language, namespace, callback) => {
      const texts = first ?? load(language, namespace);
      first = undefined;
      texts.then(
        (texts) => callback(null, texts),
        // The library tries again, a few times: without the file, screens show the keys.
        (error) => callback(error, true),
      );
    },
  };
}

function parse(text: string | null): StoredTexts | null {
  try {
    return JSON.parse(text ?? 'null');
  } catch {
    return null;
  }
}
