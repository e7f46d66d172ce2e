/*
 * Shows a new landlord a welcome dialog, put together from the parts of the well-done modal. The
 * fields hold what the template needs from the window, the user and the screen. Creating the
 * component also reports the end of the sign-up, so opening the dialog is what sets that event
 * off.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { HomeRoute } from '@app/core/links/home-route';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { UserService } from '@app/core/user/user.service';
import { AuthProductTourDirective } from '@app/shell/tours/auth-product-tour.directive';
import { ProductTourStatus } from '@app/shell/tours/product-tour';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { ModalCloseDirective } from '@app/ui/modal/close/modal-close.directive';
import { WellDoneModalComponent } from '@app/ui/modal/well-done/well-done-modal.component';
import {
  WellDoneActionsDirective,
  WellDoneFooterDirective,
  WellDoneImageDirective,
  WellDoneLinkDirective,
  WellDoneModalFooterDirective,
  WellDoneSectionDescriptionDirective,
  WellDoneSectionDirective,
  WellDoneSectionGroupDirective,
  WellDoneSectionTitleDirective,
  WellDoneSeparatorDirective,
  WellDoneTitleDirective,
} from '@app/ui/modal/well-done/well-done-slots';
import { ImageUrlPipe } from '@app/ui/services/media/image-url.pipe';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { AuthEventService } from '../../api/auth-event.service';

/** Greets a new landlord, and shows where to begin. */
@Component({
  selector: 'auth-landlord-signup-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AuthProductTourDirective,
    BtnDirective,
    ImageUrlPipe,
    ModalCloseDirective,
    NgTemplateOutlet,
    RouterLinkDirective,
    WellDoneActionsDirective,
    WellDoneFooterDirective,
    WellDoneImageDirective,
    WellDoneLinkDirective,
    WellDoneModalComponent,
    WellDoneModalFooterDirective,
    WellDoneSectionDescriptionDirective,
    WellDoneSectionDirective,
    WellDoneSectionGroupDirective,
    WellDoneSectionTitleDirective,
    WellDoneSeparatorDirective,
    WellDoneTitleDirective,
  ],
  templateUrl: './auth-landlord-signup-modal.component.html',
  styles: `
    well-done-modal-footer > button {
      flex: 1;
    }
  `,
})
export class AuthLandlordSignupModalComponent {
  /**
   * Read once, as the component is created. Without a company on the window the dialog could not
   * be created at all.
   */
  protected readonly company = window.company.title;
  /**
   * A template reaches only members of its class, so the enum value is held in a field, as is the
   * home path below.
   */
  protected readonly started = ProductTourStatus.Started;
  protected readonly homePath = HomeRoute.View;
  /** Whoever manages the homes of others has a list of them. */
  protected readonly isPM = inject(UserService).isPM();
  /**
   * Handed on uncalled, as the service holds it, whereas isPM above is called once and keeps its
   * value while the dialog is open.
   */
  protected readonly isDesktop = inject(MediaService).isDesktop;

  /**
   * Runs once for each instance, so a dialog opened twice reports two finished sign-ups.
   */
  constructor() {
    inject(AuthEventService).signupFinished();
  }
}
