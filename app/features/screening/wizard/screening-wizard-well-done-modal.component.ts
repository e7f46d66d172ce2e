/*
 * Confirms that a screening request has gone out and links back to the home page. The boolean
 * given as the modal's data picks one of two texts: true speaks of a temporary hold on the card,
 * false only of the request sent. In both, the report waits for the tenant to do their part. The
 * flag is read once at creation, so the text doesn't change while the dialog is open.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { HomeRoute } from '@app/core/links/home-route';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { WellDoneModule } from '@app/ui/modal/well-done/well-done.module';

/** The report is ordered. */
@Component({
  selector: 'screening-wizard-well-done-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, RouterLinkDirective, WellDoneModule],
  template: `
    <well-done-modal data-test="screening-modal">
      <well-done-description data-test="description">
        @if (isHeld) {
          <ng-container i18n>
            A temporary hold will be placed on your card. You'll only be charged for successfully completed report. Screening will be
            generated as soon as prospective tenant will complete their identity verification.
          </ng-container>
        } @else {
          <ng-container i18n>
            The screening report request has been sent. It will be generated as soon as prospective tenant will complete their portion of
            report.
          </ng-container>
        }
      </well-done-description>
      <well-done-actions
        ><a data-test="back-to-dashboard" i18n modalClose wellDoneLink [routerLink]="homeLink">Back to dashboard</a></well-done-actions
      >
    </well-done-modal>
  `,
})
export class ScreeningWizardWellDoneModalComponent extends ModalBase<boolean> {
  /**
   * Copied to the instance because a template can't reach a static member of an imported class by
   * itself.
   */
  protected readonly homeLink = HomeRoute.View;
  /** The landlord pays. */
  protected readonly isHeld = this.modalRef.data;
}
