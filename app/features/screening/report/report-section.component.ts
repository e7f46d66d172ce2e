/*
 * Lays out one titled section of a report: a line with icon, heading and count, and a panel around
 * whatever the parent projects into it. `count` has three cases. Undefined shows no figure at all;
 * 0 is turned into null for the `viewholder` pipe and sets `isDisableModal`, as there is nothing
 * to open; 12 is shown as 12. Undefined does not set `isDisableModal`, so leaving the count out
 * differs from passing 0.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { PanelMainViewDetailsComponent, PanelMainViewDetailsSideItemComponent } from '@app/ui/panels/panel-main-view-details.component';
import { PanelMainBodyDirective, PanelMainComponent } from '@app/ui/panels/panel-main.component';
import { PanelMainIconDirective, PanelPieceDirective } from '@app/ui/panels/panel-pieces';
import { ViewholderPipe } from '@app/ui/services/text/viewholder.pipe';

/** A part of a report. Phones show its line, with how much there is, and open the rest. */
@Component({
  selector: 'report-section',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    PanelMainBodyDirective,
    PanelMainComponent,
    PanelMainIconDirective,
    PanelMainViewDetailsComponent,
    PanelMainViewDetailsSideItemComponent,
    PanelPieceDirective,
    ViewholderPipe,
  ],
  template: `
    <panel-main-view-details [isDisableModal]="count() === 0">
      <panel-main-icon [icon]="icon()" />
      <panel-main-details-title>{{ heading() }}</panel-main-details-title>
      @if (count() !== undefined) {
        <panel-main-details-additional-info>{{ count() || null | viewholder }}</panel-main-details-additional-info>
      }
      <panel-main type="details">
        <panel-main-header>
          <panel-main-view-details-side-item [icon]="icon()" />
          <panel-main-title>{{ heading() }}</panel-main-title>
        </panel-main-header>
        <panel-main-body><ng-content /></panel-main-body>
      </panel-main>
    </panel-main-view-details>
  `,
  styles: `
    :host {
      display: block;
      scroll-margin-top: var(--space-4);
    }

    panel-main-details-additional-info {
      grid-row: 1 / 3;
      align-self: center;
      color: var(--ink);
      font-weight: 600;
    }

    panel-main-body {
      display: grid;
      gap: var(--space-4);
      padding-top: var(--space-2);
    }
  `,
})
export class ReportSectionComponent {
  /**
   * Used in the short line and again as the title of the panel.
   */
  readonly heading = input.required<string>();
  /**
   * Goes to both places as well, so that line and panel look like one section.
   */
  readonly icon = input.required<string>();
  /** Without it, nobody can say how much there is. */
  readonly count = input<number>();
}
