/*
 * Lays out legal text that its caller supplies: for each paragraph an optional bold lead, the text
 * and, where given, a lettered list.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';

export interface NoticeParagraph {
  /** What it is about, or whom it concerns. */
  lead?: string;
  text: string;
  /**
   * Drawn as an `ol` of type `a`, so two items read "a." and "b.". Leave it out where there is no
   * list: an empty array would still draw the element.
   */
  items?: readonly string[];
}

/** Paragraphs of a legal text. */
@Component({
  selector: 'insurance-notice',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @for (paragraph of paragraphs(); track paragraph) {
      <p>
        @if (paragraph.lead) {
          <b>{{ paragraph.lead }}</b>
        }
        {{ paragraph.text }}
      </p>
      @if (paragraph.items) {
        <ol type="a">
          @for (item of paragraph.items; track item) {
            <li>{{ item }}</li>
          }
        </ol>
      }
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-3);
    }

    b {
      color: var(--ink);
    }

    ol {
      display: grid;
      gap: var(--space-1);
      margin: 0;
      padding-left: var(--space-5);
    }
  `,
})
export class InsuranceNoticeComponent {
  readonly paragraphs = input.required<readonly NoticeParagraph[]>();
}
