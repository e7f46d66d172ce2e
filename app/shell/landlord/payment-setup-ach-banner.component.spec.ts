/*
 * Renders the banner for landlords in different states of payment and checks whether its link
 * exists, then what a click on it does. Each case changes the undecided gateway in one or two
 * fields, so the expected answer hangs on just those.
 */
import { TestBed } from '@angular/core/testing';
import { provideMemoryRouter } from '@app/core/router/testing/memory-router';
import type { User } from '@app/core/user/user';
import { UserRole } from '@app/core/user/user-role';
import { SetUser, UserState } from '@app/core/user/user.state';
import { Company } from '@frontend/global/company/company';
import { Store, provideStore } from '@ngxs/store';
import { SidebarService } from '../sidebar/sidebar.service';
import { PaymentSetupAchBannerComponent } from './payment-setup-ach-banner.component';

/**
 * The one state that is invited: allowed, but neither enabled nor active, and with a status that
 * doesn't count as set up.
 */
const undecided = { enabled: false, is_active: false, is_allowed: true, status: 'not_active' };

describe('invitation to take rent by bank transfer', () => {
  afterEach(() => vi.unstubAllGlobals());

  // Gives the link, or null when the banner renders nothing.
  async function open(gateway: object, country: string): Promise<HTMLElement | null> {
    window.company = new Company('keystead', { keystead: { host: 'keystead.test', name: 'Keystead', short_name: 'KS' } });
    // The banner asks the navigation whether this address is open, so the router has to know it.
    const settings = { name: 'settings', url: '/settings/payments' };
    TestBed.configureTestingModule({ providers: [provideStore([UserState]), provideMemoryRouter([settings])] });
    const payments = { gateway: { stripe_connect: gateway } } as User['payments'];
    TestBed.inject(Store).dispatch(new SetUser({ id: 1, name: 'Ann', email: 'ann@demo.test', role: UserRole.Landlord, country, payments }));
    const fixture = TestBed.createComponent(PaymentSetupAchBannerComponent);
    await fixture.whenStable();
    return fixture.nativeElement.querySelector('a');
  }

  it.each([
    ['who have not decided', {}, 'US', true],
    ['abroad', {}, 'CA', false],
    ['who may not take any', { is_allowed: false }, 'US', false],
    ['who have switched it on', { enabled: true }, 'US', false],
    ['who take some already', { is_active: true }, 'US', false],
    ['who are set up', { status: 'active' }, 'US', false],
    ['whose account is being verified', { enabled: true, status: 'pending' }, 'US', false],
    ['who have switched it off again', { status: 'deactivated' }, 'US', false],
  ])('meets landlords %s: %o in %s → %s', async (_who, gateway, country, isShown) => {
    // The case is spread last and wins: with { status: 'deactivated' } both switches stay false,
    // so the status alone must hide the banner.
    expect(!!(await open({ ...undecided, ...gateway }, country))).toBe(isShown);
  });

  it('counts who follows it, and does not leave the sidebar over its page on a phone', async () => {
    // Makes the window count as a phone before the banner and its services are created.
    vi.stubGlobal('matchMedia', (query: string) => ({
      matches: query.includes('max-width'),
      addListener: vi.fn(),
      removeListener: vi.fn(),
    }));
    const link = await open(undecided, 'US');
    TestBed.inject(SidebarService).openSidebar();
    // Starts empty after the rendering, so the exact comparison below finds the event of the click
    // and no other.
    vi.stubGlobal('dataLayer', []);
    link!.click();
    expect(window.dataLayer).toEqual([expect.objectContaining({ event: 'stripe_connect_setup_banner_click', user_id: 1 })]);
    expect(TestBed.inject(SidebarService).isOpen()).toBe(false);
  });
});
