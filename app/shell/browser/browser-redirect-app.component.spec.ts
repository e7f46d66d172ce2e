/*
 * Checks who is led to which app store and how long a closed invitation stays away. `open` builds
 * the whole setting anew on each call: company, device, user and component. Only `sessionStorage`
 * and `window.isApp` outlast it within a test, which is how one visit can affect the next. The
 * link in the rendered element, or its absence, is the result.
 */
import { TestBed } from '@angular/core/testing';
import { UserRole } from '@app/core/user/user-role';
import { SetUser, UserState } from '@app/core/user/user.state';
import { Company } from '@frontend/global/company/company';
import { Store, provideStore } from '@ngxs/store';
import { BrowserRedirectAppComponent } from './browser-redirect-app.component';
import { ClientDeviceService } from './client-device.service';

/**
 * The last part of each address tells the general app from the one for tenants, the host tells the
 * two stores apart.
 */
const links = (app: string) => ({ app_store: `https://apple.test/${app}`, google_play: `https://google.test/${app}` });

describe('invitation to the app', () => {
  afterEach(() => {
    window.isApp = false;
    // A closing left in storage would hide the invitation from the tests that follow.
    sessionStorage.clear();
    vi.useRealTimers();
  });

  // The defaults describe a visit that is invited: a landlord on a phone that isn't Android. Each
  // case names only what differs.
  async function open({ role = UserRole.Landlord, isMobile = true, isAndroid = false, general = links('all') } = {}) {
    window.company = new Company('keystead', {
      keystead: {
        host: 'keystead.test',
        name: 'Keystead',
        short_name: 'KS',
        media: {},
        general: { urls: general },
        mobile: { native_app: links('tenants') },
      },
    });
    const device = { isMobile: () => isMobile, isAndroid: () => isAndroid };
    // A test can open the component several times, and the testing module can't be configured
    // again once it is in use without a reset.
    TestBed.resetTestingModule().configureTestingModule({
      providers: [provideStore([UserState]), { provide: ClientDeviceService, useValue: device }],
    });
    TestBed.inject(Store).dispatch(new SetUser({ id: 1, name: 'Ann', email: 'ann@demo.test', role }));
    const fixture = TestBed.createComponent(BrowserRedirectAppComponent);
    // Whether to show is decided after an asynchronous read of the storage, so the link isn't
    // there right after creation.
    await fixture.whenStable();
    const element: HTMLElement = fixture.nativeElement;
    return { element, link: element.querySelector('a')?.href };
  }

  it.each([
    ['a landlord on a phone', {}, 'https://apple.test/all'],
    ['a landlord on another phone', { isAndroid: true }, 'https://google.test/all'],
    ['a tenant on a phone', { role: UserRole.Tenant }, 'https://apple.test/tenants'],
    ['somebody at a desk', { isMobile: false }, undefined],
    ['users of an organization without an app', { general: { app_store: '', google_play: '' } }, undefined],
  ])('leads %s to %s', async (_who, visit, expected) => {
    // Empty store addresses count as no app, so the invitation stays shut even on a phone.
    expect((await open(visit)).link).toBe(expected);
  });

  it('stays away from the app itself, and for a day from whoever closed it', async () => {
    window.isApp = true;
    expect((await open()).link).toBeUndefined();
    window.isApp = false;
    const { element } = await open();
    element.querySelector('button')!.click();
    // Closing stores the day without anybody waiting for it. The next visit has to come after
    // that, or it would find nothing.
    await vi.waitFor(() => expect(sessionStorage).toHaveLength(1));
    expect((await open()).link).toBeUndefined();
    // Only `Date` is faked, so the timers and promises of `open` go on as usual. 86,400,000 ms is
    // one day, after which the stored date no longer matches.
    vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 86_400_000 });
    expect((await open()).link).toBeDefined();
  });
});
