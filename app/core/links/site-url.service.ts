import { Injectable, inject } from '@angular/core';
import { AppEnv } from '../config/api-config';
import { AppConfigService } from '../config/app-config.service';
import { UserService } from '../user/user.service';

/** Addresses outside the application: the organization's own sites, and the public sites of its landlords. */
@Injectable({ providedIn: 'root' })
export class SiteUrlService {
  private readonly appConfigService = inject(AppConfigService);
  private readonly userService = inject(UserService);

  getSupportUrl(path: string, { host, support } = window.company): string {
    return (this.isLocal ? this.siteAt(`www.${host}`) : support) + path;
  }

  getPromoUrl(path: string): string {
    const { promo, host } = window.company;
    return (promo ?? `https://${host}`).replace(/\/$/, '') + path;
  }

  getPublicUrl(host = this.appConfigService.host, subdomain?: string): string {
    const owner = this.userService.masterOrSelf();
    if (owner.domain) return `https://${owner.domain}`;
    return this.siteAt(`${subdomain || owner.subdomain || `listings${owner.id}`}.${host}`);
  }

  private get isLocal(): boolean {
    return this.appConfigService.appEnv === AppEnv.Local;
  }

  /** On this machine all sites speak http and share the application's port. */
  private siteAt(host: string): string {
    return this.isLocal ? `${location.protocol}//${host}${location.port && `:${location.port}`}` : `https://${host}`;
  }
}
