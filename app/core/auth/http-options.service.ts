import { Injectable, inject } from '@angular/core';
import { AppConfigService } from '../config/app-config.service';
import { AuthenticationTokenService } from './authentication-token.service';
import { basicHeaders } from './basic-headers';

/** The headers that every request to the API host carries. */
@Injectable({ providedIn: 'root' })
export class HttpOptionsService {
  private readonly appConfigService = inject(AppConfigService);
  private readonly authenticationTokenService = inject(AuthenticationTokenService);

  getBasicHeaders(): Record<string, string> {
    return {
      ...basicHeaders(this.appConfigService.appVersion, this.authenticationTokenService.accessToken),
      ...(window.isApp && { 'X-Client-Device-Id': window.mobile?.device.uuid ?? '' }),
    };
  }

  /** Whether the request may carry what is meant for the API host alone: tokens, cookies, the device's id. */
  isApiAddress(url: string): boolean {
    return url.startsWith(`${this.appConfigService.externalApiUrl}/`);
  }
}
