import { PropertyType } from '@app/features/properties/api/property-terms';
import { ChartColor } from '@app/ui/display/chart/chart-color';
import { type ChartData, type ChartRow } from '@app/ui/display/chart/chart-data';
import { ChartDataHelper } from '@app/ui/display/chart/chart-data.helper';
import { ChartLoader } from '@app/ui/display/chart/chart-loader';
import { ColorPalette } from '@app/ui/display/chart/color-palette';
import type { SelectOption } from '@app/ui/forms/options/select-option';
import type { StatisticControl } from './statistics-page';

/** For widgets with more rows than there are colours otherwise. */
export const manyColors = [
  ...[ChartColor.Primary, ChartColor.Info, ChartColor.Progress, ChartColor.AdminTeal, ChartColor.Danger, ColorPalette.Purple600],
  ...[
    ColorPalette.Gray500,
    ChartColor.Pink,
    ChartColor.ChartOrange,
    ChartColor.AdminGreen,
    ChartColor.AdminDarkBlue,
    ChartColor.LightCoral,
  ],
  ...[ChartColor.ProGreen, ChartColor.BlueViolet, ChartColor.Help, ChartColor.ChartGreen, ChartColor.AdminGray, ChartColor.ProBlue],
];

/** Of landlords, tenants, service pros and owners, wherever they are counted. */
export const roleColors = [ColorPalette.Purple500, ColorPalette.Purple900, ColorPalette.Vivid600, ColorPalette.Vivid900];

const all = { key: 'all', value: $localize`All` };

/** For a widget whose host knows "all" as no choice. */
export const choice = (label: string, options: readonly SelectOption[]): StatisticControl => ({
  label,
  options: [all, ...options],
  value: all.key,
});

export const usaOnly = { usa_only: { label: $localize`USA only`, value: 0 } };

export const propertyType = {
  property_type: choice($localize`Property type`, [
    { key: PropertyType.Single, value: $localize`Single` },
    { key: PropertyType.Multi, value: $localize`Multi` },
  ]),
};

/** Rows that follow from an answer of the host's own form. */
export const rowsLoader = <Answer>(url: string, toRows: (answer: Answer) => readonly ChartRow[]): ChartLoader =>
  new ChartLoader<Answer>(url, (answer): ChartData => {
    const data = toRows(answer);
    return { data, total: ChartDataHelper.getTotal(data) };
  }) as unknown as ChartLoader;

/** The host names the rows itself. */
export const keyedLoader = (url: string): ChartLoader => rowsLoader<Record<string, number>>(url, (answer) => Object.entries(answer));
