import { ChangeDetectionStrategy, Component, computed, input, output } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import { CardModule } from '@app/ui/display/cards/card.module';
import { ShortInfoAvatarComponent } from '@app/ui/display/info/short-info-avatar.component';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import type { Task } from '../api/task';
import { TaskRoute } from '../api/task-route';
import { TaskDueComponent } from '../task-due.component';
import { TaskItemActionComponent } from '../task-item-action.component';

/** A task on phones. */
@Component({
  selector: 'task-card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnIconDirective,
    CardModule,
    PermissionTooltipDirective,
    RouterLinkDirective,
    ShortInfoAvatarComponent,
    TaskDueComponent,
    TaskItemActionComponent,
  ],
  template: `
    <card align="horizontal">
      <card-avatar><short-info-avatar size="sm" [item]="task().assignee" [title]="task().assignee?.name ?? nobody" /></card-avatar>
      @if (!task().is_resolved) {
        <card-header-left>
          <button
            *permissionTooltip="editRight"
            btn-icon
            data-test="resolve"
            i18n-title
            icon="ri-check-line"
            size="sm"
            title="Mark as resolved"
            transparent
            type="button"
            (click)="resolve.emit()"
          ></button>
        </card-header-left>
      }
      <card-header-right>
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
  readonly resolve = output();
  /** Its menu has changed it. */
  readonly changed = output();

  protected readonly editRight = { section: PermissionSection.Calendar, action: PermissionAction.Edit };
  protected readonly nobody = $localize`No assignee`;
  protected readonly link = computed(() => TaskRoute.View(this.task().id));
}
