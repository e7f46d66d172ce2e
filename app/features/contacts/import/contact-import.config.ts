/*
 * Turns the field lists of a contact into the config that the shared import page works with: the
 * fields to map, the columns of the preview, the modal that corrects a row and the list to go to.
 * The component asks for it once it knows the kind of contact.
 */
import type { ImportConfig } from '@app/ui/import/import-config';
import { ContactRoute, OwnerRoute, ProfessionalRoute, TenantRoute } from '../contact/api/contact-route';
import {
  type ContactImportEntity,
  type ContactImportField,
  contactImportFieldI18n,
  contactImportFields,
  isRequiredInImport,
} from './api/contact-import';
import { ImportEntity } from './api/import-entity';

const listLinks: Record<ContactImportEntity, string> = {
  [ImportEntity.Tenants]: TenantRoute.List,
  [ImportEntity.Owners]: OwnerRoute.List,
  [ImportEntity.Professionals]: ProfessionalRoute.List,
  [ImportEntity.Clients]: ContactRoute.List,
};

const otherLabels: { readonly [Field in ContactImportField]?: readonly string[] } = { birthday: [$localize`Date of birth`] };

/**
 * Reads the value under the field's own name, so a row must already be mapped from the headings of
 * the file.
 */
const column = (field: ContactImportField): ImportConfig['columns'][number] => ({
  title: contactImportFieldI18n[field],
  value: (data) => data[field],
});

/**
 * The fields keep the order of `contactImportFields`, as an object keeps string keys in the order
 * they were added.
 */
export const getContactImportConfig = (entity: ContactImportEntity): ImportConfig => ({
  TYPE: entity,
  TEMPLATE: `/imports/example/${entity}`,
  FAQ_LINK: '/faq/question/820',
  fields: Object.fromEntries(
    contactImportFields[entity].map((field) => [
      field,
      { label: contactImportFieldI18n[field], otherLabels: otherLabels[field], isRequired: isRequiredInImport(field) },
    ]),
  ),
  // The first address of a client belongs to the account behind it.
  columns: [
    ...(['firstName', 'lastName', 'company', entity === ImportEntity.Clients ? 'email_2' : 'email'] as const).map(column),
    {
      title: $localize`Contact`,
      // False and null both read as new here, whereas the modal tells them apart.
      value: ({ import_to_existing }) => (import_to_existing ? $localize`Is there already, gets what is missing` : $localize`New`),
    },
  ],
  // Loads the modal when a row is to be edited, not together with the page.
  editRow: async () => (await import('./import-contact-modal.component')).ImportContactModalComponent,
  listLink: listLinks[entity],
});
