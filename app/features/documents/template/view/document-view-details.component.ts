/*
 * Shows the facts about a template, both for the user's own ones and for the forms of the service.
 * What it derives hangs on the two inputs, item and isSystem, through computed signals, so another
 * record passed in brings the type and the signing answer up to date.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, computed, input } from '@angular/core';
import { AvatarComponent } from '@app/ui/display/avatar/avatar.component';
import { FilesComponent } from '@app/ui/files/list/files.component';
import { PanelPieceDirective } from '@app/ui/panels/panel-pieces';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import { ImageUrlPipe } from '@app/ui/services/media/image-url.pipe';
import { documentImage, groupTypeI18n } from '../api/document-labels';
import { type DocumentTemplate, GroupType } from '../api/document-template';

/** What a template is, who has written it, and what goes with it. */
@Component({
  selector: 'document-view-details',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AvatarComponent, DateFormatPipe, FilesComponent, ImageUrlPipe, PanelPieceDirective],
  templateUrl: './document-view-details.component.html',
  styleUrl: './document-view-details.component.css',
})
export class DocumentViewDetailsComponent {
  readonly item = input.required<DocumentTemplate>();
  /** Written by the service. */
  readonly isSystem = input(false, { transform: booleanAttribute });

  /**
   * Reads the group without a check, so the item must come with its group and type.
   */
  protected readonly type = computed(() => this.item().group!.type!);
  protected readonly typeLabels = groupTypeI18n;
  protected readonly image = documentImage;
  /**
   * Three things rule it out: a form of the service, an owner agreement, or an uploaded file. A
   * user's own lease agreement written as text gives true; the same agreement made from an
   * uploaded file gives false.
   */
  protected readonly canSignBelow = computed(
    () => !this.isSystem() && this.type() !== GroupType.AgreementOwner && !this.item().uploaded_file,
  );
  protected readonly brand = window.company.title;
}
