/*
 * Shows the records of one room in a dialog and offers to add another while the inspection may
 * still be managed. The opener passes its page object and a room key instead of a copy of the
 * data, so the section and the permission are computed from the page's current record and follow
 * each reload. Changes arrive by two ways, the add button and the events on action$, and both end
 * in a reload of that same page.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { RoomKindLabels } from '@app/features/properties/api/unit-labels';
import type { RoomKind } from '@app/features/properties/api/unit-terms';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { ActionEventService } from '@app/ui/display/menu/action-event.service';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { ViewPage } from '@app/ui/patterns/view/view-page';
import type { InspectionItem } from '../api/inspection';
import { InspectionService } from '../api/inspection.service';
import { InspectionReportActionService } from './inspection-report-action.service';
import { InspectionViewRecordComponent } from './inspection-view-record.component';

interface Room {
  page: ViewPage<InspectionItem>;
  key: RoomKind;
}

/** One room on a phone: it follows the page, which is read again after each record. */
@Component({
  selector: 'inspection-room-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDirective, InspectionViewRecordComponent, ModalModule],
  template: `
    <modal size="md">
      <modal-title>{{ name }}</modal-title>
      <modal-body>
        @if (section(); as section) {
          @for (record of section.records; track record.id) {
            <inspection-view-record [isOpen]="isOpen()" [record]="record" [section]="section" />
          } @empty {
            <p i18n>Nothing has been recorded here yet. Begin with what is worn or damaged, and take photos of it.</p>
          }
        }
      </modal-body>
      @if (isOpen()) {
        <modal-footer>
          <button btn data-test="add-record" i18n icon="ri-add-line" type="button" (click)="add()">Add a record</button>
        </modal-footer>
      }
    </modal>
  `,
  styles: `
    modal-body {
      display: grid;
      gap: var(--space-3);
      align-content: start;
      background: var(--page);
    }

    /* As tall as the page behind it, whatever has been found. */
    @media (max-width: 575.98px) {
      modal-body {
        min-height: 72dvh;
      }

      modal-footer > button {
        flex: 1;
      }
    }
  `,
  providers: [ActionEventService],
})
export class InspectionRoomModalComponent extends ModalBase<Room> {
  private readonly inspectionReportActionService = inject(InspectionReportActionService);
  private readonly inspectionService = inject(InspectionService);
  /**
   * The opener's own page, shared and not copied: a reload from here also refreshes what stands
   * behind the dialog.
   */
  private readonly page = this.modalRef.data.page;
  protected readonly name = RoomKindLabels[this.modalRef.data.key];
  /**
   * Undefined while the page has no record or the record has no section with this key. The body
   * then stays blank; the text about nothing recorded needs a section whose list is empty.
   */
  protected readonly section = computed(() => this.page.record()?.sections.find(({ key }) => key === this.modalRef.data.key));
  /**
   * Without a record it is false, which hides the footer. The same value goes to each record and
   * decides there whether the menu is shown.
   */
  protected readonly isOpen = computed(() => {
    const item = this.page.record();
    return !!item && this.inspectionService.canManageSection(item);
  });

  /**
   * The component provides its own ActionEventService, so this subscription hears the instance
   * that is shared inside the dialog, not one from the page. takeUntilDestroyed without an
   * argument needs an injection context, which is why the subscription is made in the constructor.
   */
  constructor() {
    super();
    inject(ActionEventService)
      .action$.pipe(takeUntilDestroyed())
      .subscribe(() => this.page.reload());
  }

  /**
   * Reloads only on a true answer, so a dialog closed without saving causes no new request.
   */
  protected async add(): Promise<void> {
    if (await this.inspectionReportActionService.openRecordFormModal(this.section()!)) this.page.reload();
  }
}
