/*
 * Reads the landlord's domain request and submits it, on top of the generic resource calls. The
 * config classes build the paths: ITEM(7) gives /domain_requests/7, and SUBMIT(7) adds /submit to
 * that.
 */
import type { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { ResourceApi } from '@app/core/http/resource-api';
import { type Observable, firstValueFrom, map } from 'rxjs';
import type { DomainRequest, DomainRequestRecord } from './domain-request';

type Id = number | string;

export class DomainRequestApiConfig {
  static readonly TYPE = 'domain_request';
  static readonly ENDPOINT = '/domain_requests';
}

export class DomainApiConfig extends DomainRequestApiConfig {
  static readonly ITEM = (id: Id) => `${DomainApiConfig.ENDPOINT}/${id}`;
  static readonly SUBMIT = (id: Id) => `${DomainApiConfig.ITEM(id)}/submit`;
}

@Injectable({ providedIn: 'root' })
export class DomainApi extends ResourceApi<DomainRequestRecord> {
  protected readonly config = DomainApiConfig;
  protected override readonly written = { favicon: 'file' } as const;
  private readonly apiService = inject(ApiService);

  /** Nothing while the landlord has asked for no domain. */
  get(context?: HttpContext): Observable<DomainRequest | undefined> {
    // Asks for a single entry and takes the first of the list; an empty list gives undefined, not
    // an error.
    return this.getList({ include: ['favicon'], custom: { take: 1 } }, context).pipe(map(({ list: [request] }) => request));
  }

  /** Hands it to the service's staff. */
  async verify({ id }: Pick<DomainRequest, 'id'>): Promise<void> {
    // firstValueFrom subscribes and waits for the answer; a failed request rejects the promise, so
    // callers have to handle it.
    await firstValueFrom(this.apiService.put(DomainApiConfig.SUBMIT(id)));
  }
}
