/*
 * Decides which actions the signed-in staff member is offered for an account, and carries them
 * out. The menu entries hold closures over the user's id, which lead to the login service or to
 * the methods below. Those methods open a dialog or a confirmation and boil its answer down to a
 * boolean. A caller may thus take false as nothing changed, whether the dialog was cancelled or
 * gave back nothing.
 */
import { Injectable, inject } from '@angular/core';
import { UserRole, UserRoleHelper } from '@app/core/user/user-role';
import { SupportPermission, TicketPermission, UserAccountPermission } from '@app/back-office/shell/api/staff-permissions';
import { TicketDetailsViewRoute } from '@app/back-office/support/api/ticket-desk-route';
import { UserService } from '@app/core/user/user.service';
import { ModalService } from '@app/ui/modal/modal.service';
import { NotifyService } from '@app/ui/notify/notify.service';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { AdminUserAccountApi } from '../api/admin-user-account.api';
import { UserProfileRoute } from '../api/user-profile-route';
import type { UserInfo } from '../api/user-stats';
import { LoginAsUserService } from './login-as-user.service';

/** What staff do with an account. Each tells whether it has happened, so that the page reads the user anew. */
@Injectable({ providedIn: 'root' })
export class UserActionService {
  private readonly accountApi = inject(AdminUserAccountApi);
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly loginAsUserService = inject(LoginAsUserService);
  private readonly modalService = inject(ModalService);
  private readonly notifyService = inject(NotifyService);
  private readonly userService = inject(UserService);

  /**
   * Both roles count here: that of the signed-in user opens the entries, that of the account
   * narrows them. Hidden entries are built too, with isShown false, so their links must work out
   * for every user. That is why the account link falls back to 'all' where the user has no role.
   */
  actionsFor(user: UserInfo, feedbacks = 0): Action[] {
    const { role } = this.userService.user();
    const { id, is_of_page, name, meta } = user;
    // Whoever could work with the account of a colleague would have their rights.
    if (UserRoleHelper.isAdminRole(user.role)) return [];
    // Restoring hangs on the same right as deleting, since it undoes it.
    const mayDelete = UserAccountPermission.hasDeletePermission(role);
    return [
      {
        label: $localize`Login as ${name || user.email}:name:`,
        type: 'login-as-user',
        icon: 'ri-login-circle-line',
        isNext: true,
        isShown: !meta.is_deleted && UserAccountPermission.hasLoginAsUserPermission(role),
        refusal: is_of_page ? null : $localize`This user belongs to another organization. Sign in to its back office first.`,
        // For a user of another organization the entry isn't hidden: it stays in the list and
        // carries the refusal text.
        run: () => this.loginAsUserService.login(id),
      },
      {
        label: $localize`Tickets (${feedbacks}:count:)`,
        type: 'tickets',
        icon: 'ri-customer-service-2-line',
        isNext: true,
        isShown: !meta.is_deleted && TicketPermission.view(role),
        link: TicketDetailsViewRoute.Item,
        queryParams: { receiver_id: id },
      },
      {
        label: $localize`Restore account`,
        type: 'restore',
        icon: 'ri-arrow-go-back-line',
        isNext: true,
        isShown: mayDelete && !!user.delete_started_at && !user.deleted_at && !user.is_deleting_now,
        // Offered only between the start of a deletion and its end, while none is running. With
        // delete_started_at set, deleted_at empty and is_deleting_now false it shows; once
        // deleted_at is set it is gone.
        run: () => this.restore(id),
      },
      {
        label: $localize`Account and fraud`,
        type: 'account',
        icon: 'ri-shield-user-line',
        isShown: !!user.role && SupportPermission.view(role),
        link: UserProfileRoute.Account(user.role ?? 'all', id),
      },
      {
        label: $localize`Rent reporting`,
        type: 'rent-reporting',
        icon: 'ri-line-chart-line',
        isShown: user.role === UserRole.Tenant,
        link: UserProfileRoute.RentReporting(id),
      },
      {
        label: $localize`Delete`,
        type: 'delete',
        icon: 'ri-delete-bin-line',
        isDanger: true,
        isShown: !meta.is_deleted && mayDelete,
        run: () => this.deleteUser(id),
      },
    ];
  }

  /**
   * The dialog is imported only on this call, so its code stays out of the first load. It gets the
   * bare id, and any empty answer counts as not deleted.
   */
  async deleteUser(id: number): Promise<boolean> {
    return !!(await this.modalService.ask(
      import('../dialogs/delete-user-modal.component').then((file) => file.DeleteUserModalComponent),
      id,
    ));
  }

  async restore(id: number): Promise<boolean> {
    const done = await this.confirmAction.run({
      title: $localize`You’re about to restore this user`,
      description: $localize`Are you sure you want to do this?`,
      btnCancelTitle: $localize`Cancel`,
      btnConfirmTitle: $localize`Restore`,
      success: $localize`User successfully has been restored`,
      // Passed as a function, so that no request is made until the confirmation service calls it.
      send: () => this.accountApi.restore(id),
    });
    return !!done;
  }

  async changeEmail({ id, email }: UserInfo): Promise<boolean> {
    // The import isn't awaited here: its promise goes to the modal service, which gets the
    // component and the data together.
    const modal = import('../dialogs/change-email-modal.component').then((file) => file.ChangeEmailModalComponent);
    const isChanged = !!(await this.modalService.ask(modal, { id, email }));
    // The notice comes only after a truthy answer, so closing the dialog without a change stays
    // silent.
    if (isChanged) this.notifyService.success($localize`Email successfully changed`);
    return isChanged;
  }

  async changeVipStatus({ id, is_vip }: UserInfo): Promise<boolean> {
    const modal = import('../dialogs/vip-status.component').then((file) => file.VipStatusComponent);
    // A missing flag becomes false, so the dialog gets a plain boolean.
    const isChanged = !!(await this.modalService.ask(modal, { id, isVIP: !!is_vip }));
    if (isChanged) this.notifyService.success($localize`VIP status successfully changed`);
    return isChanged;
  }
}
