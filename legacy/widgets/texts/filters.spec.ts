/*
 * Runs the text and date filters through the injector that `startLegacy` returns, so their
 * registration and injection are tested along with their results. A table pairs a filter's name
 * with its arguments, the expected result and, where it matters, the signed-in user whose settings
 * change that result. The later tests cover the flags for group keys, the removal of script tags,
 * and the identity of grouped results, which a deep comparison alone would not show.
 */
import { UserLandlordMode, UserRole } from '@app/core/user/user-role';
import type { User } from '@app/core/user/user';
import { startLegacy } from '../testing/draw';

/**
 * AngularJS provides a filter under its name plus `Filter`, so `trans` is fetched as
 * `transFilter`.
 */
async function apply(name: string, values: unknown[], user?: Partial<User>): Promise<unknown> {
  return (await startLegacy({}, user)).get<(...all: unknown[]) => unknown>(`${name}Filter`)(...values);
}

const HOUR = 3_600_000;
/**
 * Months count from zero, so this is 5 March 2024, 20:07 UTC. With the default settings it reads
 * 2:07 PM, and in Tokyo it is already 05:07 on the 6th.
 */
const now = Date.UTC(2024, 2, 5, 20, 7);
const dayFirst = { date_format_to_string: 'dd/mm/yyyy', time_format_to_string: 'HH:mm', time_zone: 'UTC' };

// Passed time is rounded down: 1.5 hours read as 1 hour, and 50 hours as 2 days. A time 30 seconds
// ahead still reads as just now.
it.each<[string, unknown[], unknown, Partial<User>?]>([
  ['trans', ['files.too_large', { size: 5 }], 'A file can have 5 MB at most.'],
  ['transOrEmpty', ['no.text'], '—'],
  ['transOrEmpty', ['no.text', {}, 'none'], 'none'],
  ['transAsArray', ['general.ok'], []],
  [
    'transAsArray',
    ['general.filter'],
    [
      { key: 'title', value: 'Filter' },
      { key: 'apply', value: 'Apply' },
    ],
  ],
  ['transUserRole', [{ role: UserRole.Landlord, mode: UserLandlordMode.PM }], 'Property manager'],
  ['transUserRole', [{ role: UserRole.Tenant }], 'Tenant'],
  ['timePassed', [now - 1.5 * HOUR, now], '1 hour ago'],
  ['timePassed', [now - 50 * HOUR, now], '2 days ago'],
  ['timePassed', [now + 30_000, now], 'just now'],
  ['convertByTimezone', [''], '-'],
  ['convertByTimezone', [now], '03/05/2024'],
  ['convertByTimezone', [now, 'h:mm'], '2:07 PM'],
  ['convertByTimezone', [now, 'lll'], '05 Mar, 2024 20:07', dayFirst],
  ['convertByTimezone', [now, 'date h', 'Asia/Tokyo'], '06/03/2024 05:07', dayFirst],
  ['dateFormat', ['2024-03-05', 'date'], 'Mar 05, 2024'],
  ['dateFormat', ['2024-03-05'], '05/03/2024', dayFirst],
  ['dateFormat', ['soon'], 'soon'],
  ['messageDayMonth', ['2024-03-05'], '5 March'],
  ['messageDayMonth', [null], '—'],
  ['publicSiteUrl', [], 'https://listings42.keystead.test', { id: 42 }],
  ['publicSiteUrl', ['homes.test', 'anna'], 'https://anna.homes.test', { id: 42, subdomain: 'smith' }],
  ['publicSiteUrl', [], 'https://smith.test', { id: 42, domain: 'smith.test' }],
])('%s of %j is %j', async (name, values, result, user) => {
  expect(await apply(name, values, user)).toEqual(result);
});

it.each([
  [[], ['a', 0, 1]],
  [[true], ['a', '0', '1']],
  [
    [false, true],
    [false, false, true],
  ],
])('keys of translated groups are read as the flags %j say', async (flags, keys) => {
  const injector = await startLegacy({ TranslationService: { init: () => undefined, translate: () => ({ a: 'A', 0: 'No', 1: 'Yes' }) } });
  const entries = injector.get<(...all: unknown[]) => { key: unknown }[]>('transAsArrayFilter')('group', ...flags);
  // Both sides are sorted because the order is not under test. As flags, `a` and `0` both become
  // false and `1` true.
  expect(entries.map(({ key }) => key).sort()).toEqual(keys.sort());
});

it.each([
  ['', ''],
  ['<b onclick="run()">Hi</b>', '<b>Hi</b>'],
  // Without the inner tag, the outer one is whole.
  ['<scr<script>ipt>run()</scr</script>ipt>!', 'run()!'],
])('markup %j is shown as %j', async (markup, shown) => {
  expect(String(await apply('bindHtml', [markup]))).toBe(shown);
});

it('groups stay the same until an item, a value or the field changes', async () => {
  const group = (await startLegacy()).get<(list: object[], field: string) => object>('groupByFilter');
  const list = [
    { id: 1, unit: 12 },
    { id: 11, unit: 2 },
  ];
  const first = group(list, 'unit');
  expect(first).toEqual({ 12: [list[0]], 2: [list[1]] });
  // `toBe` asks for the same object, not an equal one.
  expect(group(list, 'unit')).toBe(first);
  expect(group(list, 'id')).toEqual({ 1: [list[0]], 11: [list[1]] });
  list[0]!.unit = 2;
  expect(group(list, 'unit')).toEqual({ 2: list });
  // The copy has equal fields, so only the comparison of the items themselves can notice it.
  list[1] = { ...list[1]! };
  expect(Object.values(group(list, 'unit'))[0][1]).toBe(list[1]);
});
