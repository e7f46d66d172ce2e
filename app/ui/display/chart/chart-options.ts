import type { EChartsCoreOption } from 'echarts/core';
import { NumberWithAbbreviationPipe } from '../../services/text/number-with-abbreviation.pipe';
import { ChartColor } from './chart-color';
import { type ChartColors, type ChartData, type ChartFormatter, ChartTimeUnit } from './chart-data';
import { ChartDataHelper } from './chart-data.helper';

export interface ChartConfig {
  /** In pixels; by itself a chart fills its box. */
  readonly height?: number;
  readonly title?: string;
  readonly hasLegend?: boolean;
  /** Of a donut, in pixels. */
  readonly ringWidth?: number;
  /** Writes the values on the parts of a donut, and below the names in a treemap. */
  readonly labelFormat?: ChartFormatter;
}

export interface Drawing {
  readonly data: ChartData;
  readonly colors: ChartColors;
  readonly formatter: ChartFormatter;
  readonly config: ChartConfig;
}

const DATE_FORMATS: Record<ChartTimeUnit, Intl.DateTimeFormatOptions> = {
  [ChartTimeUnit.Days]: { month: 'short', day: '2-digit' },
  [ChartTimeUnit.Months]: { month: 'short', year: 'numeric' },
  [ChartTimeUnit.Years]: { year: 'numeric' },
};

/** What stands under the points of the axis. */
export function getPointTitles({ titles, axisPoints = [], diffType = ChartTimeUnit.Days }: ChartData): string[] {
  if (titles?.length) return [...titles];
  const format = new Intl.DateTimeFormat('en-US', { ...DATE_FORMATS[diffType], timeZone: 'UTC' });
  return axisPoints.slice(1).map((point) => {
    const isDate = /^\d{4}-\d\d-\d\d/.test(String(point));
    return isDate ? format.format(new Date(String(point).slice(0, 10))) : String(point);
  });
}

/** Columns side by side: for each point of the axis one of each row, or else one for each row. */
export function barOptions({ data, colors, formatter }: Drawing): EChartsCoreOption {
  const rows = data.data;
  const points = getPointTitles(data);
  const colorOf = colorsOf(rows, colors);
  const series = points.length
    ? rows.map(([name, ...values]) => ({ name, data: values, color: colorOf(name) }))
    : [{ data: rows.map(([name, value]) => ({ value, itemStyle: { color: colorOf(name) } })) }];
  const names = points.length ? points : rows.map(([name]) => name);
  const [line, muted, page] = [token('--line-strong'), token('--muted'), token('--page')];
  return {
    ...common(),
    grid: { left: 0, right: 0, top: 8, bottom: 6, outerBoundsMode: 'same', outerBoundsContain: 'axisLabel' },
    xAxis: {
      type: 'category',
      data: names,
      axisTick: { show: false },
      axisLine: { lineStyle: { color: line } },
      axisLabel: { color: muted, hideOverlap: true },
    },
    yAxis: {
      type: 'value',
      splitNumber: 4,
      // Nobody counts halves of people.
      minInterval: rows.every(([, ...values]) => values.every((value) => Number.isInteger(Number(value)))) ? 1 : 0,
      splitLine: { lineStyle: { color: page } },
      axisLabel: { color: muted, formatter: (value: number) => NumberWithAbbreviationPipe.transform(value, 1) },
    },
    tooltip: {
      ...tooltip(),
      trigger: 'axis',
      axisPointer: { type: 'shadow', shadowStyle: { color: 'rgb(16 42 67 / 0.05)' } },
      formatter: (parts: Part[]) => describe(points.length ? parts[0]!.name : '', parts, formatter),
    },
    series: series.map((one) => ({ ...one, type: 'bar', barMaxWidth: 32, barGap: '10%', itemStyle: { borderRadius: [3, 3, 0, 0] } })),
    media: points.length || names.every((name) => Number.isInteger(parseInt(name, 10))) ? undefined : allOrNoNames(names),
  };
}

/** Days and numbers tell those between them. Of other names, all stand below their columns or none: the legend has them. */
function allOrNoNames(names: readonly string[]) {
  const show = (isShown: boolean) => ({ xAxis: { axisLabel: { show: isShown } } });
  const [scale, letter, gap] = [40, 6.5, 8];
  const width = scale + names.length * (Math.max(...names.map(({ length }) => length)) * letter + gap);
  return [{ query: { maxWidth: Math.ceil(width) }, option: show(false) }, { option: show(true) }];
}

export function donutOptions({ data, colors, formatter, config: { height = 220, ringWidth, labelFormat } }: Drawing): EChartsCoreOption {
  const colorOf = colorsOf(data.data, colors);
  const parts = data.data.map((row) => ({ name: row[0], value: ChartDataHelper.getSum(row), itemStyle: { color: colorOf(row[0]) } }));
  // In shares, for the box may be narrower than high.
  const hole = ringWidth ? `${100 - (200 * ringWidth) / height}%` : '72%';
  return {
    ...common(),
    tooltip: { ...tooltip(), formatter: (part: Part) => describe('', [part], formatter) },
    series: [
      {
        type: 'pie',
        radius: [hole, '100%'],
        data: parts,
        itemStyle: { borderColor: token('--surface'), borderWidth: parts.filter(({ value }) => value).length > 1 ? 2 : 0 },
        emphasis: { scale: false },
        label: {
          show: !!labelFormat,
          position: 'inside',
          color: token('--ink'),
          formatter: ({ value }: Part) => labelFormat?.(value) ?? '',
        },
      },
    ],
  };
}

/** Of the whole. */
const SMALLEST_WITH_VALUE = 0.15;

export function treemapOptions({ data, colors, formatter, config: { labelFormat } }: Drawing): EChartsCoreOption {
  const colorOf = colorsOf(data.data, colors);
  return {
    ...common(),
    tooltip: { ...tooltip(), formatter: (part: Part) => describe('', [part], formatter) },
    series: [
      {
        type: 'treemap',
        data: data.data.map((row) => {
          const color = colorOf(row[0]);
          const value = ChartDataHelper.getSum(row);
          // An amount that is cut reads as a smaller one. The legend has them all.
          const show = !labelFormat || value >= SMALLEST_WITH_VALUE * data.total;
          return { name: row[0], value, itemStyle: { color }, label: { color: inkOn(color), show } };
        }),
        left: 0,
        right: 0,
        top: 0,
        bottom: 0,
        roam: false,
        nodeClick: false,
        breadcrumb: { show: false },
        itemStyle: { gapWidth: 2, borderWidth: 0 },
        label: { fontSize: 13, overflow: 'truncate', ...(labelFormat && withValues(labelFormat)) },
      },
    ],
  };
}

function colorsOf(rows: ChartData['data'], colors: ChartColors): (name: string) => string {
  const byName = ChartDataHelper.getColors(rows, colors);
  return (name) => byName[name] ?? ChartColor.NoData;
}

const tokens = new Map<string, string>();

/** Read once: whoever asks while a page is drawn makes the browser work out the styles of all that is there by then. */
function token(name: string): string {
  const value = tokens.get(name) || getComputedStyle(document.documentElement).getPropertyValue(name);
  tokens.set(name, value);
  return value;
}

/** Dark or white, whichever can be read on it. */
function inkOn(color: string): string {
  const [red = 0, green = 0, blue = 0] = [1, 3, 5].map((at) => parseInt(color.slice(at, at + 2), 16));
  return 0.299 * red + 0.587 * green + 0.114 * blue > 100 ? token('--ink') : token('--surface');
}

/** In the corner of each part: its name, and larger its value. */
const withValues = (format: ChartFormatter) => ({
  position: [12, 10],
  fontWeight: 600,
  formatter: ({ name, value }: Part) => `${name}\n{value|${format(value)}}`,
  rich: { value: { fontSize: 18, fontWeight: 650, lineHeight: 26 } },
});

const common = () => ({
  textStyle: { fontFamily: token('--font') },
  animation: !matchMedia('(prefers-reduced-motion: reduce)').matches,
  animationDuration: 400,
});

const tooltip = () => ({ confine: true, borderWidth: 0, padding: [8, 12], textStyle: { color: token('--text'), fontSize: 13 } });

interface Part {
  name: string;
  seriesName?: string;
  value: number;
  color: string;
}

/** Built from elements, since names may come from users. */
function describe(title: string, parts: readonly Part[], formatter: ChartFormatter): HTMLElement {
  const box = document.createElement('div');
  box.append(title);
  for (const { name, seriesName, value, color } of parts) {
    const line = document.createElement('div');
    const mark = document.createElement('i');
    const figure = document.createElement('b');
    mark.style.cssText = `display: inline-block; width: 8px; height: 8px; margin-right: 8px; border-radius: 2px; background: ${color}`;
    figure.textContent = formatter(value);
    figure.style.cssText = 'float: right; margin-left: 24px';
    line.append(mark, title && seriesName ? seriesName : name, figure);
    box.append(line);
  }
  return box;
}
