/*
 * Shows the name of the day of one message as a label between two lines. The text is a computed
 * value that depends on the message and on the current date, so it is renewed when either changes.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { injectCurrentDate } from '@app/ui/services/dates/current-date.service';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import type { Message } from '../../api/message';

/** The day on which the messages below it were written. */
@Component({
  selector: 'messenger-date-label',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { 'data-test': 'date-label' },
  template: '{{ day() }}',
  styles: `
    :host {
      display: flex;
      gap: var(--space-3);
      align-items: center;
      padding: var(--space-3) var(--space-5) var(--space-2);
      color: var(--muted);
      font-size: var(--text-xs);
      font-weight: 600;

      @media (max-width: 767.98px) {
        padding-inline: var(--space-4);
      }

      &::before,
      &::after {
        flex: 1;
        height: 1px;
        background: var(--line);
        content: '';
      }
    }
  `,
})
export class MessengerDateLabelComponent {
  readonly message = input.required<Message>();

  private readonly dateFormatService = inject(DateFormatService);
  private readonly now = injectCurrentDate();

  /**
   * The result of `now()` is not used, but reading it makes the date a dependency. Without that,
   * the cached name would stay as long as the message does, and yesterday's label would still say
   * "Today".
   */
  protected readonly day = computed(() => {
    // "Today" is over at midnight.
    this.now();
    return this.dateFormatService.nameDay(this.message().created_at);
  });
}
