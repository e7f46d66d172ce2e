/*
 * Gets the current user's package options from the API host. A caller's context travels with the
 * request, where interceptors can read it.
 */
import type { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import type { Observable } from 'rxjs';
import { ApiService } from '../http/api.service';
import type { User } from './user';

@Injectable({ providedIn: 'root' })
export class UserOptionsApi {
  private readonly apiService = inject(ApiService);

  getUserOptions(context?: HttpContext): Observable<NonNullable<User['package_options']>> {
    return this.apiService.get('/auth/user/options', { context });
  }
}
