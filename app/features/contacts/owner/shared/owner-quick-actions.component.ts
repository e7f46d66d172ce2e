/*
 * Shows a menu of shortcuts for one owner, most of them leading to accounting, agreements and
 * properties. The full list is computed from the owner's id, then narrowed by what the parent
 * excludes and by which pages are open to navigation. The rights stay on the entries and are
 * handed to the action menu with them.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { BulkPaymentRoute, OwnerInvoiceRoute } from '@app/features/accounting/transaction/api/transaction-route';
import { ImportPropertyRoute, PropertyRoute } from '@app/features/properties/api/property-route';
import { NavigationService } from '@app/shell/sidebar/navigation.service';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { MenuTriggerDirective } from '@app/ui/display/menu/menu-trigger.directive';
import { type Action, ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import { OwnerRoute } from '../../contact/api/contact-route';

/**
 * Shared by the contribution and the distribution, which both create an invoice; managing invoices
 * asks for the right to edit instead.
 */
const invoices = { section: PermissionSection.Accounting, action: PermissionAction.Create };

/** What is often done for owners. Entries whose page isn't there are left out, and so is a menu without any. */
@Component({
  selector: 'owner-quick-actions',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ActionMenuComponent, BtnDefaultDirective, MenuTriggerDirective],
  template: `
    <action-menu [actions]="actions()">
      <button btn-default data-test="quick-actions" i18n menuTrigger size="sm" type="button">Quick actions</button>
    </action-menu>
  `,
  styles: `
    :host {
      display: block;
      margin-top: var(--space-4);
      text-align: center;
    }
  `,
})
export class OwnerQuickActionsComponent {
  /** Of the owner. */
  readonly id = input.required<number | string>();
  /** By their types. */
  readonly exclude = input<readonly string[]>([]);

  private readonly navigationService = inject(NavigationService);
  /**
   * Computed, because the id is part of several entries: a new owner gives new query parameters
   * and a new link to the agreements. For an owner with id 7 the invoice pages open with
   * `client_id` 7, while the two property entries lead to the same pages for any owner. An entry
   * needs both a type and a link here, as the filter below counts on them.
   */
  private readonly entries = computed((): Action[] => [
    {
      type: 'send_contributions',
      label: $localize`Ask for a contribution`,
      icon: 'ri-add-circle-line',
      link: OwnerInvoiceRoute.Contribution,
      queryParams: { client_id: this.id() },
      right: invoices,
    },
    {
      type: 'send_distributions',
      label: $localize`Add a distribution`,
      icon: 'ri-indeterminate-circle-line',
      link: OwnerInvoiceRoute.Distribution,
      queryParams: { client_id: this.id() },
      right: invoices,
    },
    {
      type: 'add_agreement',
      label: $localize`Add an agreement`,
      icon: 'ri-file-text-line',
      link: OwnerRoute.Agreements(this.id()),
      right: { section: PermissionSection.Contacts, action: PermissionAction.Create },
    },
    {
      type: 'assign_property',
      label: $localize`Assign a property`,
      icon: 'ri-home-gear-line',
      link: PropertyRoute.List,
      right: { section: PermissionSection.Properties, action: PermissionAction.View },
    },
    {
      type: 'import_property',
      label: $localize`Import properties`,
      icon: 'ri-upload-2-line',
      link: ImportPropertyRoute.Wizard,
      right: { section: PermissionSection.Properties, action: PermissionAction.Create },
    },
    {
      type: 'manage_invoices',
      label: $localize`Manage invoices`,
      icon: 'ri-checkbox-multiple-line',
      link: BulkPaymentRoute.Expense,
      queryParams: { client_id: this.id() },
      right: { section: PermissionSection.Accounting, action: PermissionAction.Edit },
    },
  ]);
  /**
   * An entry stays if its type is not excluded and its page is open. Excluding "add_agreement",
   * for example, leaves at most five of the six. The excluded types are checked first, so
   * navigation is not asked about those. The assertions hold because each entry above sets `type`
   * and `link`; one without a link would pass undefined on to `isOpen`.
   */
  protected readonly actions = computed(() =>
    this.entries().filter(({ type, link }) => !this.exclude().includes(type!) && this.navigationService.isOpen({ route: link! })),
  );
}
