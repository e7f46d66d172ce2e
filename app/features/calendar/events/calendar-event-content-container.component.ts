/*
 * Loads the card component that fits an event and renders it in place, with a skeleton while it
 * waits and a line with a retry button when loading fails. The container provides itself as
 * CALENDAR_EVENT_DATA, so the card, which is created without inputs, injects it and reads the same
 * signals. In the other direction a card calls report(), which leaves here as the updateEvent
 * output.
 */
import { NgComponentOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, type OnInit, type Type, inject, input, output, signal } from '@angular/core';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import type { CalendarDisplayType } from '@app/ui/event-calendar/calendar-item';
import { CALENDAR_EVENT_DATA, type CalendarEventData, type CalendarEventItem } from './calendar-event-data';
import { CalendarEventService } from './calendar-event.service';

/** Brings the card of an event. */
@Component({
  selector: 'calendar-event-content-container',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LinkDirective, NgComponentOutlet],
  template: `
    @if (card(); as card) {
      <ng-container [ngComponentOutlet]="card" />
    } @else if (hasFailed()) {
      <p data-test="event-failed">
        <span class="title">{{ item().title }}</span> {{ item().start.slice(11) }}
        <button i18n link type="button" (click)="load()">Try again</button>
      </p>
    } @else {
      <div aria-busy="true" class="skeleton-animation"></div>
    }
  `,
  styles: `
    :host {
      display: block;

      & + & {
        border-top: 1px solid var(--line);
      }
    }

    p {
      display: flex;
      gap: var(--space-3);
      margin: 0;
      padding: var(--space-3) 20px;
    }

    .title {
      margin-right: auto;
      color: var(--ink);
      font-weight: 600;
    }

    .skeleton-animation {
      height: 20px;
      margin: var(--space-3) 20px;
      border-radius: var(--radius-sm);
    }
  `,
  providers: [{ provide: CALENDAR_EVENT_DATA, useExisting: CalendarEventContentContainerComponent }],
})
export class CalendarEventContentContainerComponent implements CalendarEventData, OnInit {
  /**
   * A card reads this signal itself, so a changed event reaches it without another load. The
   * component is chosen only when load() runs.
   */
  readonly item = input.required<CalendarEventItem>();
  readonly calendarType = input.required<CalendarDisplayType>();
  readonly isOneEvent = input(false);
  readonly updateEvent = output();

  private readonly calendarEventService = inject(CalendarEventService);
  protected readonly card = signal<Type<unknown> | undefined>(undefined);
  protected readonly hasFailed = signal(false);

  /**
   * Required inputs cannot be read in the constructor yet, and load() needs the item.
   */
  ngOnInit(): void {
    void this.load();
  }

  report(): void {
    this.updateEvent.emit();
  }

  protected async load(): Promise<void> {
    // Cleared first, so that a retry shows the skeleton again instead of the old failure.
    this.hasFailed.set(false);
    try {
      this.card.set(await this.calendarEventService.getComponentRef(this.item().event));
    } catch {
      // The card is still unset here, so the template falls through to the retry line. Its
      // slice(11) drops the day and the space, which leaves "HH:mm", or nothing for a whole day.
      this.hasFailed.set(true);
    }
  }
}
