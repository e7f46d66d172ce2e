import type { ApiConfig } from '../config/api-config';

let client: Promise<typeof import('./error-client')> | undefined;

/** Loads the reporting client, if the configuration has a key for it. Nothing waits for it. */
export function startErrorReporting(config: ApiConfig): void {
  const dsn = config.services?.sentry?.dsn;
  if (!dsn) return;
  client = import('./error-client').then((file) => {
    file.init({
      dsn,
      release: config.app_version,
      environment: config.app_env,
      ignoreErrors: ['Non-Error exception captured', 'ResizeObserver', 'ChunkLoadError'],
      integrations: (defaults) => defaults.filter(({ name }) => name !== 'BrowserSession'),
    });
    file.setTag('isApp', !!window.isApp);
    return file;
  });
  client.catch((error) => console.warn('Errors are not reported', error));
}

/** What happens before the client is there waits for it. */
export function reportError(error: unknown): void {
  client?.then(({ captureException }) => captureException(error)).catch(() => undefined);
}
