/** How far the script of another service is. */
export enum ScriptLoadState {
  NotLoaded = 'not_loaded',
  Loading = 'loading',
  Loaded = 'loaded',
}

const scripts = new Map<string, Promise<void>>();

/** Adds a script to the page, once however many ask for it. One that has failed is tried again. */
export function loadScript(src: string, parent: HTMLElement = document.head): Promise<void> {
  const known = scripts.get(src);
  if (known) return known;

  const script = document.createElement('script');
  script.src = src;
  script.async = true;
  // The page runs no others.
  script.nonce = document.querySelector<HTMLMetaElement>('meta[name="CSP_NONCE"]')?.content ?? '';
  script.setAttribute('load-state', ScriptLoadState.Loading);
  const loaded = new Promise<void>((resolve, reject) => {
    script.onload = () => {
      script.setAttribute('load-state', ScriptLoadState.Loaded);
      resolve();
    };
    script.onerror = () => {
      scripts.delete(src);
      script.remove();
      reject(new Error(`${src} could not be loaded`));
    };
  });
  scripts.set(src, loaded);
  parent.append(script);
  return loaded;
}
