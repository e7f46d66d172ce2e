/*
 * Holds what the template of one list line needs: the task, the selection it belongs to and the
 * texts. Like the card it leaves every change to its children and passes on only that something
 * has changed.
 */
import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { AccordionModule } from '@app/ui/display/accordion/accordion.module';
import { ShortInfoAvatarComponent } from '@app/ui/display/info/short-info-avatar.component';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import { RowTickComponent } from '@app/ui/patterns/list/row-tick.component';
import type { Selection } from '@app/ui/patterns/list/selection';
import { recurrenceFrequencyLabels } from '@app/ui/services/dates/recurrence-frequency.options';
import type { Task } from '../api/task';
import { TaskAuthorNamePipe } from '../task-author-name.pipe';
import { TaskDueComponent } from '../task-due.component';
import { TaskItemActionComponent } from '../task-item-action.component';
import { TaskResolveComponent } from './task-resolve.component';

/** A task as one line, which opens to show the rest. */
@Component({
  selector: 'task-row',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AccordionModule,
    BadgeComponent,
    RowTickComponent,
    ShortInfoAvatarComponent,
    TaskAuthorNamePipe,
    TaskDueComponent,
    TaskItemActionComponent,
    TaskResolveComponent,
    TooltipDirective,
  ],
  templateUrl: './task-row.component.html',
  styleUrl: './task-row.component.css',
})
export class TaskRowComponent {
  readonly task = input.required<Task>();
  /**
   * The object itself, not a copy or a flag for this row, so a tick set through it is seen by
   * whoever else holds the same selection. It is required: reading it before it is bound throws.
   */
  readonly selection = input.required<Selection<Task>>();
  readonly changed = output();

  /**
   * A template reaches only members of its class, so the imported labels are made available here.
   */
  protected readonly frequencies = recurrenceFrequencyLabels;
  protected readonly nobody = $localize`No assignee`;
}
