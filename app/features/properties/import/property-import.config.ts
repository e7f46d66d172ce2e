/*
 * Describes the import of properties to the shared import page: which fields there are, how they
 * are named, which columns a row shows and which dialog edits it. Both `fields` and `labels` are
 * derived from propertyImportFields, so a field added there reaches both.
 */
import { ImportEntity } from '@app/features/contacts/import/api/import-entity';
import type { ImportConfig } from '@app/ui/import/import-config';
import { PropertyRoute } from '../api/property-route';
import {
  type ImportedProperty,
  type PropertyImportField,
  isRequiredInImport,
  propertyImportFieldI18n,
  propertyImportFields,
  propertyImportPaths,
} from './api/property-import';

const label = (field: PropertyImportField): string => propertyImportFieldI18n[field];

/**
 * `fields` is keyed by the field's import name, `labels` by its path from propertyImportPaths. The
 * unit columns read the first unit and stay undefined for a row that has none.
 */
export const propertyImportConfig: ImportConfig = {
  TYPE: ImportEntity.Property,
  TEMPLATE: `/imports/example/${ImportEntity.Property}`,
  FAQ_LINK: '/faq/question/821',
  fields: Object.fromEntries(
    propertyImportFields.map((field) => [field, { label: label(field), isRequired: isRequiredInImport(field) }] as const),
  ),
  labels: Object.fromEntries(propertyImportFields.map((field) => [propertyImportPaths[field], label(field)] as const)),
  columns: [
    { title: label('property_name'), value: ({ name }) => name },
    { title: label('unit_number'), value: (data) => (data as unknown as ImportedProperty).units[0]?.name },
    { title: label('street_address'), value: ({ address1 }) => address1 },
    { title: label('city'), value: ({ city }) => city },
    { title: label('price'), value: (data) => (data as unknown as ImportedProperty).units[0]?.price },
  ],
  // The dialog is imported when editRow is called, so its form code is not loaded with the
  // settings.
  editRow: async () => (await import('./import-property-modal.component')).ImportPropertyModalComponent,
  listLink: PropertyRoute.List,
};
