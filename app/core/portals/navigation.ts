import type { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import type { Country } from '@app/core/model/country';
import type { PaymentGateway } from '@app/features/payments/api/payment-gateway';
import type { CounterType, Counters } from '../counters/counter-type';
import type { AdminSectionAccess } from '../permissions/admin-section-access';
import type { PermissionAction } from '../permissions/permission-action';
import type { PermissionSection } from '../permissions/permission-section';
import type { User } from '../user/user';
import type { UserRole } from '../user/user-role';

/** The groups of the landlord's sidebar. */
export enum NavigationMainGroup {
  Portfolio = 'portfolio',
  Contacts = 'contacts',
  Leasing = 'leasing',
  Accounting = 'accounting',
  Maintenance = 'maintenance',
  Calendar = 'calendar',
  Documents = 'documents',
}

/** The groups of the back office, in the order of its sidebar. */
export enum StaffGroup {
  Metrics = 'metrics',
  Partners = 'partners',
  Growth = 'growth',
  Features = 'features',
  Users = 'users',
  Security = 'security',
  Support = 'support',
  Content = 'content',
  Notifications = 'notifications',
  System = 'system',
  Guideline = 'guideline',
  Documents = 'documents',
}

/** Where an entry leads, and who may go there. */
export interface NavigationTarget {
  route: string;
  /** Addresses elsewhere that belong to the same page, such as that of its wizard. */
  otherRoute?: string | readonly string[];
  section?: PermissionSection;
  /** What the page asks of a user's rights in the section: to view it, unless told otherwise. */
  action?: PermissionAction;
  flag?: FeatureFlagKey;
  /** Some services exist for accounts in these countries alone. */
  countries?: Country[];
  /** Shown only to accounts that may be paid by this provider. */
  gateway?: PaymentGateway;
  /** Only for whoever manages the homes of others. */
  isForPM?: true;
  /** Who may go there, where not all of a portal may, as the landlord's team. */
  role?: UserRole | UserRole[];
  /** In the back office, which staff may see it. The address is closed to all others, and routes of the host name the same class. */
  access?: Pick<typeof AdminSectionAccess, 'view' | 'manage'>;
  /** Only while staff work on the product's own organization. */
  isMainOnly?: true;
}

interface LabelledTarget extends NavigationTarget {
  label: string;
  /** What the page shows first. */
  queryParams?: Record<string, string | number>;
  /** Among its neighbours: the lowest comes first. */
  place: number;
  /** The figure at its side. Several are added up. */
  counter?: CounterType | readonly CounterType[];
  test?: string;
}

/** Stands in the sidebar unless it is told where else: there on phones alone, in the menu "Create new", or on plain home pages. */
export interface NavigationLink extends LabelledTarget {
  icon: string;
  group?: 'sidebar' | 'phone' | 'create-new' | 'home';
}

export interface GroupedEntry extends LabelledTarget {
  group: NavigationMainGroup;
}

export interface StaffEntry extends LabelledTarget {
  group: StaffGroup;
}

export type NavigationEntry = NavigationLink | GroupedEntry | StaffEntry;

/** What the badge of some entries says. */
export const countOf = (entries: readonly NavigationEntry[], counters: Counters): number =>
  entries.flatMap(({ counter }) => counter ?? []).reduce((sum, key) => sum + (counters[key] ?? 0), 0);

/** A subject of the page "/settings". Its title leads to the first of its pages that the user may open; without one it is left out. */
export interface SettingsItem {
  /** Among its neighbours: the lowest comes first. */
  place: number;
  icon: string;
  title: string;
  description: string;
  test: string;
  links: SettingsLink[];
}

/** Both questions are about the account owner. */
export interface SettingsLink extends NavigationTarget {
  label: string;
  test: string;
  /** Left out for all others. */
  isFor?: (owner: User) => boolean;
  /** Whether it only stands there, and leads on once something else is done. */
  isDisabled?: (owner: User) => boolean;
}
