/*
 * Opens the demonstration pages to everybody outside production, and to administrators alone
 * within it.
 */
import { Injectable, inject } from '@angular/core';
import { AppEnv } from '@app/core/config/api-config';
import { AppConfigService } from '@app/core/config/app-config.service';
import { AccessGuard } from '@app/core/guards/access.guard';

/** Customers have no use for the demonstration pages. */
@Injectable({ providedIn: 'root' })
export class GuidelineGuard extends AccessGuard {
  private readonly appConfigService = inject(AppConfigService);

  protected override isAllowed(): boolean {
    // The environment is asked first, so the user's role matters only in production.
    return this.appConfigService.appEnv !== AppEnv.Production || this.userService.isAdmin();
  }
}
