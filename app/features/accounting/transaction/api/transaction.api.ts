/*
 * Reads invoices and their figures, and edits, voids, restores or deletes a single one.
 * `TransactionApi` hands its paths and type names to `ReadApi` through `config`, while its own
 * methods write through `ApiService` under a path that begins with the viewer's role. Writes
 * return promises and start at once; the statistics stay an observable, which callers subscribe to
 * or combine.
 */
import { type HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { JsonApiService } from '@app/core/http/json-api.service';
import { ReadApi } from '@app/core/http/resource-api';
import { UserService } from '@app/core/user/user.service';
import { type Observable, firstValueFrom, map } from 'rxjs';
import type { TransactionRecord, TransactionStatistics } from './transaction';
import type { TransactionQuery } from './transaction-queries';
import type { TransactionRemoveOption } from './transaction-terms';

type Id = number | string;

export class TransactionApiConfig {
  static readonly TYPE = 'transaction';
  static readonly META = 'transaction_meta';
  static readonly RULES = 'transaction_rules';
  static readonly ENDPOINT = '/transactions';
  static readonly ITEM = (id: Id) => `/transactions/${id}`;
  static readonly EDIT = (prefix: string, id: Id) => `/${prefix}/transactions/${id}`;
  /**
   * One path for both directions: a POST with a reason voids the invoice, a DELETE takes that
   * back.
   */
  static readonly VOID = (prefix: string, id: Id) => `/${prefix}/transactions/${id}/void`;
  /**
   * The same path as EDIT; only the HTTP verb tells the two apart.
   */
  static readonly DELETE = (prefix: string, id: Id) => `/${prefix}/transactions/${id}`;
}

export class TransactionStatisticsApiConfig {
  static readonly TYPE = 'transaction_statistics';
  static readonly ENDPOINT = '/transactions/statistics';
}

/** Invoices, as every role reads them, and what can be done with one. */
@Injectable({ providedIn: 'root' })
export class TransactionApi extends ReadApi<TransactionRecord> {
  protected readonly config = TransactionApiConfig;
  private readonly apiService = inject(ApiService);
  private readonly userService = inject(UserService);

  edit(id: Id, body: object, context?: HttpContext): Promise<unknown> {
    return firstValueFrom(this.apiService.put(TransactionApiConfig.EDIT(getRolePrefix(this.userService), id), body, { context }));
  }

  void(id: Id, void_reason: string, context?: HttpContext): Promise<unknown> {
    return firstValueFrom(
      this.apiService.post(TransactionApiConfig.VOID(getRolePrefix(this.userService), id), { void_reason }, { context }),
    );
  }

  unvoid(id: Id, context?: HttpContext): Promise<unknown> {
    return firstValueFrom(this.apiService.delete(TransactionApiConfig.VOID(getRolePrefix(this.userService), id), { context }));
  }

  delete(id: Id, option: TransactionRemoveOption, context?: HttpContext): Promise<unknown> {
    // Admins are asked for first, so their prefix is "admin" whatever `getRolePrefix` would give.
    // Editing and voiding don't have this exception.
    const prefix = this.userService.isAdmin() ? 'admin' : getRolePrefix(this.userService);
    // The option goes with the parameters, not in a body.
    return firstValueFrom(this.apiService.delete(TransactionApiConfig.DELETE(prefix, id), { params: { option }, context }));
  }
}

/**
 * Without a role the prefix falls back to "landlord", so a path never begins with "undefined". It
 * stands below the class that uses it, which works because the methods run only after the module
 * has loaded.
 */
export const getRolePrefix = (userService: UserService): string =>
  userService.isLandlordStack() ? 'landlord' : String(userService.user().role ?? 'landlord');

/** The figures above a list, under its filter. `names` are those of each figure. */
@Injectable({ providedIn: 'root' })
export class TransactionStatisticsApi {
  private readonly jsonApiService = inject(JsonApiService);

  getItem(
    filter: TransactionQuery['filter'],
    names = ['id', 'balance', 'currency'],
    context?: HttpContext,
  ): Observable<TransactionStatistics> {
    // The caller's filter is spread last and wins: `with_child_accounts: false` replaces the
    // default. A key that is present but undefined replaces it too, so leave the key out to keep
    // the default.
    const params = { fields: { [TransactionStatisticsApiConfig.TYPE]: names }, filter: { with_child_accounts: true, ...filter } };
    return this.jsonApiService
      .get<TransactionStatistics>(TransactionStatisticsApiConfig.ENDPOINT, { params, context })
      .pipe(map(({ data }) => data));
  }
}
