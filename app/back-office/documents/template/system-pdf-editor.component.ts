/*
 * Edits the fields that lie on the pages of an uploaded PDF, and nothing else of the template. The
 * template is loaded by the id in the address, and the PDF editor appears once the record has a
 * file. The editor is given the control for the elements itself, so what it changes there is what
 * save and preview read. Saving sends these elements with the time stamp of the loaded record.
 */
import { ChangeDetectionStrategy, Component, ViewEncapsulation, computed, inject } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import type { DocumentElement } from '@app/features/documents/template/api/document-element';
import type { DocumentTemplate } from '@app/features/documents/template/api/document-template';
import { DocumentPdfEditorWrapperComponent } from '@app/features/documents/template/shared/pdf/document-pdf-editor-wrapper.component';
import { routeParamSignal } from '@app/ui/forms/model/route-param-signal';
import { FormPage } from '@app/ui/patterns/form/form-page';
import { FormPageModule } from '@app/ui/patterns/form/form-page.module';
import { SystemDocumentRoute } from '../api/system-document-route';
import { SystemDocumentApi } from '../api/system-document.api';
import { librarySection } from '../library-section';
import { SystemDocumentActionService } from './system-document-action.service';
import { placeOf } from './template-group';

/** Puts fields on the pages of an uploaded template. */
@Component({
  selector: 'system-pdf-editor',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // The frame of the page gives the pages its whole width.
  encapsulation: ViewEncapsulation.None,
  imports: [DocumentPdfEditorWrapperComponent, FormPageModule],
  template: `
    <form formPage [formGroup]="form" [page]="page" [send]="save">
      <form-section>
        @if (page.record()?.uploaded_file; as file) {
          <document-pdf-editor-wrapper
            [documentType]="page.record()!.group?.type"
            [elements]="form.controls.elements"
            [fileUrl]="file.file_url"
            [selectedPage]="selectedPage()"
            (preview)="preview()"
          />
        }
      </form-section>
    </form>
  `,
  styles: `
    system-pdf-editor .form-page {
      grid-template-columns: minmax(0, 1fr);

      .form-side {
        position: static;
      }
    }
  `,
})
export class SystemPdfEditorComponent {
  private readonly documentActionService = inject(SystemDocumentActionService);
  private readonly documentApi = inject(SystemDocumentApi);
  private readonly place = librarySection();

  private readonly askedPage = routeParamSignal('selectedPage');
  /**
   * Pages count from 1, so a missing parameter, "0" or a text that is no number opens the first
   * page, and "4" opens the fourth.
   */
  protected readonly selectedPage = computed(() => Number(this.askedPage()) || 1);
  /**
   * Resetting this control brings back the empty list instead of null, so the elements are a list
   * at any time.
   */
  protected readonly form = new FormGroup({ elements: new FormControl<DocumentElement[]>([], { nonNullable: true }) });
  protected readonly page = new FormPage<DocumentTemplate>({
    load: (id) => this.documentApi.getItem(id),
    list: placeOf(this.place.section),
    link: ({ id }) => SystemDocumentRoute.View(this.place.section, id),
    name: () => undefined,
    // Unlike the pages that write or upload a template, which name the settings here, this one
    // leads back to the view.
    step: ({ id }) => SystemDocumentRoute.View(this.place.section, id!),
    edit: { heading: $localize`Fields of the template`, crumb: $localize`Edit ${this.place.sectionName}:section:` },
  });

  protected readonly save = () => {
    // The record must be loaded, as both its id and its time stamp are needed. The time stamp is
    // the one that was read, not the present time.
    const { id, updated_at } = this.page.record()!;
    // Content, files and options are left out of the update, since this page has no controls for
    // them.
    return this.documentApi.update(id!, { ...this.form.getRawValue(), updated_at });
  };

  protected preview(): void {
    // The elements of the form replace those of the record, so the preview shows fields that are
    // not saved yet, on the file that was loaded.
    void this.documentActionService.openInPdf({ ...this.page.record(), ...this.form.getRawValue() });
  }
}
