/*
 * Tests the first steps in two ways. Pure functions are called with small tables of cases, and
 * whole screens are opened by openScreen with a user, the lazy feature and canned answers keyed by
 * method and path. The shared fixtures are spread into copies with a few changes. An answer may be
 * a function, so that a test can let the host fail at first and recover later.
 */
import { TestBed } from '@angular/core/testing';
import type { MobileBridge } from '@app/core/mobile/mobile-bridge';
import type { User } from '@app/core/user/user';
import { UserRole } from '@app/core/user/user-role';
import { refusal } from '@app/core/testing/played-host';
import { ProfessionalCategory, ProfessionalPlumbing } from '@app/features/professional-categories/api/professional-category';
import { Bedrooms } from '@app/features/properties/api/unit-terms';
import { ButtonHarness } from '@app/ui/buttons/testing/button.harness';
import { ChoiceGroupHarness } from '@app/ui/forms/choices/testing/choice-group.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { OnBoardingStatusService } from './api/on-boarding-status.service';
import type { OnBoardingProgress } from './api/on-boarding.api';
import { nextCoreState } from './on-boarding-redirect';
import { feature } from './on-boarding.lazy-states';
import { nextOwnerState } from './owner/owner-on-boarding';
import { getProfessionStepData } from './professional/professional-on-boarding';
import { PromoLocationComponent, locationForm } from './tenant/promo-location.component';
import { criteriaForm, criteriaOf } from './tenant/promo-rental-criteria.component';
import { nextTenantState } from './tenant/tenant-on-boarding';

/**
 * Has a name but no role, so on her own she is led to the role page; the cases add what they need.
 */
const ann = { id: 1, name: 'Ann Lee', email: 'ann@demo.test' };
const olivia = { id: 2, name: 'Olivia Bennett', role: UserRole.Landlord, email: 'olivia@demo.test' };
/**
 * An invited user at the very first step. Each case overrides just the fields it is about.
 */
const progress: OnBoardingProgress = { scenario: 'invite', step: 'welcome', inviter: olivia, properties_count: 0 };

// The cases follow the order of the checks in nextCoreState, so each one passes those before it.
// The name ' ' is trimmed to nothing and leads to the name page although the role is there.
it.each([
  ['a visitor', {}, 'auth.login'],
  ['somebody without a role', ann, 'on_boarding_core.role'],
  ['somebody whose name is blank', { ...ann, role: 'tenant', name: ' ' }, 'on_boarding_core.name'],
  ['a new tenant', { ...ann, role: 'tenant', has_active_on_boarding: true }, 'on_boarding.redirect'],
  ['anybody else', { ...ann, role: 'tenant' }, 'home.main'],
])('leads %s %o to %s', (_who, user, state) => {
  // The second argument stays true, so the last case goes home for want of has_active_on_boarding,
  // not for want of first steps.
  expect(nextCoreState(user as User, true)).toBe(state);
});

// The first three share the step 'welcome' and differ by inviter and scenario; in the last two the
// saved step decides, although the inviter is still there.
it.each([
  ['an invited one', {}, 'on_boarding.welcome'],
  ['one whose inviter has gone', { inviter: null }, 'on_boarding.promo_new_place'],
  ['one who is offered a search', { scenario: 'promo' }, 'on_boarding.promo_new_place'],
  ['one who has begun to search', { step: 'rental_type' }, { state: 'on_boarding.wizard', params: { categoryId: 'rental_type' } }],
  ['one who has a home', { step: 'connect' }, 'on_boarding.promo_connect'],
])('tenants go on where they were: %s', (_who, changes, state) => {
  // One result is an object, so toEqual is needed: toBe would compare identity.
  expect(nextTenantState({ ...progress, ...changes })).toEqual(state);
});

// The welcome page needs both an inviter and the first step: taking away either one leads to the
// wizard.
it.each([
  ['an invited one', {}, 'on_boarding.welcome'],
  ['one whom nobody has invited', { inviter: null }, 'on_boarding.wizard'],
  ['one who has gone further', { step: 'connect' }, 'on_boarding.wizard'],
])('owners go on where they were: %s', (_who, changes, state) => {
  expect(nextOwnerState({ ...progress, ...changes })).toBe(state);
});

describe('an invited owner', () => {
  const home = { id: 1, name: 'Oak House', fullAddress: '27 Oak Avenue', currency: 'USD', avatar: null };
  // The count goes into the progress and the list into the answer for the properties. They are
  // separate, so a test has to keep them in step.
  const open = (count: number, list: object[] = []) =>
    openScreen('/on_boarding/owner/welcome', {
      user: { role: UserRole.Owner, has_active_on_boarding: true },
      feature,
      answers: {
        'GET /on_boarding': { ...progress, properties_count: count },
        'GET /on_boarding/properties': { list },
        'PUT /on_boarding': {},
        'PUT /on_boarding/finish': {},
        'GET /counters': {},
      },
    });

  it('with nothing to see yet is done at once', async () => {
    const screen = await open(0);
    // With a count of 0 the property page is left out, and this one click leads home.
    await screen.click('Get started');
    expect(screen.url).toBe('/');
  });

  it('is shown what is managed for them first', async () => {
    // The missing bathrooms are there to test the dash on the card.
    const units = [{ price: 3100, bedrooms: Bedrooms.Four, bathrooms: null }];
    // The first home has one unit and the second has two, which covers both forms of the card.
    const screen = await open(2, [
      { ...home, units },
      { ...home, id: 2, name: 'Maple Court', units: [units, units].flat() },
    ]);
    await screen.click('Get started');
    // The move to the property page is saved at the host, so that a later visit can go on from
    // there.
    expect(screen.sent('PUT /on_boarding')).toEqual([{ step: 'property' }]);
    // The first card gives three figures, rent, bedrooms and a dash for the unknown bathrooms; the
    // second gives only its number of units, 2.
    expect(await screen.texts('dd')).toEqual(['$3,100.00', '4', '—', '2']);
    await screen.click('Finish');
    // The length makes sure that the end is reported exactly once.
    expect([screen.url, screen.sent('PUT /on_boarding/finish').length]).toEqual(['/', 1]);
  });
});

it('sends own words of a service pro only where nothing else names the service', () => {
  const { Other, Plumbing } = ProfessionalCategory;
  const plumber = { category: Plumbing, subcategories: [ProfessionalPlumbing.PoolServices], other_text: 'Fountains' };
  // Pool services already name the service, so the user's own words are replaced by null.
  expect(getProfessionStepData(plumber)).toEqual({ ...plumber, other_text: null });
  const more = { ...plumber, subcategories: [ProfessionalPlumbing.Other] };
  // With the subcategory Other nothing else names it, so 'Fountains' is kept and the data passes
  // through unchanged.
  expect(getProfessionStepData(more)).toEqual(more);
  // For the category Other the subcategories are dropped altogether, even though the input still
  // has some.
  expect(getProfessionStepData({ ...more, category: Other })).toEqual({ category: Other, other_text: 'Fountains' });
});

it('keeps what a tenant has chosen as ranges', () => {
  // Minimum and maximum from the host become one pair in the form, here Two and Three.
  const form = criteriaForm({ rentals: [], min_bedrooms: Bedrooms.Two, max_bedrooms: Bedrooms.Three });
  expect(form.value.beds).toEqual([Bedrooms.Two, Bedrooms.Three]);
  // The pair is given in reverse and the price has no upper end, to show that neither order nor
  // completeness is taken for granted.
  form.patchValue({ beds: [Bedrooms.Four, Bedrooms.One], priceRange: { min: 500 } });
  // Four and One come out as minimum One and maximum Four, and the open end of the price as null.
  // Fields not named here are not checked.
  expect(criteriaOf(form)).toMatchObject({
    min_bedrooms: Bedrooms.One,
    max_bedrooms: Bedrooms.Four,
    min_price: 500,
    max_price: null,
    is_enabled: 1,
  });
});

it('keeps a tenant who skips the rest, until the host knows of it', async () => {
  let isDown = true;
  // Opens the page directly by its address, although the saved step is still 'welcome'.
  const screen = await openScreen('/on_boarding/tenant/connect', {
    user: { role: UserRole.Tenant, has_active_on_boarding: true },
    feature,
    answers: { 'GET /on_boarding': progress, 'PUT /on_boarding/finish': () => (isDown ? refusal(500) : {}), 'GET /counters': {} },
  });
  await screen.click('Skip');
  // The host has refused to finish, so the user has to stay on the page and be able to click
  // again.
  expect(screen.url).toContain('/connect');
  // The answer is a function that reads this variable at each request, so the change applies from
  // the next click on.
  isDown = false;
  await screen.click('Skip');
  expect(screen.url).toBe('/');
  // Also for whoever has loaded the page in the middle.
  expect(window.dataLayer.at(-1)).toMatchObject({ event: 'onboarding_finished', scenario: 'invite' });
});

it('leads whoever came by a link there, with badges', async () => {
  const screen = await openScreen('/on_boarding/tenant/connect', {
    user: { role: UserRole.Tenant, has_active_on_boarding: true },
    feature,
    answers: { 'GET /on_boarding': progress, 'PUT /on_boarding/finish': {}, 'GET /counters': {} },
  });
  // Keeps the address the user was heading for; finishing then leads to /messages and not to the
  // home page.
  await TestBed.inject(OnBoardingStatusService).keepPurpose('/messages');
  // Emptied so that the last check sees only what the click on Skip pushes.
  window.dataLayer.length = 0;
  await screen.click('Skip');
  // The counters behind the badges are requested once in the whole test.
  expect([screen.url, screen.sent('GET /counters').length]).toEqual(['/messages', 1]);
  // An array in toMatchObject has to agree in length too, so a second event would fail the test.
  expect(window.dataLayer).toMatchObject([{ event: 'onboarding_finished', scenario: 'invite' }]);
});

it('says to an owner that their first steps could not be loaded, and tries again', async () => {
  let isDown = true;
  // Once the host is back, the progress has no inviter, which is why the text at the end asks the
  // owner to connect with a manager.
  const screen = await openScreen('/on_boarding/owner/progress', {
    user: { role: UserRole.Owner, has_active_on_boarding: true },
    feature,
    answers: { 'GET /on_boarding': () => (isDown ? refusal(500) : { ...progress, inviter: null }), 'PUT /on_boarding': {} },
  });
  expect((await screen.texts('on-boarding-layout main')).join()).toContain('This page could not be loaded');
  // The failure is told in the page itself, so a notice on top would say it twice.
  expect(await screen.notices()).toEqual([]);
  isDown = false;
  await screen.click('Try again');
  expect((await screen.texts('main')).join()).toContain('You need to connect with your property manager');
});

it('asks the phone where a tenant is, on iOS, and says when that is unknown', async () => {
  // The first call finds a position, and later ones reject, so one screen covers both outcomes.
  const getCurrentPosition = vi
    .fn()
    .mockResolvedValueOnce({ coords: { latitude: 40.7, longitude: -74 } })
    .mockRejectedValue(new Error());
  // Only the parts of the bridge used here are given; the cast is needed because the rest is
  // absent.
  window.mobile = { device: { isIOS: () => true }, geolocation: { getCurrentPosition } } as unknown as MobileBridge;
  // The window outlives the test. Left in place, this bridge would reach later tests, and
  // OnBoardingEventService.start() would throw on its absent firebaseAnalytics.
  onTestFinished(() => void delete window.mobile);
  const form = locationForm({});
  const screen = await openScreen(PromoLocationComponent, {
    inputs: { form },
    answers: { 'GET /geocode/place': { street_number: '1', street_name: 'Main Street', locality: 'New York' } },
  });
  await screen.click('Use my current location');
  // Number and street are joined into one line, '1' and 'Main Street' giving '1 Main Street', and
  // the locality becomes the city.
  expect(form.value).toMatchObject({ street_address: '1 Main Street', city: 'New York' });
  await screen.click('Use my current location');
  expect(await screen.notices()).toEqual(['Ooops! Something went wrong.']);
});

describe('the first steps of a service pro', () => {
  // By default nobody has invited the user and the profile is empty. The answers of a test are
  // spread last, so they replace the ones listed here.
  const open = (changes: Partial<OnBoardingProgress> = {}, profile = {}, answers = {}) =>
    openScreen('/on_boarding/professional/progress', {
      user: { role: UserRole.Professional, has_active_on_boarding: true },
      feature,
      answers: {
        'GET /on_boarding': { ...progress, inviter: null, ...changes },
        'PUT /on_boarding': {},
        'PUT /on_boarding/finish': {},
        'GET /professional/profile': profile,
        'PATCH /professional/profile': {},
        'POST /contacts/invite': {},
        'GET /counters': {},
        ...answers,
      },
    });

  it('end with the profession for whoever was invited, and wait there when the host is down', async () => {
    let isDown = true;
    // The inviter overrides the null of the helper, which makes the profession the last step, with
    // Finish in place of Next.
    const screen = await open({ inviter: olivia }, {}, { 'PUT /on_boarding/finish': () => (isDown ? refusal(500) : {}) });
    await (await screen.get(ChoiceGroupHarness.with({ name: 'category' }))).choose('Plumbing');
    await (await screen.get(ChoiceGroupHarness.with({ name: 'subcategories' }))).choose('Pool');
    await screen.click('Finish');
    // The refused finish keeps the user on the wizard page.
    expect(screen.url).toContain('/progress');
    isDown = false;
    await screen.click('Finish');
    expect(screen.url).toBe('/');
    // A single entry after two clicks on Finish: the profession is not sent again with the second
    // attempt. The own words are null, as Pool services name the service.
    expect(screen.sent('PATCH /professional/profile')).toEqual([{ category: 200, subcategories: [202], other_text: null }]);
  });

  it('show what is chosen at the end of a long list', async () => {
    const screen = await open({}, { category: ProfessionalCategory.GeneralProviders, subcategories: [85], other_text: 'Falconry' });
    const services = await screen.get(ChoiceGroupHarness.with({ name: 'subcategories' }));
    // What the profile holds has to show without a click, here 85 as the choice Other.
    expect(await services.chosen()).toEqual(['Other']);
  });

  it('forget the services with another profession alone, and ask a landlord once', async () => {
    const screen = await open({}, { category: 200, subcategories: [202] });
    // A function, so that each use looks the group up anew after the profession has changed its
    // choices.
    const services = () => screen.get(ChoiceGroupHarness.with({ name: 'subcategories' }));
    // The saved services survive the opening of the form; only a change of profession by the user
    // clears them.
    expect(await (await services()).chosen()).toEqual(['Pool services']);
    const profession = await screen.get(ChoiceGroupHarness.with({ name: 'category' }));
    await profession.choose('Cleaning');
    expect(await (await services()).chosen()).toEqual([]);
    // The new profession has no service yet, and the step cannot be left without one.
    expect(await (await screen.get(ButtonHarness.with({ name: 'Next' }))).isDisabled()).toBe(true);
    await (await services()).choose('House');
    await screen.click('Next');

    await (await screen.get(InputHarness.with({ label: 'Email' }))).setValue('olivia@demo.test');
    await screen.click('Next');
    await screen.click('Back');
    // The same address is entered once more after going back, to provoke a second invitation.
    await (await screen.get(InputHarness.with({ label: 'Email' }))).setValue('olivia@demo.test');
    await screen.click('Next');
    // One request in spite of two passes through the step.
    expect(screen.sent('POST /contacts/invite')).toEqual([{ email: 'olivia@demo.test' }]);
  });
});
