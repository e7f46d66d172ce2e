/*
 * Reads colleagues through the JSON:API service and returns the data part of the answer, dropping
 * whatever else came with it. Both arguments may be left out: the query is then empty, and the
 * context is passed on as undefined.
 */
import type { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import type { JsonApiQuery } from '@app/core/http/json-api-query';
import { JsonApiService } from '@app/core/http/json-api.service';
import type { User, UserRecord } from '@app/core/user/user';
import { firstValueFrom } from 'rxjs';

/** Colleagues, for whoever chooses one of them. */
@Injectable({ providedIn: 'root' })
export class TeamMemberApi {
  static readonly ENDPOINT = '/team/members';

  private readonly jsonApiService = inject(JsonApiService);

  async getItems(query: Partial<JsonApiQuery<UserRecord>> = {}, context?: HttpContext): Promise<User<string>[]> {
    const { data } = await firstValueFrom(this.jsonApiService.get<User<string>[]>(TeamMemberApi.ENDPOINT, { params: query, context }));
    return data;
  }
}
