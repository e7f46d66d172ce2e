/*
 * Builds the form page of one address book role: the caller says how to load and read a contact,
 * and the links and texts follow from the role.
 */
import type { UserClientRole } from '@app/core/user/user-role';
import { userClientRoleI18n, userRolePluralI18n } from '@app/core/user/user-role-i18n';
import { type FormOptions, FormPage } from '@app/ui/patterns/form/form-page';
import { addressBookRoutes } from '../api/contact-route';

interface ContactFormOptions<Contact> extends Pick<FormOptions<Contact>, 'load' | 'read'> {
  /** What is enough to begin. */
  hint?: string;
}

/** A page on which somebody is added to a landlord's address book, or changed. */
export function contactFormPage<Contact>(
  role: Exclude<UserClientRole, UserClientRole.Client>,
  { hint = $localize`A name is enough to begin. The rest can follow later.`, ...options }: ContactFormOptions<Contact>,
): FormPage<Contact> {
  // The headings put this name after a verb and lower its case, while the done texts begin with it
  // and keep it as it is.
  const name = userClientRoleI18n[role];
  const { List, View } = addressBookRoutes[role];
  // `hint` was taken out of `options` by the parameter, so it reaches the texts for adding alone.
  return new FormPage({
    ...options,
    list: { name: userRolePluralI18n[role], link: List },
    link: ({ id }) => View(id),
    add: { heading: $localize`Add ${name.toLowerCase()}:role:`, hint, done: $localize`${name}:role: has been created` },
    edit: { heading: $localize`Edit ${name.toLowerCase()}:role:`, done: $localize`${name}:role: has been updated` },
  });
}
