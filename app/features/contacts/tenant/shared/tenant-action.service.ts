/*
 * Adds what is special to tenants on top of the address book actions: two dialogs, an invitation
 * that first makes sure of an email address, and the further menu entries. The dialogs are
 * imported on demand and resolve with a value or, when dismissed, with nothing, and callers branch
 * on that. The menu entries are plain data computed from the contact, its meta and the pages open
 * in the navigation, and a right goes along with those built here.
 */
import { Injectable, inject } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { UserClientRole } from '@app/core/user/user-role';
import { BulkPaymentRoute, InvoiceRoute } from '@app/features/accounting/transaction/api/transaction-route';
import { ContactInsuranceActionService } from '@app/features/insurance/shared/contact-insurance-action.service';
import { NoticeRoute } from '@app/features/leases/api/notice-route';
import { NavigationService } from '@app/shell/sidebar/navigation.service';
import { ModalService } from '@app/ui/modal/modal.service';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { TenantRoute } from '../../contact/api/contact-route';
import { type ActedContact, AddressBookActionService } from '../../contact/shared/address-book-action.service';
import type { Tenant } from '../api/tenant';
import type { TenantEmail } from '../api/tenant.api';

/**
 * The least that is needed to ask for a tenant's address. The invitation passes a whole contact
 * where this shape is expected.
 */
export interface NamedTenant {
  id: number | string;
  name: string;
}

@Injectable({ providedIn: 'root' })
export class TenantActionService extends AddressBookActionService {
  readonly role = UserClientRole.Tenant;
  protected override readonly asksForEmail = true;

  private readonly contactInsuranceActionService = inject(ContactInsuranceActionService);
  private readonly modalService = inject(ModalService);
  private readonly navigationService = inject(NavigationService);

  /** In a few fields. Resolves with the new tenant, and with nothing when the dialog is dismissed. */
  create(): Promise<Tenant | undefined> {
    // The dynamic import keeps the dialog out of the code loaded at the start, and the second
    // argument is the data for the dialog, of which there is none here.
    return this.modalService.ask(
      import('../dialogs/tenant-quick-create-modal.component').then((file) => file.TenantQuickCreateModalComponent),
      undefined,
    );
  }

  /** Asks for the addresses that are missing. Resolves with what was saved. */
  updateEmail(tenants: readonly NamedTenant[]): Promise<TenantEmail[] | undefined> {
    return this.modalService.ask(
      import('../dialogs/tenant-email-modal.component').then((file) => file.TenantEmailModalComponent),
      tenants,
    );
  }

  /**
   * An address on the contact leads straight to the inherited invitation. Without one the email
   * dialog comes first, and dismissing it resolves with undefined, so the method returns false and
   * nobody is invited.
   */
  override async invite(tenant: ActedContact): Promise<boolean> {
    if (!tenant.email && !(await this.updateEmail([tenant]))) return false;
    return super.invite(tenant);
  }

  protected override furtherActions(tenant: ActedContact): Action[] {
    const { id, archived_at, meta } = tenant;
    const link = TenantRoute.Scenario(id);
    const right = { section: PermissionSection.Leases, action: PermissionAction.Create };
    // Archived tenants get neither a move-in nor a notice, even where the pages are open to the
    // account.
    const isShown = !archived_at && this.navigationService.isOpen({ route: link });
    // Meta is optional, and without it the tenant counts as having no active lease: the notice
    // stays hidden, while moving in is marked as the next step.
    const isTold = !archived_at && !!meta?.has_active_lease && this.navigationService.isOpen({ route: NoticeRoute.Send });
    return [
      this.openInvoicesAction($localize`Receive payment`, BulkPaymentRoute.Income, tenant, meta?.has_transactions_with_balance),
      { ...this.invoiceAction(InvoiceRoute.Income, id), isShown: !!meta?.has_not_draft_lease },
      {
        label: $localize`Send notice`,
        icon: 'ri-mail-send-line',
        link: NoticeRoute.Send,
        queryParams: { tenant_id: id },
        isShown: isTold,
        right: { section: PermissionSection.Leases, action: PermissionAction.Edit },
        type: 'send-notice',
      },
      {
        label: $localize`Add insurance`,
        icon: 'ri-shield-flash-line',
        type: 'add_insurance',
        // The menu is given a plain boolean: true if something came back from the dialog, false if
        // not. Number covers ids held as text, so '42' is passed on as 42.
        run: async () => !!(await this.contactInsuranceActionService.add(Number(id))),
        isShown: !archived_at,
        right: { section: PermissionSection.Leases, action: PermissionAction.Edit },
      },
      { label: $localize`Move in`, icon: 'ri-key-2-line', link, isShown, isNext: !meta?.has_active_lease, right, type: 'move_in' },
    ];
  }
}
