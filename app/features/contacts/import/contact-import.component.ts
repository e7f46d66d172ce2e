/*
 * Shows the shared import page for one kind of contact, with a hint on what a row must hold. The
 * kind comes from `data.importEntity` of the current router state, which the factory reads when
 * the config is first injected. The config is provided on this component, so the page inside it
 * gets the same one.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { IMPORT_CONFIG } from '@app/ui/import/import-config';
import { ImportPageComponent } from '@app/ui/import/import-page.component';
import { UIRouter } from '@uirouter/core';
import { getContactImportConfig } from './contact-import.config';

/** For the address book that the state names. */
@Component({
  selector: 'contact-import',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ImportPageComponent],
  template: `
    <import-page>
      @if (hasCategory) {
        <ng-container i18n>One row for each person, with a first and a last name, a category and a sub-category at least.</ng-container>
      } @else {
        <ng-container i18n>One row for each person, with a first and a last name at least.</ng-container>
      }
    </import-page>
  `,
  providers: [{ provide: IMPORT_CONFIG, useFactory: () => getContactImportConfig(inject(UIRouter).globals.current.data.importEntity) }],
})
export class ContactImportComponent {
  /**
   * Holds for service pros alone, the one kind whose fields include a category.
   */
  protected readonly hasCategory = 'category' in inject(IMPORT_CONFIG).fields;
}
