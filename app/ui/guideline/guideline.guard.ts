import { Injectable, inject } from '@angular/core';
import { AppEnv } from '@app/shell/config/api-config';
import { AppConfigService } from '@app/shell/config/app-config.service';
import { AccessGuard } from '@app/shell/guards/access.guard';

/** Customers have no use for the demonstration pages. */
@Injectable({ providedIn: 'root' })
export class GuidelineGuard extends AccessGuard {
  private readonly appConfigService = inject(AppConfigService);

  protected override isAllowed(): boolean {
    return this.appConfigService.appEnv !== AppEnv.Production || this.userService.isAdmin();
  }
}
