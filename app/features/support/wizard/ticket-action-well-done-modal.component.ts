/*
 * Tells the user how a ticket wizard has ended, and offers a way back to the ticket list and one
 * to the help center. The opener passes the kind of ending as modal data, and that decides which
 * of two texts appears. Nothing is loaded or sent here.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { HelpCenterFaqUrlConfig } from '@app/core/links/support-url-config';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { WellDoneModule } from '@app/ui/modal/well-done/well-done.module';
import { TicketRoute } from '../api/ticket-route';

/**
 * Handed over as the data of the modal below. Only Submitted is compared there, so a further
 * member would show the text about a found article until the template gets a branch for it.
 */
export enum TicketWizardCompleteType {
  Submitted = 'submitted',
  FoundArticle = 'found_article',
}

/** How a question has ended: with the support, or with an answer. */
@Component({
  selector: 'ticket-action-well-done-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, RouterLinkDirective, SupportSiteUrlDirective, WellDoneModule],
  template: `
    <well-done-modal>
      <well-done-description data-test="description">
        @if (isSubmitted) {
          <ng-container i18n>
            The ticket has been submitted! One of our support managers will reply to you as soon as possible
          </ng-container>
        } @else {
          <ng-container i18n>We're happy that you found the answer to your question in our help center</ng-container>
        }
      </well-done-description>
      <well-done-footer>
        <well-done-actions>
          <a data-test="back-to-list" i18n modalClose wellDoneLink [routerLink]="listLink">Back to list</a>
          <a data-test="well-done-visit-help-center" i18n wellDoneLink [supportSiteUrl]="helpCenter">Visit Help Center</a>
        </well-done-actions>
      </well-done-footer>
    </well-done-modal>
  `,
})
export class TicketActionWellDoneModalComponent extends ModalBase<{ type: TicketWizardCompleteType }> {
  protected readonly helpCenter = HelpCenterFaqUrlConfig.GENERAL_OVERVIEW;
  /**
   * Read once, when the modal is created, so later changes to the data have no effect. The field
   * initializers of ModalBase run before those of this class, which is why modalRef can be used
   * here.
   */
  protected readonly isSubmitted = this.modalRef.data.type === TicketWizardCompleteType.Submitted;
  protected readonly listLink = TicketRoute.List;
}
