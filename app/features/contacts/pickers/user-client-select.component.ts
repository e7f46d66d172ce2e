/*
 * A form select for contacts, built on `Picker`: this class supplies the API, the query and the
 * look of an option, and the template passes the instance itself to `picker-field`. It also
 * provides itself as `CONTROL_SELECT`, which is how the creation directives on the same element
 * find it with `self`.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, inject, input } from '@angular/core';
import { outputFromObservable } from '@angular/core/rxjs-interop';
import { UserClientRole } from '@app/core/user/user-role';
import { userClientRoleI18n } from '@app/core/user/user-role-i18n';
import { CONTROL_SELECT } from '@app/ui/forms/select/select-tokens';
import { Picker, type PickerApi } from '@app/ui/patterns/picker/picker';
import { PickerFieldComponent } from '@app/ui/patterns/picker/picker-field.component';
import { ContactListQuery } from '../contact/api/contact-list-query';
import type { UserClientItem, UserClientRecord } from '../contact/api/user-client';
import { UserClientApi } from '../contact/api/user-client.api';

/**
 * Headings by role; `Client` is set after the spread, so this text wins for that role.
 */
const groups = { ...userClientRoleI18n, [UserClientRole.Client]: $localize`Client` };

/** Contacts of the address book: `<user-client-select label="Paid by" [filter]="{ roles: ['tenant', 'owner'] }" [formControl]="payer" />`. */
@Component({
  selector: 'user-client-select',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PickerFieldComponent],
  template: '<picker-field [picker]="this" />',
  providers: [{ provide: CONTROL_SELECT, useExisting: UserClientSelectComponent }],
})
export class UserClientSelectComponent extends Picker<UserClientRecord> {
  /**
   * On unless switched off: a sole contact is then chosen without a click, as the spec shows.
   */
  override readonly preselect = input(true, { transform: booleanAttribute });

  protected readonly api: PickerApi<UserClientRecord> = inject(UserClientApi);
  protected override readonly shown = new ContactListQuery();
  override readonly test = 'client-select';

  /**
   * Emits the chosen records, not the ids that the form control holds.
   */
  readonly clientChange = outputFromObservable(this.chosen$);

  protected toOption({ name, email, role }: UserClientItem) {
    // An email of null becomes undefined, which is how an option goes without a note.
    return { value: name, note: email ?? undefined, group: groups[role] };
  }
}
