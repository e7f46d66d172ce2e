/*
 * Shows a card that leads to the purchase of a market report. Whether it appears hangs on
 * `isShown`, which asks the navigation service about the same route that the link in the footer
 * opens. If the answer is no, the template renders nothing and the host element stays empty.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { reportTypeI18n } from '@app/features/reports/api/report-labels';
import { ReportRoute } from '@app/features/reports/api/report-route';
import { ReportType } from '@app/features/reports/api/report-type';
import { NavigationService } from '@app/shell/sidebar/navigation.service';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { CardModule } from '@app/ui/display/cards/card.module';
import { InfoIconDirective } from '@app/ui/display/status/info-icon.directive';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import type { AlignType } from '@app/ui/forms/options/align-type.options';
import { ImageUrlPipe } from '@app/ui/services/media/image-url.pipe';

/** Offers a report on the rents in the area, beside the homes that are to be let. */
@Component({
  selector: 'listing-rent-report-card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CardModule, ImageUrlPipe, InfoIconDirective, LinkDirective, RouterLinkDirective, TooltipDirective],
  template: `
    @if (isShown()) {
      <card data-test="rent-report" [align]="align()">
        <card-avatar
          ><img alt="Rentability report avatar" height="90" i18n-alt width="90" [src]="'illustration/money-document.svg' | imageUrl"
        /></card-avatar>
        <card-title i18n>Are you charging enough for your rental?</card-title>
        <card-description>
          <ng-container i18n
            >Get the comparison of your property with others in the area, so you know how much to charge for rent.</ng-container
          >
          <info-icon size="sm" [tooltip]="explanation" />
        </card-description>
        <card-footer><a i18n icon="ri-shopping-cart-2-line" link [routerLink]="route">Purchase a report</a></card-footer>
      </card>
    }
  `,
})
export class ListingRentReportCardComponent {
  /**
   * The template literal type takes the plain string values, so a parent can write the word in its
   * template without importing `AlignType`.
   */
  readonly align = input.required<`${AlignType}`>();

  private readonly navigationService = inject(NavigationService);
  /**
   * Held as a field because a template reaches members of its class, not the imports of the file.
   */
  protected readonly route = ReportRoute.PropertyMarket;
  /**
   * The result is kept until a signal read within `isOpen` changes; a change of a plain value in
   * there wouldn't bring it up to date.
   */
  protected readonly isShown = computed(() => this.navigationService.isOpen({ route: this.route, section: PermissionSection.Reports }));
  /**
   * `:report:` names the placeholder for translators and isn't shown. The name is part of the
   * message that translations are matched by, so renaming it parts them from this text.
   */
  protected readonly explanation = $localize`${reportTypeI18n[ReportType.PropertyMarket]}:report: report provides accurate and reliable automated rent estimates to help you to determine the income potential of your next investment property and set rents on your assets.`;
}
