/*
 * Writes the title of a short block, as a link when one is given and as a heading otherwise. The
 * heading inherits its font, so it takes the size of its surroundings instead of that of a page
 * heading.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import type { RawParams } from '@uirouter/core';

@Component({
  selector: 'short-info-title',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [RouterLinkDirective],
  host: { class: 'short-info-title' },
  template: `
    @if (linkUrl()) {
      <a [queryParams]="queryParams()" [routerLink]="linkUrl()">{{ title() }}</a>
    } @else {
      <h2 data-test="short-info-user-name" [title]="title() ?? ''">{{ title() }}</h2>
    }
  `,
  // In the size of the text around it.
  styles: `
    :host {
      display: block;
      color: var(--ink);
      font-weight: 620;
      overflow-wrap: anywhere;
    }

    h2 {
      font: inherit;
      letter-spacing: inherit;
    }

    a:hover {
      text-decoration: underline;
      text-underline-offset: 3px;
    }
  `,
})
export class ShortInfoTitleComponent {
  /**
   * May be missing: the text is then empty, and the heading falls back to an empty tooltip rather
   * than the word "null".
   */
  readonly title = input<string | null>();
  readonly linkUrl = input<string | null>();
  readonly queryParams = input<RawParams>({});
}
