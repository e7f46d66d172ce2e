/*
 * Tells a buyer that the report is ready and where it lies. The report comes in as the data of the
 * modal, and the texts and routes are worked out from it and from the user's role once, while the
 * dialog is built. An owner is pointed to the file manager without a link in the text; others get
 * a link to the property or the unit.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { UserService } from '@app/core/user/user.service';
import { PropertyRoute, PropertyUnitRoute } from '@app/features/properties/api/property-route';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { RentabilityReport } from '../api/rentability';
import { ReportRoute } from '../api/report-route';

/**
 * The two links that lead on within the app also close the modal. `Download` opens a tab of its
 * own and leaves the modal as it is.
 */
@Component({
  selector: 'rentrange-purchase-success-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, BtnDirective, LinkDirective, ModalModule, RouterLinkDirective],
  template: `
    <modal>
      <modal-title data-test="title" i18n>Hurray! You have successfully purchased the report!</modal-title>
      <modal-body>
        <p data-test="description">
          @if (isOwner) {
            <ng-container i18n
              >Rentability Report for the <b>{{ report.name }}</b> is ready! We have added the report to your File Manager. You can also
              view the report by clicking the button below.</ng-container
            >
          } @else {
            <ng-container i18n
              >Rentability Report for the <b>{{ report.name }}</b> is ready! We have added the report to your
              <a link [routerLink]="unitRoute" (click)="modalRef.close()">{{ descriptionLinkName }}</a>. You can also view the report by
              clicking the button below.</ng-container
            >
          }
        </p>
      </modal-body>
      <modal-footer>
        <a btn-default i18n [attr.data-test]="isOwner ? 'File manager' : 'back'" [routerLink]="backRoute" (click)="modalRef.close()"
          >Back</a
        >
        <a btn data-test="download" i18n rel="noreferrer noopener" target="_blank" [href]="report.pdfUrl">Download</a>
      </modal-footer>
    </modal>
  `,
})
export class RentrangePurchaseSuccessModalComponent extends ModalBase<RentabilityReport> {
  /**
   * Has to stay above the fields that read it, since they are set in the order they are written.
   */
  protected readonly report = this.modalRef.data;
  protected readonly isOwner = inject(UserService).isOwner();
  protected readonly descriptionLinkName = this.report.isSingleUnit ? $localize`property` : $localize`unit attachments`;
  /**
   * A home with a single unit leads to its property, such as `/property/101/view/profile`.
   * Otherwise unit 10201 of property 102 leads to `/units/10201/property/102/view/profile`. The
   * test and `descriptionLinkName` follow the same choice, so change them together.
   */
  protected readonly unitRoute = this.report.isSingleUnit
    ? PropertyRoute.View(this.report.unit.property_id)
    : PropertyUnitRoute.View(this.report.unit.property_id, this.report.unit.id);
  protected readonly backRoute = this.isOwner ? '/file_manager' : ReportRoute.List;
}
