/*
 * Renders the landlord's sidebar with the real features, a router in memory and a user from the
 * store, then reads the result from the DOM. The helper open() has to run first in each test, as
 * it sets the company, the providers, the user and the element that the other helpers search. The
 * cases cover which links a user gets, which group is open after a click or a navigation, and how
 * the sidebar behaves in the rail, during a product tour and on a phone.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { CounterType } from '@app/core/counters/counter-type';
import { CounterService } from '@app/core/counters/counter.service';
import { FEATURES } from '@app/core/portals/feature';
import { NavigationMainGroup } from '@app/core/portals/navigation';
import { HybridRouter } from '@app/core/router/hybrid-router';
import { provideMemoryRouter } from '@app/core/router/testing/memory-router';
import type { User } from '@app/core/user/user';
import { UserRole } from '@app/core/user/user-role';
import { SetUser, UserState } from '@app/core/user/user.state';
import { Company } from '@frontend/global/company/company';
import { Store, provideStore } from '@ngxs/store';
import { foundFeatures } from '../portals/found-features';
import { SidebarService } from '../sidebar/sidebar.service';
import { UpdateActiveNavigationGroup } from '../tours/product-tour.state';

/**
 * Gives a team member the right to view the named sections and nothing more: member('contacts')
 * has a single permission, with view as its only action.
 */
const member = (...sections: string[]): Partial<User> => ({
  role: UserRole.LandlordAdmin,
  permissions: sections.map((section) => ({ section, actions: { view: true } })),
});
/**
 * The starting point of the cases below, with both options of the package, a country and a gateway
 * that allow everything expected. A case spreads it and replaces just the fields it is about.
 */
const landlord: Partial<User> = {
  role: UserRole.Landlord,
  country: 'US',
  package_options: [{ option: 'leads' }, { option: 'reconciliation' }],
  payments: { gateway: { stripe_connect: { is_allowed: true } } },
};

describe('landlord navigation', () => {
  let nav: HTMLElement;
  // Takes back what vi.stubGlobal replaced. The company is assigned to window directly and so
  // isn't undone here, but open() sets it anew each time.
  afterEach(() => vi.unstubAllGlobals());

  // The order matters: the company and the providers come first, then the user, and the component
  // last, so that its first rendering already knows who is looking.
  async function open(user: Partial<User>): Promise<void> {
    window.company = new Company('keystead', {
      keystead: { host: 'keystead.test', name: 'Keystead', short_name: 'Keystead', media: { logo_icon: { file_url: '/icon.svg' } } },
    });
    TestBed.configureTestingModule({
      providers: [
        provideStore([UserState]),
        // What stands at the foot loads by itself, and would outlive the test.
        { provide: FEATURES, useValue: (await foundFeatures()).map((feature) => ({ ...feature, shellPieces: undefined })) },
        { provide: CounterService, useValue: { counterStore: signal({ [CounterType.LeadsUnread]: 7 }) } },
        provideMemoryRouter([
          { name: 'home', abstract: true },
          { name: 'home.main', url: '/' },
          { name: 'transactions', url: '/transactions' },
          { name: 'transaction', url: '/transactions/:id' },
          { name: 'reconciliation.**', url: '/reconciliation' },
          { name: 'leads.**', url: '/leads' },
          // Not of "/maintenance_board".
          { name: 'requests.**', url: '/maintenance' },
          { name: 'tenants', url: '/users/tenants' },
          { name: 'templates', url: '/documents/personal' },
          { name: 'template-wizard', url: '/documents/wizard' },
        ]),
      ],
    });
    // The user is spread last, so a case can override the id, name and email given here.
    TestBed.inject(Store).dispatch(new SetUser({ id: 1, name: 'Ann Lee', email: 'ann@demo.test', ...user }));
    // The component's module is loaded by the first call, when the company is already on window;
    // later calls get the same module again.
    const { LandlordNavComponent } = await import('./landlord-nav.component');
    const fixture = TestBed.createComponent(LandlordNavComponent);
    // Waits for pending work and the rendering that follows, without which the queries could meet
    // an unfinished list.
    await fixture.whenStable();
    nav = fixture.nativeElement;
  }
  // Collapses white space, and joins a label with its badge: the link for leads with a count of 7
  // reads "Leads7".
  const texts = (selector: string) => [...nav.querySelectorAll(selector)].map((element) => element.textContent.replace(/\s+/g, ' ').trim());

  // The second case keeps the option "reconciliation" and still loses that page, so the country
  // decides there, while Leads goes with its option. In the third, a gateway that isn't allowed
  // takes away Reconciliation alone.
  it.each<[string, Partial<User>, string[]]>([
    ['a landlord', landlord, ['Dashboard', 'Tenants', 'Leads7', 'Transactions', 'Reconciliation', 'Requests', 'Templates']],
    [
      'a landlord abroad, without the feature "leads"',
      { ...landlord, country: 'CA', package_options: [{ option: 'reconciliation' }] },
      ['Dashboard', 'Tenants', 'Transactions', 'Requests', 'Templates'],
    ],
    [
      'a landlord who may not be paid online',
      { ...landlord, payments: { gateway: { stripe_connect: { is_allowed: false } } } },
      ['Dashboard', 'Tenants', 'Leads7', 'Transactions', 'Requests', 'Templates'],
    ],
    ['a team member with one right', member('contacts'), ['Dashboard', 'Tenants']],
  ])('shows %s what leads somewhere for them', async (_who, user, links) => {
    await open(user);
    // Compares the whole list in order, so a link too many or in the wrong place fails as well as
    // a missing one.
    expect(texts('nav a')).toEqual(links);
  });

  it('opens the group of the current page, also of one below its list or of its wizard, and closes the others', async () => {
    await open(landlord);
    const openGroups = () => texts('.open > button');
    // Finds the header through a link inside its list item, so the test doesn't depend on the
    // position of the group.
    nav.querySelector<HTMLElement>('li:has(a[href="/users/tenants"]) > button')!.click();
    TestBed.tick();
    expect(openGroups()).toEqual(['Contacts']);
    // The page of a single transaction has no link of its own. Its group opens all the same,
    // Contacts closes, and Transactions is marked as the current page.
    await TestBed.inject(HybridRouter).navigateByUrl('/transactions/5');
    TestBed.tick();
    expect(openGroups()).toEqual(['Accounting']);
    expect(texts('[aria-current=page]')).toEqual(['Transactions']);
    // The wizard isn't below "/documents/personal" by its address, yet Templates has to be marked
    // for it.
    await TestBed.inject(HybridRouter).navigateByUrl('/documents/wizard');
    TestBed.tick();
    expect(texts('[aria-current=page]')).toEqual(['Templates']);
  });

  it('shows a finger the pages of the group that it touches in the rail', async () => {
    await open(landlord);
    await TestBed.inject(HybridRouter).navigateByUrl('/users/tenants');
    TestBed.tick();
    // The sidebar hasn't been opened here, so this click on a group that is already open must open
    // the sidebar and leave the group as it is. With an open sidebar, as in the next test, the
    // same click closes the group.
    nav.querySelector<HTMLElement>('.open > button')!.click();
    TestBed.tick();
    expect([TestBed.inject(SidebarService).isOpen(), texts('.open > button')]).toEqual([true, ['Contacts']]);
  });

  it('keeps the group open that the product tour explains, whatever page is opened meanwhile', async () => {
    await open(landlord);
    // Applies pending changes before it reads, so a call whose result is ignored still serves to
    // bring the DOM up to date.
    const openGroups = () => {
      TestBed.tick();
      return texts('.open > button');
    };
    TestBed.inject(SidebarService).openSidebar();
    await TestBed.inject(HybridRouter).navigateByUrl('/users/tenants');
    openGroups();
    nav.querySelector<HTMLElement>('.open > button')!.click();
    expect(openGroups()).toEqual([]);
    // The group was closed by hand just before, so it can only have been opened again by the tour.
    TestBed.inject(Store).dispatch(new UpdateActiveNavigationGroup(NavigationMainGroup.Contacts));
    expect(openGroups()).toEqual(['Contacts']);
    // The dashboard belongs to no group. Without the tour, leaving for a page elsewhere would
    // close Contacts, as the first navigation test shows.
    await TestBed.inject(HybridRouter).navigateByUrl('/');
    expect(openGroups()).toEqual(['Contacts']);
  });

  it('uncovers the page that was chosen from "Create new" on a phone', async () => {
    // Answers yes to queries with "max-width", which makes the window count as a phone. It is in
    // place before open(), so code that asks while the navigation is built gets the same answer.
    vi.stubGlobal('matchMedia', (query: string) => ({
      matches: query.includes('max-width'),
      addListener: vi.fn(),
      removeListener: vi.fn(),
    }));
    await open(landlord);
    TestBed.inject(SidebarService).openSidebar();
    nav.querySelector<HTMLElement>('[data-test=create-new] button')!.click();
    TestBed.tick();
    // Searches the whole document, which also finds menu items that are rendered outside the
    // element of the navigation.
    document.querySelector<HTMLElement>('a[href="/leads/add"]')!.click();
    TestBed.tick();
    expect(TestBed.inject(SidebarService).isOpen()).toBe(false);
  });
});
