/*
 * Turns the bare counts of a statistic into labelled, coloured rows for a chart. Two tables fix
 * the label and colour of each source, rowsOf joins a table with the counts, and leadRows and
 * viewRows each apply it to their own table, the former with a filter on top.
 */
import { ColorPalette } from '@app/ui/display/chart/color-palette';
import { ListingLeadSource, type ListingStatistic, ListingViewSource } from '../api/listing-statistic';

export interface StatisticRow {
  readonly label: string;
  readonly count: number;
  readonly color: string;
}

const { Dwelio, PremiumLeads, RentalApplication, RentPath, RequestedTour, SentQuestion, Zillow } = ListingLeadSource;

/**
 * The Record type makes the compiler ask for an entry for each lead source. The order of entries
 * is the order of rows, and the spec relies on it.
 */
const leadSources: Record<ListingLeadSource, readonly [label: string, color: ColorPalette]> = {
  [RentalApplication]: [$localize`Applications`, ColorPalette.Red600],
  [RequestedTour]: [$localize`Requested tours`, ColorPalette.Red300],
  [SentQuestion]: [$localize`Questions`, ColorPalette.Red200],
  [Dwelio]: ['Dwelio', ColorPalette.Yellow800],
  [Zillow]: ['Zillow', ColorPalette.Yellow600],
  [PremiumLeads]: [$localize`Premium leads`, ColorPalette.Yellow200],
  [RentPath]: ['RentPath', ColorPalette.Green200],
};

const viewSources: Record<ListingViewSource, readonly [label: string, color: ColorPalette]> = {
  [ListingViewSource.Map]: [$localize`Map`, ColorPalette.Green600],
  [ListingViewSource.Website]: [$localize`Website`, ColorPalette.Yellow600],
};

function rowsOf<Source extends keyof ListingStatistic>(
  sources: Record<Source, readonly [label: string, color: ColorPalette]>,
  statistic: ListingStatistic,
): (StatisticRow & { source: string })[] {
  return (Object.keys(sources) as Source[]).map((source) => {
    const [label, color] = sources[source];
    // A source that the statistic doesn't mention counts 0 and still gets a row.
    return { source, label, color, count: statistic[source] ?? 0 };
  });
}

/** The partner sites show homes in the USA alone. */
export const leadRows = (statistic: ListingStatistic, isUSA: boolean): StatisticRow[] =>
  rowsOf(leadSources, statistic).filter(({ source, count }) => isUSA || count || ![Dwelio, Zillow, RentPath].includes(source as never));

/**
 * Nothing is filtered here: a website without views stays as a row with 0.
 */
export const viewRows = (statistic: ListingStatistic): StatisticRow[] => rowsOf(viewSources, statistic);
