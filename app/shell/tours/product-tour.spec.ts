/*
 * Tests the tour with the real service, store and item directives on a small page, with the server
 * replaced by a list of calls. Each test begins with `open()`, which sets up the user and the
 * page, and then drives the tour. `saved()` compares the calls that were sent. The later tests
 * cover the pinned sidebar and the offer after the sign-up, where `settings` and `closed` stand in
 * for the page and the modal.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { TagManagerService } from '@app/core/tracking/tag-manager.service';
import { SetUser, UserState } from '@app/core/user/user.state';
import { ModalRef } from '@app/ui/modal/modal-ref';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { Store, provideStore } from '@ngxs/store';
import { BehaviorSubject, Subject } from 'rxjs';
import { PageSettings } from '../frame/page-settings';
import { PageSettingsService } from '../frame/page-settings.service';
import { SidebarService } from '../sidebar/sidebar.service';
import { AuthProductTourDirective } from './auth-product-tour.directive';
import { type ProductTour, ProductTourKey, ProductTourStatus } from './product-tour';
import { ProductTourApi } from './product-tour.api';
import { ProductTourItemDirective } from './product-tour-item.directive';
import { ProductTourService } from './product-tour.service';
import { SidebarProductTourService } from './sidebar-product-tour.service';

const { MenuSwitcher, Messenger, Owners } = ProductTourKey;

/** In another order than the tour's, and with an entry that has no step. */
@Component({
  selector: 'test-page',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ProductTourItemDirective],
  template: `
    <aside class="m-sidebar"><i productTourItem key="owners"></i><i productTourItem></i></aside>
    <i productTourItem key="messenger"></i><i productTourItem key="menu_switcher"></i>
  `,
})
class TestPageComponent {}

/**
 * Carries nothing but the directive, so creating it is what makes the offer.
 */
@Component({
  selector: 'test-offer',
  changeDetection: ChangeDetectionStrategy.OnPush,
  hostDirectives: [AuthProductTourDirective],
  template: '',
})
class TestOfferComponent {}

describe('product tour', () => {
  // A record the user already has, so that no `create` comes before the updates.
  const known: ProductTour = { id: '7', status: ProductTourStatus.Required, passed_steps: [], last_step: null, finished_at: null };
  const settings = signal(new PageSettings());
  const closed = new Subject<unknown>();
  const pushEventWithUser = vi.fn();
  let sent: unknown[];
  let tour: ProductTourService;
  let sidebar: SidebarService;

  // The test's page has no layout.
  beforeAll(() => (Element.prototype.scrollIntoView = () => undefined));

  // `record: null` makes a user without a record, and `failing` is the number of updates that
  // throw before one succeeds.
  function open({ record = known as ProductTour | null, isMobile = false, failing = 0 } = {}): void {
    // The body and `settings` outlive a test, so both are reset here.
    document.body.className = '';
    settings.set(new PageSettings());
    sent = [];
    const api: Partial<ProductTourApi> = {
      create: async () => {
        sent.push('create');
        // Another id than the known record's 7, to show which of the two is updated afterwards.
        return { ...known, id: '8' };
      },
      update: async (id, changes) => {
        // Noted before the error is thrown, so failed calls are in the list as well.
        sent.push({ id, ...changes });
        // Counts down with each call: with 2, the first and second update throw, and the third
        // goes through.
        if (failing-- > 0) throw new Error('Down');
        return { ...known, ...(changes as Partial<ProductTour>), id: String(id) };
      },
    };
    const media = { isMobile: () => isMobile, mediaMin: () => new BehaviorSubject(true) };
    TestBed.configureTestingModule({
      providers: [
        provideStore([UserState]),
        { provide: MediaService, useValue: media },
        { provide: ModalRef, useValue: { afterClosed$: closed } },
        { provide: PageSettingsService, useValue: { settings } },
        { provide: ProductTourApi, useValue: api },
        { provide: TagManagerService, useValue: { pushEventWithUser } },
      ],
    });
    // Has to come before the first save, when `ensureRecord()` looks for the user's record.
    TestBed.inject(Store).dispatch(new SetUser({ id: 1, name: 'Ann', email: 'ann@demo.test', product_tour: record }));
    tour = TestBed.inject(ProductTourService);
    sidebar = TestBed.inject(SidebarService);
    // Adds the items to the service. Without them there are no steps, and `start()` would show
    // none.
    TestBed.createComponent(TestPageComponent).detectChanges();
  }
  // Saves run one after the other and end later than the calls that cause them, hence the wait.
  // The whole list has to match, order included.
  const saved = (...expected: unknown[]) => vi.waitFor(() => expect(sent).toEqual(expected));

  it('leads through what is on the page, and tells the server of each step', async () => {
    open();
    const position = () => `${tour.activeKey()} ${tour.currentStepNumber()}/${tour.maxStepCount()}`;
    tour.start();
    // Nine steps are configured, but only three have an item on the page.
    expect(position()).toBe('menu_switcher 1/3');
    tour.next();
    tour.next();
    // One more than there are steps left: the tour has to stay at the last.
    tour.next();
    expect([position(), tour.activeGroup()]).toEqual(['owners 3/3', 'contacts']);
    tour.back();
    tour.close();
    expect([tour.isOpen(), tour.activeKey(), tour.activeGroup()]).toEqual([false, null, null]);
    // Neither the surplus `next()` nor `close()` sends anything. `back()` sends Messenger again,
    // with only the step before it as passed.
    await saved(
      { id: '7', status: 'started' },
      { id: '7', last_step: MenuSwitcher, passed_steps: [] },
      { id: '7', last_step: Messenger, passed_steps: [MenuSwitcher] },
      { id: '7', last_step: Owners, passed_steps: [MenuSwitcher, Messenger] },
      { id: '7', last_step: Messenger, passed_steps: [MenuSwitcher] },
    );
  });

  it.each(['skip', 'finish'] as const)('makes a record for a user who has none before "%s" changes it', async (end) => {
    open({ record: null });
    await tour[end]();
    // The update has to carry the id of the new record.
    await saved('create', { id: '8', status: end === 'skip' ? 'skipped' : 'finished' });
  });

  it('goes on when the server does not answer', async () => {
    // The status and the first step fail, and the second step still has to arrive.
    open({ failing: 2 });
    tour.start();
    tour.next();
    await saved(expect.anything(), expect.anything(), { id: '7', last_step: Messenger, passed_steps: [MenuSwitcher] });
  });

  it.each([false, true])('pins the sidebar and leaves it as it was: pinned %s', async (isPinned) => {
    open();
    // The state before the tour, which has to be back once it is over.
    sidebar.togglePinSidebar(isPinned);
    await TestBed.inject(SidebarProductTourService).openProductTour();
    TestBed.tick();
    // Pinned during the tour in both cases.
    expect([sidebar.isPinned(), tour.currentStepNumber()]).toEqual([true, 1]);
    // A page without a header, for one.
    settings.set(new PageSettings({ isHeader: false }));
    // Runs the effects that react to the new settings.
    TestBed.tick();
    expect([sidebar.isPinned(), tour.isOpen()]).toEqual([isPinned, false]);
    // On such a page the tour doesn't open in the first place.
    await TestBed.inject(SidebarProductTourService).openProductTour();
    expect(tour.isOpen()).toBe(false);
  });

  it('leaves no pin behind when the page is loaded again in the middle of it', async () => {
    open();
    await TestBed.inject(SidebarProductTourService).openProductTour();
    expect(localStorage.getItem('menu-pin')).toBe('true');
    // Browsers fire this when a page is left or reloaded.
    window.dispatchEvent(new Event('pagehide'));
    expect(localStorage.getItem('menu-pin')).toBe('false');
  });

  describe('that is offered after the sign-up', () => {
    const offer = (isMobile = false) => {
      open({ isMobile });
      // The spy is shared by the tests, so calls of an earlier one have to go.
      pushEventWithUser.mockClear();
      TestBed.createComponent(TestOfferComponent);
    };

    it('is skipped on a phone at once', async () => {
      offer(true);
      await saved({ id: '7', status: 'skipped' });
      // The skip is saved, but not tracked as a choice of the user.
      expect(pushEventWithUser).not.toHaveBeenCalled();
    });

    // The empty result is falsy and counts as a refusal.
    it.each([
      ['started', true, 'product_tour_started'],
      ['', false, 'product_tour_skipped'],
    ])('begins when the modal closes with a result: "%s" → %s', async (result, isStarted, event) => {
      offer();
      closed.next(result);
      // Only the first call is compared, since a tour that starts also saves its first step.
      await vi.waitFor(() => expect(sent[0]).toEqual({ id: '7', status: isStarted ? 'started' : 'skipped' }));
      // `lastCall` is the list of arguments, hence the array around the event.
      expect([tour.isOpen(), pushEventWithUser.mock.lastCall]).toEqual([isStarted, [{ event }]]);
    });
  });
});
