/*
 * Shows a button that opens the dialog for a new reminder and tells the host once one was added.
 * `reminderProviders` are given at the component, so the service works with them.
 */
import { ChangeDetectionStrategy, Component, inject, output } from '@angular/core';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { reminderProviders } from '../task/form/task-providers';
import { TaskActionService } from '../task/task-action.service';

/** On pages beside the calendar. */
@Component({
  selector: 'add-reminder',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LinkDirective],
  providers: [reminderProviders()],
  template: `<button data-test="add-reminder" i18n link type="button" (click)="add()">Add reminder</button>`,
  styles: `
    button {
      min-height: 24px;
    }
  `,
})
export class AddReminderComponent {
  readonly added = output();

  private readonly taskActionService = inject(TaskActionService);

  protected async add(): Promise<void> {
    // A dialog that ends without a result emits nothing, so hosts needn't reload.
    if (await this.taskActionService.openCreateModal()) this.added.emit();
  }
}
