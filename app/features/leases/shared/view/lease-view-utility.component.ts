/*
 * Lists which utilities the landlord pays and which the tenant pays, as two facts in a panel. Both
 * lists come from the utility service as numbers and are turned into names only for display. The
 * panel's count is their sum, so it shows its placeholder when neither side pays for anything.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { UserRole } from '@app/core/user/user-role';
import { USER_ROLE_I18N } from '@app/core/user/user-role-i18n';
import { UserService } from '@app/core/user/user.service';
import { professionalGeneralProviderI18n } from '@app/features/professional-categories/api/general-provider-labels';
import { FactsComponent } from '@app/ui/patterns/view/facts.component';
import type { UtilityPayers } from '../../api/lease';
import { LeasePanelComponent } from './lease-panel.component';
import { LeaseUtilityService } from './lease-utility.service';

/**
 * Widened so that any number may be looked up; one without a name gives undefined, which `join`
 * writes as an empty text.
 */
const names: Partial<Record<number, string>> = professionalGeneralProviderI18n;
const listOf = (utilities: number[]) => utilities.map((utility) => names[utility]).join(', ');

@Component({
  selector: 'lease-view-utility',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FactsComponent, LeasePanelComponent],
  template: `
    <lease-panel
      empty="No utilities added"
      heading="Utilities"
      i18n-empty
      i18n-heading
      icon="ri-tools-line"
      [count]="landlord().length + tenant().length"
    >
      <facts [facts]="facts()" />
    </lease-panel>
  `,
  styles: `
    :host {
      --fact-columns: 1fr 1fr;
    }
  `,
})
export class LeaseViewUtilityComponent {
  readonly utilities = input.required<UtilityPayers>();

  private readonly roles = inject(USER_ROLE_I18N);
  private readonly userService = inject(UserService);
  private readonly utilityService = inject(LeaseUtilityService);

  protected readonly landlord = computed(() => this.utilityService.getLandlordResponsibilityOptions(this.utilities()));
  protected readonly tenant = computed(() => this.utilityService.getTenantResponsibilityOptions(this.utilities()));
  /**
   * A property manager sees the label of that role on the landlord's row, but the utilities in it
   * are still those set to the landlord. A side that pays for nothing keeps its row, with an empty
   * value.
   */
  protected readonly facts = computed(() => [
    {
      label: this.roles[this.userService.isPM() ? 'pm' : UserRole.Landlord],
      value: listOf(this.landlord()),
      test: 'landlord-utilities',
    },
    { label: this.roles[UserRole.Tenant], value: listOf(this.tenant()), test: 'tenant-utilities' },
  ]);
}
