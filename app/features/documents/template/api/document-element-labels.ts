import { DocumentElementKey } from './document-element';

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
