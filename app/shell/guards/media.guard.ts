/*
 * Lets a state be entered only if the viewport lies in the `RouteMediaRange` of its data, and
 * hands the transition to `reject` otherwise. The test is made once, on entry, so a later resize
 * isn't noticed here.
 */
import { Injectable, inject } from '@angular/core';
import { BaseGuard } from '@app/core/guards/base.guard';
import { wholeData } from '@app/core/guards/whole-data';
import type { GuardResult } from '@app/core/router/guard-runner';
import { RouteDataUtil } from '@app/core/router/route-data.util';
import { MediaService } from '@app/ui/services/viewport/media.service';
import type { Transition } from '@uirouter/core';
import { firstValueFrom } from 'rxjs';
import { RouteMediaRange } from './route-media-range';

/** For pages that fit some screens alone. */
@Injectable({ providedIn: 'root' })
export class MediaGuard extends BaseGuard {
  private readonly mediaService = inject(MediaService);

  async canActivate(transition: Transition): Promise<GuardResult> {
    const { min, max } = RouteDataUtil.getData(wholeData(transition.to().data), RouteMediaRange) ?? {};
    // A missing bound counts as met, so a state without a range passes. `max` isn't asked once
    // `min` has failed.
    const fits =
      (!min || (await firstValueFrom(this.mediaService.mediaMin(min)))) &&
      (!max || (await firstValueFrom(this.mediaService.mediaMax(max))));
    return fits || this.reject(transition);
  }
}
