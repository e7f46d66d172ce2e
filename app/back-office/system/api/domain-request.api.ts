/*
 * Names and colours the states of a domain request for staff and sends their decisions to the
 * service. The inherited reading works from DomainApiConfig, the same paths that decide builds on.
 * A decision goes out as the last part of the path and its answer is dropped, so whoever calls
 * decide has to read the record again to see the new state.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { ReadApi } from '@app/core/http/resource-api';
import { DomainRequestStatus, type DomainRequestRecord } from '@app/features/website/api/domain-request';
import { DomainApiConfig } from '@app/features/website/api/domain.api';
import type { EStatusOptions } from '@app/ui/display/status/e-status-options';
import { firstValueFrom } from 'rxjs';

/** What staff decide on a request. */
export type DomainDecision = 'activate' | 'reject' | 'verify';

/** Landlords read less: they only wait. */
export const domainEStatus: EStatusOptions<DomainRequestStatus> = {
  [DomainRequestStatus.New]: { text: $localize`New`, color: 'info' },
  [DomainRequestStatus.Submitted]: { text: $localize`Submitted`, color: 'warning' },
  [DomainRequestStatus.Configured]: { text: $localize`Configured`, color: 'progress' },
  [DomainRequestStatus.Active]: { text: $localize`Active`, color: 'primary' },
  [DomainRequestStatus.Rejected]: { text: $localize`Rejected`, color: 'danger' },
  [DomainRequestStatus.NotConfigured]: { text: $localize`Not configured`, color: 'inactive' },
  [DomainRequestStatus.Deleted]: { text: $localize`Deleted`, color: 'inactive' },
};

@Injectable({ providedIn: 'root' })
export class DomainRequestApi extends ReadApi<DomainRequestRecord> {
  protected readonly config = DomainApiConfig;
  private readonly apiService = inject(ApiService);

  async decide(id: number | string, decision: DomainDecision): Promise<void> {
    // For 'verify' the path is that of the request followed by /verify, with no body. A failed
    // call rejects the promise, so the caller learns of it.
    await firstValueFrom(this.apiService.put(`${DomainApiConfig.ITEM(id)}/${decision}`));
  }
}
