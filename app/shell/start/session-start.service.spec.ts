import { TestBed } from '@angular/core/testing';
import { API, setUpCoreHttp } from '@app/core/testing/core-http-testing';
import { EntryService } from '../entry/entry.service';
import { PortalLoaderService } from '../portals/portal-loader.service';
import { SessionStartService } from './session-start.service';

afterEach(() => localStorage.clear());

it('opens the page that explains it for a user whose organization is closed', async () => {
  localStorage.setItem('access_token', 'token');
  const loadModule = vi.fn().mockResolvedValue(undefined);
  TestBed.configureTestingModule({
    providers: [
      { provide: EntryService, useValue: {} },
      { provide: PortalLoaderService, useValue: { loadModule } },
    ],
  });
  const { host, go } = setUpCoreHttp();
  void TestBed.inject(SessionStartService).start();
  host.expectOne(`${API}/auth/user`).flush(['organization_deactivated'], { status: 226, statusText: 'IM Used' });
  await vi.waitFor(() => expect(go).toHaveBeenLastCalledWith('deactivated.view', { force: true }, { location: 'replace' }));
  expect(loadModule).toHaveBeenCalledOnce();
});
