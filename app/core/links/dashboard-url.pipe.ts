import { Injectable, Pipe, type PipeTransform, inject } from '@angular/core';
import { AppConfigService } from '../config/app-config.service';

/** The full address of an in-app page, for a tab of its own. */
@Injectable({ providedIn: 'root' })
@Pipe({ name: 'dashboardUrl' })
export class DashboardUrlPipe implements PipeTransform {
  private readonly appConfigService = inject(AppConfigService);

  transform(path: string): string {
    // The phone apps carry the page within them: a tab needs the site.
    return (window.isApp ? this.appConfigService.homeUrl : location.origin) + path;
  }
}
