/*
 * Brings together the tabs, the form for a new note and the list of entries for one record. The
 * open tab is a signal that the list gets as input and that printing uses as its filter. After a
 * note was saved, showNote decides whether the present list is reloaded or another tab is opened,
 * so that the user gets to see the note. Rights for notes follow from the kind of the record.
 */
import { ChangeDetectionStrategy, Component, inject, signal, viewChild } from '@angular/core';
import { EntityKind } from '@app/core/model/entity-kind';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { WaitingService } from '@app/shell/waiting/waiting.service';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { PermissionIfDirective } from '@app/ui/permissions/permission-if.directive';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import { TabDirective, TabsComponent } from '@app/ui/tabs/tabs.component';
import { type TimelineBtnOptions, TimelineTab } from '../api/timeline';
import { TimelineApiConfig } from '../api/timeline-api-config';
import { timelineTabI18n } from '../api/timeline-labels';
import { TimelineEntriesComponent } from './timeline-entries.component';
import { TimelineNoteFormComponent } from './timeline-note-form.component';

/** Whose rights notes on a record need. */
const sections: Partial<Record<EntityKind, PermissionSection>> = {
  [EntityKind.Lease]: PermissionSection.Leases,
  [EntityKind.Contact]: PermissionSection.Contacts,
  [EntityKind.Application]: PermissionSection.Applications,
  [EntityKind.Workorder]: PermissionSection.Workorders,
  [EntityKind.Lead]: PermissionSection.Leads,
  [EntityKind.Inspection]: PermissionSection.Properties,
  [EntityKind.Listing]: PermissionSection.Listings,
};

/** What happened to a record, and what people noted. */
@Component({
  selector: 'timeline-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnIconDirective,
    ModalModule,
    PermissionIfDirective,
    TabDirective,
    TabsComponent,
    TimelineEntriesComponent,
    TimelineNoteFormComponent,
  ],
  templateUrl: './timeline-modal.component.html',
  styleUrl: './timeline-modal.component.css',
})
export class TimelineModalComponent extends ModalBase<TimelineBtnOptions & { config: TimelineApiConfig }> {
  /**
   * Defaults come first, so options override them. An option given as undefined overrides them as
   * well; leave it out to get the default. The fields below read this one while they are
   * initialised, so it has to stay above them.
   */
  protected readonly data = { isShowNoteForm: true, isShowTabs: true, ...this.modalRef.data };
  /**
   * Kinds that are not in the map fall back to the general section. Editing a note on an
   * inspection, for example, needs the right to edit properties.
   */
  protected readonly right = { section: sections[this.data.type] ?? PermissionSection.General, action: PermissionAction.Edit };
  /**
   * Raises the first letter alone, so "notes" becomes "Notes" and the rest stays as translated.
   */
  protected readonly tabs = transMapper(timelineTabI18n).map(({ key, value }) => ({
    key,
    label: value.charAt(0).toUpperCase() + value.slice(1),
  }));
  /**
   * Starts with the asked tab, or with all entries.
   */
  protected readonly tab = signal(this.data.tab ?? TimelineTab.All);

  private readonly waitingService = inject(WaitingService);
  /**
   * Undefined until the list is rendered, hence the optional call in showNote.
   */
  private readonly entries = viewChild(TimelineEntriesComponent);

  /** The new note is there for whoever looks at the files or the activity, too. */
  protected showNote(hasDate: boolean): void {
    // The tabs in which the new note can be found. A note with a date is in All and Tasks, one
    // without in All and Notes.
    const tabs = [TimelineTab.All, hasDate ? TimelineTab.Tasks : TimelineTab.Notes];
    // With a date, a note written under Tasks reloads that list, while one written under Notes or
    // Files switches to All, where it does stand. Hidden tabs rule out switching, as the user
    // would have no way back.
    if (tabs.includes(this.tab()) || !this.data.isShowTabs) this.entries()?.reload();
    else this.tab.set(TimelineTab.All);
  }

  /** What the open tab tells, to its very end. */
  protected print(): void {
    const { id, type } = this.data;
    // Neither page nor size is sent, so the print is not bound to the entries that have been
    // scrolled into view so far.
    const params = { entity_id: id, entity_type: type, filter: this.tab(), file_url: true };
    void this.waitingService.print(TimelineApiConfig.PRINT, { params });
  }
}
