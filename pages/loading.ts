import type { SocketSettings } from '@app/core/config/api-config';
import { apiHost } from '@app/core/config/api-host';
import { safeAddress } from '@app/core/http/safe-address';
import { jwtDecode } from 'jwt-decode';
import { askConfig, brandPage } from './branding';
import { showProgress } from './export-progress';
import { connectRealtime } from './realtime';

const PROGRESS = 'App\\Events\\Exportable\\ExportProgressBarEvent';
const CREATED = 'App\\Events\\Exportable\\ExportCreatedEvent';
const DELETED = 'App\\Events\\Exportable\\ExportDeletedEvent';

/** The opener writes it into the address once there will be no file. */
const FAILED = '#failed';

interface ExportEvent<Exportable> {
  export: { id: number; exportable: Exportable };
}

/** The opener writes the file's id into the address as soon as it knows it. Other files of the user are none of this page's business. */
const isOwn = ({ id }: { id: number }): boolean => location.hash === `#${id}`;

if (location.hash === FAILED) tellFailure();
addEventListener('hashchange', () => {
  if (location.hash === FAILED) tellFailure();
});
void start();

async function start(): Promise<void> {
  const config = await askConfig(['organizations', 'socket']);
  if (!config) return;
  const token = readToken();
  const user = token && readUser(token);
  if (!user) location.assign('/login');
  else if (config.socket) await followExport(config.socket.settings, token, user);
  brandPage(config.organizations);
}

async function followExport(settings: SocketSettings, token: string, user: string): Promise<void> {
  const client = await connectRealtime(settings, {
    channelAuthorization: {
      transport: 'ajax',
      endpoint: `${apiHost()}/broadcasting/auth`,
      headers: { Authorization: `Bearer ${token}` },
    },
  });
  client
    .subscribe(`private-user.${user}`)
    .bind(PROGRESS, (event: ExportEvent<{ percent: number }>) => {
      if (isOwn(event.export)) showProgress(document.querySelector<HTMLElement>('.progress')!, event.export.exportable.percent);
    })
    .bind(CREATED, (event: ExportEvent<{ file: { file_url: string } }>) => {
      const address = safeAddress(event.export.exportable.file.file_url);
      if (address && isOwn(event.export)) location.assign(address);
    })
    .bind(DELETED, (event: { export: { id: number } }) => {
      if (isOwn(event.export)) tellFailure();
    });
}

function tellFailure(): void {
  document.querySelector('.progress')!.remove();
  document.querySelector('.preloader')?.remove();
  const status = document.querySelector('[role=status]')!;
  status.className = '';
  status.textContent = 'The file could not be made. Please close this page, and try again.';
}

/** The storage holds it as JSON text or as it is. */
function readToken(): string | undefined {
  return localStorage.getItem('access_token')?.replace(/^"(.*)"$/, '$1');
}

function readUser(token: string): string | undefined {
  try {
    return jwtDecode(token).sub;
  } catch {
    return undefined;
  }
}
