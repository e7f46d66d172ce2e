/*
 * Holds the translated words for what is imported and for why an import is refused. Both tables
 * are typed by their enum, so a new member does not compile until it has a label here.
 */
import { ImportEntity, ImportForbidReason } from './import-entity';

/** In the notice that an import has completed. */
export const importEntityI18n: Record<ImportEntity, string> = {
  [ImportEntity.Property]: $localize`properties/units`,
  [ImportEntity.Clients]: $localize`contacts`,
  [ImportEntity.Owners]: $localize`owners`,
  [ImportEntity.Professionals]: $localize`service pros`,
  [ImportEntity.Tenants]: $localize`tenants`,
};

export const importForbidReasonI18n: Record<ImportForbidReason, string> = {
  [ImportForbidReason.ImportInProgress]: $localize`Before importing the next file, please wait until your previous file is imported.`,
  [ImportForbidReason.GeocodeLimited]: $localize`The daily limit for properties address validation has been exceeded.`,
};
