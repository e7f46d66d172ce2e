/*
 * Draws the body that the client, record, lead and maintenance notes have in common: the text, a
 * line for the record and the author. What depends on the kind of record comes in as inputs from
 * the card around it. The text, name and author are read from the injected event, which is the
 * same one that the outer card uses to build the link.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import type { Permission } from '@app/core/permissions/permission.service';
import { SeeMoreComponent } from '@app/ui/services/text/see-more.component';
import { ViewholderPipe } from '@app/ui/services/text/viewholder.pipe';
import { TaskAuthorNamePipe } from '../../task/task-author-name.pipe';
import { CALENDAR_EVENT_DATA } from '../calendar-event-data';
import { CalendarEventActionBoxComponent } from './calendar-event-action-box.component';
import { CalendarEventAuthorComponent } from './calendar-event-author.component';
import { CalendarEventPanelComponent } from './calendar-event-panel.component';

/** What the cards of all notes share: the text, and the record that it is on. */
@Component({
  selector: 'calendar-event-note',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    CalendarEventActionBoxComponent,
    CalendarEventAuthorComponent,
    CalendarEventPanelComponent,
    SeeMoreComponent,
    TaskAuthorNamePipe,
    ViewholderPipe,
  ],
  template: `
    @let details = item().event.details;
    <calendar-event-panel>
      <see-more [charactersLimit]="DESCRIPTION_VIEW_LIMIT" [text]="details.description | viewholder" />
      <calendar-event-action-box
        [icon]="icon()"
        [label]="label()"
        [link]="link()"
        [name]="details.name ?? ''"
        [right]="right()"
        [test]="test()"
      />
      <calendar-event-author [name]="details.author | taskAuthorName" />
    </calendar-event-panel>
  `,
})
export class CalendarEventNoteComponent {
  /**
   * Arrives translated, since the outer cards localize it, and is shown as it is.
   */
  readonly label = input.required<string>();
  /**
   * Built by the outer card, because only there is it known which route fits the type of the note.
   */
  readonly link = input.required<string>();
  readonly right = input.required<Permission>();
  readonly test = input.required<string>();
  /**
   * May stay undefined, as with notes on contacts. The action box then shows the initials of the
   * name.
   */
  readonly icon = input<string>();

  /** Characters that are shown before the rest is asked for. */
  protected readonly DESCRIPTION_VIEW_LIMIT = 120;
  /**
   * Read by the template as a signal, so a note that has been edited shows its new text in the
   * same card.
   */
  protected readonly item = inject(CALENDAR_EVENT_DATA).item;
}
