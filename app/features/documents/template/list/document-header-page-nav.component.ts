import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { HeaderPageNavComponent } from '@app/shell/sidebar/header-page-nav.component';
import { DocumentRoute } from '../api/document-route';

/** The title of a list of documents, which leads to the others that are there: `<document-header-page-nav listHeading title="Forms" />`. */
@Component({
  selector: 'document-header-page-nav',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [HeaderPageNavComponent],
  template: '<header-page-nav [pages]="pages" [title]="title()" />',
})
export class DocumentHeaderPageNavComponent {
  readonly title = input.required<string>();

  protected readonly pages = [
    { label: $localize`File manager`, route: '/file_manager' },
    { label: $localize`Templates`, route: DocumentRoute.Personal },
    { label: $localize`Forms`, route: DocumentRoute.System },
  ];
}
