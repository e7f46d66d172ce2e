/*
 * Writes account and profile changes to the server first and then patches the user in the store to
 * match. Each method awaits its request, so a rejected one reaches the caller and leaves the store
 * as it was.
 */
import { Injectable, inject } from '@angular/core';
import { UserApi } from '@app/core/user/user.api';
import { UserService } from '@app/core/user/user.service';
import { PatchUser } from '@app/core/user/user.state';
import { AccountProfileApi } from '@app/features/settings/api/account-profile.api';
import { Store } from '@ngxs/store';
import type { ProfessionalProfile } from './professional-on-boarding';

/** Saves what belongs to the account as well. */
@Injectable()
export class BusinessProfileService {
  private readonly accountProfileApi = inject(AccountProfileApi);
  private readonly store = inject(Store);
  private readonly userApi = inject(UserApi);
  private readonly userService = inject(UserService);

  async saveName({ firstName, lastName }: ProfessionalProfile): Promise<void> {
    // The full name is taken from the answer and not joined here, so the store shows it just as
    // the server returns it.
    const { name } = await this.userApi.updateAccount({ firstName, lastName });
    this.store.dispatch(new PatchUser({ firstName, lastName, name }));
  }

  /** The page is there once the host has accepted its address. */
  async open(subdomain: string, profile: ProfessionalProfile): Promise<void> {
    // The subdomain comes after the spread, so it wins over one already in the profile.
    await this.accountProfileApi.updateProfile({ ...profile, subdomain });
    // The other settings are copied over, while website is replaced as a whole: keys it had
    // besides these two are gone from the patched value.
    const settings = { ...this.userService.user().settings, website: { is_inited: true, was_active: true } };
    this.store.dispatch(new PatchUser({ subdomain, settings }));
  }
}
