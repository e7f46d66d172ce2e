/*
 * Edits the favicon of a domain as a section of its own. The form has a single control for the
 * uploaded file, and save writes it to the domain through DomainApi rather than through the
 * settings of the website. Once it is sent, the component tells its parent by dataChange.
 */
import { ChangeDetectionStrategy, Component, inject, output } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import type { StoredFile } from '@app/core/model/stored-file';
import { SettingsSection } from '@app/features/settings/shared/settings-section';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { UploadFileComponent } from '@app/ui/files/fields/upload-file.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { SettingsFormComponent } from '@app/ui/patterns/form/settings-form.component';
import { FileOther } from '@app/ui/services/media/file-other';
import type { DomainRequest } from '../../api/domain-request';
import { DomainApi } from '../../api/domain.api';
import { editRight } from '../website-settings-section';

/** What the browser shows beside the site's title. */
@Component({
  selector: 'domain-edit-favicon',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule, SettingsFormComponent, SettingsModule, UploadFileComponent],
  template: `
    <form settingsForm [formGroup]="form" [right]="right" [send]="save" [stored]="stored()" (sent)="dataChange.emit()">
      <settings-fieldset-title data-test="favicon-title" i18n>Favicon</settings-fieldset-title>
      <settings-fieldset-description data-test="favicon-description" i18n>
        A favicon is a small icon next to your browser. It is a great way to help visitors recognize your brand and stand out in the tabs.
      </settings-fieldset-description>
      <upload-file data-test="upload-favicon" formControlName="favicon" name="favicon" validationField [fileType]="fileType">
        <ng-template #title i18n>You haven't uploaded a favicon yet.</ng-template>
        <ng-template #description />
        <ng-template #action i18n>Upload a favicon</ng-template>
      </upload-file>
    </form>
  `,
})
export class DomainEditFaviconComponent extends SettingsSection<DomainRequest> {
  /**
   * The domain section asks for the same right as the sections of the website.
   */
  protected readonly right = editRight;
  /**
   * Carries no data, so a parent that needs the updated domain has to get it by other means.
   */
  readonly dataChange = output<void>();

  private readonly domainApi = inject(DomainApi);
  protected readonly fileType = FileOther.DomainFavicon;
  /**
   * Null stands for no favicon, and is sent as such: save passes the whole form value on, whether
   * or not there is a file in it.
   */
  protected readonly form = new FormGroup({ favicon: new FormControl<StoredFile | null>(null) });

  /**
   * An arrow function, as the template hands it over as a value and it still needs this. The id is
   * read at the time of saving, so it belongs to the domain that is then in settings().
   */
  protected readonly save = () => this.domainApi.update(this.settings().id, this.form.getRawValue());
}
