/*
 * Frames a section of the lease page with an icon, a heading, a count and the content that the
 * parent puts in. The count decides what the body shows: the content when it is not zero,
 * otherwise the placeholder. The action in the header is projected in both cases, so something can
 * be added to an empty panel.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { PanelMainBodyDirective, PanelMainComponent } from '@app/ui/panels/panel-main.component';
import { PanelMainPlaceholderComponent, PanelMainPlaceholderTitleDirective } from '@app/ui/panels/panel-main-placeholder.component';
import { PanelMainIconDirective, PanelPieceDirective } from '@app/ui/panels/panel-pieces';

/** What belongs to a lease, under its heading. Without any of it, `empty` stands there. Its action is marked `panelAction`. */
@Component({
  selector: 'lease-panel',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    PanelMainBodyDirective,
    PanelMainComponent,
    PanelMainIconDirective,
    PanelMainPlaceholderComponent,
    PanelMainPlaceholderTitleDirective,
    PanelPieceDirective,
  ],
  template: `
    <panel-main type="details">
      <panel-main-header>
        <panel-main-icon [icon]="icon()" />
        <panel-main-title>{{ heading() }}</panel-main-title>
        @if (count()) {
          <panel-main-title-info data-test="count">{{ count() }}</panel-main-title-info>
        }
        <panel-main-actions><ng-content select="[panelAction]" /></panel-main-actions>
      </panel-main-header>
      <panel-main-body>
        @if (count()) {
          <ng-content />
        } @else {
          <panel-main-placeholder>
            @if (hint()) {
              <panel-main-placeholder-title>{{ empty() }}</panel-main-placeholder-title>
              {{ hint() }}
            } @else {
              {{ empty() }}
            }
          </panel-main-placeholder>
        }
      </panel-main-body>
    </panel-main>
  `,
  styles: `
    :host {
      display: block;
    }

    @media (max-width: 767.98px) {
      :host {
        padding: var(--space-2) var(--space-4) var(--space-4);
      }
    }
  `,
})
export class LeasePanelComponent {
  readonly icon = input.required<string>();
  readonly heading = input.required<string>();
  /**
   * Zero also removes the number beside the heading. The parent must count what it really shows,
   * as the panel does not look at the projected content.
   */
  readonly count = input.required<number>();
  /**
   * Becomes the title of the placeholder if there is a hint, and its plain text if there is none.
   */
  readonly empty = input.required<string>();
  /** What will stand there once. */
  readonly hint = input('');
}
