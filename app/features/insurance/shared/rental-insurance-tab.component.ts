/*
 * Puts together the insurance part of a rental's page from one RentalInsurances object, which the
 * parent creates and passes in. While its record is missing, record-share gets the whole object
 * and stands in for the content. Once it is there, the policies are drawn above the banner, and a
 * saved edit comes back up as an event that makes the object reload.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { RecordShareComponent } from '@app/ui/patterns/record/record-share.component';
import type { RentalInsurances } from './rental-insurances';
import { RentalViewInsuranceBannerComponent } from './rental-view-insurance-banner.component';
import { RentalViewInsuranceComponent } from './rental-view-insurance.component';

/** What the page of a rental says about insurance. */
@Component({
  selector: 'rental-insurance-tab',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [RecordShareComponent, RentalViewInsuranceBannerComponent, RentalViewInsuranceComponent],
  template: `
    @let page = insurance();
    @if (page.record(); as policies) {
      @if (policies.length) {
        <rental-view-insurance [insurances]="policies" [rentalId]="page.id()!" (insuranceChange)="page.reload()" />
      }
      <rental-view-insurance-banner
        [canAddInsurance]="page.canAdd()"
        [canRequestInsurance]="page.canRequest()"
        [isInsuranceRequired]="page.isRequired()"
        [isPending]="page.isPending()"
        [rentalId]="page.id()!"
      />
    } @else {
      <record-share [page]="page" />
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-4);
    }
  `,
})
export class RentalInsuranceTabComponent {
  /**
   * An empty list is truthy in the template, so a tenant without policies still gets the banner,
   * just no list above it.
   */
  readonly insurance = input.required<RentalInsurances>();
}
