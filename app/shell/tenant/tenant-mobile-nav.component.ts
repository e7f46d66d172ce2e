import { ChangeDetectionStrategy, Component } from '@angular/core';
import { RoleMobileNavComponent } from '../mobile-nav/role-mobile-nav.component';

@Component({
  selector: 'tenant-mobile-nav',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [RoleMobileNavComponent],
  template: `<role-mobile-nav i18n-label label="Rent" />`,
})
export class TenantMobileNavComponent {}
