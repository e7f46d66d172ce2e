/*
 * Sets up the notification page: it provides one store for itself and its rows, ties the loading
 * of the preferences to a record page, and can open a group in a modal. Rows and modal work on the
 * same store, so what the modal saves also shows in the rows.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FailurePlaceholderComponent } from '@app/ui/display/placeholders/failure-placeholder.component';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import { ModalService } from '@app/ui/modal/modal.service';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { PERMISSION_TOOLTIP } from '@app/ui/permissions/permission-tooltip.directive';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { notificationActions } from '../api/notification-preferences';
import { notificationActionTypeI18n } from './notification-labels';
import { NotificationRowComponent } from './notification-row.component';
import { type NotificationGroup, NotificationStore } from './notification-store';

/** What the user is told, and how. On phones, a group is a line that opens its own page. */
@Component({
  selector: 'notification-edit',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FailurePlaceholderComponent, NgTemplateOutlet, NotificationRowComponent, TooltipDirective],
  providers: [NotificationStore],
  templateUrl: './notification-edit.component.html',
  styleUrl: './notification-edit.component.css',
})
export class NotificationEditComponent {
  private readonly modalService = inject(ModalService);
  protected readonly store = inject(NotificationStore);
  protected readonly isMobile = inject(MediaService).isMobile;
  /**
   * Labels in the order of notificationActions, which is also the order of the switches in a row.
   */
  protected readonly actions = notificationActions.map((action) => notificationActionTypeI18n[action]);
  protected readonly noPermission = PERMISSION_TOOLTIP;
  /**
   * load fills the store and yields no value itself; held points to the signal where the data ends
   * up.
   */
  protected readonly page = new RecordPage({ param: null, load: () => this.store.load(), held: this.store.preferences });

  protected open(group: NotificationGroup): void {
    // Imported on demand, so the modal's code is not fetched until a group is opened.
    const modal = import('./notification-group-modal.component').then((file) => file.NotificationGroupModalComponent);
    // The store is handed over as an instance, as this component provides it and there is none for
    // the whole app.
    void this.modalService.ask(modal, { group, store: this.store });
  }
}
