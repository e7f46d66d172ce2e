import { Injectable, Injector, inject } from '@angular/core';
import { isRefused } from '@app/core/http/error-body';
import { withoutNotice } from '@app/core/http/request-context';
import type { User } from '@app/core/user/user';
import { UserService } from '@app/core/user/user.service';
import { PatchUser } from '@app/core/user/user.state';
import { AccountProfileApi, ProfessionalProfileConfig, provideAccountProfileApi } from '@app/features/settings/api/account-profile.api';
import { Action, Selector, State, type StateContext } from '@ngxs/store';
import { firstValueFrom } from 'rxjs';
import type { ProfessionalProfile } from './professional-profile';

export class FetchAccountProfile {
  static readonly type = '[Account profile] Fetch';
}

export class UpdateAccountProfile {
  static readonly type = '[Account profile] Update';
  constructor(readonly changes: Partial<ProfessionalProfile>) {}
}

interface Model {
  /** Nothing until it is loaded. */
  profile?: ProfessionalProfile;
}

/** So many names are tried before somebody is told that none was free. */
const TRIES = 5;

/** "anna512", in the letters that a host name can have. */
function subdomainFor({ firstName, id }: Pick<User, 'firstName' | 'id'>, turn: number): string {
  const letters = (firstName ?? '')
    .toLowerCase()
    .normalize('NFD')
    .replace(/[^a-z0-9]/g, '')
    .slice(0, 16);
  return `${letters || 'pro'}${id}${turn ? `-${turn + 1}` : ''}`;
}

/** The business profile as the host has it, for all pages that show it. It is read once. */
@State<Model>({ name: 'accountProfile', defaults: {} })
@Injectable()
export class AccountProfileState {
  private readonly api = Injector.create({
    providers: provideAccountProfileApi(ProfessionalProfileConfig),
    parent: inject(Injector),
  }).get(AccountProfileApi);
  private readonly userService = inject(UserService);
  private request?: Promise<void>;

  @Selector()
  static profile({ profile }: Model): ProfessionalProfile | undefined {
    return profile;
  }

  @Action(FetchAccountProfile)
  fetchProfile(context: StateContext<Model>): Promise<void> | undefined {
    if (context.getState().profile) return undefined;
    this.request ??= this.fetch(context).finally(() => (this.request = undefined));
    return this.request;
  }

  @Action(UpdateAccountProfile)
  updateProfile({ getState, patchState }: StateContext<Model>, { changes }: UpdateAccountProfile): void {
    const { profile } = getState();
    // What nobody has read yet is read as a whole.
    if (profile) patchState({ profile: { ...profile, ...changes } });
  }

  private async fetch({ dispatch, patchState }: StateContext<Model>): Promise<void> {
    const profile = await firstValueFrom(this.api.getProfile<ProfessionalProfile>(withoutNotice()));
    const subdomain = profile.subdomain || (await this.makeSubdomain());
    if (!profile.subdomain) dispatch(new PatchUser({ subdomain }));
    patchState({ profile: { ...profile, subdomain } });
  }

  /** Everybody has an address, also as long as nothing is shown there. */
  private async makeSubdomain(turn = 0): Promise<string> {
    const subdomain = subdomainFor(this.userService.user(), turn);
    try {
      await this.api.updateProfile({ subdomain }, withoutNotice());
      return subdomain;
    } catch (error) {
      if (!isRefused(error) || turn + 1 === TRIES) throw error;
      return this.makeSubdomain(turn + 1);
    }
  }
}
