import { FormControl, FormGroup } from '@angular/forms';
import type { Listing } from '../api/listing';
import { ListingSyndicationHelper, toOptions, toSites } from '../api/listing-syndication';
import type { ListingSyndication } from '../api/listing-terms';

/** What was chosen once and never paid is chosen anew. */
export function syndicationForm({ syndication: sites }: Pick<Listing, 'syndication'>) {
  const enabled = ListingSyndicationHelper.isAdvancedOptionEnabledAndPaid(sites);
  const shown = { ...sites, rent_path: { ...sites.rent_path, enabled } };
  return new FormGroup({ syndication: new FormControl(toSites(toOptions(shown), shown), { nonNullable: true }) });
}

/** The host merges them, so that nobody undoes what somebody else has chosen meanwhile. */
export const changedSites = (chosen: ListingSyndication, stored: ListingSyndication) =>
  Object.fromEntries(
    Object.entries(chosen).filter(([site, { enabled }]) => enabled !== stored[site as keyof ListingSyndication].enabled),
  ) as ListingSyndication;
