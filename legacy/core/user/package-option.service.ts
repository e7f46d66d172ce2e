/*
 * Publishes the package options that apply to the signed-in user. Each user from the store is
 * turned into options on packageOptions$, from which the getter and getPackageOption read. Loaded
 * options take the same way: they are written into the account's record, which goes back into the
 * store.
 */
import type { NgZone } from '@angular/core';
import type { IPromise, ITimeoutService } from 'angular';
import { BehaviorSubject } from 'rxjs';
import type { AsyncFactory } from '../async.factory';
import { CoreApiUrls } from '../http/core-api-urls';
import type { HttpService, LegacyRequestOptions } from '../http/http.service';
import type { AuthTransformer, PackageOption } from './auth-transformer';
import type { StoreService } from './store.service';

/** What the account's package allows: a team member has the options of the account owner. */
export class PackageOptionService {
  static readonly $inject = ['$async', '$timeout', 'NgZone', 'HttpService', 'StoreService'];

  readonly packageOptions$ = new BehaviorSubject<PackageOption[] | undefined>(undefined);
  readonly updatePackageOptions: (options?: LegacyRequestOptions) => IPromise<PackageOption[]>;

  constructor(
    $async: AsyncFactory,
    $timeout: ITimeoutService,
    zone: NgZone,
    private readonly httpService: HttpService,
    private readonly storeService: StoreService,
  ) {
    this.updatePackageOptions = $async((options?: LegacyRequestOptions) => this.load(options));
    storeService.authUser$.subscribe((user) => {
      this.packageOptions$.next(this.getUserPackageOptions(user));
      // A timeout without a function still runs a digest, so legacy templates notice the new
      // options. Outside the zone, its timer alone sets off no change detection.
      zone.runOutsideAngular(() => $timeout());
    });
  }

  get packageOptions(): PackageOption[] | undefined {
    return this.packageOptions$.value;
  }

  getPackageOption(option: string): PackageOption | undefined {
    return this.packageOptions?.find((entry) => entry.option === option);
  }

  getUserPackageOptions({ master, package_options }: AuthTransformer): PackageOption[] | undefined {
    // A master without options gives undefined, not the member's own options.
    return master ? master.package_options : package_options;
  }

  private async load(options?: LegacyRequestOptions): Promise<PackageOption[]> {
    const { data } = await this.httpService.get<PackageOption[]>(CoreApiUrls.urls.PACKAGE_OPTIONS, options);
    const { auth } = this.storeService;
    // For a landlord admin with a master this is the master's record, the one that
    // getUserPackageOptions reads.
    auth._masterOrSelf().package_options = data;
    // The same object is stored again because a changed field alone makes authUser$ emit nothing.
    this.storeService.store = auth;
    return data;
  }
}
