/*
 * Derives the heading, hint, done text and links of a form page from the role and routes that a
 * subclass supplies, and from whether `page` is set. Both abstract fields are read only inside
 * computed signals and a function, so they are looked up after the subclass has filled them in.
 */
import { Directive, computed, inject, input } from '@angular/core';
import type { UserRole } from '@app/core/user/user-role';
import { USER_ROLE_I18N, userRolePluralI18n } from '@app/core/user/user-role-i18n';
import type { RecordPage } from '@app/ui/patterns/record/record-page';

interface ContactRoutes {
  readonly List: string;
  readonly View: (id: number | string) => string;
}

/** A page on which somebody is added to a landlord's address book, or changed once `page` has loaded them: its texts and links. */
@Directive()
export abstract class ContactAddBase<Contact extends { id: number | string }> {
  readonly page = input<RecordPage<Contact>>();

  protected abstract readonly role: UserRole.Tenant | UserRole.Owner | UserRole.Professional;
  protected abstract readonly routes: ContactRoutes;
  /** What is enough to begin. */
  protected readonly hint: string = $localize`A name is enough to begin. The rest can follow later.`;

  private readonly roleNames = inject(USER_ROLE_I18N);
  protected readonly listName = computed(() => userRolePluralI18n[this.role]);
  /**
   * The presence of `page` picks the branch, not the arrival of its record, so an edit page says
   * Edit while it still loads.
   */
  protected readonly texts = computed(() => {
    const role = this.roleNames[this.role];
    return this.page()
      ? { heading: $localize`Edit ${role}:role:`, done: $localize`${role}:role: has been updated` }
      : { heading: $localize`Add ${role}:role:`, hint: this.hint, done: $localize`${role}:role: has been created` };
  });
  /**
   * Undefined when adding, and also while the record of an edit page is absent.
   */
  protected readonly cancelLink = computed(() => {
    const contact = this.page()?.record();
    return contact && this.routes.View(contact.id);
  });
  protected readonly doneLink = ({ id }: { id: number | string }) => this.routes.View(id);
}
