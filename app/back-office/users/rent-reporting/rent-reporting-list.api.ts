/*
 * Fetches one tenant's rent reporting records and turns them into the shape the list shows.
 * getList sends the response data through transform, which works out type and status for each
 * record, and passes the pagination on beside the result.
 */
import { Injectable, inject } from '@angular/core';
import { JsonApiService, type Pagination } from '@app/core/http/json-api.service';
import { RentReportingType } from '@app/features/credit-bureaus/api/credit-bureau';
import { type RentReporting, RentReportingStatus, type RentReportingTold } from '@app/features/credit-bureaus/api/rent-reporting';
import { toDateTime } from '@app/ui/services/dates/date-time';
import { type Observable, map } from 'rxjs';

/** Months after which nobody expects a report any more. */
const PATIENCE = 3;

/** What was reported to the credit bureau of one tenant. */
@Injectable({ providedIn: 'root' })
export class RentReportingListApi {
  static readonly ENDPOINT = (userId: number | string) => `/admin/users/${userId}/rent_reporting`;

  private readonly jsonApiService = inject(JsonApiService);

  getList(userId: number | string, custom: object): Observable<{ list: RentReporting[]; pagination: Pagination }> {
    return this.jsonApiService
      .get<RentReportingTold[]>(RentReportingListApi.ENDPOINT(userId), { params: { custom: custom as Record<string, unknown> } })
      .pipe(map(({ data, meta }) => ({ list: this.transform(data), pagination: meta.pagination })));
  }

  /**
   * The spread comes first so that the derived type and status win over fields of the same name in
   * the record. The records passed in are left unchanged.
   */
  transform(records: readonly RentReportingTold[]): RentReporting[] {
    return records.map((record) => ({ ...record, type: this.getReportingType(record), status: this.getStatus(record) }));
  }

  getReportingType({ has_back_rent }: Pick<RentReportingTold, 'has_back_rent'>): RentReportingType {
    return has_back_rent ? RentReportingType.BackRent : RentReportingType.Ongoing;
  }

  /**
   * Only a Planned record can turn into Failed here; any other status passes through. With
   * PATIENCE at 3, a Planned record at a difference of 2 months stays Planned, and at 3 it becomes
   * Failed.
   */
  getStatus({ created_at, status }: Pick<RentReportingTold, 'created_at' | 'status'>): RentReportingStatus {
    const isLate = status === RentReportingStatus.Planned && toDateTime().diffInMonths(created_at) >= PATIENCE;
    return isLate ? RentReportingStatus.Failed : status;
  }
}
