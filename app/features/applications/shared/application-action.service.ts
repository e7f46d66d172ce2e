import type { ActionRuleResult } from '@app/features/payments/api/action-rule';
import type { ScreeningPackageType } from '@app/features/screening/api/screening-package-type';
import type { ScreeningStatus } from '@app/features/screening/api/screening-request';
import type { ApplicationStatus } from '../api/application-status';

type Rule =
  | 'request_fee'
  | 'cancel_request_fee'
  | 'request_information'
  | 'approve'
  | 'accept'
  | 'decline'
  | 'move_in'
  | 'archive'
  | 'unarchive'
  | 'delete';

/** What the menu of an application reads of it. */
export interface ActedApplication {
  id: number | string;
  status: `${ApplicationStatus}`;
  rules?: Partial<Record<Rule, ActionRuleResult>> | null;
  screenings?: readonly { status: ScreeningStatus }[] | null;
  meta?: { requestable_screening_package_types?: readonly ScreeningPackageType[] | null } | null;
}

/** What landlords do with an application. Each answers with something true once it is done, and with nothing when the user gives it up. */
export abstract class ApplicationActionService {
  abstract feeRequest(application: ActedApplication): Promise<unknown>;
  abstract feeCancel(id: ActedApplication['id']): Promise<unknown>;
  abstract requestInfo(application: ActedApplication): Promise<unknown>;
  abstract approve(application: ActedApplication): Promise<unknown>;
  abstract inReview(id: ActedApplication['id']): Promise<unknown>;
  abstract decline(id: ActedApplication['id']): Promise<unknown>;
  abstract moveIn(application: ActedApplication): Promise<unknown>;
  abstract archive(id: ActedApplication['id']): Promise<unknown>;
  abstract unarchive(id: ActedApplication['id']): Promise<unknown>;
  abstract delete(id: ActedApplication['id']): Promise<unknown>;
}
