/*
 * Tells from an application's plain data whether it has screenings, which of its requests is still
 * running, and whether a report can be ordered for it.
 */
import { type ApplicationStatus, ApplicationStatusHelper } from '@app/features/applications/api/application-status';
import { ScreeningStatus } from './screening-request';
import { ScreeningConstants, type ScreeningPackageType } from './screening-package-type';
import { ScreeningPackageHelper } from './screening-package.helper';

interface Screened {
  status: `${ApplicationStatus}`;
  meta?: { requestable_screening_package_types?: readonly ScreeningPackageType[] | null } | null;
}

const RUNNING = [ScreeningStatus.InProcess, ScreeningStatus.Created];

export class ApplicationScreeningHelper {
  static hasScreening({ screenings }: { screenings?: readonly unknown[] | null }): boolean {
    return !!screenings?.length;
  }

  /** While there is one, nothing of the application may change. */
  static getFirstInProgress<Request extends { status: ScreeningStatus }>(requests: readonly Request[] | null | undefined) {
    return requests?.find(({ status }) => RUNNING.includes(status));
  }

  /** Whether its landlord can order a report. */
  static canBeScreened({ status, meta }: Screened): boolean {
    // An absent or null list counts as empty, and then `some` below gives false; `every` alone
    // would hold for an empty list.
    const types = meta?.requestable_screening_package_types ?? [];
    // One type must be active and one must lie outside the plus checks: credit beside a plus check
    // passes, plus checks alone don't.
    return (
      !ApplicationStatusHelper.isArchived(status) &&
      types.some((type) => ScreeningConstants.activePackages.includes(type)) &&
      !types.every((type) => ScreeningPackageHelper.isFullPlusCheck(type))
    );
  }
}
