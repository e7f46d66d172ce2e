/*
 * Lays the fields of a document over the pages of a PDF and keeps the two in step. The fields come
 * from `DocumentEditorState`, grouped by page, while the `PdfEditorService` provided here is
 * shared with the viewer inside and tells how many pages there are. Once a file has loaded, an
 * effect removes the fields whose page it lacks. The active field is marked, and has handles if it
 * isn't fixed and its kind can be resized.
 */
import { ChangeDetectionStrategy, Component, ViewEncapsulation, effect, inject, input, output, untracked } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { MediaService } from '@app/ui/services/viewport/media.service';
import type { DocumentElement } from '../../api/document-element';
import { DocumentElementsAsideComponent } from '../aside/document-elements-aside.component';
import { DocumentEditorState } from '../editor/document-editor.state';
import { DocumentElementHelper } from '../elements/document-element.helper';
import { PdfEditorDropzoneDirective } from './pdf-editor-dropzone.directive';
import { PdfEditorService } from './pdf-editor.service';
import { PdfFieldComponent } from './pdf-field.component';
import { PdfViewerComponent } from './pdf-viewer.component';

/** The pages of a PDF with the fields on them, and beside them those that can be put there. On phones nobody places fields. */
@Component({
  selector: 'pdf-editor',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // What the pointer holds lies outside of the editor.
  encapsulation: ViewEncapsulation.None,
  imports: [DocumentElementsAsideComponent, PdfFieldComponent, PdfViewerComponent],
  template: `
    <pdf-viewer [fileUrl]="fileUrl()" [selectedPage]="selectedPage()">
      <ng-template let-page>
        @for (element of elements().get(page.number); track element.token) {
          <pdf-field
            aria-description="Arrow keys move the field, with Shift a little. Enter leads into its text, Delete takes it away."
            i18n-aria-description
            tabindex="0"
            [class.is-locked]="isFixed(element)"
            [class.is-selected]="element.token === active()?.token"
            [element]="element"
            [hasHandles]="element.token === active()?.token && !isFixed(element) && isResizable(element.field_key)"
          />
        }
      </ng-template>
    </pdf-viewer>
    @if (isDesktop()) {
      <document-elements-aside data-fields="pdf" (preview)="preview.emit($event)" />
    } @else {
      <p class="pdf-hint" i18n>Fields are placed and moved on a larger screen.</p>
    }
  `,
  styleUrls: ['./pdf-field.css', './pdf-editor.component.css'],
  providers: [PdfEditorService],
  hostDirectives: [PdfEditorDropzoneDirective],
})
export class PdfEditorComponent {
  readonly fileUrl = input.required<string>();
  readonly selectedPage = input(1);
  readonly preview = output<readonly DocumentElement[]>();

  private readonly state = inject(DocumentEditorState);
  /**
   * Read once, when the editor is made: a later change of role doesn't reach `isFixed`.
   */
  private readonly isStaff = inject(UserService).isAdmin();
  protected readonly active = this.state.activeElement;
  protected readonly elements = this.state.elementsByPage;
  protected readonly isDesktop = inject(MediaService).isDesktop;
  protected readonly isResizable = DocumentElementHelper.isResizable;

  constructor() {
    const { pages } = inject(PdfEditorService);
    // They were put on another file, which had more pages.
    effect(() => {
      // While a file loads `pages` is undefined, and Infinity keeps all fields. With 3 pages a
      // field on page 4 goes; one without a `page_number` counts as on page 1 and stays.
      const last = pages()?.length ?? Infinity;
      const lost = this.state.elements().filter(({ page_number = 1 }) => page_number > last);
      // What `removeElement` reads must not become a dependency of this effect. The removal
      // changes `elements`, so the effect runs once more and then finds nothing lost.
      untracked(() => lost.forEach(({ token }) => this.state.removeElement(token)));
    });
  }

  /**
   * Off the desktop this is true for all fields. On it, it is true for a locked field unless the
   * user is staff.
   */
  protected isFixed({ is_locked }: DocumentElement): boolean {
    return !this.isDesktop() || (!!is_locked && !this.isStaff);
  }
}
