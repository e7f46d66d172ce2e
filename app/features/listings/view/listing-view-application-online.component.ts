import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { CountryHelper } from '@app/core/model/country.helper';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { screeningPackageI18n } from '@app/features/screening/api/screening-package-labels';
import { PanelMainPlaceholderComponent } from '@app/ui/panels/panel-main-placeholder.component';
import { PanelPieceDirective } from '@app/ui/panels/panel-pieces';
import { editAction } from '@app/ui/patterns/actions/common-actions';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import type { Listing } from '../api/listing';
import { ListingViewSectionComponent } from './listing-view-section.component';

/** On which terms renters apply for the home. */
@Component({
  selector: 'listing-view-application-online',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListingViewSectionComponent, PanelMainPlaceholderComponent, PanelPieceDirective],
  template: `
    <listing-view-section heading="Online applications" i18n-heading icon="ri-file-user-line" [actions]="actions()" [summary]="summary()">
      @if (listing().enable_receive_online) {
        <panel-main-list>
          <panel-main-item>
            <ng-container i18n>Application fee</ng-container> <panel-main-item-text data-test="fee">{{ fee() }}</panel-main-item-text>
          </panel-main-item>
          @if (screening(); as screening) {
            <panel-main-item>
              <ng-container i18n>Screening</ng-container> <panel-main-item-text data-test="screening">{{ screening }}</panel-main-item-text>
            </panel-main-item>
          }
        </panel-main-list>
      } @else {
        <panel-main-placeholder data-test="offline">{{ offline }}</panel-main-placeholder>
      }
    </listing-view-section>
  `,
  styles: ':host { display: block; }',
})
export class ListingViewApplicationOnlineComponent {
  readonly listing = input.required<Listing>();

  private readonly currencyService = inject(CurrencyService);
  private readonly dialogAction = inject(DialogActionService);

  protected readonly offline = $localize`Renters can’t apply online`;
  protected readonly actions = computed(() => [
    editAction({
      type: 'edit-application-settings',
      right: { section: PermissionSection.Listings, action: PermissionAction.Edit },
      run: () => this.edit(),
    }),
  ]);
  protected readonly fee = computed(() => {
    const { fee_enabled, fee_amount, property } = this.listing();
    if (fee_enabled === null) return $localize`As in your settings`;
    return fee_enabled ? this.currencyService.getAmount(fee_amount, property?.currency) : $localize`None`;
  });
  protected readonly screening = computed(() => {
    const { property, screening_required, screening_package_type: type } = this.listing();
    if (!CountryHelper.isUSA(property?.country)) return null;
    return screening_required && type ? screeningPackageI18n[type] : $localize`Not required`;
  });
  protected readonly summary = computed(() => {
    if (!this.listing().enable_receive_online) return this.offline;
    return [$localize`Fee: ${this.fee()}:fee:`, this.screening() && $localize`Screening: ${this.screening()}:report:`]
      .filter(Boolean)
      .join(', ');
  });

  private edit(): Promise<boolean> {
    return this.dialogAction.run(
      import('../applications/listing-application-settings-modal.component').then((file) => file.ListingApplicationSettingsModalComponent),
      this.listing(),
    );
  }
}
