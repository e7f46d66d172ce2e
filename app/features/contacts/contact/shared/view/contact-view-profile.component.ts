import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import type { StoredFile } from '@app/core/model/stored-file';
import { FilesComponent } from '@app/ui/files/list/files.component';
import { PanelMainBodyDirective, PanelMainComponent } from '@app/ui/panels/panel-main.component';
import { PanelMainIconDirective, PanelPieceDirective } from '@app/ui/panels/panel-pieces';
import { type Fact, FactsComponent } from '@app/ui/patterns/view/facts.component';

/** What is known of a contact, and the files that belong to it. What only some roles have stands between them, as its content. */
@Component({
  selector: 'contact-view-profile',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FactsComponent, FilesComponent, PanelMainBodyDirective, PanelMainComponent, PanelMainIconDirective, PanelPieceDirective],
  template: `
    <div class="view-sections">
      <panel-main data-test="general" type="details">
        <panel-main-header>
          <panel-main-icon icon="ri-information-line" /><panel-main-title i18n>General information</panel-main-title>
        </panel-main-header>
        <panel-main-body><facts [facts]="facts()" /></panel-main-body>
      </panel-main>
      <ng-content />
      @if (files().length) {
        <panel-main data-test="files" type="details">
          <panel-main-header>
            <panel-main-icon icon="ri-attachment-line" />
            <panel-main-title i18n>Files</panel-main-title>
            <panel-main-title-info>{{ files().length }}</panel-main-title-info>
          </panel-main-header>
          <panel-main-body><files [files]="files()" /></panel-main-body>
        </panel-main>
      }
    </div>
  `,
})
export class ContactViewProfileComponent {
  readonly facts = input.required<readonly Fact[]>();
  readonly files = input.required<readonly StoredFile[]>();
}
