/*
 * Reads and edits the tags of tickets, and reads who has sent tickets. Lists come back as
 * observables, while adding and renaming return promises. Where the server wraps a list in an
 * object, the methods for options and contributors unwrap it; the list of tags keeps its wrapper
 * because of the pagination beside it.
 */
import { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import type { Pagination } from '@app/core/http/json-api.service';
import { CACHE_REQUEST } from '@app/core/http/request-context';
import type { UserRole } from '@app/core/user/user-role';
import type { TicketTagSort } from '@app/features/support/api/ticket-terms';
import type { SelectOption } from '@app/ui/forms/options/select-option';
import { type Observable, firstValueFrom, map } from 'rxjs';

export interface TicketTagItem {
  id: number;
  name: string;
  /** How many tickets bear it. */
  feedback_count: number;
}

export interface TicketContributorItem {
  id: number;
  role: UserRole;
  firstName: string;
  lastName: string;
  company: string;
  sent_feedbacks_count: number;
}

export class TicketTagApiConfig {
  static readonly OPTIONS_LIST = '/admin/feedback/tags/filter';
  static readonly LIST = '/admin/feedback/tags';
  /**
   * LIST is looked up when the function is called; 7 gives `/admin/feedback/tags/7`.
   */
  static readonly UPDATE = (id: number | string) => `${TicketTagApiConfig.LIST}/${id}`;
}

@Injectable({ providedIn: 'root' })
export class TicketTagApi {
  private readonly apiService = inject(ApiService);

  /**
   * Each parameter may be left out.
   */
  getList(params: {
    order_by?: TicketTagSort;
    page?: number;
    take?: number;
  }): Observable<{ list: TicketTagItem[]; pagination: Pagination }> {
    return this.apiService.get(TicketTagApiConfig.LIST, { params });
  }

  /**
   * firstValueFrom subscribes at once, so the call itself is enough to send the request. The
   * promise rejects if the request fails.
   */
  addItem(body: { name: string }): Promise<TicketTagItem> {
    return firstValueFrom(this.apiService.post<TicketTagItem>(TicketTagApiConfig.LIST, body));
  }

  updateItem(id: number, body: { name: string }): Promise<TicketTagItem> {
    return firstValueFrom(this.apiService.put<TicketTagItem>(TicketTagApiConfig.UPDATE(id), body));
  }

  /**
   * Gives the tags as key and value for a select, from another address than the list with its
   * counts.
   */
  getOptionsList(): Observable<SelectOption<number>[]> {
    // The wish for caching travels in the context of this request, so the other requests for tags
    // are not affected.
    const context = new HttpContext().set(CACHE_REQUEST, true);
    return this.apiService
      .get<{ list: SelectOption<number>[] }>(TicketTagApiConfig.OPTIONS_LIST, { context })
      .pipe(map(({ list }) => list));
  }
}

@Injectable({ providedIn: 'root' })
export class TicketContributorApi {
  private readonly apiService = inject(ApiService);

  getList(): Observable<TicketContributorItem[]> {
    // Callers get the bare array; the object around it ends here.
    return this.apiService.get<{ list: TicketContributorItem[] }>('/admin/feedback/contributors').pipe(map(({ list }) => list));
  }
}
