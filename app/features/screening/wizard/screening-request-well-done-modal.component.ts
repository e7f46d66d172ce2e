/*
 * Tells the renter when the report will be ready and how long it stays available, and offers one
 * link back to the dashboard. The renter wizard loads it on demand and has it opened after leaving
 * for the screening's page.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { HomeRoute } from '@app/core/links/home-route';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { WellDoneModule } from '@app/ui/modal/well-done/well-done.module';

/** The renter has done their part. */
@Component({
  selector: 'screening-request-well-done-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, RouterLinkDirective, WellDoneModule],
  template: `
    <well-done-modal>
      <well-done-description data-test="description" i18n>
        The screening report will be generated in few minutes and will be available 30 days.
      </well-done-description>
      <well-done-actions
        ><a data-test="back-dashboard" i18n modalClose wellDoneLink [routerLink]="homeLink">Back to dashboard</a></well-done-actions
      >
    </well-done-modal>
  `,
})
export class ScreeningRequestWellDoneModalComponent extends ModalBase {
  /**
   * A field, since a template can't reach an imported constant by itself.
   */
  protected readonly homeLink = HomeRoute.View;
}
