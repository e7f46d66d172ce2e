/*
 * Reads verifications and sends the decisions of staff about them. The list comes as an
 * observable, while a single record, a file link and the decisions come as promises that settle
 * with the first answer. Paths grow from LIST by an id, which is that of the user and not of a
 * single attempt.
 */
import { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import type { Pagination } from '@app/core/http/json-api.service';
import { type Observable, firstValueFrom } from 'rxjs';
import type { ListedVerification, StaffVerification } from './staff-verification';

type Id = number | string;

export class AdminVerificationApiConfig {
  static readonly LIST = '/admin/verification';
  static readonly ITEM = (id: Id) => `${AdminVerificationApiConfig.LIST}/${id}`;
  /**
   * Needs both ids, the user's first: FILE_LINK(6, 40) gives /admin/verification/6/file_links/40.
   */
  static readonly FILE_LINK = (id: Id, fileId: Id) => `${AdminVerificationApiConfig.ITEM(id)}/file_links/${fileId}`;
  static readonly VERIFY = (id: Id) => `${AdminVerificationApiConfig.ITEM(id)}/verify`;
  static readonly IGNORE = (id: Id) => `${AdminVerificationApiConfig.ITEM(id)}/ignore`;
  static readonly UNVERIFY = (id: Id) => `${AdminVerificationApiConfig.ITEM(id)}/unverify`;
  static readonly DECLINE = (id: Id) => `${AdminVerificationApiConfig.ITEM(id)}/decline`;
  static readonly OVERRIDE = (id: Id) => `${AdminVerificationApiConfig.ITEM(id)}/override`;
}

/** What people have handed in to prove who they are. */
@Injectable({ providedIn: 'root' })
export class AdminVerificationApi {
  private readonly apiService = inject(ApiService);

  getList({ sortbyname, ...params }: Record<string, unknown>): Observable<{ list: ListedVerification[]; pagination: Pagination }> {
    // Sent as a number, so that '1' goes out as 1. Without a value, spreading false adds nothing
    // and the key is left out; a bare Number() would make 0 of null and NaN of undefined.
    const asked = { ...params, ...(sortbyname != null && { sortbyname: Number(sortbyname) }) };
    return this.apiService.get(AdminVerificationApiConfig.LIST, { params: asked, context: new HttpContext() });
  }

  /**
   * The default is evaluated anew at each call, so callers that pass no context do not share one.
   */
  getItem(id: Id, context = new HttpContext()): Promise<StaffVerification> {
    return firstValueFrom(this.apiService.get<StaffVerification>(AdminVerificationApiConfig.ITEM(id), { context }));
  }

  /** A fresh one: those of the record end after a few minutes. */
  getFileLink(id: Id, fileId: Id): Promise<{ file_url: string }> {
    return firstValueFrom(this.apiService.get<{ file_url: string }>(AdminVerificationApiConfig.FILE_LINK(id, fileId)));
  }

  decline(id: Id, body: { reason: string }): Promise<unknown> {
    return firstValueFrom(this.apiService.put(AdminVerificationApiConfig.DECLINE(id), body));
  }

  ignore(id: Id): Promise<unknown> {
    return firstValueFrom(this.apiService.put(AdminVerificationApiConfig.IGNORE(id)));
  }

  verify(id: Id): Promise<unknown> {
    return firstValueFrom(this.apiService.put(AdminVerificationApiConfig.VERIFY(id)));
  }

  unverify(id: Id, body: { reason: string }): Promise<unknown> {
    return firstValueFrom(this.apiService.put(AdminVerificationApiConfig.UNVERIFY(id), body));
  }

  override(id: Id): Promise<unknown> {
    // Sends an empty object as its body, unlike verify and ignore, which pass none.
    return firstValueFrom(this.apiService.put(AdminVerificationApiConfig.OVERRIDE(id), {}));
  }
}
