/*
 * Supplies the dialog that tells an owner why the sign-up doesn't go on. It only gathers texts and
 * a link for its template and changes nothing. `AuthSignupRoleComponent` opens it and loads it
 * with a dynamic import, so a static import from there would pull the dialog and its modal parts
 * into the code of the role page.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { UserI18nService } from '@app/core/user/user-i18n.service';
import { UserLandlordMode, UserRole } from '@app/core/user/user-role';
import { LinkTextDirective } from '@app/ui/buttons/link-text.directive';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';
import { ModalModule } from '@app/ui/modal/modal.module';
import { WellDoneModalComponent } from '@app/ui/modal/well-done/well-done-modal.component';
import {
  WellDoneDescriptionDirective,
  WellDoneHeaderDirective,
  WellDoneImageDirective,
  WellDoneTitleDirective,
} from '@app/ui/modal/well-done/well-done-slots';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { AuthFaqConfig } from './auth-faq-config';

/** Owners don't sign up by themselves: their accounts belong to the properties that somebody manages for them. */
@Component({
  selector: 'auth-owner-warning-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    LinkTextDirective,
    ModalModule,
    NgTemplateOutlet,
    SupportSiteUrlDirective,
    WellDoneDescriptionDirective,
    WellDoneHeaderDirective,
    WellDoneImageDirective,
    WellDoneModalComponent,
    WellDoneTitleDirective,
  ],
  templateUrl: './auth-owner-warning-modal.component.html',
  styleUrl: './auth-owner-warning-modal.component.css',
})
export class AuthOwnerWarningModalComponent {
  protected readonly isMobile = inject(MediaService).isMobile;
  /**
   * The label of a landlord in the `PM` mode, not of the owner who is reading: it names the other
   * side.
   */
  protected readonly role = inject(UserI18nService).getUserRoleI18n({ role: UserRole.Landlord, mode: UserLandlordMode.PM });
  protected readonly articlePath = AuthFaqConfig.OWNER;
  /**
   * Read once, when the dialog is created; `window.company` has to be set by then, or creating it
   * throws.
   */
  protected readonly company = window.company.title;
}
