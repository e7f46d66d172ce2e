/*
 * Gathers what is known of a new visitor before the sign-up form opens, by laying the data of an
 * invitation over the parameters of the link and the address passed in.
 */
import { Injectable, inject } from '@angular/core';
import { AuthExtraApi, type InvitedUser } from '@app/core/auth/auth-extra.api';
import { EntryParamsService } from '@app/core/auth/entry-params.service';
import { ObjectHelper } from '@app/core/model/object.helper';

/** What the link that brought a visitor already tells the sign-up form. */
@Injectable({ providedIn: 'root' })
export class SignupDataService {
  private readonly authExtraApi = inject(AuthExtraApi);
  private readonly entryParamsService = inject(EntryParamsService);

  async getSignupData(email?: string): Promise<InvitedUser> {
    const { application_invitation, invite_token, firstName, lastName, empty_email } = await this.entryParamsService.getEntryParams();
    // Later spreads win, so their order is the order of precedence. Spreading an undefined
    // parameter adds nothing, and the API is asked only for the kind of invitation that the link
    // names. Empty values are removed first so that they cannot hide earlier ones: { lastName:
    // undefined } would otherwise erase 'Wolf'.
    return {
      ...ObjectHelper.getObjectWithoutNulls({ email, firstName, lastName }),
      ...(application_invitation && (await this.authExtraApi.getApplicationInvitationData(application_invitation))),
      ...(invite_token && ObjectHelper.getObjectWithoutNulls(await this.authExtraApi.getInviteData(invite_token))),
      ...(empty_email && { email: '' }),
    };
  }
}
