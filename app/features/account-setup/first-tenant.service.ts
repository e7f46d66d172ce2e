import { Injectable, inject } from '@angular/core';
import { UrlService } from '@app/core/router/url.service';
import { TenantRoute } from '@app/features/contacts/contact/api/contact-route';
import { TenantActionService } from '@app/features/contacts/tenant/shared/tenant-action.service';

@Injectable({ providedIn: 'root' })
export class FirstTenantService {
  private readonly tenantActionService = inject(TenantActionService);
  private readonly urlService = inject(UrlService);

  /** The step is passed on the page of the new tenant. */
  async add(): Promise<void> {
    const tenant = await this.tenantActionService.create();
    if (tenant) this.urlService.url(TenantRoute.View(tenant.id));
  }
}
