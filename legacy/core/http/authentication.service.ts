/*
 * Signs out and asks for the current user through `HttpService`, reducing each response to what
 * callers need, nothing or the user, while failures reach them unchanged.
 */
import type { CurrentUserAnswer } from '@app/core/user/user.api';
import type { IPromise } from 'angular';
import type { HttpService } from './http.service';

export class AuthenticationService {
  static readonly $inject = ['HttpService'];

  constructor(private readonly httpService: HttpService) {}

  logout(suffix = ''): IPromise<void> {
    return this.httpService.delete(`/auth/logout${suffix}`).then(() => undefined);
  }

  getUser(): IPromise<CurrentUserAnswer> {
    return this.httpService.get<CurrentUserAnswer>('/auth/user').then(({ data }) => data);
  }
}
