/*
 * Shows a labelled list of avatars bound to the given form control, and fills it with the users of
 * the given roles. The value of the control is turned into texts before the users are requested,
 * because the options are keyed by texts too.
 */
import { ChangeDetectionStrategy, Component, type OnInit, inject, input, viewChild } from '@angular/core';
import { type FormControl, ReactiveFormsModule } from '@angular/forms';
import { AdminUserApi } from '@app/back-office/users/api/admin-user.api';
import type { UserRole } from '@app/core/user/user-role';
import { UserService } from '@app/core/user/user.service';
import { avatarFields } from '@app/features/contacts/contact/api/contact-list-query';
import { SelectType } from '@app/ui/forms/options/select-type.options';
import { AvatarListFilterMainComponent } from '@app/ui/lists/filter/avatar-list-filter-main.component';

/** Filters by colleagues, oneself first. */
@Component({
  selector: 'user-avatar-list-filter',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AvatarListFilterMainComponent, ReactiveFormsModule],
  template: `
    <div class="name">{{ label() }}</div>
    <avatar-list-filter-main deselect [attr.aria-label]="label()" [formControl]="control()" [type]="type()" />
  `,
  styles: `
    :host {
      display: block;
      margin-bottom: 20px;
    }

    .name {
      margin-bottom: var(--space-2);
      color: var(--ink);
      font-weight: 600;
    }
  `,
})
export class UserAvatarListFilterComponent implements OnInit {
  readonly label = input.required<string>();
  readonly roles = input.required<UserRole[]>();
  readonly control = input.required<FormControl>();
  readonly type = input<SelectType | `${SelectType}`>(SelectType.Single);

  private readonly adminUserApi = inject(AdminUserApi);
  private readonly userService = inject(UserService);
  private readonly list = viewChild.required(AvatarListFilterMainComponent);

  ngOnInit(): void {
    // [7, 12] becomes ['7', '12'], and null stays null rather than turning into the text 'null'.
    // No event is emitted, so that preparing the value doesn't look like a change by the user.
    const control = this.control();
    // The address holds ids as texts, and filters that were saved earlier hold numbers.
    if (Array.isArray(control.value)) control.setValue(control.value.map(String), { emitEvent: false });
    else if (control.value !== null) control.setValue(String(control.value), { emitEvent: false });
    void this.load();
  }

  /**
   * The list is a required view child, which throws if it is read before the view exists. Its
   * first read comes after the await, not during ngOnInit.
   */
  private async load(): Promise<void> {
    try {
      const users = await this.adminUserApi.getUsers({
        fields: { user: ['name'], avatar: avatarFields },
        include: ['avatar'],
        filter: { roles: this.roles() },
        sort: 'name',
        custom: { take: 9999 },
      });
      const isOneself = ({ id }: { id: string }) => id === String(this.userService.user().id);
      // Filtering twice keeps the order by name within the rest. Somebody who isn't among the
      // users found is not added.
      const sorted = [...users.filter(isOneself), ...users.filter((user) => !isOneself(user))];
      this.list().setOptions(sorted.map(({ avatar, id, name }) => ({ key: String(id), name, avatar })));
    } finally {
      // Also runs when the request fails, so that the list doesn't remain in its loading state.
      this.list().setIsLoading(false);
    }
  }
}
