/*
 * Posts the e-mail address and code of an invitation to look it up, to accept it with a password,
 * or to turn it down. Looking up and joining share one address and one helper, and differ in the
 * payload; declining has a path of its own. Failed requests reject the promise.
 */
import type { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import type { AuthAnswer } from '@app/core/auth/auth.api';
import { ApiService } from '@app/core/http/api.service';
import { withoutBar, withoutNotice } from '@app/core/http/request-context';
import { firstValueFrom } from 'rxjs';
import type { InvitationCode, TeamInvitation } from './team-invitation';

/** For whoever is invited to a landlord's team. */
@Injectable({ providedIn: 'root' })
export class TeamInvitationApi {
  static readonly ENDPOINT = '/auth/signup/team';

  private readonly apiService = inject(ApiService);

  getInvitation(code: InvitationCode): Promise<TeamInvitation> {
    return this.post(code, withoutNotice());
  }

  /**
   * The password may be null. It is passed on as it is, with no check here.
   */
  join(form: InvitationCode & { password: string | null }): Promise<AuthAnswer> {
    return this.post(form, withoutBar());
  }

  decline(code: InvitationCode): Promise<unknown> {
    return firstValueFrom(this.apiService.post(`${TeamInvitationApi.ENDPOINT}/decline`, code, { context: withoutBar() }));
  }

  /** The same address: with the code alone, it tells who has invited. */
  private post<Answer>(payload: object, context: HttpContext): Promise<Answer> {
    return firstValueFrom(this.apiService.post<Answer>(TeamInvitationApi.ENDPOINT, payload, { context }));
  }
}
