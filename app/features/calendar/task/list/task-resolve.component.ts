/*
 * Shows a button for an open task and nothing for a resolved one. A click goes to `changeResolve`,
 * which sends the opposite of `is_resolved`; as the button exists only while that is false, the
 * request from here sends `true`.
 */
import { ChangeDetectionStrategy, Component, inject, input, output } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import type { Task } from '../api/task';
import { TaskActionService } from '../task-action.service';

/** Ticks an open task off. */
@Component({
  selector: 'task-resolve',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnIconDirective, PermissionTooltipDirective],
  template: `
    @if (!task().is_resolved) {
      <button
        *permissionTooltip="right"
        btn-icon
        data-test="resolve"
        i18n-title
        icon="ri-check-line"
        size="sm"
        title="Mark as resolved"
        transparent
        type="button"
        (click)="resolve()"
      ></button>
    }
  `,
})
export class TaskResolveComponent {
  readonly task = input.required<Task>();
  readonly resolved = output();

  private readonly taskActionService = inject(TaskActionService);
  protected readonly right = { section: PermissionSection.Calendar, action: PermissionAction.Edit };

  /**
   * Tells the parent only after the request has succeeded. If it fails, the `await` throws and
   * `resolved` is not emitted. The button stays until the parent binds the updated task.
   */
  protected async resolve(): Promise<void> {
    await this.taskActionService.changeResolve(this.task());
    this.resolved.emit();
  }
}
