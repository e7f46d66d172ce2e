/*
 * Greets the user after the first steps, with the text handed over by whoever opened the modal.
 * The paths to the settings and the search are kept if the navigation has them open; otherwise
 * they are null. Both are worked out once, when the modal is created, so a later change in the
 * navigation doesn't reach them.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { NavigationService } from '@app/shell/sidebar/navigation.service';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { WellDoneModalComponent } from '@app/ui/modal/well-done/well-done-modal.component';
import {
  WellDoneActionsDirective,
  WellDoneBodyDirective,
  WellDoneDescriptionDirective,
  WellDoneImageDirective,
  WellDoneModalFooterDirective,
  WellDoneTitleDirective,
} from '@app/ui/modal/well-done/well-done-slots';
import { ImageUrlPipe } from '@app/ui/services/media/image-url.pipe';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { OnBoardingStatusService } from '../api/on-boarding-status.service';
import { OnBoardingAppLinksComponent } from '../frame/on-boarding-app-links.component';

export interface OnBoardingDone {
  /** What the user has reached. */
  text: string;
  /** The search for which the user has said what to look for. */
  searchPath?: string;
}

const SETTINGS = '/settings';

/** Greets a new user on the home page. */
@Component({
  selector: 'on-boarding-well-done-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ImageUrlPipe,
    ModalModule,
    NgTemplateOutlet,
    OnBoardingAppLinksComponent,
    RouterLinkDirective,
    WellDoneActionsDirective,
    WellDoneBodyDirective,
    WellDoneDescriptionDirective,
    WellDoneImageDirective,
    WellDoneModalComponent,
    WellDoneModalFooterDirective,
    WellDoneTitleDirective,
  ],
  templateUrl: './on-boarding-well-done-modal.component.html',
  styles: `
    well-done-modal-footer > * {
      flex: 1;
    }
  `,
})
export class OnBoardingWellDoneModalComponent extends ModalBase<OnBoardingDone> {
  /**
   * The paths below are worked out while the fields are being set, so this one and data have to
   * stay above them.
   */
  private readonly navigationService = inject(NavigationService);

  protected readonly data = this.modalRef.data;
  protected readonly brand = window.company.title;
  protected readonly isDesktop = inject(MediaService).isDesktop;
  /**
   * True outside the phone app if the organization has an app for Android or iOS; one of them is
   * enough.
   */
  protected readonly showLinks = inject(OnBoardingStatusService).showLinks;
  protected readonly settingsPath = this.navigationService.isOpen({ route: SETTINGS }) ? SETTINGS : null;
  /**
   * Null in two cases: no search was handed over, or the navigation doesn't have it open. A path
   * that passes both is used unchanged.
   */
  protected readonly searchPath =
    this.data.searchPath && this.navigationService.isOpen({ route: this.data.searchPath }) ? this.data.searchPath : null;
}
