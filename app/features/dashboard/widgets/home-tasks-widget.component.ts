import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { PermissionService } from '@app/core/permissions/permission.service';
import type { Task } from '@app/features/calendar/task/api/task';
import { TaskRoute } from '@app/features/calendar/task/api/task-route';
import { TaskApi, shownOfTasks } from '@app/features/calendar/task/api/task.api';
import { PropertyHelper } from '@app/features/properties/api/property.helper';
import { AvatarComponent } from '@app/ui/display/avatar/avatar.component';
import { HomeWidgetModule } from '@app/ui/display/home-widget/home-widget.module';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { ControlCheckboxComponent } from '@app/ui/forms/checkbox/control-checkbox.component';
import { PERMISSION_TOOLTIP } from '@app/ui/permissions/permission-tooltip.directive';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import { toDateTime } from '@app/ui/services/dates/date-time';
import { map } from 'rxjs';
import { homeStatisticWidgetTitleI18n } from '../api/home-statistic-labels';
import { HomeStatisticWidgetType } from '../api/home-statistic-widget';
import { CardData } from './card-data';
import { type EmptyCard, HomeCardComponent } from './home-card.component';

/** What has to be done next. */
@Component({
  selector: 'home-tasks-widget',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AvatarComponent,
    BadgeComponent,
    ControlCheckboxComponent,
    DateFormatPipe,
    FormsModule,
    HomeCardComponent,
    HomeWidgetModule,
    RouterLinkDirective,
  ],
  template: `
    <home-card
      [attr.data-test]="type"
      [data]="data"
      [empty]="empty"
      [heading]="title"
      [info]="info"
      [isEmpty]="!data.value()?.length"
      [link]="list"
    >
      <home-widget-body widgetList>
        @for (task of data.value(); track task.id) {
          <div widgetListItem>
            <control-checkbox
              isBoolean
              [disabled]="!mayEdit"
              [ngModel]="done().has(task.id)"
              [tooltip]="mayEdit ? undefined : refusal"
              (ngModelChange)="resolve(task, $event)"
              ><span class="visually-hidden">{{ task.title }}</span></control-checkbox
            >
            <a class="main" [routerLink]="linkOf(task)"
              ><b>{{ task.title }}</b></a
            >
            @if (task.recurring?.frequency) {
              <i aria-hidden="true" class="ri-repeat-line"></i>
            }
            @if (task.property; as property) {
              <badge color="info">{{ nameOf(property) }}</badge>
            }
            @if (task.remind_date; as date) {
              <span class="end" [class.is-late]="isLate(task)">{{ date | dateFormat: (task.is_full_day ? 'date' : 'datetime') }}</span>
            }
            @if (task.assignee; as person) {
              <avatar size="sm" [item]="person" />
            }
          </div>
        }
      </home-widget-body>
    </home-card>
  `,
  styleUrl: './home-rows.css',
})
export class HomeTasksWidgetComponent {
  private readonly taskApi = inject(TaskApi);

  protected readonly type = HomeStatisticWidgetType.WidgetTasks;
  protected readonly title = homeStatisticWidgetTitleI18n[this.type];
  protected readonly info = $localize`Your open tasks, the next one first.`;
  protected readonly list = TaskRoute.List;
  protected readonly empty: EmptyCard = [
    $localize`No tasks`,
    $localize`Write down what has to be done, once or again and again.`,
    [$localize`To-do list`, TaskRoute.List],
  ];
  protected readonly refusal = PERMISSION_TOOLTIP;
  protected readonly mayEdit = inject(PermissionService).hasPermission(PermissionSection.Calendar, PermissionAction.Edit);
  protected readonly data = new CardData(() =>
    this.taskApi
      .getList({ ...shownOfTasks, filter: { is_resolved: false }, sort: 'remind_date', custom: { take: 5 } })
      .pipe(map(({ list }) => list)),
  );
  /** Ticked here. One whose change was refused loses its tick again. */
  protected readonly done = signal<ReadonlySet<string>>(new Set());

  protected readonly linkOf = ({ id }: Task) => TaskRoute.View(id);
  protected readonly nameOf = (property: NonNullable<Task['property']>) => PropertyHelper.getName(property);
  protected readonly isLate = ({ remind_date }: Task) => !!remind_date && toDateTime(remind_date).isBefore(toDateTime());

  protected async resolve({ id }: Task, is_resolved: boolean): Promise<void> {
    this.mark(id, is_resolved);
    try {
      await this.taskApi.update(id, { is_resolved });
    } catch {
      this.mark(id, !is_resolved);
    }
  }

  private mark(id: string, isDone: boolean): void {
    const others = [...this.done()].filter((each) => each !== id);
    this.done.set(new Set(isDone ? [...others, id] : others));
  }
}
