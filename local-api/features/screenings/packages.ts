import { Country } from '@app/core/model/country';
import { type ApplicationStatus, ApplicationStatusHelper } from '@app/features/applications/api/application-status';
import { ScreeningConstants, type ScreeningPackageType } from '@app/features/screening/api/screening-package-type';
import { usStateCode } from '@app/ui/forms/options/us-state.options';
import type { Work } from '../../core/work';
import type { PropertyRow } from '../properties/properties';
import { isOpen, screeningRequests } from './requests';

interface Screened {
  readonly id: number;
  readonly status: ApplicationStatus;
}

/** The reports that can be ordered for a place, and for somebody who applies there. */
export function requestablePackages(
  { store }: Pick<Work, 'store'>,
  place: Pick<PropertyRow, 'country' | 'state'> | undefined,
  application?: Screened,
): ScreeningPackageType[] {
  if (place?.country !== Country.USA) return [];
  if (application && ApplicationStatusHelper.isArchived(application.status)) return [];
  if (application && store.by(screeningRequests, 'application_id', application.id).some(isOpen)) return [];
  return ScreeningConstants.getPackagesInState(usStateCode(place.state));
}
