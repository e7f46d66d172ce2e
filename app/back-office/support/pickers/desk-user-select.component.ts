/*
 * Lets a form pick a user. The component is itself the picker that it hands to the field in its
 * template, and it gives its base class the API, the fields to request and the text of an option.
 * It also provides itself as CONTROL_SELECT, so whoever injects that token gets this same
 * instance.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { outputFromObservable } from '@angular/core/rxjs-interop';
import type { Model } from '@app/core/http/api-record';
import type { UserRecord } from '@app/core/user/user';
import { adminUserRoleI18n } from '@app/core/user/user-role-i18n';
import { CONTROL_SELECT } from '@app/ui/forms/select/select-tokens';
import { Picker, type PickerQuery } from '@app/ui/patterns/picker/picker';
import { PickerFieldComponent } from '@app/ui/patterns/picker/picker-field.component';
import { map } from 'rxjs';
import { DeskUserApi } from '../api/desk-user.api';

/** One of all users, or of the staff: `[filter]="{ roles }"`. */
@Component({
  selector: 'desk-user-select',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PickerFieldComponent],
  template: '<picker-field [picker]="this" />',
  providers: [{ provide: CONTROL_SELECT, useExisting: DeskUserSelectComponent }],
})
export class DeskUserSelectComponent extends Picker<UserRecord> {
  protected readonly api = inject(DeskUserApi);
  protected override readonly shown = {
    fields: { user: ['name', 'role', 'email', 'time_zone'] },
    sort: 'name',
  } satisfies PickerQuery<UserRecord>;

  /**
   * Only the first entry of the chosen ones goes out, so an empty choice emits undefined.
   */
  readonly userChange = outputFromObservable(this.chosen$.pipe(map(([user]) => user)));

  protected toOption({ email, name, role }: Model<UserRecord>) {
    // Empty parts are dropped before joining, so without a role the note is just the email, with
    // no separator.
    return { value: name, note: [role && adminUserRoleI18n[role], email].filter(Boolean).join(' · ') };
  }
}
