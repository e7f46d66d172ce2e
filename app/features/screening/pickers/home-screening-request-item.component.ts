/*
 * A banner that asks the tenant to do their part of one screening. Whether identity verification
 * is awaited decides the title, the text and the target of the Continue link, all computed from
 * the same request. Declining goes through the action service, and the parent hears of it through
 * an output, as this component neither hides itself nor reloads anything.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, output } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PropertyHelper } from '@app/features/properties/api/property.helper';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { ExplanationBannerModule } from '@app/ui/display/banners/explanation-banner.module';
import { ScreeningActionService } from '../api/screening-action.service';
import { screeningPackageI18n } from '../api/screening-package-labels';
import type { ScreeningRequest } from '../api/screening-request';
import { ScreeningStatusHelper } from '../api/screening-status.helper';
import { ScreeningIsTenantPaymentResponsiblePipe } from '../api/screening.pipes';
import { TenantScreeningRoute } from '../api/tenant-screening-route';

/** A landlord waits for the tenant's part of a report. */
@Component({
  selector: 'home-screening-request-item',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, ExplanationBannerModule, LinkDirective, RouterLinkDirective],
  template: `
    <explanation-banner class="is-request" data-tests="attention-banner" type="warning">
      <explanation-banner-title data-test="attention-banner-title">{{ title() }}</explanation-banner-title>
      <explanation-banner-description data-test="attention-banner-description">{{ description() }}</explanation-banner-description>
      <explanation-banner-actions>
        <a btn-default data-test="request-screening-button" i18n size="sm" [routerLink]="link()">Continue</a>
        @if (canDecline()) {
          <button data-test="decline-request" i18n link size="sm" type="button" (click)="end()">Decline</button>
        }
      </explanation-banner-actions>
    </explanation-banner>
  `,
})
export class HomeScreeningRequestItemComponent {
  readonly screening = input.required<ScreeningRequest>();
  /**
   * Carries the id of the declined request; the parent has to refresh its list on it.
   */
  readonly decline = output<ScreeningRequest['id']>();

  private readonly screeningActionService = inject(ScreeningActionService);
  /**
   * Comes before the payer wherever both matter, so a request under verification has the same
   * title whoever pays.
   */
  private readonly isAsked = computed(() => this.screening().is_awaiting_renter_identity_verification);

  /**
   * Next makes the same choice as the texts: the verification page when verification is awaited,
   * else the wizard.
   */
  protected readonly link = computed(() => TenantScreeningRoute.Next(this.screening()));
  /**
   * Follows the status alone, so Continue can be there without Decline.
   */
  protected readonly canDecline = computed(() => ScreeningStatusHelper.isRequestedTenant(this.screening().status));
  /**
   * For a request not under verification, a paying tenant reads 'Complete your application'. A
   * landlord as payer, or none set, gives 'Screening requested', because isTenant is false for
   * null and undefined.
   */
  protected readonly title = computed(() => {
    if (this.isAsked()) return $localize`Verification requested`;
    return ScreeningIsTenantPaymentResponsiblePipe.isTenant(this.screening().payment_responsible)
      ? $localize`Complete your application`
      : $localize`Screening requested`;
  });
  /**
   * The names between colons, such as :landlord:, label the placeholders for translators and
   * aren't displayed. Renaming one changes what existing translations refer to.
   */
  protected readonly description = computed(() => {
    const { application, package_type } = this.screening();
    const { landlord, property, unit } = application;
    // Property and unit can both be missing: the helper is called only with a property, and may
    // get undefined as the unit's name.
    const home = property ? PropertyHelper.getName(property, unit?.name) : '';
    return this.isAsked()
      ? $localize`${landlord.name}:landlord: requires to complete screening process and verify your identity based on the submitted application for ${home}:home:.`
      : $localize`${landlord.name}:landlord: requires a ${screeningPackageI18n[package_type]}:package: screening report based on the submitted application for ${home}:home:.`;
  });

  protected async end(): Promise<void> {
    // Read before the await, so the id emitted is the one declined even if the input changes
    // meanwhile.
    const { id } = this.screening();
    // A falsy result emits nothing, so the banner and the list stay as they are.
    if (await this.screeningActionService.decline(id)) this.decline.emit(id);
  }
}
