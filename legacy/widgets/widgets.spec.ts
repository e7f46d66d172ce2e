/*
 * Draws widgets from small templates on a started injector and checks what a user sees or sets
 * off: menus, form errors, gestures, placeholders, avatars, filters and the request for a rating.
 * Services that a test wants to steer are replaced through the first argument of `startLegacy`;
 * `draw` then yields a page with its scope and elements, which is left once the checks are done.
 * Dialog settings and the back button need no page and are called directly. Time comes in two
 * kinds: `settle` waits for real timers, while the long press and the rating advance fake ones.
 */
import type { IFormController } from 'angular';
import type { EmitterService } from '../core/utils/emitter.service';
import type { SwipeMediatorService } from '../core/utils/swipe-mediator.service';
import { modalConfig } from './dialogs/modal-main.component';
import type { CorePagingFilterService } from './filter/core-paging-filter.service';
import type { RateUsService } from './gestures/rate-us.service';
import { BtnBackController } from './layout/btn-back.component';
import { draw, startLegacy } from './testing/draw';

// Runs after a failed test, too. Were the clock left fake, `settle` would wait for a timer that
// nobody advances.
afterEach(() => void vi.useRealTimers());

/**
 * Resolves in a later task, after the promise callbacks and zero-delay timers that were queued
 * before it.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve));

it('one three-dots menu is open at most, until a click somewhere else', async () => {
  const item = vi.fn();
  const template = `
    <dots index="1" set-class="one"><a ng-click="choose()">One</a></dots>
    <dots index="2" set-class="two"><a>Two</a></dots>`;
  const page = draw(await startLegacy(), template, { choose: item });
  const shown: (string | null)[][] = [];
  // The first click opens menu one, the second swaps it for menu two, and the third closes that by
  // its own button. After reopening, a click on the entry closes the menu as well, and at the end
  // `main` plays the part of somewhere else.
  for (const selector of ['.one', '.two', '.two', '.one', '.menu-content a', '.one', 'main']) {
    // The search starts at the parent, because `main` is not part of the template.
    page.element.parentElement!.querySelector<HTMLElement>(selector)!.click();
    // Read before `settle`, so the menu has to change with the click itself and not with a later
    // timer.
    shown.push([...page.element.querySelectorAll('.menu-content')].map(({ textContent }) => textContent));
    await settle();
  }
  expect(shown).toEqual([['One'], ['Two'], [], ['One'], [], ['One'], []]);
  expect(item).toHaveBeenCalledTimes(1);
  page.leave();
});

it('the server’s errors stand at the fields of a form until it is sent well', async () => {
  const injector = await startLegacy({ AnchorSmoothScrollService: { scrollToElement: vi.fn(), scrollTop: vi.fn() } });
  const emitter = injector.get<EmitterService>('EmitterService');
  const template = `<form name="form" form-custom><ng-form name="inner"><input name="email" ng-model="email" /><input name="city" ng-model="city" /></ng-form></form>`;
  const [page, other] = [draw(injector, template), draw(injector, template)];
  const form = () => page.scope['form'] as IFormController;
  const state = () => [form().$invalid, form()['inner'].email.$invalid, form()['inner'].email.errors, form()['inner'].city.$invalid];

  // What leaves takes nobody else's errors along.
  other.leave();
  emitter.publish('form:error', { email: ['Taken'] });
  expect([state(), page.scope['form_error_title']]).toEqual([[true, true, ['Taken'], false], 'Please check the marked fields.']);
  emitter.publish('form:success');
  expect([state(), page.scope['form_error_title']]).toEqual([[false, false, [], false], '']);
  // The template has no field called `name`. The form still becomes invalid as a whole, and the
  // title stays empty because the error asks for that.
  emitter.publish('form:error', { name: ['Missing'], ignoreScroll: true, hideErrorTitle: true });
  expect([state()[0], page.scope['form_error_title']]).toEqual([true, '']);

  // The form is invalid both times; what differs is whether it is dirty. The default of `onExit`
  // is prevented while the form is pristine, and no longer once it is dirty.
  const leave = () => page.scope.$root.$broadcast('onExit').defaultPrevented;
  expect(leave()).toBe(true);
  form().$setDirty();
  expect(leave()).toBe(false);
  page.leave();
});

it('controls of the kit hand their attributes on to their input', async () => {
  const injector = await startLegacy();
  const { element } = draw(injector, `<my-field name="rent" placeholder="0.00" min="0" class="wide"><input /></my-field>`);
  const host = element.firstElementChild!;
  const names = { name: 'name', placeholder: 'placeholder', min: 'min', class: 'class' };
  // `$attr` maps the normalised names to those written in the markup, as AngularJS does for a
  // directive.
  const attributes = { $attr: names, name: 'rent', placeholder: '0.00', min: '0', class: 'wide' };
  injector.get<{ preCompile(...all: unknown[]): void }>('FormService').preCompile([host], attributes);
  // `placeholder` and `min` move to the input, which also gains a step of 0.01. `class` stays at
  // the host, and `name` leaves it without reaching the input.
  expect(element.innerHTML).toBe('<my-field class="wide"><input placeholder="0.00" min="0" step="0.01"></my-field>');
});

describe('gestures', () => {
  // A plain event with `changedTouches` added needs no `TouchEvent` constructor. It must bubble,
  // since the touches begin in `<p>` or `<i>` while the directive sits on the element around them.
  const touch = (target: Element, type: string, [pageX, pageY]: number[] = [0, 0]) =>
    target.dispatchEvent(Object.assign(new Event(type, { bubbles: true }), { changedTouches: [{ pageX, pageY }] }));

  // Touches start at 0, 0, so the end point is also the distance. 40 sideways with 10 down counts,
  // 14 is too short, and 30 by 30 is not answered. `<i>` opts out by its attribute.
  it.each([
    [[-40, 10], 'p', ['left']],
    [[40, 10], 'p', ['right']],
    [[-14, 0], 'p', []],
    [[30, 30], 'p', []],
    [[40, 10], 'i', []],
  ])('a swipe by %j that starts in <%s> is answered by %j', async (way, start, answers) => {
    const answer = vi.fn();
    const swipe = `custom-swipe swipe-callback-left="answer('left')" swipe-callback-right="answer('right')"`;
    // The first element has the directive but no callbacks: it must neither fail nor get in the
    // way of the second.
    const page = draw(await startLegacy(), `<div custom-swipe></div><div ${swipe}><p></p><i disable-custom-swipe></i></div>`, { answer });
    touch(page.find(start)!, 'touchstart');
    touch(page.find(start)!, 'touchend', way);
    expect(answer.mock.calls.flat()).toEqual(answers);
    page.leave();
  });

  it('a finger that rests for 800 milliseconds is a long press', async () => {
    const press = vi.fn();
    const page = draw(await startLegacy(), `<p custom-press press-callback="press()"></p>`, { press });
    // Faked once the page stands, so that starting and drawing it run in real time.
    vi.useFakeTimers();
    const hold = (time: number, end: string) => {
      touch(page.find('p')!, 'touchstart');
      vi.advanceTimersByTime(time);
      touch(page.find('p')!, end);
      vi.runAllTimers();
      return press.mock.calls.length;
    };
    // `hold` returns the calls so far, not those of one touch. 799 milliseconds leave the count at
    // 0, 800 raise it to 1, and the cancelled touch keeps it there.
    expect([hold(799, 'touchend'), hold(800, 'touchend'), hold(100, 'touchcancel')]).toEqual([0, 1, 1]);
    page.leave();
  });

  it('a screen answers once the swipe that has raised it is over, and on no desk', async () => {
    const device = { isMobile: true };
    const mediator = (await startLegacy({ DeviceService: device })).get<SwipeMediatorService>('SwipeMediatorService');
    // Both screens compete for `body`, and the title is ahead at first with 1 against 0.
    const [title, conversation] = [1, 0].map((priority) => mediator.register({ selector: 'body', priority }));
    const active = () => [title, conversation].map((id) => mediator.isActive(id!, 'right'));
    mediator.updatePriority(conversation!, 2);
    // The conversation now has 2 against 1, yet the title still answers in this turn. The order
    // changes after `settle`.
    expect(active()).toEqual([true, false]);
    await settle();
    expect(active()).toEqual([false, true]);
    // The service asks the device again at each check, so a changed flag works without a new
    // registration.
    device.isMobile = false;
    expect(active()).toEqual([false, false]);
  });
});

describe('placeholder', () => {
  // `$mdMedia` reads `isNarrow` when it is asked, so setting the flag before drawing is enough and
  // one object serves the whole table.
  const media = { isNarrow: false, $mdMedia: (name: string) => name === 'xs-max' && media.isNarrow };

  // Three columns shrink to two cards below each other on a narrow screen, and horizontal cards
  // look the same on a wide one. The `default` background has no cards, hence no grid whose style
  // could be read.
  it.each([
    [`columns="3"`, false, 3, 'repeat(3, 1fr)'],
    [`columns="3"`, true, 2, '1fr'],
    [`columns="3" align="'horizontal'"`, false, 2, '1fr'],
    [`background="default"`, false, 0, undefined],
  ])('with %s on a phone: %s has %i cards', async (inputs, isNarrow, cards, columns) => {
    media.isNarrow = isNarrow;
    const page = draw(await startLegacy({ MdMediaFactory: media }), `<placeholder ${inputs}><heading>Empty</heading></placeholder>`);
    expect(page.element.querySelectorAll('.placeholder-card')).toHaveLength(cards);
    expect(page.find('.placeholder-cards')?.style.gridTemplateColumns).toBe(columns);
    expect(page.text()).toBe('Empty');
    page.leave();
  });
});

it('a changed picture shows at its own record, also after another avatar has gone', async () => {
  const injector = await startLegacy();
  const picture = (id: number, url: string) => ({ id, meta: { sizes: { tiny: { url } } } });
  const template = `<avatar ng-repeat="person in people" ng-if="!person.isGone" item="person" width="40" size="tiny" avatar-key="null"></avatar>`;
  // People 1 and 2 have a picture; the third has none and falls back to the initials of Ann Lee,
  // `AL`.
  const people = [1, 2, 3].map((id) => ({ name: 'Ann Lee', isGone: false, avatar: id < 3 ? picture(id, `/${id}`) : null }));
  const page = draw(injector, template, { people });
  // The flag is set before the update is published, so one avatar is on its way out while the
  // picture of another changes. Person 1 must show the new address and person 3 must keep the
  // initials.
  people[1]!.isGone = true;
  injector.get<EmitterService>('EmitterService').publish('global:update', { id: 1, sizes: { tiny: { url: '/new' } } });
  page.scope.$digest();
  expect(
    [...page.element.querySelectorAll('avatar')].map(
      (avatar) => avatar.querySelector('img')?.getAttribute('src') ?? avatar.textContent.trim(),
    ),
  ).toEqual(['/new', 'AL']);
  page.leave();
});

// With `footerInside`, the footer no longer counts as one, and `fixedHeader` becomes true although
// the config says false. `toMatchObject` compares just the settings named in a row.
it.each([
  [{}, true, { isFooter: true, fixedHeader: true, fullWindowScrollable: false }],
  [{ fixedHeader: false, fixedFooter: false }, false, { isFooter: false, fullWindowScrollable: true }],
  [{ footerInside: true, fixedHeader: false }, true, { isFooter: false, fixedHeader: true }],
])('a dialog with %j and a footer: %s becomes %j', (config, hasFooter, result) => {
  expect(modalConfig(config, hasFooter)).toMatchObject(result);
});

describe('the way back', () => {
  const crumb = { type: 'state', label: 'Messages', state: 'messages', params: { id: 1 } } as const;
  const from = (name?: string) => ({ from: () => ({ name }), params: () => ({ page: 2 }) });

  // An address that was given goes before the previous page and the crumbs, unless it leads to
  // another site. An empty name counts as no previous page, and a last crumb without a state is
  // passed over for the one before it.
  it.each([
    ['the address that the page was given', { redirectUrl: '/units?page=2' }, 'units', [crumb], ['/units?page=2']],
    ['no other site', { redirectUrl: 'https://evil.test' }, undefined, [], ['home.main', undefined]],
    ['the page before', {}, 'units', [crumb], ['units', { page: 2 }]],
    ['the last crumb with a page', {}, '', [crumb, { type: 'link', label: 'Here' } as const], ['messages', { id: 1 }]],
    ['home', {}, undefined, [], ['home.main', undefined]],
  ])('leads to %s', (_where, params, previous, crumbs, target) => {
    const [go, navigateByUrl] = [vi.fn(), vi.fn()];
    const router = { globals: { params, successfulTransitions: { peekTail: () => from(previous) } }, stateService: { go } };
    new BtnBackController({} as never, {} as never, router as never, { crumbs }, { navigateByUrl }).statePrevious();
    // Both spies are read as one list, so the test also fails if the button leads to two places or
    // to none.
    expect([...go.mock.calls, ...navigateByUrl.mock.calls]).toEqual([target]);
  });
});

it('the filter button counts what the panel applies', async () => {
  const trap = { create: () => ({ destroy: vi.fn() }) };
  const injector = await startLegacy({ GEN2FocusTrapFactory: trap });
  // Five settings are given but the button shows 2, so a setting does not simply count as one; an
  // empty list and the page number are among them.
  const page = draw(injector, `<btn-filter set-class="sm" set-filter="first"></btn-filter><filter-panel>Form</filter-panel>`, {
    first: { city: 'Austin', page: 2, date_from: '01/01/2024', date_to: '02/01/2024', unit: [] },
  });
  const panel = page.find('filter-panel')!;
  expect(page.find('btn-filter')!.textContent).toContain('(2)');
  page.find('btn-filter button')!.click();
  expect(panel.className).toContain('open');
  injector.get<CorePagingFilterService>('CorePagingFilterService').bind({ city: 'Dallas' });
  page.find('[type=submit]')!.click();
  expect([panel.className.includes('open'), page.find('btn-filter')!.textContent]).toEqual([false, expect.stringContaining('(1)')]);
  page.leave();
  // The root scope outlives the page, so filters left there would reach the next screen.
  expect(injector.get('$rootScope')).toHaveProperty('filters', {});
});

describe('the store rating is asked for', () => {
  const options = [{ option: 'mobile_rate_us', feature_flag: { for_platforms: ['ios'] } }];
  // Counted back from today, so the cases do not age. `Date` carries negative months and days over
  // into the month or year before.
  const ago = (months: number, days: number) => {
    const now = new Date();
    return new Date(now.getFullYear(), now.getMonth() - months, now.getDate() - days, 1).toISOString();
  };
  const owner = { role: 'admin', created_at: ago(0, 1), package_options: options };
  // The owner is one day old and the team member four months. Being asked thus rests on the
  // member's own age, while the option comes from the owner.
  const team = { role: 'landlord_admin', created_at: ago(4, 0), master: owner };

  // `mobile` sits on the global window, so without this it would still be there for later tests.
  afterEach(() => void delete window.mobile);

  it.each([
    ['a landlord of some months', { ...owner, created_at: ago(4, 0) }, 'ios', true],
    ['a new landlord', { ...owner, created_at: ago(2, 20) }, 'ios', false],
    ['a team member of some months', team, 'ios', true],
    ['a landlord on another platform', { ...team }, 'android', false],
    ['a landlord without the option', { ...owner, created_at: ago(4, 0), package_options: [] }, 'ios', false],
    ['a tenant', { ...owner, role: 'tenant', created_at: ago(4, 0) }, 'ios', false],
  ])('%s: %#', async (_who, user, platform, isAsked) => {
    const callRateUs = vi.fn();
    const injector = await startLegacy({ HttpService: {} }, user as never);
    Object.assign(window, {
      mobile: { pluginHost: { isPluginAvailable: () => true, getPlatform: () => platform }, rateUsApi: { callRateUs } },
    });
    vi.useFakeTimers();
    injector.get<RateUsService>('RateUsService').launchRateUs();
    // The request comes after 3000 milliseconds. At 2999 no case may have called it, and one more
    // decides: `Number(isAsked)` expects 1 call or 0.
    vi.advanceTimersByTime(2999);
    expect(callRateUs).not.toHaveBeenCalled();
    vi.advanceTimersByTime(1);
    expect(callRateUs).toHaveBeenCalledTimes(Number(isAsked));
  });
});
