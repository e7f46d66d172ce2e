import type { ApiConfig } from '@app/core/config/api-config';
import { apiHost } from '@app/core/config/api-host';
import { brandPage } from './branding';
import { connectRealtime } from './realtime';

const COMPLETED = 'App\\Events\\Dev\\MaintenanceModeCompleted';

declare global {
  interface Window {
    /** Written into the page where it is served, since the API host can't be asked now. */
    apiConfig?: Pick<ApiConfig, 'organizations' | 'socket'>;
  }
}

/** When this page last sent the browser back. */
const LEFT_AT = 'maintenance_left_at';
/** Whoever is here again so soon met a part of the host that is still closed: going back once more would never end. */
const isBackAtOnce = Date.now() - Number(sessionStorage.getItem(LEFT_AT)) < 30_000;

if (!isBackAtOnce) {
  fetch(`${apiHost()}/config`).then(
    ({ status }) => {
      if (status !== 200) return;
      sessionStorage.setItem(LEFT_AT, String(Date.now()));
      location.assign('/');
    },
    () => undefined,
  );
}

if (window.apiConfig) {
  const { organizations, socket } = window.apiConfig;
  document.title = brandPage(organizations).title;
  void (socket && connectRealtime(socket.settings))?.then((client) =>
    client.subscribe('general').bind(COMPLETED, () => {
      document.getElementById('notice')!.hidden = true;
      document.getElementById('completed')!.hidden = false;
    }),
  );
}
