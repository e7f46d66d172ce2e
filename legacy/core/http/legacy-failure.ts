import type { ErrorBody } from '@app/core/http/error-body';
import type { IHttpResponse, IRequestConfig } from 'angular';
import type { LegacyRequestOptions } from './http.service';

export type LegacyRequest = IRequestConfig & LegacyRequestOptions;

/** A refused request, as interceptors and callers see it. */
export interface LegacyFailure extends Omit<IHttpResponse<ErrorBody | null>, 'config'> {
  config: LegacyRequest;
}
