/*
 * Shows the shared import page with a hint on how rows become properties, and provides the
 * property settings under IMPORT_CONFIG at this component, so that the page inside it finds them
 * by injection.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { IMPORT_CONFIG } from '@app/ui/import/import-config';
import { ImportPageComponent } from '@app/ui/import/import-page.component';
import { propertyImportConfig } from './property-import.config';

@Component({
  selector: 'property-import',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ImportPageComponent],
  template: `
    <import-page i18n>
      One row for each unit, with the name and the address of its property. Rows with the same name and address become one property.
    </import-page>
  `,
  providers: [{ provide: IMPORT_CONFIG, useValue: propertyImportConfig }],
})
export class PropertyImportComponent {}
