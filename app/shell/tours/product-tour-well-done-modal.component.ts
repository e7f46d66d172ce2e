/*
 * Backs the modal that `ProductTourActionService` opens after the last step. It gives the template
 * the links to the help center and the settings, and can put the request for a demo in its own
 * place. The tour isn't touched here: what the modal closes with decides in the action service
 * whether the tour starts again or is finished.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { HelpCenterFaqUrlConfig } from '@app/core/links/support-url-config';
import { LinkTextDirective } from '@app/ui/buttons/link-text.directive';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';
import { ModalModule } from '@app/ui/modal/modal.module';
import { ModalService } from '@app/ui/modal/modal.service';
import { WellDoneModalComponent } from '@app/ui/modal/well-done/well-done-modal.component';
import {
  WellDoneActionsDirective,
  WellDoneDescriptionDirective,
  WellDoneImageDirective,
  WellDoneTitleDirective,
} from '@app/ui/modal/well-done/well-done-slots';
import { ImageUrlPipe } from '@app/ui/services/media/image-url.pipe';
import { NavigationService } from '../sidebar/navigation.service';

/** Closes with a result when the user wants to see the tour again. */
@Component({
  selector: 'product-tour-well-done-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ImageUrlPipe,
    LinkTextDirective,
    ModalModule,
    RouterLinkDirective,
    SupportSiteUrlDirective,
    WellDoneActionsDirective,
    WellDoneDescriptionDirective,
    WellDoneImageDirective,
    WellDoneModalComponent,
    WellDoneTitleDirective,
  ],
  templateUrl: './product-tour-well-done-modal.component.html',
})
export class ProductTourWellDoneModalComponent {
  protected readonly helpCenter = HelpCenterFaqUrlConfig.GENERAL_OVERVIEW;
  protected readonly settingsLink = '/settings';
  /**
   * Asked once, when the modal is created. Fields are set from top to bottom, so this has to stay
   * below `settingsLink`.
   */
  protected readonly hasSettings = inject(NavigationService).isOpen({ route: this.settingsLink });
  private readonly modalService = inject(ModalService);

  /** In the place of this one: the tour is over. */
  protected requestDemo(): void {
    // Imported only when the user asks for it. `ask()` is given the promise of the class, and
    // nothing here waits for the answer.
    const modal = import('./demo-request-modal.component').then((file) => file.DemoRequestModalComponent);
    void this.modalService.ask(modal, undefined);
  }
}
