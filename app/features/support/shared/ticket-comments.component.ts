import { ChangeDetectionStrategy, Component, ElementRef, afterRenderEffect, computed, inject, input } from '@angular/core';
import { AvatarComponent } from '@app/ui/display/avatar/avatar.component';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { FilesComponent } from '@app/ui/files/list/files.component';
import { injectCurrentDate } from '@app/ui/services/dates/current-date.service';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { RichTextComponent } from '@app/ui/services/rich-text/rich-text.component';
import { MediaService } from '@app/ui/services/viewport/media.service';
import type { Ticket } from '../api/ticket';

/** What both sides have written, below the days on which they did. */
@Component({
  selector: 'ticket-comments',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AvatarComponent, BadgeComponent, DateFormatPipe, FilesComponent, RichTextComponent],
  host: { role: 'log', tabindex: '0', 'data-test': 'comments' },
  templateUrl: './ticket-comments.component.html',
  styleUrl: './ticket-comments.component.css',
})
export class TicketCommentsComponent {
  readonly ticket = input.required<Ticket>();

  private readonly dateFormatService = inject(DateFormatService);
  private readonly isMobile = inject(MediaService).isMobile;
  private readonly now = injectCurrentDate();

  protected readonly rows = computed(() => {
    // "Today" is over at midnight.
    this.now();
    const { comments = [], created_at, files, id, message, send_at, sender, video } = this.ticket();
    let former = '';
    return [{ id: `first-${id}`, created_at, files, message, send_at, sender, video }, ...comments].map((comment) => {
      const named = this.dateFormatService.nameDay(comment.created_at);
      const day = named === former ? null : named;
      former = named;
      return { ...comment, day, attached: [...(comment.files ?? []), ...[comment.video ?? []].flat()] };
    });
  });
  private readonly last = computed(() => this.rows().at(-1)!.id);

  constructor() {
    const { nativeElement: place } = inject<ElementRef<HTMLElement>>(ElementRef);
    afterRenderEffect(() => {
      this.last();
      // Phones scroll the whole page.
      if (this.isMobile()) place.lastElementChild?.scrollIntoView?.({ block: 'nearest' });
      else place.scrollTop = place.scrollHeight;
    });
  }
}
