/*
 * Lets a visitor pick a role and leads on to the fitting sign-up page. On creation it reads the
 * entry parameters: if they determine the role, it navigates on at once, otherwise it fills the
 * list of cards. A submitted choice takes the same way out through `signUpAs`, except for owners,
 * who get a dialog instead.
 */
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { EntryParamsService } from '@app/core/auth/entry-params.service';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { UserRole } from '@app/core/user/user-role';
import { FormFrameDirective } from '@app/ui/forms/frame/form-frame.directive';
import { ModalService } from '@app/ui/modal/modal.service';
import { AuthEventService } from '../../api/auth-event.service';
import { AuthRoute } from '../../api/auth-route';
import { AuthRouterService } from '../../auth-router.service';
import { AuthBtnDirective } from '../../layout/auth-btn.directive';
import { AuthTitleComponent } from '../../layout/auth-title.component';
import { AuthSignupStepsComponent } from '../shared/auth-signup-steps.component';
import { AuthRoleCardsComponent } from './shared/auth-role-cards.component';
import { AuthRoleService, type RoleData, type RoleKey } from './shared/auth-role.service';

/** Asks what a new account is for, before anything else. */
@Component({
  selector: 'auth-signup-role',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AuthBtnDirective,
    AuthRoleCardsComponent,
    AuthSignupStepsComponent,
    AuthTitleComponent,
    FormFrameDirective,
    ReactiveFormsModule,
  ],
  templateUrl: './auth-signup-role.component.html',
})
export class AuthSignupRoleComponent {
  private readonly authEventService = inject(AuthEventService);
  private readonly authRoleService = inject(AuthRoleService);
  private readonly authRouterService = inject(AuthRouterService);
  private readonly entryParamsService = inject(EntryParamsService);
  private readonly modalService = inject(ModalService);

  /**
   * Taken once on creation. An `id` in it marks somebody who comes from a social account.
   */
  private readonly params = this.authRouterService.state.params;

  protected readonly formGroup = new FormGroup({ role: new FormControl<RoleKey | null>(null, Validators.required) });
  /**
   * Empty until `loadRoles` is through, and it stays empty when the role is already determined.
   */
  protected readonly roles = signal<RoleKey[]>([]);

  constructor() {
    inject(BreadcrumbService).addLinkCrumb($localize`Sign up`);
    void this.loadRoles();
  }

  protected readonly chooseRole = async () => {
    // The `!` relies on the form being submitted only when valid; until a card is chosen the value
    // is null.
    const role = this.formGroup.value.role!;
    // Returns before the event and the navigation, so an owner is not reported as a selection and
    // stays on the page, free to choose another role.
    if (role === UserRole.Owner) return this.explainOwners();
    this.authEventService.signupRoleSelect(role);
    this.signUpAs(this.authRoleService.getRoleData(role));
  };

  private async loadRoles(): Promise<void> {
    const entryParams = await this.entryParamsService.getEntryParams();
    // Whoever was asked to come as a tenant has nothing to choose.
    if (await this.authRoleService.isRoleDetermined(entryParams)) {
      const role = await this.authRoleService.getGivenRole(entryParams);
      // The `!` needs `isRoleDetermined` and `getGivenRole` to agree: whenever the first says yes,
      // the second has to find a role.
      return this.signUpAs({ role: role!, mode: null });
    }
    this.roles.set(await this.authRoleService.getRoleKeys(entryParams));
  }

  /** Somebody who comes with a social account has no e-mail address to enter any more. */
  private signUpAs(data: RoleData): void {
    // The choice is spread last, so it replaces a role or mode that was already in the url, while
    // `id`, `provider` and the names travel along.
    if (this.params['id']) this.authRouterService.navigate(AuthRoute.SocialInfo, { ...this.params, ...data });
    else this.authRouterService.navigate(AuthRoute.Signup, data);
  }

  private async explainOwners(): Promise<void> {
    const { AuthOwnerWarningModalComponent } = await import('./auth-owner-warning-modal.component');
    this.modalService.open(AuthOwnerWarningModalComponent);
  }
}
