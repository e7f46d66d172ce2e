/*
 * Sorts a copy of the reports by three keys, where a later key counts only if the earlier ones
 * tie.
 */
import type { ReportItem } from '../api/report-item';
import { ReportType } from '../api/report-type';

/**
 * Goes by code units and not by language, so `Z` comes before `a`.
 */
const compare = (one: string, other: string): number => (one === other ? 0 : one < other ? -1 : 1);

/** Favourites come first, and what is offered before everybody's favourites. */
export const orderByName = (reports: readonly ReportItem[]): ReportItem[] =>
  [...reports].sort(
    (one, other) =>
      Number(other.key === ReportType.PropertyMarket) - Number(one.key === ReportType.PropertyMarket) ||
      Number(other.is_active) - Number(one.is_active) ||
      compare(one.name, other.name),
  );
