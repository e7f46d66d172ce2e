import type { StoredFile } from '@app/core/model/stored-file';
import type { ProfessionalCategory } from '@app/features/professional-categories/api/professional-category';

declare module '@app/core/user/user' {
  interface UserAttributes {
    /** Of service pros: where they work. */
    zip_codes?: string[];
  }
}

/** What a service pro offers, and tells customers. */
export interface ProfessionalProfile {
  category?: ProfessionalCategory | null;
  subcategories?: number[] | null;
  /** The pro's own words for what has no name here. */
  other_text?: string | null;
  description?: string | null;
  firstName?: string;
  lastName?: string;
  company?: string | null;
  phone?: string | null;
  email?: string | null;
  address?: string | null;
  city?: string | null;
  state?: string | null;
  zip?: string | null;
  country?: string | null;
  show_short_address?: boolean;
  subdomain?: string | null;
  /** The cover photo of the public page. */
  avatar?: StoredFile | null;
  /** Where the pro takes jobs. They are texts: some begin with a zero. */
  zip_codes?: string[];
}
