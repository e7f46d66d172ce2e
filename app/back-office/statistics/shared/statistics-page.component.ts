/*
 * Lays out any page that extends `StatisticsPage`: its heading, the picker of the period, its
 * figures and whatever the host puts between the tags. The picker writes to the page's `date`
 * control, the page turns that into `filter`, and the template passes this on to each figure. So
 * the state stays with the page, and this component only shows it and sets the breadcrumbs.
 */
import { ChangeDetectionStrategy, Component, type OnInit, inject, input } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { StaffPageNavComponent } from '@app/back-office/shell/shared/staff-page-nav.component';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { HeaderPageComponent, HeaderPageLeftDirective } from '@app/ui/lists/header/header-page';
import { PicklineDateRangeWrapperComponent } from '@app/ui/forms/dates/pickline-date-range-wrapper.component';
import { StatisticComponent } from './statistic.component';
import type { StatisticsPage } from './statistics-page';

/** Title, period and figures. What else belongs there, such as a table, stands below them, and an element with `beside` next to the period. */
@Component({
  selector: 'statistics-page',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    HeaderPageComponent,
    HeaderPageLeftDirective,
    PicklineDateRangeWrapperComponent,
    ReactiveFormsModule,
    StaffPageNavComponent,
    StatisticComponent,
  ],
  template: `
    <div class="head">
      <header-page>
        <header-page-left><staff-page-nav [title]="page().heading" /></header-page-left>
      </header-page>
      <ng-content select="[beside]" />
      <pickline-date-range-wrapper align="column" i18n-title title="Period" [formControl]="page().date" />
    </div>
    <ng-content select="tabs" />
    <div class="figures">
      @for (statistic of page().statistics; track statistic) {
        <statistic [class.is-wide]="statistic.isWide" [filter]="page().filter()" [statistic]="statistic" />
      }
    </div>
    <ng-content />
  `,
  styles: `
    .head {
      display: grid;
      gap: 0 var(--space-4);
      align-items: center;
    }

    @media (min-width: 768px) {
      .head {
        grid-auto-columns: minmax(240px, auto);
        grid-template-columns: 1fr;
        grid-auto-flow: column;
      }
    }

    .figures {
      display: grid;
      grid-template-columns: repeat(auto-fit, minmax(min(100%, var(--least, 420px)), 1fr));
      gap: var(--space-4);
      margin-bottom: var(--space-4);
    }

    .is-wide {
      grid-column: 1 / -1;
    }
  `,
})
export class StatisticsPageComponent implements OnInit {
  /**
   * The host passes itself. Its `statistics` should stay the same objects, as the template tracks
   * them by identity: a new object means a new figure, whose filters start again.
   */
  readonly page = input.required<StatisticsPage>();

  private readonly breadcrumbService = inject(BreadcrumbService);

  ngOnInit(): void {
    const { heading, place } = this.page();
    // The place to go back to has to come before the heading, so that the crumbs end with the
    // current page. A page without a place adds only its heading.
    if (place) this.breadcrumbService.addLinkCrumb(place.name, place.link);
    this.breadcrumbService.addCrumb(heading);
  }
}
