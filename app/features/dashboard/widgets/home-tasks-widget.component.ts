/*
 * Lists the next open tasks in a card and fills places left over with account-setup steps that are
 * not yet passed. Tasks arrive through `data`, and `steps` is computed from their number, so each
 * reload also changes how many suggestions fit. A tick goes into `done` first and to the server
 * afterwards, and is taken back if the request fails. Adding a task reloads the list only if the
 * creation reports a result.
 */
import { ChangeDetectionStrategy, Component, Injector, computed, inject, signal } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { PermissionService } from '@app/core/permissions/permission.service';
import type { OnBoardingStatisticEntryName } from '@app/features/account-setup/api/on-boarding-statistic';
import { OnBoardingStatisticStoreService } from '@app/features/account-setup/shared/on-boarding-statistic-store.service';
import { StepActionService } from '@app/features/account-setup/shared/step-action.service';
import { WidgetStepsService } from '@app/features/account-setup/shared/widget-steps.service';
import type { Task } from '@app/features/calendar/task/api/task';
import { TaskDateHelper } from '@app/features/calendar/task/api/task-date.helper';
import { TaskRoute } from '@app/features/calendar/task/api/task-route';
import { TaskApi, shownOfTasks } from '@app/features/calendar/task/api/task.api';
import { PropertyHelper } from '@app/features/properties/api/property.helper';
import { AvatarComponent } from '@app/ui/display/avatar/avatar.component';
import { HomeWidgetModule } from '@app/ui/display/home-widget/home-widget.module';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import { ControlCheckboxComponent } from '@app/ui/forms/checkbox/control-checkbox.component';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { PERMISSION_TOOLTIP } from '@app/ui/permissions/permission-tooltip.directive';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { map } from 'rxjs';
import { homeStatisticWidgetTitleI18n } from '../api/home-statistic-labels';
import { HomeStatisticWidgetType } from '../api/home-statistic-widget';
import { CardActionComponent } from './card-action.component';
import { CardData } from './card-data';
import { type EmptyCard, HomeCardComponent } from './home-card.component';

/**
 * Limits both the request and the suggestions, so that tasks and steps together fill at most five
 * rows.
 */
const MOST = 5;

/** What has to be done next. */
@Component({
  selector: 'home-tasks-widget',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AvatarComponent,
    BadgeComponent,
    CardActionComponent,
    ControlCheckboxComponent,
    DateFormatPipe,
    FormsModule,
    HomeCardComponent,
    HomeWidgetModule,
    RouterLinkDirective,
    TooltipDirective,
  ],
  template: `
    <home-card
      [attr.data-test]="type"
      [data]="data"
      [empty]="empty"
      [heading]="title"
      [info]="info"
      [isEmpty]="!data.value()?.length && !steps().length"
      [link]="list"
    >
      <card-action cardTool [action]="addition" />
      <home-widget-body widgetList>
        @for (task of data.value(); track task.id) {
          <div class="is-task" widgetListItem>
            <control-checkbox
              isBoolean
              [disabled]="!mayEdit"
              [ngModel]="done().has(task.id)"
              [tooltip]="mayEdit ? undefined : refusal"
              (ngModelChange)="resolve(task, $event)"
              ><span class="visually-hidden">{{ task.title }}</span></control-checkbox
            >
            <div class="main">
              <div>
                <a [routerLink]="linkOf(task)">{{ task.title }}</a>
                @if (task.recurring?.frequency) {
                  <i aria-label="Repeats" class="ri-repeat-line" i18n-aria-label role="note"></i>
                }
              </div>
            </div>
            <div class="when">
              @if (task.remind_date; as date) {
                <span class="end" [class.is-late]="isLate(task)">{{ date | dateFormat: (task.is_full_day ? 'date' : 'datetime') }}</span>
              }
              @if (task.property; as property) {
                <badge color="info">{{ nameOf(property) }}</badge>
              }
            </div>
            @if (task.assignee; as person) {
              <avatar size="sm" [item]="person" [tooltip]="person.name" />
            }
          </div>
        }
        @for (step of steps(); track step.type) {
          <div data-test="suggested" widgetListItem>
            <control-checkbox disabled isBoolean [ngModel]="false"
              ><span class="visually-hidden">{{ step.title }}</span></control-checkbox
            >
            <div class="main">
              <div>
                @if (step.isAction) {
                  <button type="button" (click)="start(step.type)">{{ step.title }}</button>
                } @else {
                  <a [routerLink]="step.link">{{ step.title }}</a>
                }
              </div>
            </div>
            <badge color="default" i18n>Suggested</badge>
          </div>
        }
      </home-widget-body>
    </home-card>
  `,
  styleUrl: './home-rows.css',
})
export class HomeTasksWidgetComponent {
  private readonly dateFormatService = inject(DateFormatService);
  private readonly injector = inject(Injector);
  private readonly onBoarding = inject(OnBoardingStatisticStoreService);
  private readonly stepActionService = inject(StepActionService);
  private readonly taskApi = inject(TaskApi);
  private readonly widgetSteps = inject(WidgetStepsService).steps;

  protected readonly type = HomeStatisticWidgetType.WidgetTasks;
  protected readonly title = homeStatisticWidgetTitleI18n[this.type];
  protected readonly info = $localize`Your open tasks, the next one first.`;
  protected readonly list = TaskRoute.List;
  protected readonly empty: EmptyCard = {
    title: $localize`No tasks`,
    text: $localize`Write down what has to be done, once or again and again.`,
  };
  protected readonly addition: Action = {
    label: $localize`Add task`,
    right: { section: PermissionSection.Calendar, action: PermissionAction.Create },
    type: 'add-task',
    // The arrow keeps `this` bound to the component, whoever calls `run`.
    run: () => this.add(),
  };
  protected readonly refusal = PERMISSION_TOOLTIP;
  /**
   * Asked once, at creation. Without the right the checkbox is disabled and explains itself with
   * the `refusal` tooltip.
   */
  protected readonly mayEdit = inject(PermissionService).hasPermission(PermissionSection.Calendar, PermissionAction.Edit);
  /**
   * The keys after the spread win: a `filter` or `sort` within `shownOfTasks` would be replaced as
   * a whole, not merged. Only unresolved tasks are asked for, so a task ticked here is no longer
   * requested at the next load. The card needs just the rows, hence `list` is taken out of the
   * answer.
   */
  protected readonly data = new CardData(() =>
    this.taskApi
      .getList({ ...shownOfTasks, filter: { is_resolved: false }, sort: 'due', custom: { take: MOST } })
      .pipe(map(({ list }) => list)),
  );
  /** Ticked here. One whose change was refused loses its tick again. */
  protected readonly done = signal<ReadonlySet<string>>(new Set());

  /** What a new account has yet to do, as far as there is room. */
  protected readonly steps = computed(() => {
    // With 3 tasks there is room for 2 steps; without an answer the tasks count as 0 and room is
    // 5. This relies on the answer holding no more than `MOST` tasks, because `slice` would count
    // a negative end from the back of the list.
    const room = MOST - (this.data.value()?.length ?? 0);
    if (!this.onBoarding.isShown()) return [];
    const texts = this.widgetSteps();
    // Passed steps are dropped before the cut, or they would use up places: with room for 2 and
    // the steps passed, open, open, open, the first two open ones are shown. `isAction` decides in
    // the template between a button that calls `start` and a plain link.
    return this.onBoarding
      .steps()
      .filter((step) => !step.is_passed)
      .slice(0, room)
      .map(({ type }) => ({ type, link: texts[type].link, title: texts[type].open.title, isAction: this.stepActionService.isFor(type) }));
  });

  protected readonly linkOf = ({ id }: Task) => TaskRoute.View(id);
  protected readonly nameOf = (property: NonNullable<Task['property']>) => PropertyHelper.getName(property);
  protected readonly isLate = (task: Task) => TaskDateHelper.isOverdue(task, this.dateFormatService.timeZone);

  protected start(step: OnBoardingStatisticEntryName): void {
    // The promise is let go on purpose of `void`: nothing in this card waits for the step or
    // reacts to its end.
    void this.stepActionService.start(step);
  }

  private async add(): Promise<void> {
    // Loaded on demand, so the code for creating tasks is not needed to draw the card. The
    // injector is handed over because there is no injection context left after an `await`, and
    // `inject()` would throw there.
    const { createTask } = await import('@app/features/calendar/shared/create-task');
    // A falsy result leaves the list as it is and saves a request.
    if (await createTask(this.injector)) this.data.reload();
  }

  /**
   * The tick is shown before the server answers, so the row reacts at once. On success nothing
   * more happens: the list is not reloaded, the task stays visible with its tick, and unticking it
   * takes the same path with `is_resolved` false.
   */
  protected async resolve({ id }: Task, is_resolved: boolean): Promise<void> {
    this.mark(id, is_resolved);
    try {
      // Only the changed field is sent.
      await this.taskApi.update(id, { is_resolved });
    } catch {
      // Undoes the mark in either direction: a failed tick is removed, a failed untick is put
      // back. The error ends here, so the caller never sees a rejection.
      this.mark(id, !is_resolved);
    }
  }

  /**
   * Puts a new Set into the signal rather than changing the old one, since signals compare by
   * identity and would not notify the template of a change inside the same Set. The id is taken
   * out first and added again only if done, so calling it twice has no further effect: from {a,
   * b}, marking b as not done gives {a}, and marking a as done leaves {a}.
   */
  private mark(id: string, isDone: boolean): void {
    const others = [...this.done()].filter((each) => each !== id);
    this.done.set(new Set(isDone ? [...others, id] : others));
  }
}
