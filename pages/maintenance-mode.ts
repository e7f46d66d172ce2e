import type { ApiConfig } from '@app/shell/config/api-config';
import { apiHost } from '@app/shell/config/api-host';
import { brandPage } from './branding';
import { connectRealtime } from './realtime';

const COMPLETED = 'App\\Events\\Dev\\MaintenanceModeCompleted';

declare global {
  interface Window {
    /** Written into the page where it is served, since the API host can't be asked now. */
    apiConfig?: Pick<ApiConfig, 'organizations' | 'socket'>;
  }
}

fetch(`${apiHost()}/config`).then(
  ({ status }) => status === 200 && location.assign('/'),
  () => undefined,
);

if (window.apiConfig) {
  const { organizations, socket } = window.apiConfig;
  document.title = brandPage(organizations).title;
  const client = socket && (await connectRealtime(socket.settings));
  client?.subscribe('general').bind(COMPLETED, () => {
    document.getElementById('notice')!.hidden = true;
    document.getElementById('completed')!.hidden = false;
  });
}
