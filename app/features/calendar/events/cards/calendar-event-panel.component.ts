import { ChangeDetectionStrategy, Component, computed, inject, input, linkedSignal } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { MenuBtnIconDirective } from '@app/ui/display/menu/menu-btn-icon.directive';
import { type Action, ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import { deleteAction } from '@app/ui/patterns/actions/common-actions';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { CalendarActionService } from '../calendar-action.service';
import { CALENDAR_EVENT_DATA } from '../calendar-event-data';

/**
 * The frame of a card: one line that opens to show the rest. The menu deletes the event, unless the card brings a menu of its own as
 * `calendarEventActions`.
 */
@Component({
  selector: 'calendar-event-panel',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ActionMenuComponent, DateFormatPipe, MenuBtnIconDirective],
  templateUrl: './calendar-event-panel.component.html',
  styleUrls: ['../../../../ui/display/animations.css', './calendar-event-panel.component.css'],
  host: { '[class.is-open]': 'isOpen()', '[class.is-aligned]': 'isAligned()' },
})
export class CalendarEventPanelComponent {
  /** Stands in the place of the time where only the day counts. */
  readonly dayMark = input<string>();

  private readonly calendarActionService = inject(CalendarActionService);
  private readonly data = inject(CALENDAR_EVENT_DATA);
  protected readonly isMobile = inject(MediaService).isMobile;

  protected readonly item = this.data.item;
  protected readonly isOneEvent = this.data.isOneEvent;
  protected readonly isOpen = linkedSignal(() => this.data.isOneEvent());
  /** The agenda has room for the times to stand below each other. */
  protected readonly isAligned = computed(() => this.data.calendarType() === 'week' && !this.isMobile());
  protected readonly mark = computed(() => this.dayMark() ?? (this.item().event.is_full_day ? '—' : undefined));
  protected readonly actions: Action[] = [
    deleteAction({
      right: { section: PermissionSection.Calendar, action: PermissionAction.Edit },
      run: async () => (await this.calendarActionService.deleteEvent(this.item().id)) && this.data.report(),
    }),
  ];

  protected toggle(): void {
    if (!this.isOneEvent()) this.isOpen.update((isOpen) => !isOpen);
  }
}
