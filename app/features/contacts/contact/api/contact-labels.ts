/*
 * Names the states of a contact; All is excluded by type.
 */
import { ContactType } from './contact-type';

export const contactTypeI18n: Record<Exclude<ContactType, ContactType.All>, string> = {
  [ContactType.Active]: $localize`Active`,
  [ContactType.Archived]: $localize`Archived`,
};
