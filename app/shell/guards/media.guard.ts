import { Injectable, inject } from '@angular/core';
import { MediaService } from '@app/ui/services/viewport/media.service';
import type { Transition } from '@uirouter/core';
import { firstValueFrom } from 'rxjs';
import type { GuardResult } from '../router/guard-runner';
import { RouteDataUtil } from '../router/route-data.util';
import { BaseGuard } from './base.guard';
import { RouteMediaRange } from './route-media-range';
import { wholeData } from './whole-data';

/** For pages that fit some screens alone. */
@Injectable({ providedIn: 'root' })
export class MediaGuard extends BaseGuard {
  private readonly mediaService = inject(MediaService);

  async canActivate(transition: Transition): Promise<GuardResult> {
    const { min, max } = RouteDataUtil.getData(wholeData(transition.to().data), RouteMediaRange) ?? {};
    const fits =
      (!min || (await firstValueFrom(this.mediaService.mediaMin(min)))) &&
      (!max || (await firstValueFrom(this.mediaService.mediaMax(max))));
    return fits || this.reject(transition);
  }
}
