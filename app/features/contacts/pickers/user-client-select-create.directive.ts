/*
 * Adds a creation entry to the select on the same element, for an owner, a service pro or a
 * tenant, depending on the role input. The constructor registers its callbacks once through
 * `offerCreation`. They read the inputs and the permission when they are called, so a later change
 * of role changes both the label and what is created.
 */
import { Directive, booleanAttribute, inject, input } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import { UserClientRole } from '@app/core/user/user-role';
import { userClientRoleI18n } from '@app/core/user/user-role-i18n';
import { CONTROL_SELECT } from '@app/ui/forms/select/select-tokens';
import { offerCreation } from '@app/ui/patterns/picker/offer-creation';
import type { ContactBook } from '../contact/shared/address-book-action.service';
import { OwnerActionService } from '../owner/shared/owner-action.service';
import { ProfessionalActionService } from '../professional/shared/professional-action.service';
import { TenantActionService } from '../tenant/shared/tenant-action.service';

/** Offers to add the contact that is missing: `<user-client-select userClientSelectCreate userClientSelectCreateRole="owner" />`. */
@Directive({ selector: '[userClientSelectCreate]' })
export class UserClientSelectCreateDirective {
  readonly userClientSelectCreate = input(true, { transform: booleanAttribute });
  /**
   * Required, so reading it in the constructor itself would throw; the callbacks below put that
   * off until it is bound.
   */
  readonly userClientSelectCreateRole = input.required<ContactBook | `${ContactBook}`>();

  constructor() {
    const ownerActionService = inject(OwnerActionService);
    const professionalActionService = inject(ProfessionalActionService);
    const tenantActionService = inject(TenantActionService);
    // Keyed by role, and wrapped in functions so that nothing is created before the entry is used.
    const creations = {
      [UserClientRole.Owner]: () => ownerActionService.createOwner(),
      [UserClientRole.Professional]: () => professionalActionService.createProfessional(),
      [UserClientRole.Tenant]: () => tenantActionService.create(),
    };
    const mayCreate = permissionSignal({ section: PermissionSection.Contacts, action: PermissionAction.Create });
    offerCreation(inject(CONTROL_SELECT, { self: true }), {
      // `:role:` names the placeholder for translators and is not part of the text, so the role
      // `owner` gives "Add owner".
      text: () => $localize`Add ${userClientRoleI18n[this.userClientSelectCreateRole()].toLowerCase()}:role:`,
      isOffered: () => this.userClientSelectCreate() && mayCreate(),
      create: async () => (await creations[this.userClientSelectCreateRole()]())?.id,
    });
  }
}
