/*
 * Offers to delete the account, after asking the host whether that is allowed. The profile request
 * fills `canDelete`, which steers the description, the tooltip and the button, and which `open`
 * checks once more before it starts the deletion through the action service. The signal has three
 * states: undefined while the request runs, then true or false. Only an explicit false brings up
 * the refusal; while the answer is pending the button is disabled without a reason given.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { inBackground } from '@app/core/http/request-context';
import { portalOf } from '@app/core/portals/portal';
import { UserService } from '@app/core/user/user.service';
import { AccountProfileApi, AccountProfileConfig } from '@app/features/settings/api/account-profile.api';
import { AccountSettingsItemComponent } from '@app/features/settings/shared/account-settings-item.component';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import { catchError, map, of } from 'rxjs';
import { AccountSettingsActionService } from '../api/account-settings-action.service';

/**
 * Just the part of the answer that is read here. Each level is optional, because an answer without
 * the rule counts as permission: `{}` gives true, and `canDelete: false` stays false since `??`
 * replaces nothing but null and undefined.
 */
interface Deletable {
  meta?: { rules?: { canDelete?: boolean } };
}

/** The way out, for good. */
@Component({
  selector: 'account-settings-delete',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AccountSettingsItemComponent, BtnDefaultDirective, SettingsModule, TooltipDirective],
  providers: [
    AccountProfileApi,
    {
      provide: AccountProfileConfig,
      // The path depends on the portal of the user's role, so the API is provided on this
      // component together with its config. The factory runs in an injection context, which is why
      // `inject` works in it. The role is read once, when the config is created, and a later
      // change of role doesn't alter the path.
      useFactory: (): AccountProfileConfig => ({ PROFILE: `/${portalOf(inject(UserService).user().role)}/profile` }),
    },
  ],
  template: `
    <account-settings-item
      i18n-label
      icon="ri-delete-bin-line"
      label="Delete account"
      [description]="canDelete() === false ? refusal : text"
      [isDanger]="true"
      [isOpenedByPage]="true"
      (openSettingsClick)="open()"
    >
      <settings-fieldset>
        <settings-fieldset-header>
          <settings-fieldset-title data-test="delete-title" i18n>Delete account</settings-fieldset-title>
        </settings-fieldset-header>
        <settings-fieldset-body>
          <div data-test="delete-description">{{ text }}</div>
          <span [tooltip]="refusal" [tooltipDisabled]="canDelete() !== false">
            <button
              btn-default
              color="danger"
              data-test="delete-account"
              i18n
              size="sm"
              type="button"
              [disabled]="!canDelete()"
              (click)="open()"
            >
              Delete account
            </button>
          </span>
        </settings-fieldset-body>
      </settings-fieldset>
    </account-settings-item>
  `,
  styles: `
    settings-fieldset {
      align-items: center;
    }

    settings-fieldset-body {
      display: flex;
      gap: var(--space-4);
      align-items: center;
      justify-content: space-between;
    }
  `,
})
export class AccountSettingsDeleteComponent {
  private readonly actionService = inject(AccountSettingsActionService);

  protected readonly text = $localize`Please note that all of the information will be permanently deleted.`;
  /**
   * Used twice, as the line's description and as the button's tooltip, both when `canDelete` is
   * exactly false.
   */
  protected readonly refusal = $localize`You will be able delete your account 90 days after the last online payment was made.`;
  /** Without a word of the host, the wizard asks it. */
  protected readonly canDelete = toSignal(
    inject(AccountProfileApi)
      .getProfile<Deletable>(inBackground())
      .pipe(
        map(({ meta }) => meta?.rules?.canDelete ?? true),
        catchError(() => of(true)),
      ),
  );

  /**
   * Reached from the line itself as well as from the button. Disabling the button doesn't stop the
   * line's click, so the check has to be here too; a click before the answer has come does
   * nothing.
   */
  protected open(): void {
    if (this.canDelete()) this.actionService.delete();
  }
}
