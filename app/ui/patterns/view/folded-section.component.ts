/*
 * Puts projected content into a panel that has a summary line and an opened form, both fed by the
 * same inputs. The count decides the most: 0 reads "No records" and sets isDisableModal unless
 * isAlwaysOpen is on, 3 reads "3 records", and without a count there is no such text and nothing
 * is disabled. Content goes to the body, except panel-main-actions, which land in the header.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, inject, input } from '@angular/core';
import { PanelMainViewDetailsComponent, PanelMainViewDetailsSideItemComponent } from '../../panels/panel-main-view-details.component';
import { PanelMainBodyDirective, PanelMainComponent } from '../../panels/panel-main.component';
import { PanelMainIconDirective, PanelPieceDirective } from '../../panels/panel-pieces';
import { MediaService } from '../../services/viewport/media.service';

/** A part of a long page. Phones show its line, with how much there is, and open the rest. Buttons stand in its `panel-main-actions`. */
@Component({
  selector: 'folded-section',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    PanelMainBodyDirective,
    PanelMainComponent,
    PanelMainIconDirective,
    PanelMainViewDetailsComponent,
    PanelMainViewDetailsSideItemComponent,
    PanelPieceDirective,
  ],
  template: `
    <panel-main-view-details [isDisableModal]="count() === 0 && !isAlwaysOpen()">
      <panel-main-icon [icon]="icon()" />
      <panel-main-details-title>{{ heading() }}</panel-main-details-title>
      @let records = count();
      @if (records !== undefined) {
        <panel-main-details-description i18n>{records, plural,
          =0 {No records}
          =1 {1 record}
          other {{{ records }} records}
        }</panel-main-details-description>
      }
      @if (notice(); as text) {
        <panel-main-details-additional-info>{{ text }}</panel-main-details-additional-info>
      }
      <panel-main type="details">
        <panel-main-header>
          <panel-main-view-details-side-item [icon]="icon()" />
          <panel-main-title>{{ heading() }}</panel-main-title>
          @if (count() && !isMobile()) {
            <panel-main-title-info>{{ count() }}</panel-main-title-info>
          }
          <ng-content select="panel-main-actions" />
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
      grid-column: -3;
      color: var(--warning-ink);
      font-size: var(--text-sm);
      font-weight: 600;
    }

    panel-main-body {
      display: grid;
      gap: var(--space-4);
      padding-top: var(--space-2);
    }
  `,
})
export class FoldedSectionComponent {
  /**
   * Appears twice, in the summary line and as the title of the opened panel, so one text has to
   * suit both.
   */
  readonly heading = input.required<string>();
  readonly icon = input.required<string>();
  /** Without it, nobody can say how much there is. */
  readonly count = input<number>();
  /** What waits inside: phones would hide it. */
  readonly notice = input<string | null>();
  /** Phones open it also while it is empty: something can be added there. */
  readonly isAlwaysOpen = input(false, { transform: booleanAttribute });

  /**
   * Asked only for the number beside the opened title, which phones leave out. That number is
   * tested for truth, so a count of 0 is left out on wide screens too, while the summary line
   * still says "No records".
   */
  protected readonly isMobile = inject(MediaService).isMobile;
}
