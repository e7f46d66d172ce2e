/*
 * Shows a single task on a page of its own. The component holds hardly any logic: it hands a
 * description to the view page, which loads the task by its id and takes title and actions from
 * what was loaded. The template works with that page object and the frequency labels.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { PropertyDetailsInfoComponent } from '@app/features/properties/pickers/property-details-info.component';
import { CreatedAtDirective } from '@app/ui/display/cards/text-styles';
import { PanelMainBodyDirective, PanelMainComponent } from '@app/ui/panels/panel-main.component';
import { PanelMainIconDirective, PanelPieceDirective } from '@app/ui/panels/panel-pieces';
import { ViewPage } from '@app/ui/patterns/view/view-page';
import { ViewPageModule } from '@app/ui/patterns/view/view-page.module';
import { recurrenceFrequencyLabels } from '@app/ui/services/dates/recurrence-frequency.options';
import { TaskApi, shownOfTasks } from '../api/task.api';
import { TaskRoute } from '../api/task-route';
import { taskProviders } from '../form/task-providers';
import { TaskActionService } from '../task-action.service';
import { TaskAuthorNamePipe } from '../task-author-name.pipe';
import { TaskDueComponent } from '../task-due.component';

/**
 * The pre-line style keeps the line breaks that somebody typed into the text, without any need for
 * markup.
 */
@Component({
  selector: 'task-view',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    CreatedAtDirective,
    PanelMainBodyDirective,
    PanelMainComponent,
    PanelMainIconDirective,
    PanelPieceDirective,
    PropertyDetailsInfoComponent,
    TaskAuthorNamePipe,
    TaskDueComponent,
    ViewPageModule,
  ],
  providers: [taskProviders()],
  templateUrl: './task-view.component.html',
  styles: `
    .resolved {
      color: var(--muted);
      text-decoration: line-through;
    }

    .text {
      margin: 0;
      white-space: pre-line;
    }
  `,
})
export class TaskViewComponent {
  private readonly taskActionService = inject(TaskActionService);
  private readonly taskApi = inject(TaskApi);

  /**
   * A field, since a template can reach members of its component but not imported constants.
   */
  protected readonly frequencies = recurrenceFrequencyLabels;
  /**
   * Name and actions are functions of the loaded task, so they can be worked out anew when it
   * changes, as after resolving it.
   */
  protected readonly page = new ViewPage({
    load: (id) => this.taskApi.getItem(id, shownOfTasks),
    kind: $localize`Task`,
    list: { name: $localize`Tasks`, link: TaskRoute.List },
    name: ({ title }) => title,
    // The actions come from the shared service; the one that leads to this very page is dropped.
    actions: (task) => this.taskActionService.actionsFor(task).filter(({ type }) => type !== 'view'),
  });
}
