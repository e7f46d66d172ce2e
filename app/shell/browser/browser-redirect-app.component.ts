/*
 * Picks the store link for the user and the device and shows the invitation only if there is one.
 * The constructor rules out the app itself and anything but a phone, then asks the session storage
 * whether it was closed today. `close` writes the date that `open` compares with, so both have to
 * use the same key and format. The fields build on each other in order: the device service first,
 * then the links, then the constructor's check.
 */
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { SessionStorageService } from '@app/core/storage/session-storage.service';
import { UserRole } from '@app/core/user/user-role';
import { userRolePluralI18n } from '@app/core/user/user-role-i18n';
import { UserService } from '@app/core/user/user.service';
import { BtnCloseDirective } from '@app/ui/buttons/btn-close.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { CompanyMediaUrlPipe } from '@frontend/global/company/company-media-url.pipe';
import { ClientDeviceService } from './client-device.service';

const CLOSED_ON = 'browser-redirect-app';
/**
 * A calendar day in local time and not 24 hours: closed at 23:50, it may show again on a visit at
 * 00:10.
 */
const today = () => new Date().toDateString();

/** Invites whoever opens the application in the browser of a phone to the organization's app, until they have enough of it for the day. */
@Component({
  selector: 'browser-redirect-app',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDirective, BtnCloseDirective, CompanyMediaUrlPipe],
  templateUrl: './browser-redirect-app.component.html',
  styleUrl: './browser-redirect-app.component.css',
})
export class BrowserRedirectAppComponent {
  private readonly clientDeviceService = inject(ClientDeviceService);
  private readonly sessionStorageService = inject(SessionStorageService);

  protected readonly company = window.company.title;
  protected readonly tenants = userRolePluralI18n[UserRole.Tenant];
  /** Some organizations have an app for tenants alone. */
  protected readonly tenantLink = inject(UserService).isTenant() ? this.linkOf(window.company.nativeApp) : undefined;
  /**
   * Tenants without an app of their own get the general one. The `??` relies on `linkOf` turning
   * empty addresses into undefined.
   */
  protected readonly link = this.tenantLink ?? this.linkOf(window.company.mobileApps);
  /**
   * Starts closed, so nothing flashes up while the storage is being read.
   */
  protected readonly isOpen = signal(false);

  constructor() {
    // The storage isn't touched when there is nothing to offer. `open` catches a failed read
    // itself, so its promise can be left alone.
    if (this.link && !window.isApp && this.clientDeviceService.isMobile()) void this.open();
  }

  protected close(): void {
    this.isOpen.set(false);
    // If the day can't be stored, the invitation still closes, but comes back the next time the
    // component is created.
    void this.sessionStorageService.set(CLOSED_ON, today()).catch(() => undefined);
  }

  /** The tab of a phone lives for weeks. */
  private async open(): Promise<void> {
    // A failed read counts as never closed: better one invitation too many than an error.
    const closedOn = await this.sessionStorageService.get<string>(CLOSED_ON).catch(() => null);
    this.isOpen.set(closedOn !== today());
  }

  private linkOf({ android, ios }: { android?: string; ios?: string }): string | undefined {
    // Every device that isn't Android gets the iOS link. An address that is empty or not given
    // becomes undefined.
    return (this.clientDeviceService.isAndroid() ? android : ios) || undefined;
  }
}
