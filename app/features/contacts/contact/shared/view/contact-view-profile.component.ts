/*
 * Lays out a contact's profile as sections: content marked first, the general facts, the remaining
 * content, then the files. Facts are filtered before they are drawn. If none remain, a placeholder
 * fills the section, whereas the files section disappears altogether when it is empty.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import type { StoredFile } from '@app/core/model/stored-file';
import { FilesComponent } from '@app/ui/files/list/files.component';
import { PanelMainPlaceholderComponent } from '@app/ui/panels/panel-main-placeholder.component';
import { type Fact, FactsComponent } from '@app/ui/patterns/view/facts.component';
import { ViewSectionComponent } from '@app/ui/patterns/view/view-section.component';
import { EMPTY_MARK } from '@app/ui/services/text/empty-mark';

/** What is known of a contact, and the files that belong to it. What only some roles have is its content: between them, or `first`. */
@Component({
  selector: 'contact-view-profile',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FactsComponent, FilesComponent, PanelMainPlaceholderComponent, ViewSectionComponent],
  template: `
    <div class="view-sections">
      <ng-content select="[first]" />
      <view-section data-test="general" heading="General information" i18n-heading icon="ri-information-line">
        @if (known().length) {
          <facts [facts]="known()" />
        } @else {
          <panel-main-placeholder i18n>No details added</panel-main-placeholder>
        }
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

  /**
   * The default applies when isShown is undefined, so a fact without it is shown and an explicit
   * false hides it. Values that are null, empty or EMPTY_MARK drop out too: of 'Main Street', null
   * and EMPTY_MARK only the first is left. The order of the facts is kept.
   */
  protected readonly known = computed(() => this.facts().filter(({ value, isShown = true }) => value && value !== EMPTY_MARK && isShown));
}
