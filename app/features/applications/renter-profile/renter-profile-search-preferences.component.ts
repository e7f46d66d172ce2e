/*
 * Loads the renter's search preferences, shows them in a form and saves what was changed. One
 * signal holds the preferences as last received: loading fills it, the stored form values and the
 * public link derive from it, and saving replaces it with the server's answer. The form model does
 * the conversion in both directions, so this class only moves data between the API, the model and
 * the page. Its subscriptions live as long as the component and are released with it.
 */
import { ChangeDetectionStrategy, Component, DestroyRef, computed, inject, signal } from '@angular/core';
import { NestoraOptionService } from '@app/features/listings/search/api/nestora-option.service';
import { RentalPriceConfig } from '@app/features/listings/search/api/nestora-preference-mapper';
import { NestoraTenantApi, type SearchPreferences } from '@app/features/listings/search/api/nestora-tenant.api';
import { RangeOptionComponent, RangeOptionLabelDirective } from '@app/features/listings/search/pickers/range-option.component';
import { RangePriceComponent } from '@app/features/listings/search/pickers/range-price.component';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { GeoComponent } from '@app/ui/forms/address/geo.component';
import { PicklineInputStubComponent } from '@app/ui/forms/controls/pickline-input-stub.component';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { SettingsFormComponent } from '@app/ui/patterns/form/settings-form.component';
import { RecordFailureComponent } from '@app/ui/patterns/record/record-failure.component';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { tap } from 'rxjs';
import { NestoraStorageService } from '../api/nestora-storage.service';
import { RenterProfileSearchPreferencesForm } from './renter-profile-search-preferences.form';

/** Whether landlords may find the renter, and with which home. */
@Component({
  selector: 'renter-profile-search-preferences',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    GeoComponent,
    LinkDirective,
    PicklineFormsModule,
    PicklineInputStubComponent,
    RangeOptionComponent,
    RangeOptionLabelDirective,
    RangePriceComponent,
    RecordFailureComponent,
    SettingsFormComponent,
    SettingsModule,
  ],
  templateUrl: './renter-profile-search-preferences.component.html',
  styles: `
    .m-panel-main-shadow {
      padding: var(--space-5);

      &[aria-busy] {
        min-height: 320px;
      }
    }

    p {
      margin: calc(-1 * var(--space-3)) 0 20px;
      color: var(--muted);
      font-size: var(--text-sm);
    }
  `,
})
export class RenterProfileSearchPreferencesComponent {
  private readonly nestoraOptionService = inject(NestoraOptionService);
  private readonly nestoraStorageService = inject(NestoraStorageService);
  private readonly nestoraTenantApi = inject(NestoraTenantApi);
  /**
   * Undefined until the first load finishes. The page object receives this same signal as held, so
   * a save that sets it is visible there too.
   */
  private readonly preferences = signal<SearchPreferences | undefined>(undefined);
  /**
   * Created by hand, not injected, so this component owns it and has to destroy it.
   */
  private readonly model = new RenterProfileSearchPreferencesForm();

  protected readonly MAX_PRICE = RentalPriceConfig.MAX_RENTAL_PRICE;
  protected readonly beds = this.nestoraOptionService.getBedOptions();
  protected readonly baths = this.nestoraOptionService.getBathOptions();
  protected readonly rentals = this.nestoraOptionService.getRentalOptions();
  protected readonly form = this.model.formGroup;
  /**
   * The form's value as a signal, so that computed values such as the town follow typing under
   * OnPush.
   */
  protected readonly value = controlValueSignal(this.form);
  /**
   * Undefined before loading, and also when the preferences carry no public URL.
   */
  protected readonly businessProfileSite = computed(() => this.preferences()?.public_url);
  /** The field shows the street alone. */
  protected readonly town = computed(() => [this.value().city, this.value().state].filter(Boolean).join(', '));

  protected readonly page = new RecordPage<SearchPreferences>({
    // Every renter has them once.
    id: () => 'own',
    // The tap stores the result on its way to the page, so the signal is already set when the page
    // receives the value.
    load: () => this.nestoraTenantApi.getNestora().pipe(tap((preferences) => this.preferences.set(preferences))),
    held: this.preferences,
  });
  /**
   * The form values derived from the last stored state. Before loading, the empty object yields
   * defaults such as a profile that is off and an empty address.
   */
  protected readonly stored = computed(() => RenterProfileSearchPreferencesForm.fromPreferences(this.preferences() ?? {}));

  /**
   * An arrow function in a property, so it keeps its this when handed to the template as a value.
   */
  protected readonly save = async (entered: Entered<typeof this.form>) => {
    // Requires loaded preferences: the model reads max_price from them, and undefined would throw.
    // If the request fails, the error reaches the caller and the signal keeps the earlier state.
    const preferences = await this.nestoraTenantApi.updateNestora(this.model.preferencesOf(entered, this.preferences()!));
    this.preferences.set(preferences);
    // Runs last and ignores a rejection, because the server has already accepted the change by
    // then; a failing merge must not make the save look failed.
    await this.nestoraStorageService.merge(preferences).catch(() => undefined);
  };

  constructor() {
    inject(DestroyRef).onDestroy(() => this.model.destroy());
  }
}
