import { ChangeDetectionStrategy, Component, computed, inject, input, output } from '@angular/core';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { ExplanationBannerModule } from '@app/ui/display/banners/explanation-banner.module';
import { NotifyService } from '@app/ui/notify/notify.service';
import { ApplicationApi } from '../api/application.api';
import { ApplicationSectionType } from '../api/information-request';

/**
 * Sections for which having nothing is a valid answer. One that isn't listed here gets no button,
 * as its label is undefined.
 */
const nothing: Partial<Record<ApplicationSectionType, string>> = {
  [ApplicationSectionType.AdditionalOccupants]: $localize`I have no co-occupants`,
  [ApplicationSectionType.Pets]: $localize`I have no pets`,
  [ApplicationSectionType.Vehicles]: $localize`I have no vehicles`,
};

/** What the landlord wants to know. Where there may be nothing to tell, the renter says so. */
@Component({
  selector: 'application-view-banner-request-info',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ExplanationBannerModule, LinkDirective],
  template: `
    <explanation-banner type="warning">
      <explanation-banner-title i18n>Your landlord asks for more information</explanation-banner-title>
      <explanation-banner-description data-test="request-details">{{ details() }}</explanation-banner-description>
      @if (refusal(); as reason) {
        <explanation-banner-description data-test="request-refusal">{{ reason }}</explanation-banner-description>
      }
      @if (buttonLabel(); as label) {
        <explanation-banner-actions>
          <button data-test="complete-request-info" link size="sm" type="button" (click)="complete()">{{ label }}</button>
        </explanation-banner-actions>
      }
    </explanation-banner>
  `,
})
export class ApplicationViewBannerRequestInfoComponent {
  readonly details = input.required<string>();
  /** Why it can't be answered for now. */
  readonly refusal = input.required<string | null>();
  readonly requestId = input.required<number>();
  readonly sectionType = input.required<ApplicationSectionType>();
  /**
   * Set by the parent once the section has entries; claiming to have none would then contradict
   * them, so the button goes.
   */
  readonly hasRecords = input(false);
  /**
   * Carries no data: the parent has to fetch or update what it shows by itself.
   */
  readonly completed = output();

  private readonly applicationApi = inject(ApplicationApi);
  private readonly notifyService = inject(NotifyService);
  protected readonly buttonLabel = computed(() => (this.hasRecords() ? undefined : nothing[this.sectionType()]));

  protected async complete(): Promise<void> {
    // Completes this one section of the request, though the call takes a list. It is awaited
    // first, so a failure leaves the parent untold and shows no success message.
    await this.applicationApi.informationRequestsComplete(this.requestId(), [this.sectionType()]);
    this.completed.emit();
    this.notifyService.success($localize`Information request has been updated`);
  }
}
