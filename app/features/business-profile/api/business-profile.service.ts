/*
 * Saves parts of the business profile and then brings the client's copies into line. Each request
 * is awaited before the dispatch that belongs to it, so one that fails does not bring its values
 * into the store. Depending on who keeps a value, it goes to the account profile, to the user or
 * to both.
 */
import { Injectable, type Provider, inject } from '@angular/core';
import { UserApi } from '@app/core/user/user.api';
import { UserService } from '@app/core/user/user.service';
import { PatchUser } from '@app/core/user/user.state';
import { AccountProfileApi, ProfessionalProfileConfig, provideAccountProfileApi } from '@app/features/settings/api/account-profile.api';
import { Store } from '@ngxs/store';
import { UpdateAccountProfile } from './account-profile.state';
import { BusinessProfileApi } from './business-profile.api';
import type { ProfessionalProfile } from './professional-profile';

/** Saves what belongs to the account as well. */
@Injectable()
export class BusinessProfileService {
  private readonly accountProfileApi = inject(AccountProfileApi);
  private readonly businessProfileApi = inject(BusinessProfileApi);
  private readonly store = inject(Store);
  private readonly userApi = inject(UserApi);
  private readonly userService = inject(UserService);

  async saveName({ firstName, lastName }: ProfessionalProfile): Promise<void> {
    const { name } = await this.userApi.updateAccount({ firstName, lastName });
    // The full name is taken from the host's answer and not put together here.
    this.store.dispatch(new PatchUser({ firstName, lastName, name }));
  }

  async update(changes: Partial<ProfessionalProfile>): Promise<void> {
    const saved = (await this.accountProfileApi.updateProfile(changes)) as ProfessionalProfile;
    // The store gets what the host has answered, not what was sent, so it shows the values as the
    // host has them.
    this.store.dispatch(new UpdateAccountProfile(saved));
  }

  async saveZipCodes(zip_codes: string[]): Promise<void> {
    await this.businessProfileApi.updateActiveZipCodes({ zip_codes });
    // The codes are kept in the profile and in the user, so both get the same list.
    this.store.dispatch([new UpdateAccountProfile({ zip_codes }), new PatchUser({ zip_codes })]);
  }

  /** Whether everybody sees the public page. */
  async show(isShown: boolean): Promise<void> {
    await (isShown ? this.businessProfileApi.activate() : this.businessProfileApi.deactivate());
    const { settings } = this.userService.user();
    // The spreads keep the other settings, also when there are none yet. was_active is set on
    // showing and left alone on hiding: after show(true) and then show(false), is_inited is false
    // and was_active still true.
    const website = { ...settings?.website, is_inited: isShown, ...(isShown && { was_active: true }) };
    this.store.dispatch(new PatchUser({ settings: { ...settings, website } }));
  }

  /** The page is there once the host has accepted its address. */
  async open(subdomain: string, profile: ProfessionalProfile): Promise<void> {
    // If this rejects, the user is not patched and the page not activated.
    await this.update({ ...profile, subdomain });
    this.store.dispatch(new PatchUser({ subdomain }));
    await this.show(true);
  }
}

/**
 * The service is not provided in root. It comes together with the AccountProfileApi for
 * professionals, which it injects.
 */
export const professionalAccountProfileProviders: Provider[] = [
  BusinessProfileService,
  provideAccountProfileApi(ProfessionalProfileConfig),
];
