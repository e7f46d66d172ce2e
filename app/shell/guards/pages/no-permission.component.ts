import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { PermissionPlaceholderComponent } from '@app/ui/permissions/permission-placeholder.component';

/** At the address of a page that the visitor may not see, as lists and records say it of themselves. */
@Component({
  selector: 'no-permission',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PermissionPlaceholderComponent],
  template: '<h1 class="visually-hidden" i18n>No permission</h1><permission-placeholder />',
})
export class NoPermissionComponent {
  constructor() {
    inject(BreadcrumbService).addLinkCrumb($localize`No permission`);
  }
}
