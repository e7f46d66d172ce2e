import type { ApiConfig } from '@app/core/config/api-config';
import { isPlainObject } from '@app/core/model/object.helper';
import { withoutSecrets } from '@app/core/tracking/track-referrer';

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
      // Addresses carry one-time codes and tokens, which open something to whoever reads the reports.
      beforeSend: (event) => ({ ...event, request: withoutSecretTexts(event.request) }),
      beforeBreadcrumb: (step) => ({ ...step, data: withoutSecretTexts(step.data) }),
    });
    file.setTag('isApp', !!window.isApp);
    return file;
  });
  client.catch((error) => console.warn('Errors are not reported', error));
}

/** Of a record and those in it. */
function withoutSecretTexts<Record extends object>(record?: Record): Record | undefined {
  if (!record) return undefined;
  const clean = (value: unknown): unknown =>
    typeof value === 'string' ? withoutSecrets(value) : isPlainObject(value) ? withoutSecretTexts(value) : value;
  return Object.fromEntries(Object.entries(record).map(([key, value]) => [key, clean(value)])) as Record;
}

/** What happens before the client is there waits for it. */
export function reportError(error: unknown): void {
  client?.then(({ captureException }) => captureException(error)).catch(() => undefined);
}
