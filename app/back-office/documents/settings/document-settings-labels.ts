/*
 * Translated names for the choices at each level of the scope.
 */
import { DocumentSettingsType } from '@app/features/documents/template/api/document-scope';

/**
 * Typed as a Record, so a new enum value without a label fails to compile.
 */
export const documentSettingsTypeI18n: Record<DocumentSettingsType, string> = {
  [DocumentSettingsType.AllStates]: $localize`All states`,
  [DocumentSettingsType.AllCounties]: $localize`All counties`,
  [DocumentSettingsType.AllCities]: $localize`All cities`,
  [DocumentSettingsType.Custom]: $localize`Custom`,
};
