import { Injectable, inject } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { FailureNotice } from '../failure-notice';
import { ApiService } from '../http/api.service';
import { errorBody, isRefused } from '../http/error-body';
import { PageLocationService } from '../http/page-location.service';
import { CACHE_REQUEST, inBackground } from '../http/request-context';
import { safeAddress } from '../http/safe-address';
import { UserRole, UserRoleHelper } from '../user/user-role';
import { AuthInfoApiConfig } from './auth-api-config';
import { AuthenticationTokenService } from './authentication-token.service';
import { EntryParamsService } from './entry-params.service';

/** What the sign-up form fills in for somebody who was invited. */
export interface InvitedUser {
  role?: UserRole;
  email?: string;
  firstName?: string;
  lastName?: string;
  /** Who asks. */
  inviter?: string;
}

interface Invite {
  allow_role?: string;
  receiverEmail?: string;
  receiverFirstName?: string;
  receiverLastName?: string;
  inviter?: string;
}

@Injectable({ providedIn: 'root' })
export class AuthExtraApi {
  private readonly apiService = inject(ApiService);
  private readonly entryParamsService = inject(EntryParamsService);
  private readonly failureNotice = inject(FailureNotice);
  private readonly pageLocationService = inject(PageLocationService);
  private readonly tokens = inject(AuthenticationTokenService);
  /** Guards and screens ask again and again. That an invitation is gone is an answer too, which the cache of requests doesn't keep. */
  private readonly goneInvites = new Set<string>();

  /** Nothing when the look-up fails. The host may name another page for an invitation that is no longer open. */
  async getApplicationInvitationData(id: string): Promise<InvitedUser> {
    if (this.goneInvites.has(id)) return {};
    try {
      const { email } = await this.lookUp<{ email: string }>(AuthInfoApiConfig.APPLICATION_INVITATION(id));
      return { email, role: UserRole.Tenant };
    } catch (error) {
      this.leadOn(error, id, this.entryParamsService.arrivalParams.application_invitation);
      return {};
    }
  }

  async getInviteData(token: string): Promise<InvitedUser> {
    if (this.goneInvites.has(token)) return {};
    try {
      const invite = await this.lookUp<Invite>(AuthInfoApiConfig.INVITE, { token });
      return {
        role: UserRoleHelper.fromClient(invite.allow_role),
        email: invite.receiverEmail,
        firstName: invite.receiverFirstName,
        lastName: invite.receiverLastName,
        inviter: invite.inviter,
      };
    } catch (error) {
      this.leadOn(error, token, this.entryParamsService.arrivalParams.invite_token);
      return {};
    }
  }

  /** Once: whoever goes on from there to sign up wants another account. */
  private leadOn(error: unknown, token: string, arrived: string | undefined): void {
    if (isRefused(error)) this.goneInvites.add(token);
    if (arrived !== token) return;
    const { message, redirect_url } = errorBody(error);
    const address = safeAddress(redirect_url);
    if (!address && message) this.failureNotice.error(message);
    if (address && !this.tokens.accessToken) this.pageLocationService.assign(address);
  }

  private lookUp<Answer>(path: string, params?: object): Promise<Answer> {
    return firstValueFrom(this.apiService.get<Answer>(path, { params, context: inBackground().set(CACHE_REQUEST, true) }));
  }
}
