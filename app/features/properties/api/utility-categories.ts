/*
 * Lists the kinds of provider that count as utilities and pairs them with their labels for a
 * select. The keys come first, and the options are derived from them, so a provider added to the
 * keys gets its option without further work.
 */
import { ProfessionalGeneralProvider } from '@app/features/professional-categories/api/general-provider';
import { professionalGeneralProviderI18n } from '@app/features/professional-categories/api/general-provider-labels';
import type { SelectOption } from '@app/ui/forms/options/select-option';

const { CableAndSatellite, CityServices, HoaCamStrata, Internet, Phone, Landscaping, ElectricalServices } = ProfessionalGeneralProvider;
const { GarbageService, HomeSecurity, GasServices, LaundryServices, Government } = ProfessionalGeneralProvider;
const { CableAndCommunicationServices, PestControl, SnowRemoval, Sewer, Water } = ProfessionalGeneralProvider;

/** The providers that serve a home, and whom its landlord or its tenant pays. */
export class UtilityCategories {
  /**
   * The order here is also the order of the options below, since map keeps it.
   */
  static readonly utilityKeys: readonly ProfessionalGeneralProvider[] = [
    ...[CableAndSatellite, CityServices, HoaCamStrata, Internet, Phone, Landscaping, ElectricalServices],
    ...[GarbageService, HomeSecurity, GasServices, LaundryServices, Government],
    ...[CableAndCommunicationServices, PestControl, SnowRemoval, Sewer, Water],
  ];

  /**
   * In a static initialiser "this" is the class itself. Static fields are set from top to bottom,
   * so the keys must stay above this field.
   */
  static readonly utilityOptions: readonly SelectOption<ProfessionalGeneralProvider>[] = this.utilityKeys.map((key) => ({
    key,
    value: professionalGeneralProviderI18n[key],
  }));
}
