/*
 * Shows one template of the library from the record that its parent passes in. It loads and
 * changes nothing itself: the HTML takes the record, looks up labels and statuses in the fields
 * beside it, and asks for the county count of a state. With OnPush, a new record has to be passed
 * in for the view to follow; a change inside the old one goes unnoticed.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { groupTypeI18n } from '@app/features/documents/template/api/document-labels';
import { DocumentSettingsType, type StateScope } from '@app/features/documents/template/api/document-scope';
import type { DocumentTemplate } from '@app/features/documents/template/api/document-template';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { PanelPieceDirective } from '@app/ui/panels/panel-pieces';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import { documentEStatus } from '../api/document-e-status';

/** What a template of the library is, and where it applies. */
@Component({
  selector: 'document-view-details',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [DateFormatPipe, EStatusComponent, PanelPieceDirective],
  templateUrl: './document-view-details.component.html',
  styleUrl: './document-view-details.component.css',
})
export class DocumentViewDetailsComponent {
  readonly document = input.required<DocumentTemplate>();

  protected readonly statuses = documentEStatus;
  protected readonly typeLabels = groupTypeI18n;
  /**
   * Held as a field because the HTML can reach the members of the component, but not the imports
   * of this module.
   */
  protected readonly types = DocumentSettingsType;

  protected getCount({ counties }: StateScope): string {
    const count = counties.length;
    // One has a message of its own, so 0 gives "0 counties" and 1 gives "1 county". The word
    // between the colons names the placeholder for translators and is not shown.
    return count === 1 ? $localize`1 county` : $localize`${count}:count: counties`;
  }
}
