/*
 * Frames the facts about a request as a side panel with a title, an icon and several places for
 * the host's content. What bears "before" comes above the facts, unmarked content below them, and
 * what bears "headerAction" goes into the header.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { PanelMainViewDetailsComponent, PanelMainViewDetailsSideItemComponent } from '@app/ui/panels/panel-main-view-details.component';
import { PanelMainBodyDirective, PanelMainComponent } from '@app/ui/panels/panel-main.component';
import { PanelPieceDirective } from '@app/ui/panels/panel-pieces';
import { type Fact, FactsComponent } from '@app/ui/patterns/view/facts.component';
import { MediaService } from '@app/ui/services/viewport/media.service';

/** What is to be known beside the request: on phones a line, with what bears `summary`, that opens the rest. */
@Component({
  selector: 'request-panel',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    FactsComponent,
    PanelMainBodyDirective,
    PanelMainComponent,
    PanelMainViewDetailsComponent,
    PanelMainViewDetailsSideItemComponent,
    PanelPieceDirective,
  ],
  template: `
    <panel-main-view-details>
      <panel-main-details-title>{{ heading() }}</panel-main-details-title>
      <panel-main-details-description i18n>Details</panel-main-details-description>
      <panel-main-details-additional-info><ng-content select="[summary]" /></panel-main-details-additional-info>
      <panel-main type="details">
        <panel-main-header>
          <panel-main-view-details-side-item [icon]="icon()" />
          <panel-main-title>{{ heading() }}</panel-main-title>
          @if (!isMobile()) {
            <panel-main-description i18n>(Details)</panel-main-description>
          }
          <panel-main-actions><ng-content select="[headerAction]" /></panel-main-actions>
        </panel-main-header>
        <panel-main-body>
          <ng-content select="[before]" />
          @if (facts().length) {
            <facts [facts]="facts()" />
          }
          <ng-content />
        </panel-main-body>
      </panel-main>
    </panel-main-view-details>
  `,
  styleUrl: './request-panel.component.css',
  host: { class: 'm-panel-main-shadow' },
})
export class RequestPanelComponent {
  /**
   * Shown twice, in the line that stands for the panel and in the header of the panel itself, so
   * it should be short enough for both.
   */
  readonly heading = input.required<string>();
  readonly icon = input.required<string>();
  /**
   * While this is empty, as it is by default, no facts element is rendered, and the panel can live
   * on projected content alone.
   */
  readonly facts = input<readonly Fact[]>([]);

  /**
   * The signal itself is kept, not its value, so the template follows a change of the viewport. On
   * phones the header drops its "(Details)".
   */
  protected readonly isMobile = inject(MediaService).isMobile;
}
