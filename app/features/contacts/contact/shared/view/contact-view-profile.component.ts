import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import type { StoredFile } from '@app/core/model/stored-file';
import { FilesComponent } from '@app/ui/files/list/files.component';
import { type Fact, FactsComponent } from '@app/ui/patterns/view/facts.component';
import { ViewSectionComponent } from '@app/ui/patterns/view/view-section.component';

/** What is known of a contact, and the files that belong to it. What only some roles have stands between them, as its content. */
@Component({
  selector: 'contact-view-profile',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FactsComponent, FilesComponent, ViewSectionComponent],
  template: `
    <div class="view-sections">
      <view-section data-test="general" heading="General information" i18n-heading icon="ri-information-line">
        <facts [facts]="facts()" />
      </view-section>
      <ng-content />
      @if (files().length) {
        <view-section data-test="files" heading="Files" i18n-heading icon="ri-attachment-line" [note]="files().length">
          <files [files]="files()" />
        </view-section>
      }
    </div>
  `,
})
export class ContactViewProfileComponent {
  readonly facts = input.required<readonly Fact[]>();
  readonly files = input.required<readonly StoredFile[]>();
}
