/*
 * Checks the helpers behind selects: sorting with pinned keys, finding records by ids, the lists
 * of states and the labels of days. The cases are tables of input and expected result, run against
 * the real helpers without stubs.
 */
import { TestBed } from '@angular/core/testing';
import { getDayOfMonthI18n } from './day-of-month.options';
import { SelectItemLookup } from './select-item-lookup';
import { SelectOptionsHelper } from './select-options.helper';
import { UsStateOptionsService } from './us-state-options.service';

describe('sort', () => {
  it.each([
    [[], 'bottom', ['Alpha', 'beta', 'Other']],
    [3, 'top', ['Other', 'Alpha', 'beta']],
    [1, 'bottom', ['Alpha', 'Other', 'beta']],
    [[1, 2], 'bottom', ['Other', 'Alpha', 'beta']],
  ] as const)('pins %s at the %s: %s', (pinned, position, sorted) => {
    // Built anew for each case, because `sort` reorders the array it is given.
    const options = [
      { key: 1, value: 'beta' },
      { key: 2, value: 'Alpha' },
      { key: 3, value: 'Other' },
    ];
    // `flat` turns a single key or a readonly list into a plain array. With 1 and 2 pinned at the
    // bottom, "Other" comes first and the pinned two are sorted by label among themselves.
    expect(SelectOptionsHelper.sort(options, [pinned].flat(), position).map(({ value }) => value)).toEqual(sorted);
  });
});

it.each([
  ['7', [7]],
  [
    ['3', 5],
    [5, 3],
  ],
  [0, []],
  ['', []],
  [null, []],
  [8, []],
])('finds the records behind the value %s: %s', (ids, found) => {
  // Ids of both types, to show that text and number match. The result keeps the order of the
  // records, so the ids 3 and 5 give 5, then 3.
  const records = [{ id: 5 }, { id: '3' }, { id: 7 }];
  expect(SelectItemLookup.getItem(records, ids).map(({ id }) => Number(id))).toEqual(found);
});

it('knows which parts of the country have a law of their own', () => {
  const { options, lawOptions } = TestBed.inject(UsStateOptionsService);
  expect([options.length, lawOptions.length]).toEqual([59, 50]);
  expect(lawOptions.map(({ key }) => key)).not.toContain('DC');
});

it('names the days of a month', () => {
  // 11 to 13 take "th" although they end in 1 to 3.
  const days = getDayOfMonthI18n(31);
  expect([1, 2, 3, 11, 12, 13, 21, 22, 23, 31].map((day) => days[day])).toEqual([
    '1st',
    '2nd',
    '3rd',
    '11th',
    '12th',
    '13th',
    '21st',
    '22nd',
    '23rd',
    '31st',
  ]);
});
