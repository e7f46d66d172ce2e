/*
 * Renders a text with marks as plain words, bold, italic, line breaks and links. `readMessage`
 * splits the template into passages, `FeedLinkService` decides for each whether its address opens
 * inside or outside, and one shared template draws the pieces in all three cases. Plain pieces are
 * set as text content, so markup in them shows as characters; only `html` pieces go through the
 * rich text pipe.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { NgTemplateOutlet } from '@angular/common';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { RichTextPipe } from '@app/ui/services/rich-text/rich-text.pipe';
import type { FeedDetails, FeedLink } from './feed-kind';
import { FeedLinkService } from './feed-link';
import { readMessage } from './feed-message';

/** A text with marks, its links real ones. */
@Component({
  selector: 'feed-message',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [NgTemplateOutlet, RichTextPipe, RouterLinkDirective],
  template: `
    @for (passage of passages(); track $index) {
      @if (passage.outside) {
        <a rel="noopener noreferrer" target="_blank" [href]="passage.outside"
          ><ng-container [ngTemplateOutlet]="text" [ngTemplateOutletContext]="{ $implicit: passage.pieces }"
        /></a>
      } @else if (passage.link) {
        <a [routerLink]="passage.link"
          ><ng-container [ngTemplateOutlet]="text" [ngTemplateOutletContext]="{ $implicit: passage.pieces }"
        /></a>
      } @else {
        <ng-container [ngTemplateOutlet]="text" [ngTemplateOutletContext]="{ $implicit: passage.pieces }" />
      }
    }
    <ng-template #text let-pieces>
      @for (piece of pieces; track $index) {
        @if (piece.isBreak) {
          <br />
        } @else if (piece.html !== undefined) {
          <span [innerHTML]="piece.html | richText"></span>
        } @else if (piece.isBold) {
          <b [textContent]="piece.text"></b>
        } @else if (piece.isItalic) {
          <i [textContent]="piece.text"></i>
        } @else {
          <span [textContent]="piece.text"></span>
        }
      }
    </ng-template>
  `,
  styles: `
    :host-context(p) a {
      color: var(--brand-active);
      font-weight: 620;
    }
  `,
})
export class FeedMessageComponent {
  readonly template = input.required<string>();
  readonly details = input.required<FeedDetails>();
  /**
   * Taken in order: the first `{link}` in the template gets the first entry, the second the next.
   */
  readonly links = input<readonly FeedLink[]>([]);

  private readonly feedLink = inject(FeedLinkService);

  /**
   * At most one of the two addresses is set, as `inside` wants a leading slash and `outside`
   * refuses one. `/transactions` without an open page gives neither, so its words stand there as
   * plain text.
   */
  protected readonly passages = computed(() =>
    readMessage(this.template(), this.details(), this.links()).map(({ link, pieces }) => ({
      pieces,
      link: this.feedLink.inside(link),
      outside: this.feedLink.outside(link),
    })),
  );
}
