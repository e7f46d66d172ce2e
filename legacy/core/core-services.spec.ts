/*
 * Checks small pieces of the legacy core without an injector: the tests call helpers directly or
 * build services with `new`, and pass fragments of what the constructors ask for, cast where the
 * types would object. The tests of texts put a stub in place of `fetch` and empty the browser's
 * storage first; the one about days runs on a fake clock.
 */
import 'angular';
import type { PackageOption } from './user/auth-transformer';
import type { User } from '@app/core/user/user';
import { UserLandlordMode, UserRole } from '@app/core/user/user-role';
import { swipeDirection } from './routing/app-root.component';
import { TranslationService } from './translations/translation.service';
import { AuthTransformer } from './user/auth-transformer';
import { arrayUtil } from './utils/array-util';
import { DateRangeService } from './utils/date-range.service';
import { EmitterService } from './utils/emitter.service';
import { SwipeMediatorService } from './utils/swipe-mediator.service';

const owner = {
  role: UserRole.Landlord,
  mode: UserLandlordMode.PM,
  settings: { website: { is_inited: true } },
  payments: { gateway: { stripe_connect: { is_active: true } } },
  package_options: [{ option: 'leads' }] as PackageOption[],
} as unknown as User;

// The member has no `mode`, so `_isPM()` is false although the owner's is true. The phone goes the
// other way: `setPhone` on the member writes to `master` and leaves the member's own field
// undefined.
it('a team member has the website and payments of the account owner, and a mode of their own', () => {
  const member = new AuthTransformer({ role: UserRole.LandlordAdmin, master: owner } as User);
  expect([member._role(), member._isPM(), member._isWebsiteActive()]).toEqual(['landlord', false, true]);
  expect([member._isPaymentsActive('stripe_connect'), member._isPaymentsActive('other')]).toEqual([true, false]);
  member.setPhone('12125550100');
  expect([member.phone, member.master!.phone, member.master!._isPM()]).toEqual([undefined, '12125550100', true]);
});

describe('texts', () => {
  const texts = { hello: 'Hello {{name}}', whose: '{{name|possessive}} home' };
  const start = () => new TranslationService({ appEnv: 'production', appVersion: '1.2' } as never);

  // Texts outlive an instance of the service, so without this a test could find those of the one
  // before and never call `fetch`.
  beforeEach(() => {
    localStorage.clear();
    // The stub makes a new `Response` for each call, because a body can be read only once.
    vi.stubGlobal(
      'fetch',
      vi.fn(async () => Response.json(texts)),
    );
  });
  afterEach(() => vi.unstubAllGlobals());

  // A value that looks like a placeholder must not be filled in again, and markup in it comes back
  // unescaped.
  it('show what users have typed as they typed it', async () => {
    expect(await start().getText('hello', { name: '{{host}} <b>' })).toBe('Hello {{host}} <b>');
  });

  // A name that ends in s gets the apostrophe alone, spaces around a name go, and a number stays
  // without any ending.
  it.each([
    ['James', "James' home"],
    [' Anna ', "Anna's home"],
    [7, '7 home'],
  ])('tell whose home %s has', async (name, text) => {
    expect(await start().getText('whose', { name })).toBe(text);
  });

  // Only the first call fails, so the text can come from nowhere but a second one.
  it('survive a moment offline', async () => {
    vi.mocked(fetch).mockRejectedValueOnce(new TypeError('Failed to fetch'));
    expect(await start().getText('hello', { name: 'Ann' })).toBe('Hello Ann');
  });

  // Each `start()` is a new instance: the second finds what the first has kept, until the version
  // changes from 1.2 to 1.3.
  it('are fetched again by a new version alone', async () => {
    await start().init();
    await start().init();
    expect(fetch).toHaveBeenCalledTimes(1);
    await new TranslationService({ appEnv: 'production', appVersion: '1.3' } as never).init();
    expect(fetch).toHaveBeenCalledTimes(2);
  });
});

// 40 across and 10 down is a swipe, 14 is too short, and 30 by 30 is as much a scroll as a swipe.
it.each([
  [-40, 10, 'left'],
  [40, 10, 'right'],
  [-14, 0, undefined],
  [-30, 30, undefined],
])('a finger that moves by %i and %i swipes: %s', (x, y, direction) => {
  expect(swipeDirection(x, y)).toBe(direction);
});

it('the screen with the highest priority answers a swipe, and may keep it to itself', () => {
  const mediator = new SwipeMediatorService({ isMobile: true }, { runOutsideAngular: (run) => run() });
  const everywhere = { selector: 'body' };
  const page = mediator.register(everywhere);
  // Nothing on the page matches this selector, so its priority of 9 doesn't count.
  mediator.register({ selector: '.absent', priority: 9 });
  expect(mediator.getGlobalActive('left').map(({ id }) => id)).toEqual([page]);
  // With priority 2 this one comes before `page`, and because it isn't global the answer is empty
  // instead of falling back to `page`.
  const own = mediator.register({ ...everywhere, priority: 2, global: false });
  expect(mediator.getGlobalActive('left')).toEqual([]);
  mediator.unregister(own);
  expect(mediator.getGlobalActive('left')).toHaveLength(1);
});

it('lists are cut into pieces', () => {
  const list = [1, 2, 3, 4, 5];
  expect(arrayUtil.partition(list, 2)).toEqual([[1, 2], [3, 4], [5]]);
  // The second argument of `chunk` is the index to start from and the third the size: from index 1
  // in threes gives 2, 3, 4 and then 5. An empty list still gives one empty piece.
  expect([arrayUtil.chunk([]), arrayUtil.chunk(list, 1, 3)]).toEqual([[[]], [[2, 3, 4], [5]]]);
  // Here the number is that of the pieces: five items in two make 3 and 2, and two items in three
  // make no empty third.
  expect([arrayUtil.split(list, 2), arrayUtil.split([1, 2], 3)]).toEqual([
    [
      [1, 2, 3],
      [4, 5],
    ],
    [[1], [2]],
  ]);
  // Sorted as numbers: as text, 10 would come before 9.
  expect(arrayUtil.uniqueItems([{ floor: 10 }, { floor: 9 }, { floor: 10 }], 'floor', true)).toEqual([9, 10]);
  // Id 9 matches nothing and is passed over, null is dropped, and the item whose id isn't listed
  // goes last.
  expect(arrayUtil.customSortPosition([{ id: 1 }, null, { id: 2 }, { id: 3 }], [3, 9, 2])).toEqual([{ id: 3 }, { id: 2 }, { id: 1 }]);
});

it('a range of days is known by its dates, also after a short month', () => {
  // The service is made on March 30 and asked on March 31, so ranges fixed in the constructor
  // would end a day early. A month before March 31 has to be February 29, where plain date
  // arithmetic would run over into March.
  vi.useFakeTimers({ now: new Date(2024, 2, 30, 23) });
  const ranges = new DateRangeService({ translate: () => '' } as never);
  vi.setSystemTime(new Date(2024, 2, 31));
  expect(ranges.getDateRangeId({ gte: '02/29/2024', lte: '03/31/2024' })).toBe('one_month');
  expect(ranges.getDateRangeId({ gte: '02/01/2024', lte: '02/29/2024' })).toBe('last_month');
  expect(ranges.getDateRangeId({ gte: '10/01/2023', lte: '12/31/2023' })).toBe('last_q');
  expect(ranges.getDateRangeId({ gte: '02/02/2024', lte: '02/29/2024' })).toBe('custom_range');
  vi.useRealTimers();
});

it('events reach subscribers until they leave', () => {
  const emitter = new EmitterService();
  const heard = vi.fn();
  emitter.subscribe('files:list', 'a', heard);
  emitter.subscribe('files:list', 'b', heard);
  emitter.subscribe('files:list', '', heard);
  // Both ids share one function, so leaving has to go by id: 'b' still hears the 3.
  emitter.detachById('a');
  emitter.publish('files:list', 3);
  expect(heard.mock.calls).toEqual([[3]]);
});
