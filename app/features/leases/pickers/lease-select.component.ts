import { ChangeDetectionStrategy, Component, booleanAttribute, computed, inject, input } from '@angular/core';
import { outputFromObservable } from '@angular/core/rxjs-interop';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { TenantRoute } from '@app/features/contacts/contact/api/contact-route';
import { PropertyHelper } from '@app/features/properties/api/property.helper';
import { NavigationService } from '@app/shell/sidebar/navigation.service';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import type { SelectOption } from '@app/ui/forms/options/select-option';
import { ListPicker } from '@app/ui/patterns/picker/list-picker';
import { PickerFieldComponent } from '@app/ui/patterns/picker/picker-field.component';
import { leaseStatusI18n } from '../api/lease-labels';
import { type LeaseOption, LeaseSelectApi } from '../api/lease-select.api';

const homeOf = ({ property, unit }: LeaseOption): string => PropertyHelper.getName(property, unit.name);

/** One of the leases: those of a tenant with `[filter]="{ tenant_id }"`. */
@Component({
  selector: 'lease-select',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LinkDirective, PickerFieldComponent, RouterLinkDirective],
  template: `
    <picker-field [picker]="this" />
    @if (isMissing()) {
      <p data-test="no-lease" role="status">
        <ng-container i18n>There is no moved in tenant.</ng-container>&ngsp;
        @if (mayMoveIn()) {
          <a data-test="move-in-tenant" i18n link [routerLink]="moveInLink()">Move in a tenant</a>
        }
      </p>
    }
  `,
  styles: `
    p {
      margin-top: 5px;
      color: var(--muted);
      font-size: var(--text-sm);
    }
  `,
})
export class LeaseSelectComponent extends ListPicker<LeaseOption> {
  /** Whose leases they are: somebody who has none can move in first. */
  readonly tenantId = input<number | string>();
  readonly showMoveInLink = input(true, { transform: booleanAttribute });

  private readonly leaseSelectApi = inject(LeaseSelectApi);
  private readonly navigationService = inject(NavigationService);
  override readonly test = 'lease-select';

  readonly leaseChange = outputFromObservable(this.chosen$);

  protected readonly isMissing = computed(
    () => !!this.tenantId() && this.showMoveInLink() && !this.isStarting() && !this.isHelpless() && !this.options().length,
  );
  protected readonly moveInLink = computed(() => TenantRoute.Scenario(this.tenantId()!));
  protected readonly mayMoveIn = computed(() =>
    this.navigationService.isOpen({ route: this.moveInLink(), section: PermissionSection.Leases, action: PermissionAction.Create }),
  );

  protected load(params: object): Promise<LeaseOption[]> {
    return this.leaseSelectApi.getOptions(params);
  }

  protected toOptions(leases: readonly LeaseOption[]): SelectOption[] {
    return leases.map((lease) => ({
      key: lease.id,
      value: $localize`${homeOf(lease)}. Lease #${lease.name} (${leaseStatusI18n[lease.lease_status]})`,
      group: homeOf(lease),
    }));
  }
}
