/*
 * Links the two lists of templates to each other as tabs. The component holds no state of its own,
 * and hides itself on screens narrower than 768 pixels.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TabLinkDirective } from '@app/ui/tabs/tab-actions';
import { TabsComponent } from '@app/ui/tabs/tabs.component';
import { DocumentRoute } from '../api/document-route';

/** The landlord's own templates, and those of the service. */
@Component({
  selector: 'document-tabs',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [TabLinkDirective, TabsComponent],
  template: `
    <tabs>
      <a i18n [tabLink]="routes.Personal">My templates</a>
      <a i18n [tabLink]="routes.System">Landlord forms</a>
    </tabs>
  `,
  styles: `
    :host {
      --tabs-inset: 0;

      display: block;
      margin-bottom: var(--space-4);
    }

    /* The title leads to the other list there. */
    @media (max-width: 767.98px) {
      :host {
        display: none;
      }
    }
  `,
})
export class DocumentTabsComponent {
  /**
   * The template sees only members of the class, so the routes are passed on as a whole.
   */
  protected readonly routes = DocumentRoute;
}
