/*
 * Shows a room as a single button with a picture, a summary by condition and a mark for its state.
 * Section and page come from the report; photo, counts and marks are derived from them, and a tap
 * opens a modal with the details. The button carries the section key as data-test, and sign() in
 * the signature component finds the room by it and clicks it. The attribute is therefore part of
 * how signing works, and has to stay on the button itself.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RoomKindLabels } from '@app/features/properties/api/unit-labels';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { ModalService } from '@app/ui/modal/modal.service';
import type { ViewPage } from '@app/ui/patterns/view/view-page';
import { AvatarUrlPipe } from '@app/ui/services/media/avatar-url.pipe';
import { ImageSize } from '@app/ui/services/media/image-size';
import type { InspectionItem, InspectionSection } from '../api/inspection';
import { inspectionConditionEStatus, roomIcons } from '../api/inspection-labels';
import { InspectionCondition } from '../api/inspection-terms';
import { InspectionHelper } from '../api/inspection.helper';

/** On phones a room is one line, with its latest photo and what was found there. It opens a page of its own. */
@Component({
  selector: 'inspection-view-room',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AvatarUrlPipe, BadgeComponent],
  template: `
    <button type="button" [attr.data-test]="section().key" (click)="open()">
      @if (photo(); as shown) {
        <img alt="" [src]="shown | avatarUrl: shown.type : size" />
      } @else {
        <i aria-hidden="true" class="room" [class]="icons[section().key]"></i>
      }
      <span class="words">
        <b>{{ rooms[section().key] }}</b>
        @if (counts().length) {
          <small>
            @for (count of counts(); track count.condition) {
              <span [class]="count.condition">{{ count.text }}</span>{{ $last ? '' : ', ' }}
            }
          </small>
        }
      </span>
      @if (isMissing()) {
        <badge color="warning" data-test="required" i18n>Required</badge>
      } @else if (counts().length && isOpen()) {
        <i class="done ri-checkbox-circle-fill" role="img" i18n-aria-label aria-label="Recorded"></i>
      }
      <i aria-hidden="true" class="ri-arrow-right-s-line"></i>
    </button>
  `,
  styles: `
    button {
      display: flex;
      gap: var(--space-3);
      align-items: center;
      width: 100%;
      padding: var(--space-2) var(--space-4);
      border: 0;
      border-bottom: 1px solid var(--line);
      background: none;
      color: var(--muted);
      text-align: start;
    }

    img,
    .room {
      flex: none;
      width: 46px;
      height: 46px;
      border-radius: var(--radius-sm);
      object-fit: cover;
    }

    .room {
      display: grid;
      place-items: center;
      background: var(--page);
      font-size: 20px;
    }

    .words {
      flex: 1;
      min-width: 0;
    }

    b {
      display: block;
      color: var(--ink);
      font-size: 15px;
    }

    small {
      font-size: var(--text-sm);
    }

    .damaged {
      color: var(--danger-ink);
      font-weight: 600;
    }

    .done {
      color: var(--brand-active);
      font-size: 20px;
    }

    .ri-arrow-right-s-line {
      font-size: 24px;
    }
  `,
})
export class InspectionViewRoomComponent {
  readonly page = input.required<ViewPage<InspectionItem>>();
  readonly section = input.required<InspectionSection>();

  private readonly modalService = inject(ModalService);
  protected readonly icons = roomIcons;
  protected readonly rooms = RoomKindLabels;
  protected readonly size = ImageSize.Size_150x150;
  /**
   * Joins the photos of all records in their order and takes the last: records with [a, b] and [c]
   * give c. Records without photos add nothing. If there are none at all, at(-1) gives undefined
   * and the template falls back to the icon of the room.
   */
  protected readonly photo = computed(() =>
    this.section()
      .records.flatMap(({ photos }) => photos)
      .at(-1),
  );
  /**
   * Depends on the status alone, not on who is looking, unlike isOpen in the section component.
   * Readers therefore see the marks for required and recorded rooms as well.
   */
  protected readonly isOpen = computed(() => InspectionHelper.isPending(this.page().record()!.status));
  /**
   * Takes precedence over the check mark in the template. The two cannot both apply, because this
   * one needs a room without records.
   */
  protected readonly isMissing = computed(
    () => this.isOpen() && !this.section().records.length && this.page().record()!.required_sections.includes(this.section().key),
  );
  /**
   * One entry for each condition that occurs, in the order in which InspectionCondition declares
   * them, so the summary does not depend on the order of the records.
   */
  protected readonly counts = computed(() => {
    // The helper takes a list of sections, so the one room is wrapped to get numbers for it alone.
    const statistic = InspectionHelper.getStatistic([this.section()]);
    return Object.values(InspectionCondition).flatMap((condition) => {
      const count = statistic[condition];
      // An empty array vanishes in flatMap, so a condition with a count of 0 leaves no trace,
      // while a count of 2 gives a text that starts with "2 ". A room without records ends up with
      // no entries and no summary line.
      return count ? { condition, text: `${count} ${inspectionConditionEStatus[condition].text.toLowerCase()}` } : [];
    });
  });

  /**
   * Runs on a tap and also when sign() clicks the button for a missing room. The modal is loaded
   * on demand, and its promise goes to the modal service without being awaited here. It gets the
   * page and the key instead of the section, as a section object would be out of date once the
   * page has reloaded.
   */
  protected open(): void {
    const modal = import('./inspection-room-modal.component').then((file) => file.InspectionRoomModalComponent);
    void this.modalService.ask(modal, { page: this.page(), key: this.section().key });
  }
}
