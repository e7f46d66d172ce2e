import { Injectable, inject } from '@angular/core';
import { ClientDeviceService } from '@app/shell/browser/client-device.service';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { TicketBrowserType, TicketDeviceType } from '../api/ticket-terms';

/** In what somebody has met a problem. */
@Injectable({ providedIn: 'root' })
export class TicketDeviceService {
  private readonly clientDeviceService = inject(ClientDeviceService);
  private readonly isMobile = inject(MediaService).isMobile;

  getDeviceType(): TicketDeviceType {
    if (window.isApp) return TicketDeviceType.Application;
    return this.isMobile() ? TicketDeviceType.Mobile : TicketDeviceType.Desktop;
  }

  getBrowser(): TicketBrowserType {
    const { isChrome, isFirefox, isOpera, isSafari } = this.clientDeviceService;
    if (isSafari()) return TicketBrowserType.Safari;
    if (isChrome()) return TicketBrowserType.Chrome;
    if (isFirefox()) return TicketBrowserType.Firefox;
    return isOpera() ? TicketBrowserType.Opera : TicketBrowserType.Other;
  }
}
