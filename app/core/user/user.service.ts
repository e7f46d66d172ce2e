import { Injectable, computed, inject } from '@angular/core';
import { Store } from '@ngxs/store';
import { CountryHelper } from '../model/country.helper';
import type { User, WithRole } from './user';
import { UserRoleHelper } from './user-role';
import { UserHelper } from './user.helper';
import { UserState } from './user.state';

/** Who is signed in. Questions without a user are about the current one. */
@Injectable({ providedIn: 'root' })
export class UserService {
  private readonly store = inject(Store);

  readonly user = this.store.selectSignal(UserState.user);
  readonly meta = this.store.selectSignal(UserState.authData);
  readonly user$ = this.store.select(UserState.user);
  readonly meta$ = this.store.select(UserState.authData);

  /** The account owner: of a team member the landlord, else the user. */
  readonly master = computed(() => this.masterOrSelf());
  readonly settings = computed(() => this.master().settings);

  masterOrSelf(user = this.user()): User {
    return UserHelper.masterOrSelf(user);
  }

  isUser(user: WithRole = this.user()): boolean {
    return UserHelper.isUser(user);
  }

  /** Back-office staff, whatever their role. */
  isAdmin(user: WithRole = this.user()): boolean {
    return UserHelper.isAdmin(user);
  }

  isSuper(user: WithRole = this.user()): boolean {
    return UserRoleHelper.isSuperRole(user.role);
  }

  isLegal(user: WithRole = this.user()): boolean {
    return UserRoleHelper.isLegalRole(user.role);
  }

  isMarketing(user: WithRole = this.user()): boolean {
    return UserRoleHelper.isMarketingRole(user.role);
  }

  isDevOps(user: WithRole = this.user()): boolean {
    return UserRoleHelper.isDevOpsRole(user.role);
  }

  isQa(user: WithRole = this.user()): boolean {
    return UserRoleHelper.isQaRole(user.role);
  }

  isDeveloper(user: WithRole = this.user()): boolean {
    return UserRoleHelper.isDeveloperRole(user.role);
  }

  isSupport(user: WithRole = this.user()): boolean {
    return UserRoleHelper.isSupportRole(user.role);
  }

  isSale(user: WithRole = this.user()): boolean {
    return UserRoleHelper.isSaleRole(user.role);
  }

  isLandlord(user: WithRole = this.user()): boolean {
    return UserHelper.isLandlord(user);
  }

  isLandlordAdmin(user: WithRole = this.user()): boolean {
    return UserHelper.isLandlordAdmin(user);
  }

  /** A landlord or a landlord's team member. */
  isLandlordStack(user: WithRole = this.user()): boolean {
    return UserHelper.isLandlordStack(user);
  }

  isTenant(user: WithRole = this.user()): boolean {
    return UserHelper.isTenant(user);
  }

  isProfessional(user: WithRole = this.user()): boolean {
    return UserRoleHelper.isProfessionalRole(user.role);
  }

  isOwner(user: WithRole = this.user()): boolean {
    return UserRoleHelper.isOwnerRole(user.role);
  }

  /** The account works in property-manager mode. */
  isPM(user = this.user()): boolean {
    return UserHelper.isPM(user);
  }

  getNameOrCompany(user = this.user()): string {
    return (user.isCompany && user.company) || user.name;
  }

  isVerified(): boolean {
    return !!this.master().verification?.verified_at;
  }

  isFromUsa(user = this.user()): boolean {
    return CountryHelper.isUSA(user.country);
  }

  isTenantTurnerEnabled(): boolean {
    const integration = this.settings()?.listings?.tenant_turner_integration;
    return !!integration?.email && !!integration.phone;
  }
}
