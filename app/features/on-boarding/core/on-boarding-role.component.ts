/*
 * Offers a list of roles and saves the one chosen. The list depends on the parameters of entry, so
 * it comes through two promises and is empty until they resolve. After saving, the browser is sent
 * to the base address of the first steps instead of routing there. A refusal with 403 leads to the
 * same place; with another failure the user stays on the page and the error is passed on.
 */
import { type HttpErrorResponse, HttpStatusCode } from '@angular/common/http';
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { EntryParamsService } from '@app/core/auth/entry-params.service';
import { PageLocationService } from '@app/core/http/page-location.service';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { AuthRoleCardsComponent } from '@app/features/auth/signup/role/shared/auth-role-cards.component';
import { AuthRoleService, type RoleKey } from '@app/features/auth/signup/role/shared/auth-role.service';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { WizardStepHeaderDescriptionDirective, WizardStepHeaderTitleDirective } from '@app/ui/display/page-pieces/wizard-step-header-slots';
import { WizardStepHeaderComponent } from '@app/ui/display/page-pieces/wizard-step-header.component';
import { FormFrameDirective } from '@app/ui/forms/frame/form-frame.directive';
import { OnBoardingRoute } from '../api/on-boarding-route';
import { OnBoardingApi } from '../api/on-boarding.api';
import { OnBoardingFloatingActionsDirective, OnBoardingLayoutComponent } from '../frame/on-boarding-layout.component';
import { OnBoardingEventService } from '../on-boarding-event.service';

/** Asks what an account is for that has no role yet. */
@Component({
  selector: 'on-boarding-role',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AuthRoleCardsComponent,
    BtnDirective,
    FormFrameDirective,
    OnBoardingFloatingActionsDirective,
    OnBoardingLayoutComponent,
    ReactiveFormsModule,
    WizardStepHeaderComponent,
    WizardStepHeaderDescriptionDirective,
    WizardStepHeaderTitleDirective,
  ],
  templateUrl: './on-boarding-role.component.html',
})
export class OnBoardingRoleComponent {
  private readonly authRoleService = inject(AuthRoleService);
  private readonly onBoardingApi = inject(OnBoardingApi);
  private readonly onBoardingEventService = inject(OnBoardingEventService);
  private readonly pageLocationService = inject(PageLocationService);

  /**
   * Null until a role is chosen; the validator keeps the form invalid till then.
   */
  protected readonly formGroup = new FormGroup({ role: new FormControl<RoleKey | null>(null, Validators.required) });
  /**
   * A signal, because the roles come after the constructor has ended, and OnPush wouldn't notice a
   * change to a plain field.
   */
  protected readonly roles = signal<RoleKey[]>([]);

  constructor() {
    inject(BreadcrumbService).addLinkCrumb($localize`Account type`);
    void inject(EntryParamsService)
      .getEntryParams()
      .then((params) => this.authRoleService.getRoleKeys(params))
      .then((roles) => this.roles.set(roles));
  }

  protected readonly chooseRole = async () => {
    // The assertion rests on the required validator: this must be called with a valid form.
    const role = this.formGroup.value.role!;
    try {
      // A key stands for a role together with a mode, and the host wants the two apart.
      await this.onBoardingApi.setRole(this.authRoleService.getRoleData(role));
      // Skipped if setRole fails, so a role that was chosen in another tab isn't reported from
      // here as well.
      this.onBoardingEventService.selectRole(role);
    } catch (error) {
      // Whoever has chosen in another tab goes on from there.
      if ((error as Partial<HttpErrorResponse>).status !== HttpStatusCode.Forbidden) throw error;
    }
    // What belongs to the role comes with a new page.
    this.pageLocationService.assign(OnBoardingRoute.Main);
  };
}
