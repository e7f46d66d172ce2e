import { Injectable, NgZone, inject } from '@angular/core';
import { Store } from '@ngxs/store';
import { UIRouter } from '@uirouter/core';
import { firstValueFrom } from 'rxjs';
import { AnswerOrder } from '../http/answer-order';
import { RedirectDataUtil } from '../router/redirect-data.util';
import { RouterStateService } from '../router/router-state.service';
import { UserOptionsApi } from '../user/user-options.api';
import { UserService } from '../user/user.service';
import { PatchUser } from '../user/user.state';
import { FeatureFlagService } from './feature-flag.service';
import { RouteFeatureFlagData } from './route-feature-flag';

/** Follows features that are switched on or off while the page is open: they are asked for again as soon as a page needs them. */
@Injectable({ providedIn: 'root' })
export class FeatureFlagSyncService {
  private readonly featureFlagService = inject(FeatureFlagService);
  private readonly order = new AnswerOrder();
  private readonly router = inject(UIRouter);
  private readonly routerState = inject(RouterStateService);
  private readonly store = inject(Store);
  private readonly userOptionsApi = inject(UserOptionsApi);
  private readonly userService = inject(UserService);
  private readonly zone = inject(NgZone);
  /** The last news of each feature that has changed since it was asked for. */
  private readonly outOfSync = new Map<string, symbol>();

  /** The API host has announced that a feature has changed. */
  async register(feature: string): Promise<void> {
    this.outOfSync.set(feature, Symbol(feature));
    // While a navigation runs, the guards of the page to come see to it.
    if (!this.routerState.isNavigationOnProgress()) await this.resolve(feature, this.router.globals.current.data);
  }

  isNeedSync(features: string | string[]): boolean {
    return [features].flat().some((feature) => this.outOfSync.has(feature));
  }

  async sync(): Promise<void> {
    const known = new Map(this.outOfSync);
    const isNewest = this.order.ask();
    const package_options = await firstValueFrom(this.userOptionsApi.getUserOptions());
    if (!isNewest()) return;
    const { master } = this.userService.user();
    // A team member has the features of the account owner.
    this.store.dispatch(new PatchUser(master ? { master: { ...master, package_options } } : { package_options }));
    // What was announced meanwhile may be missing in the answer.
    known.forEach((news, feature) => this.outOfSync.get(feature) === news && this.outOfSync.delete(feature));
  }

  /** Brings the page with this data up to date. False when the feature does not concern it. */
  async resolve(feature: string, data: object | undefined): Promise<boolean> {
    if (!RouteFeatureFlagData.concerns(data, feature)) return false;
    await this.sync();
    // Meanwhile the user may have gone on.
    if (data === this.router.globals.current.data) this.zone.run(() => this.refreshPage(feature, data));
    return true;
  }

  private refreshPage(feature: string, data: object | undefined): void {
    const { stateService } = this.router;
    const last = this.routerState.lastSuccessfulNavigation();
    const isGone = !!last && !this.featureFlagService.featureFlags()[feature];
    const redirect = isGone && RedirectDataUtil.getRedirectData(last, RouteFeatureFlagData.getData(data)?.redirectState);
    if (redirect) void stateService.go(...redirect);
    else if (RouteFeatureFlagData.getSyncData(data).some(({ reload }) => reload)) void stateService.reload();
  }
}
