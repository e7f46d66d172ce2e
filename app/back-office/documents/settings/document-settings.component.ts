/*
 * Loads a template together with the places its scope needs, lets the user change the scope and
 * sends it back as a whole. FormPage steers this: load fetches, readScope turns the record into
 * form values, onSettingsSubmit sends, and step or link decides where to go. The nested forms all
 * work on the one form created here and take their options from DocumentSettingsState.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { DocumentSourceType, DocumentStatus, type DocumentTemplate } from '@app/features/documents/template/api/document-template';
import { FormPage } from '@app/ui/patterns/form/form-page';
import { FormPageModule } from '@app/ui/patterns/form/form-page.module';
import { firstValueFrom } from 'rxjs';
import { GroupRoute } from '../api/group-route';
import { SystemDocumentRoute } from '../api/system-document-route';
import { SystemDocumentApi } from '../api/system-document.api';
import { librarySection } from '../library-section';
import { placeOf } from '../template/template-group';
import { DocumentSettingsFormComponent } from './document-settings-form.component';
import { createSettingsForm, readScope } from './document-settings.form';
import { DocumentSettingsState } from './document-settings.state';

/** Says for the homes of which addresses landlords get a template. */
@Component({
  selector: 'document-settings',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [DocumentSettingsFormComponent, FormPageModule],
  template: `
    <form formPage [formGroup]="form" [page]="page" [send]="onSettingsSubmit">
      <document-settings-form [parentFormGroup]="form" />
    </form>
  `,
})
export class DocumentSettingsComponent {
  private readonly documentApi = inject(SystemDocumentApi);
  private readonly settingsState = inject(DocumentSettingsState);
  private readonly section = librarySection().section;

  protected readonly form = createSettingsForm();
  protected readonly page = new FormPage<DocumentTemplate>({
    load: (id) => this.load(id),
    list: placeOf(this.section),
    link: ({ id }) => SystemDocumentRoute.View(this.section, id),
    name: ({ group }) => group?.name,
    // The next step depends on how the template came about: an uploaded file goes on to the PDF
    // editor, a written one back to its group. The group is asserted to be there, so the record
    // must bring it along in the second case.
    step: ({ id, source_type, group }) =>
      source_type === DocumentSourceType.UploadedFile
        ? SystemDocumentRoute.PdfEditor(this.section, id!)
        : GroupRoute.View(this.section, group!.id!),
    edit: {
      heading: $localize`Template settings`,
      // Tells the user how soon the change is seen, which depends on whether the template is still
      // a draft.
      hint: ({ status }) =>
        status === DocumentStatus.Drafted
          ? $localize`Landlords see the template once it is published.`
          : $localize`Landlords see the change at once.`,
    },
    read: readScope,
  });

  /**
   * Kept as an arrow function, since the form receives it as a value and calls it without this
   * component.
   */
  protected readonly onSettingsSubmit = () => {
    // Relies on the record being loaded before the form can be sent. Its updated_at goes along to
    // say on which state of the template the change is based.
    const { id, updated_at } = this.page.record()!;
    // The whole scope, which rests on the one that was read.
    return this.documentApi.updateSettings(id!, { ...this.form.getRawValue(), updated_at });
  };

  /**
   * Rejects if either step fails, so the page gets no record without the places that go with it.
   */
  private async load(id: string): Promise<DocumentTemplate> {
    const template = await firstValueFrom(this.documentApi.getItem(id));
    // Awaited before the template is returned, so that the places named in its settings are
    // requested and loaded before the form is filled. The other way round, rows could appear with
    // keys for which there are no options yet.
    await this.settingsState.load(template.settings);
    return template;
  }
}
