import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { StaffPageNavComponent } from '@app/back-office/shell/shared/staff-page-nav.component';
import { HeaderPageComponent, HeaderPageLeftDirective, HeaderPageRightDirective } from '@app/ui/lists/header/header-page';
import { PicklineDateRangeWrapperComponent } from '@app/ui/forms/dates/pickline-date-range-wrapper.component';
import { StatisticComponent } from './statistic.component';
import type { StatisticsPage } from './statistics-page';

/** Title, period and figures. What else belongs there, such as a table, stands below them. */
@Component({
  selector: 'statistics-page',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    HeaderPageComponent,
    HeaderPageLeftDirective,
    HeaderPageRightDirective,
    PicklineDateRangeWrapperComponent,
    ReactiveFormsModule,
    StaffPageNavComponent,
    StatisticComponent,
  ],
  template: `
    <header-page>
      <header-page-left><staff-page-nav [title]="page().heading" /></header-page-left>
      <header-page-right><pickline-date-range-wrapper [formControl]="page().date" /></header-page-right>
    </header-page>
    <div class="figures">
      @for (statistic of page().statistics; track statistic.title) {
        <statistic [class.is-wide]="statistic.isWide" [filter]="page().filter()" [statistic]="statistic" />
      }
    </div>
    <ng-content />
  `,
  styles: `
    .figures {
      display: grid;
      grid-template-columns: repeat(auto-fit, minmax(min(100%, 420px), 1fr));
      gap: var(--space-4);
      margin-bottom: var(--space-4);
    }

    .is-wide {
      grid-column: 1 / -1;
    }
  `,
})
export class StatisticsPageComponent {
  readonly page = input.required<StatisticsPage>();
}
