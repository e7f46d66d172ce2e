/*
 * Decides whether renters insurance is offered: the config switch must be on and the property must
 * be in the USA. A switch that is off or unset gives false whatever the country.
 */
import { Injectable, inject } from '@angular/core';
import { AppConfigService } from '@app/core/config/app-config.service';
import { CountryHelper } from '@app/core/model/country.helper';

@Injectable({ providedIn: 'root' })
export class InsuranceAvailabilityService {
  private readonly appConfigService = inject(AppConfigService);

  /** Renters insurance is offered for this property. */
  isInsuranceAvailable({ country }: { country?: string | null }): boolean {
    return !!this.appConfigService.insuranceEnable && CountryHelper.isUSA(country);
  }
}
