/*
 * Renders a link to the help article that the `IMPORT_CONFIG` of the surrounding page names, so
 * the same button serves different kinds of import without an input of its own.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { LinkDirective } from '../buttons/link.directive';
import { SupportSiteUrlDirective } from '../display/external-link/support-site-url.directive';
import { IMPORT_CONFIG } from './import-config';

/** Leads to the article about this import. */
@Component({
  selector: 'import-faq-button',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LinkDirective, SupportSiteUrlDirective],
  template: `<a data-test="learn-more" i18n link [supportSiteUrl]="link">Learn more</a>`,
})
export class ImportFaqButtonComponent {
  protected readonly link = inject(IMPORT_CONFIG).FAQ_LINK;
}
