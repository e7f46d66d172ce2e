import { type ChartRow, ChartTimeUnit } from './chart-data';
import { ChartDataHelper } from './chart-data.helper';
import { ChartRowsLoader, ChartTranslateLoader } from './chart-loader';
import { getPointTitles } from './chart-options';

const rows: ChartRow[] = [
  ['Tenants', 4, 7],
  ['Owners', 2, 0],
];

describe('the rows of an answer', () => {
  it('are told from the axis and its titles', () => {
    const chart: ChartRow[] = [['x', '2024-01-01', '2024-01-02'], ['title', 'Jan 01', 'Jan 02'], ...rows];
    expect(ChartRowsLoader.transformer({ chart, type: ChartTimeUnit.Months })).toEqual({
      titles: ['Jan 01', 'Jan 02'],
      axisPoints: ['x', '2024-01-01', '2024-01-02'],
      data: rows,
      total: 13,
      diffType: 'months',
    });
  });

  it.each([{}, { chart: [] }])('may be missing: %o', (answer) => {
    expect(ChartRowsLoader.transformer(answer)).toEqual({ titles: [], axisPoints: [], data: [], total: 0, diffType: 'days' });
  });
});

describe('figures by key', () => {
  const translate = ChartTranslateLoader.transformer({ owners: 'Owners', tenants: 'Tenants' });
  const axis = { titles: ['Jan', 'Feb'], axisPoints: ['x', 1, 2], diffType: ChartTimeUnit.Months };

  it.each([
    ['alone', { tenants: 4 }, { data: [['Owners', 0], ['Tenants', 4]], total: 4 }], // prettier-ignore
    ['of an answer', { data: { tenants: 4, owners: 2, others: 9 } }, { data: [['Owners', 2], ['Tenants', 4]], total: 6 }], // prettier-ignore
    ['over time', { ...axis, data: { tenants: [4, 7], owners: [2, 0] } }, { ...axis, data: [['Owners', 2, 0], ['Tenants', 4, 7]], total: 13 }], // prettier-ignore
    ['in rows', { data: { chart: [['tenants', 4], ['owners', 2]] as ChartRow[] } }, { data: [['Owners', 2], ['Tenants', 4]], total: 6 }], // prettier-ignore
  ])('get their labels: %s', (_case, answer, data) => expect(translate(answer)).toMatchObject(data));
});

it('counts no row that begins without a number', () => {
  expect(ChartDataHelper.getTotal([...rows, ['Notes', 'none', 5], ['Empty', null]])).toBe(13);
});

it('warns when the colors run out', () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => undefined);
  expect(ChartDataHelper.getColors(rows, ['red'])).toEqual({ Tenants: 'red' });
  expect(warn).toHaveBeenCalledWith('[getColors]: There are more data keys than available colors. Data keys: "2", colors: "1"');
  expect(ChartDataHelper.getColors(rows, { Owners: 'blue', Tenants: 'red' })).toEqual({ Owners: 'blue', Tenants: 'red' });
  expect(ChartDataHelper.getColors([['Tenants', 0]], ['red'])).toEqual({});
});

it.each([
  [{ titles: ['First'], axisPoints: ['x', '2024-01-05'] }, ['First']],
  [{ axisPoints: ['x', '2024-01-05'] }, ['Jan 05']],
  [{ axisPoints: ['x', '2024-01-01'], diffType: ChartTimeUnit.Months }, ['Jan 2024']],
  [{ axisPoints: ['x', 1, 2], diffType: ChartTimeUnit.Years }, ['1', '2']],
  [{}, []],
])('writes the points of %o as %o', (data, titles) => expect(getPointTitles({ data: [], total: 0, ...data })).toEqual(titles));
