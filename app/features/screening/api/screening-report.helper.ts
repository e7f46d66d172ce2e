/*
 * Orders requests by date and answers two yes-or-no questions, one about a request's progress and
 * one about an address; it keeps no state.
 */
import { ScreeningPackageHelper } from './screening-package.helper';
import type { ScreeningPackageType } from './screening-package-type';
import { ScreeningStatus } from './screening-request';
import { miamiDadeCountyZipCodes } from './miami-dade-county-zip-codes';

export enum ScreeningViewTab {
  Credit = 'credit',
  Background = 'background',
  Eviction = 'eviction',
}

interface Dated {
  created_at: string;
}

export class ScreeningReportHelper {
  /** Newest first. */
  static getSortByDate<Request extends Dated>(requests: readonly Request[] | null | undefined): Request[] {
    // Copied first, as `sort` works in place and would reorder the caller's list. The dates are
    // compared as text, which is right as long as they share one format with the year first.
    return [...(requests ?? [])].sort((one, other) => other.created_at.localeCompare(one.created_at));
  }

  /** Courts are asked by hand. */
  static isProcessExplanationVisible({
    status,
    package_type: type,
  }: {
    status: ScreeningStatus;
    package_type: ScreeningPackageType;
  }): boolean {
    const { isBackgroundCheck, isFullCheck, isFullPlusCheck } = ScreeningPackageHelper;
    // `Created` doesn't count here, though `RUNNING` in the application helper includes it.
    const isSearching = status === ScreeningStatus.PartiallyReady || status === ScreeningStatus.InProcess;
    return isSearching && (isBackgroundCheck(type) || isFullCheck(type) || isFullPlusCheck(type));
  }

  /** Told by the ZIP code alone: there evictions may be read only by whoever follows the county's rules. */
  static isMiamiDadeCounty(address: { zip?: string | null } | null | undefined): boolean {
    // `Number('')` is 0, so an empty or missing ZIP is made NaN instead, which is no ZIP code.
    return miamiDadeCountyZipCodes.has(Number(address?.zip?.trim() || NaN));
  }
}
