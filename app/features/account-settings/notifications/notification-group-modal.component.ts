/*
 * Edits one notification group in a modal, with its subjects in one form. The group and the page's
 * store come in as modal data; the stored record of each subject becomes a nested form group, and
 * these are joined under the subjects' names. Frequency controls are then switched on and off by
 * the actions beside them. Saving goes through the store, so the page gets the answer, too.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup } from '@angular/forms';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { PERMISSION_TOOLTIP } from '@app/ui/permissions/permission-tooltip.directive';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import { startWith } from 'rxjs';
import { type NotificationPreference, notificationActions } from '../api/notification-preferences';
import { notificationActionTypeI18n } from './notification-labels';
import type { NotificationGroup, NotificationStore } from './notification-store';

/** One group on a phone, saved as a whole. */
@Component({
  selector: 'notification-group-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnIconDirective, ModalModule, PicklineFormsModule],
  templateUrl: './notification-group-modal.component.html',
  styleUrl: './notification-group-modal.component.css',
})
export class NotificationGroupModalComponent extends ModalBase<{ group: NotificationGroup; store: NotificationStore }> {
  protected readonly group = this.modalRef.data.group;
  protected readonly actions = notificationActions;
  protected readonly labels = notificationActionTypeI18n;
  protected readonly noPermission = PERMISSION_TOOLTIP;
  /**
   * Read once as the modal is created, so later changes in the store do not alter the form. A
   * subject without a record gets an empty group.
   */
  protected readonly subjects = this.group.subjects.map((subject) => {
    const record = this.modalRef.data.store.preferences()?.[subject.name] ?? {};
    return { ...subject, record, form: formOf(record), options: transMapper<string | number>(subject.frequencies ?? {}) };
  });
  /**
   * Keyed by subject name, as the preferences are. Has to come after subjects, since fields are
   * set in order.
   */
  protected readonly form = new FormGroup(Object.fromEntries(this.subjects.map(({ name, form }) => [name, form])));

  protected readonly save = (changes: object): Promise<unknown> => this.modalRef.data.store.save(changes);

  constructor() {
    super();
    if (this.group.isLocked) {
      this.form.disable();
      // Leaves before the subscriptions below, which would enable a frequency again as soon as
      // they start.
      return;
    }
    for (const { form } of this.subjects) {
      const { actions, frequency } = form.controls;
      if (!actions || !frequency) continue;
      // How often makes no sense for what nobody is told of.
      actions.valueChanges.pipe(startWith(actions.value), takeUntilDestroyed()).subscribe((value: object) => {
        // startWith runs this once at the start, too. With email false and sms true the frequency
        // is enabled; with both false it is disabled, which also drops it from the value of the
        // form.
        if (Object.values(value).includes(true)) frequency.enable();
        else frequency.disable();
      });
    }
  }
}

/**
 * Leaves out the parts that the record lacks, as spreading undefined or false adds nothing. A null
 * frequency still gets a control, since it is not undefined: nothing is chosen yet, but it can be.
 */
function formOf({ actions, frequency, is_unsubscribed }: NotificationPreference): FormGroup {
  const controls = Object.entries(actions ?? {}).map(([name, isOn]) => [name, new FormControl(isOn, { nonNullable: true })]);
  return new FormGroup({
    ...(actions && { actions: new FormGroup(Object.fromEntries(controls)) }),
    ...(frequency !== undefined && { frequency: new FormControl(frequency) }),
    ...(is_unsubscribed !== undefined && { is_unsubscribed: new FormControl(is_unsubscribed, { nonNullable: true }) }),
  });
}
