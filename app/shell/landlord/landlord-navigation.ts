/*
 * Describes the landlord's navigation as plain data: Dashboard and Reports as single links, and
 * between them seven groups of pages. Nothing is decided here. An entry only states its
 * conditions, such as the permission section, a feature flag or a list of countries, along with
 * the counter or the tour step that belongs to it. Reconciliation, for one, names the section
 * Accounting, a flag and two countries. The labels are translated when the module is loaded.
 */
import { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import { CounterType } from '@app/core/counters/counter-type';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { Country } from '@app/features/payments/api/country';
import type { NavigationEntry, NavigationLink } from '../sidebar/navigation.service';
import { ProductTourKey } from '../tours/product-tour';

/**
 * Keys of the groups. They are strings, so adding or reordering members doesn't change the value
 * of another, as it could with numbers.
 */
export enum NavigationMainGroup {
  /**
   * Its five pages share the one section Properties.
   */
  Portfolio = 'portfolio',
  Contacts = 'contacts',
  /**
   * Mixes three sections: Listings, Leads, and Applications, which also covers Screening.
   */
  Leasing = 'leasing',
  Accounting = 'accounting',
  /**
   * Its pages ask for the section Workorders, so the key of a group can't be taken for the name of
   * a permission.
   */
  Maintenance = 'maintenance',
  Calendar = 'calendar',
  Documents = 'documents',
}

/** Several pages under one header. */
export interface NavigationGroup {
  /**
   * Identifies the group whatever the language, which the translated label can't do.
   */
  key: NavigationMainGroup;
  /**
   * Not unique among all labels: the group Calendar holds a page of the same name, and "Recurring"
   * stands in two groups with different routes.
   */
  label: string;
  /**
   * Belongs to the header alone; the entries within the groups below have no icons.
   */
  icon: string;
  /**
   * Conditions stand on the entries and not on the group, because one group can need several
   * rights: in Documents, Forms asks for Templates and Files for FileManager.
   */
  entries: NavigationEntry[];
}

/**
 * These short names are permission sections. Accounting, Calendar and Contacts are also members of
 * NavigationMainGroup, which is therefore always written out below: NavigationMainGroup.Accounting
 * is a header, Accounting alone is a right.
 */
const { Accounting, Applications, Calendar, Contacts, FileManager, Leads, Listings, Properties, Reports, Templates, Workorders } =
  PermissionSection;

/** All that the landlord's application will ever lead to: what isn't there yet, or not for the user, is left out. */
export const landlordNavigation: (NavigationGroup | NavigationLink)[] = [
  { label: $localize`Dashboard`, icon: 'ri-layout-masonry-line', route: '/' },
  {
    key: NavigationMainGroup.Portfolio,
    label: $localize`Portfolio`,
    icon: 'ri-building-line',
    entries: [
      { label: $localize`Properties`, route: '/property', section: Properties },
      { label: $localize`Units`, route: '/units', section: Properties },
      { label: $localize`Equipment`, route: '/equipment', section: Properties },
      { label: $localize`Keys`, route: '/keys', section: Properties },
      { label: $localize`Inspections`, route: '/inspection', section: Properties },
    ],
  },
  {
    key: NavigationMainGroup.Contacts,
    label: $localize`Contacts`,
    icon: 'ri-contacts-book-2-line',
    entries: [
      { label: $localize`Tenants`, route: '/users/tenants', section: Contacts },
      { label: $localize`Owners`, route: '/users/owners', section: Contacts, tour: ProductTourKey.Owners },
      { label: $localize`Service Pros`, route: '/users/professionals', section: Contacts },
    ],
  },
  {
    key: NavigationMainGroup.Leasing,
    label: $localize`Leasing`,
    icon: 'ri-key-2-line',
    entries: [
      { label: $localize`Listings`, route: '/listings', section: Listings },
      {
        label: $localize`Premium leads`,
        route: '/premium_leads',
        section: Leads,
        flag: FeatureFlagKey.ListingMatch,
        counter: CounterType.ListingMatches,
      },
      { label: $localize`Leads`, route: '/leads', section: Leads, flag: FeatureFlagKey.Leads, counter: CounterType.LeadsUnread },
      { label: $localize`Applications`, route: '/applications', section: Applications },
      { label: $localize`Screening`, route: '/screening', section: Applications },
    ],
  },
  {
    key: NavigationMainGroup.Accounting,
    label: $localize`Accounting`,
    icon: 'ri-wallet-3-line',
    entries: [
      { label: $localize`Transactions`, route: '/transactions', section: Accounting },
      { label: $localize`Recurring`, route: '/recurring', section: Accounting },
      { label: $localize`Balances`, route: '/balances', section: Accounting },
      { label: $localize`Payments`, route: '/payments', section: Accounting },
      {
        label: $localize`Reconciliation`,
        route: '/reconciliation',
        section: Accounting,
        flag: FeatureFlagKey.Reconciliation,
        countries: [Country.USA, Country.VirginIslandsUSA],
      },
      { label: $localize`Management tools`, route: '/management_tools', section: Accounting, tour: ProductTourKey.ManagementTools },
    ],
  },
  {
    key: NavigationMainGroup.Maintenance,
    label: $localize`Maintenance`,
    icon: 'ri-tools-line',
    entries: [
      { label: $localize`Requests`, route: '/maintenance', section: Workorders },
      { label: $localize`Board`, route: '/maintenance_board', section: Workorders, flag: FeatureFlagKey.RequestBoard },
      { label: $localize`Recurring`, route: '/maintenance_recurring', section: Workorders },
    ],
  },
  {
    key: NavigationMainGroup.Calendar,
    label: $localize`Calendar`,
    icon: 'ri-calendar-line',
    entries: [
      { label: $localize`Calendar`, route: '/calendar', section: Calendar },
      { label: $localize`Tasks`, route: '/todo', section: Calendar },
    ],
  },
  {
    key: NavigationMainGroup.Documents,
    label: $localize`Documents`,
    icon: 'ri-file-text-line',
    entries: [
      { label: $localize`Forms`, route: '/documents/system', section: Templates, tour: ProductTourKey.Forms },
      { label: $localize`Files`, route: '/file_manager', section: FileManager },
    ],
  },
  { label: $localize`Reports`, icon: 'ri-pie-chart-line', route: '/reports', section: Reports },
];
