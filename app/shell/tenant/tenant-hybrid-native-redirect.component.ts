import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { UserRole } from '@app/core/user/user-role';
import { UserRoleI18nPipe } from '@app/core/user/user-role-i18n.pipe';
import { CompanyMediaUrlPipe } from '@frontend/global/company/company-media-url.pipe';
import { type AppPlatform, TenantEventService } from './tenant-event.service';
import { nativeAppLinks } from './native-app-links';

/** Leads from the phone app to the one that takes its place. */
@Component({
  selector: 'tenant-hybrid-native-redirect',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CompanyMediaUrlPipe, UserRoleI18nPipe],
  host: { '[hidden]': '!link()' },
  template: `
    @if (link(); as link) {
      <a [href]="link" (click)="events.hybridRedirectClick(platform)">
        <img width="32" height="32" [src]="'apple_touch_icon' | companyMediaUrl" [alt]="title" />
        <b i18n>New {{ title }} app for {{ tenant | userRoleI18n }}</b>
        <small i18n>Download here to try</small>
      </a>
    }
  `,
  styles: `
    a {
      display: grid;
      grid-template-columns: auto 1fr;
      column-gap: var(--space-3);
      align-items: center;
      padding: var(--space-3);
      border-radius: var(--radius);
      background: var(--surface);
      box-shadow: var(--shadow-2);
    }

    img {
      grid-row: span 2;
    }

    b {
      color: var(--ink);
    }
  `,
})
export class TenantHybridNativeRedirectComponent {
  protected readonly events = inject(TenantEventService);
  protected readonly platform: AppPlatform = window.mobile?.device.isAndroid() ? 'android' : 'ios';
  protected readonly tenant = { role: UserRole.Tenant };
  protected readonly title = window.company.title;

  private readonly links = nativeAppLinks();
  protected readonly link = computed(() => (window.isApp ? this.links()?.[this.platform] : undefined));
}
