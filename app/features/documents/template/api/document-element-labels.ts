/*
 * Names the fields people fill in, once for the user interface and once as printed text.
 */
import { DocumentElementKey } from './document-element';

/**
 * The full `Record` makes the compiler demand a label for each new key; `documentLabelI18n` is
 * partial, so a lookup there can give undefined.
 */
export const documentElementI18n: Record<DocumentElementKey, string> = {
  [DocumentElementKey.Signature]: $localize`Signature`,
  [DocumentElementKey.Initials]: $localize`Initials`,
  [DocumentElementKey.TextBox]: $localize`Text box`,
  [DocumentElementKey.DateSigned]: $localize`Date signed`,
  [DocumentElementKey.Checkbox]: $localize`Checkbox`,
  [DocumentElementKey.UserName]: $localize`Name`,
  [DocumentElementKey.UserEmail]: $localize`Email`,
  [DocumentElementKey.UserLabel]: $localize`Name label`,
  [DocumentElementKey.DateLabel]: $localize`Date label`,
};

/** What those that nobody fills in say on paper. */
export const documentLabelI18n: Partial<Record<string, string>> = {
  [DocumentElementKey.UserLabel]: $localize`Name:`,
  [DocumentElementKey.DateLabel]: $localize`Date:`,
};
