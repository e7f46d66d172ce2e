/*
 * Draws one task as a horizontal card: avatar, tick button and menu in the header, then the linked
 * title with the due date and the property below it. The card changes nothing itself. Its children
 * do the work through `TaskActionService`, and whatever they report, be it resolved, edited or
 * deleted, leaves through the one `changed` output. The parent has to load the data again to show
 * the result, because `task` stays as it is until a new one is bound.
 */
import { ChangeDetectionStrategy, Component, computed, input, output } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { CardModule } from '@app/ui/display/cards/card.module';
import { ShortInfoAvatarComponent } from '@app/ui/display/info/short-info-avatar.component';
import type { Task } from '../api/task';
import { TaskRoute } from '../api/task-route';
import { TaskDueComponent } from '../task-due.component';
import { TaskItemActionComponent } from '../task-item-action.component';
import { TaskResolveComponent } from './task-resolve.component';

/** A task on phones. */
@Component({
  selector: 'task-card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CardModule, RouterLinkDirective, ShortInfoAvatarComponent, TaskDueComponent, TaskItemActionComponent, TaskResolveComponent],
  template: `
    <card align="horizontal">
      <card-avatar><short-info-avatar size="sm" [item]="task().assignee" [title]="task().assignee?.name ?? nobody" /></card-avatar>
      <card-header-right>
        <task-resolve [task]="task()" (resolved)="changed.emit()" />
        <task-item-action [item]="task()" (changeResolve)="changed.emit()" (delete)="changed.emit()" (edit)="changed.emit()" />
      </card-header-right>
      <card-title>
        <a cardLink [class.resolved]="task().is_resolved" [routerLink]="link()">{{ task().title }}</a>
        @if (task().is_recurring) {
          <i class="ri-repeat-line" role="img" aria-label="Recurring" i18n-aria-label></i>
        }
      </card-title>
      <card-description>
        @if (task().remind_date) {
          <task-due [task]="task()" />
        }
        @if (task().property; as property) {
          <span>{{ property.name }}</span>
        }
      </card-description>
    </card>
  `,
  styles: `
    .resolved {
      color: var(--muted);
      text-decoration: line-through;
    }

    i {
      margin-left: var(--space-2);
      color: var(--muted);
    }

    task-due + span::before {
      content: ' · ';
    }
  `,
})
export class TaskCardComponent {
  readonly task = input.required<Task>();
  /**
   * Carries no payload: the changed task that the menu hands over is dropped in the template.
   */
  readonly changed = output();

  /**
   * Used when the assignee or its name is null or undefined. An empty name is passed on as it is,
   * because the template asks with `??`.
   */
  protected readonly nobody = $localize`No assignee`;
  protected readonly link = computed(() => TaskRoute.View(this.task().id));
}
