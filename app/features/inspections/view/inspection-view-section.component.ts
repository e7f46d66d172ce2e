/*
 * Shows a room as a block: a header with its name, the number of records or a warning, and below
 * it the records one by one. Whoever can manage the sections also gets a button to add a record,
 * and the same flag is passed on to each record. The host carries the section key as data-test, by
 * which sign() in the signature component finds the block to scroll to. It then focuses the first
 * button inside, which is the one in the header as long as that comes before the records.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RoomKindLabels } from '@app/features/properties/api/unit-labels';
import { LinkAddDirective } from '@app/ui/buttons/link-add.directive';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import type { ViewPage } from '@app/ui/patterns/view/view-page';
import type { InspectionItem, InspectionSection } from '../api/inspection';
import { roomIcons } from '../api/inspection-labels';
import { InspectionHelper } from '../api/inspection.helper';
import { InspectionService } from '../api/inspection.service';
import { InspectionReportActionService } from './inspection-report-action.service';
import { InspectionViewRecordComponent } from './inspection-view-record.component';

/** One room with all that was found there. */
@Component({
  selector: 'inspection-view-section',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BadgeComponent, InspectionViewRecordComponent, LinkAddDirective],
  template: `
    @let records = section().records;
    <header>
      <i aria-hidden="true" [class]="icons[section().key]"></i>
      <h2 data-test="room">{{ rooms[section().key] }}</h2>
      @if (records.length) {
        <badge color="default" data-test="record-count">{{ records.length }}</badge>
      } @else if (isRequired()) {
        <badge color="warning" data-test="required" i18n>Required</badge>
      }
      @if (isOpen()) {
        <button data-test="add-record" i18n link-add type="button" (click)="add()">Add a record</button>
      }
    </header>
    @for (record of records; track record.id) {
      <inspection-view-record [isOpen]="isOpen()" [record]="record" [section]="section()" />
    }
  `,
  styles: `
    :host {
      display: block;
      padding: var(--space-4) var(--space-5) 0;

      /* The first stands below a line. */
      &:last-of-type {
        padding-bottom: var(--space-4);
      }
    }

    header {
      display: flex;
      gap: var(--space-2);
      align-items: center;
      min-height: 40px;
      color: var(--ink);

      > i {
        font-size: 20px;
      }

      > button {
        margin-left: auto;
      }
    }

    h2 {
      font-size: var(--text-lg);
    }

    inspection-view-record {
      border-top: 1px solid var(--line);
    }
  `,
  host: { '[attr.data-test]': 'section().key' },
})
export class InspectionViewSectionComponent {
  readonly page = input.required<ViewPage<InspectionItem>>();
  readonly section = input.required<InspectionSection>();

  private readonly inspectionReportActionService = inject(InspectionReportActionService);
  private readonly inspectionService = inject(InspectionService);
  protected readonly icons = roomIcons;
  protected readonly rooms = RoomKindLabels;
  /**
   * Asks for the right to manage the inspection as a whole, so all rooms of one inspection are
   * open or closed together.
   */
  protected readonly isOpen = computed(() => this.inspectionService.canManageSection(this.page().record()!));
  /**
   * Does not look at the records itself: the template asks for it only in the branch for a room
   * that has none. Used elsewhere, it would also be true for a required room that is already
   * recorded.
   */
  protected readonly isRequired = computed(
    () => InspectionHelper.isPending(this.page().record()!.status) && this.page().record()!.required_sections.includes(this.section().key),
  );

  /**
   * Opens the form without a record, which means a new one. The section is not changed here: after
   * a truthy result the page reloads, and the new record arrives through the input. A falsy result
   * leaves the page as it is.
   */
  protected async add(): Promise<void> {
    if (await this.inspectionReportActionService.openRecordFormModal(this.section())) this.page().reload();
  }
}
