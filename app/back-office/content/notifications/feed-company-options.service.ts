/*
 * Gives the names under which feed posts appear, as a map by type and as options for a select. The
 * options are made from the map, so both use the same names.
 */
import { Injectable, inject } from '@angular/core';
import type { SelectOption } from '@app/ui/forms/options/select-option';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import { CompanyFilterService } from '../../shell/api/company-filter.service';
import { FeedNotificationType } from '../api/notification-types';

/** Whose post it is: those of the service itself bear the name of the chosen organization. */
@Injectable({ providedIn: 'root' })
export class FeedCompanyOptionsService {
  private readonly companyFilterService = inject(CompanyFilterService);

  /**
   * Built anew on each call, so it takes the title that the company filter has at that moment.
   */
  getFeedCompanyMap(): Record<FeedNotificationType, string> {
    return {
      [FeedNotificationType.SystemFeed]: this.companyFilterService.companyFilter.title,
      [FeedNotificationType.SponsoredFeed]: $localize`Sponsored`,
    };
  }

  getOptions(): SelectOption[] {
    return transMapper(this.getFeedCompanyMap());
  }
}
