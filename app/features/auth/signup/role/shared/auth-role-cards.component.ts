/*
 * Shows the roles on offer as a group of radio cards. The parent owns both the control and the
 * list; this component adds the labels and the card contents and reports nothing itself, since a
 * choice goes straight into the control passed in. All three inputs are required, and Angular
 * throws if one is read before it is set, for example in the constructor.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { type FormControl, ReactiveFormsModule } from '@angular/forms';
import { USER_ROLE_I18N } from '@app/core/user/user-role-i18n';
import { InfoIconDirective } from '@app/ui/display/status/info-icon.directive';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import {
  ControlRadioCardDescriptionDirective,
  ControlRadioCardIconDirective,
  ControlRadioCardTitleDirective,
} from '@app/ui/forms/choices/control-radio-card-slots';
import { ControlRadioGroupComponent } from '@app/ui/forms/choices/control-radio-group.component';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { MediaDesktopDirective } from '@app/ui/services/viewport/media-desktop.directive';
import { MediaMobileDirective } from '@app/ui/services/viewport/media-mobile.directive';
import {
  AuthRoleRadioCardBadgeDirective,
  AuthRoleRadioCardInfoDirective,
  AuthRoleRadioCardSubtitleDirective,
} from './auth-role-radio-card-slots';
import { AuthRoleRadioCardComponent } from './auth-role-radio-card.component';
import type { RoleKey } from './auth-role.service';
import { ROLE_CARDS } from './role-cards';

/** What an account may be for, one card each. */
@Component({
  selector: 'auth-role-cards',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AuthRoleRadioCardBadgeDirective,
    AuthRoleRadioCardComponent,
    AuthRoleRadioCardInfoDirective,
    AuthRoleRadioCardSubtitleDirective,
    ControlRadioCardDescriptionDirective,
    ControlRadioCardIconDirective,
    ControlRadioCardTitleDirective,
    ControlRadioGroupComponent,
    InfoIconDirective,
    MediaDesktopDirective,
    MediaMobileDirective,
    ReactiveFormsModule,
    TooltipDirective,
    ValidationFieldDirective,
  ],
  templateUrl: './auth-role-cards.component.html',
})
export class AuthRoleCardsComponent {
  /**
   * The parent's own instance, not a copy, so its validator and its submit see the choice
   * directly. Null means that nothing is chosen yet.
   */
  readonly control = input.required<FormControl<RoleKey | null>>();
  /**
   * `AuthSignupRoleComponent` starts with an empty list and fills it after loading, so the
   * template has to cope with no roles at first.
   */
  readonly roles = input.required<readonly RoleKey[]>();
  readonly labelledBy = input.required<string>();

  protected readonly labels = inject(USER_ROLE_I18N);
  /**
   * A module constant shared by all instances, so it must not be changed from here.
   */
  protected readonly cards = ROLE_CARDS;
}
