/*
 * Shows the import page with a sample configuration. The page gets it through IMPORT_CONFIG,
 * provided on this component, so it holds for this component and what lies beneath it.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { IMPORT_CONFIG, type ImportConfig } from '../import-config';
import { ImportPageComponent } from '../import-page.component';

/**
 * The keys of fields are also the names that the columns read and that the modal's form uses. The
 * columns show just the three required fields.
 */
const sampleImport: ImportConfig = {
  TYPE: 'sample',
  TEMPLATE: '/imports/example/sample',
  FAQ_LINK: '/import',
  fields: {
    name: { label: 'Name', isRequired: true },
    address: { label: 'Street address', isRequired: true },
    city: { label: 'City' },
    state: { label: 'State', isRequired: true },
    rent: { label: 'Rent' },
    built: { label: 'Built' },
  },
  columns: [
    { title: 'Name', value: ({ name }) => name },
    { title: 'Street address', value: ({ address }) => address },
    { title: 'State', value: ({ state }) => state },
  ],
  // Imported on demand, so the modal and its form controls are loaded when a row is first edited,
  // not with the page.
  editRow: async () => (await import('./guideline-import-modal.component')).GuidelineImportModalComponent,
  listLink: '/guideline/list',
};

@Component({
  selector: 'guideline-import',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ImportPageComponent],
  template: `<import-page>One row for each home, with a name, a street address and a state at least.</import-page>`,
  providers: [{ provide: IMPORT_CONFIG, useValue: sampleImport }],
})
export default class ImportGuideline {}
