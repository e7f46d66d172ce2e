import type { AppConfigService } from '@app/core/config/app-config.service';
import { toHttpParams, trimParams } from '@app/core/http/api.service';
import { PATIENCE } from '@app/core/http/patience';
import type { IHttpPromise, IHttpService, IRequestShortcutConfig } from 'angular';

export interface LegacyRequestOptions extends IRequestShortcutConfig {
  /** The path is the whole address, which is not the API host's. */
  isPublicApi?: boolean;
  /** The page's loading bar stays still. */
  ignoreLoadingBar?: boolean;
  /** The caller tells the user itself when the request fails. */
  ignoreDefaultNotify?: boolean;
  ignoreCompanyFilter?: boolean;
  /** The organization that staff have chosen goes into the `filter` parameter. */
  isJsonApi?: boolean;
  /** Set while a request is sent once more. */
  isRetry?: boolean;
  isReplayed?: boolean;
}

/** The one way in which legacy code talks to the API host. */
export class HttpService {
  static readonly $inject = ['$http', 'AppConfigService'];

  constructor(
    private readonly $http: IHttpService,
    private readonly appConfigService: AppConfigService,
  ) {}

  get<Answer>(path: string, options?: LegacyRequestOptions): IHttpPromise<Answer> {
    return this.send('GET', path, undefined, options);
  }

  post<Answer>(path: string, body?: unknown, options?: LegacyRequestOptions): IHttpPromise<Answer> {
    return this.send('POST', path, body, options);
  }

  put<Answer>(path: string, body?: unknown, options?: LegacyRequestOptions): IHttpPromise<Answer> {
    return this.send('PUT', path, body, options);
  }

  patch<Answer>(path: string, body?: unknown, options?: LegacyRequestOptions): IHttpPromise<Answer> {
    return this.send('PATCH', path, body, options);
  }

  delete<Answer>(path: string, options?: LegacyRequestOptions): IHttpPromise<Answer> {
    return this.send('DELETE', path, undefined, options);
  }

  private send<Answer>(method: string, path: string, body: unknown, options: LegacyRequestOptions = {}): IHttpPromise<Answer> {
    const { isPublicApi, ...rest } = options;
    const url = (isPublicApi ? '' : this.appConfigService.externalApiUrl) + path;
    const paramSerializer = (params: object) => toHttpParams(params).toString();
    // The browser names the type of form data.
    const headers = body instanceof FormData ? { ...rest.headers, 'Content-Type': undefined } : rest.headers;
    return this.$http<Answer>({ timeout: PATIENCE.request, ...rest, method, url, headers, paramSerializer, data: trimParams(body) });
  }
}
