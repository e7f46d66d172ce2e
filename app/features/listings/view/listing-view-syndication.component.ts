/*
 * Lists the places where a listed home can appear and whether each is switched on. One computed
 * list of lines is the source of both the rows and the summary. The states come from the
 * syndication settings of the listing, apart from the listing website, which is fixed as enabled.
 * Editing goes through the syndication service, and its outcome is reduced to a boolean for the
 * section around it.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';
import { InfoIconDirective } from '@app/ui/display/status/info-icon.directive';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import { PanelPieceDirective } from '@app/ui/panels/panel-pieces';
import { editAction } from '@app/ui/patterns/actions/common-actions';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import type { Listing } from '../api/listing';
import { ListingFaqUrlConfig } from '../api/listing-faq-url-config';
import { ListingSyndicationHelper } from '../api/listing-syndication';
import { ListingSyndicationService } from '../syndication/listing-syndication.service';
import { ListingViewSectionComponent } from './listing-view-section.component';

/** Where a home can be seen while it is listed. */
@Component({
  selector: 'listing-view-syndication',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [InfoIconDirective, LinkDirective, ListingViewSectionComponent, PanelPieceDirective, SupportSiteUrlDirective, TooltipDirective],
  template: `
    <listing-view-section heading="Syndication" i18n-heading icon="ri-global-line" [actions]="actions()" [summary]="summary()">
      <panel-main-list>
        @for (line of lines(); track line.label) {
          <panel-main-item [attr.data-test]="line.test">
            <span>
              {{ line.label }}
              @if (line.hint) {
                <info-icon size="sm" [tooltip]="line.hint" />
              }
            </span>
            <panel-main-item-text data-test="status" [class.is-off]="!line.isEnabled">
              @if (line.isEnabled) {
                <ng-container i18n>Enabled</ng-container> <i aria-hidden="true" class="ri-checkbox-circle-fill"></i>
              } @else {
                <ng-container i18n>Disabled</ng-container> <i aria-hidden="true" class="ri-close-circle-fill"></i>
              }
            </panel-main-item-text>
          </panel-main-item>
        }
      </panel-main-list>
      <p><ng-container i18n>Partner sites bring more renters.</ng-container>&ngsp;<a i18n link [supportSiteUrl]="help">Read more</a></p>
    </listing-view-section>
  `,
  styles: `
    :host {
      display: block;
    }

    panel-main-item-text {
      display: flex;
      gap: var(--space-1);
      align-items: center;
    }

    p {
      margin-top: var(--space-3);
      color: var(--muted);
      font-size: var(--text-sm);
    }

    i {
      color: var(--brand);
    }

    .is-off {
      color: var(--muted);

      > i {
        color: var(--faint);
      }
    }
  `,
})
export class ListingViewSyndicationComponent {
  readonly listing = input.required<Listing>();

  protected readonly help = ListingFaqUrlConfig.MARKETING_WEBSITES;
  private readonly dateFormatService = inject(DateFormatService);
  private readonly listingSyndicationService = inject(ListingSyndicationService);

  protected readonly actions = computed(() => [
    editAction({
      type: 'edit-syndication',
      right: { section: PermissionSection.Listings, action: PermissionAction.Edit },
      // The section reloads on exactly true, so whatever the service resolves to is turned into a
      // boolean first. Without that, a truthy object would save the change and leave the old lines
      // on the page.
      run: async () => !!(await this.listingSyndicationService.edit(this.listing())),
    }),
  ]);
  /**
   * Rows are tracked by label, so labels must stay distinct. The order here is that of the rows
   * and of the summary.
   */
  protected readonly lines = computed((): { label: string; isEnabled: boolean; test: string; hint?: string }[] => {
    const { syndication, unit } = this.listing();
    // Taken off the helper, these functions are called without it, so they must not use this.
    const { isAdvancedOptionEnabledAndPaid, isBasicOptionEnabled, isStudentHousingOptionEnabled } = ListingSyndicationHelper;
    const isAdvanced = isAdvancedOptionEnabledAndPaid(syndication);
    // Settings as a whole may be absent, which ends the chain in undefined. Where they exist,
    // rent_path is expected to exist too.
    const until = syndication?.rent_path.synced_until;
    // The end date matters just while the advanced option is enabled and paid. Otherwise the hint
    // is an empty text, for which the template draws no info icon.
    const hint = isAdvanced && until ? $localize`It runs until ${this.dateFormatService.format(until, 'date')}:day:.` : '';
    // Built in any case, but added below just for the unit types that the service allows.
    // Elsewhere the row is absent rather than shown as disabled.
    const dormly = { label: $localize`Dormly`, isEnabled: isStudentHousingOptionEnabled(syndication), test: 'dormly' };
    return [
      { label: $localize`Listing website`, isEnabled: true, test: 'website' },
      { label: $localize`Basic`, isEnabled: isBasicOptionEnabled(syndication), test: 'basic' },
      ...(this.listingSyndicationService.isDormlyAllowed(unit?.type) ? [dormly] : []),
      { label: $localize`Advanced`, isEnabled: isAdvanced, test: 'advanced', hint },
    ];
  });
  /**
   * An enabled line yields its label, a disabled one an empty array, which flatMap drops. With
   * basic on and advanced off the result is "Listing website, Basic". It can't be empty, as the
   * website line is fixed as enabled.
   */
  protected readonly summary = computed(() =>
    this.lines()
      .flatMap(({ isEnabled, label }) => (isEnabled ? label : []))
      .join(', '),
  );
}
