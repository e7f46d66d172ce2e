export type EStatusColor = 'default' | 'primary' | 'progress' | 'warning' | 'danger' | 'inactive' | 'info' | 'master' | 'frozen';

/** How a status is shown. */
export interface EStatusOption {
  text: string;
  color: EStatusColor;
  /** A class of the icon font, such as "ri-time-fill". */
  icon?: string;
}

/** The badge map of a feature, named after it: `leaseEStatus`. */
export type EStatusOptions<Status extends PropertyKey = PropertyKey> = Partial<Record<Status, EStatusOption>>;
