// The client's own texts, which need this to be read outside a browser.
import '@angular/localize/init';

export {
  type ContactImportEntity,
  type ContactImportField,
  contactImportFieldI18n,
  contactImportFields,
  getImportLimit,
  isRequiredInImport,
} from '@app/features/contacts/import/api/contact-import';
export {
  professionalCategoryI18n,
  professionalSubcategoryI18nByCategory,
} from '@app/features/professional-categories/api/professional-category-labels';
