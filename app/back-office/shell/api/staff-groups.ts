import { StaffGroup } from '@app/core/portals/navigation';

/** The headers of the staff's sidebar. Features fill them; an empty one is left out. */
export const staffGroups = [
  { key: StaffGroup.Metrics, icon: 'ri-line-chart-line', label: $localize`Metrics` },
  { key: StaffGroup.Partners, icon: 'ri-shake-hands-line', label: $localize`Partners` },
  { key: StaffGroup.Growth, icon: 'ri-megaphone-line', label: $localize`Campaigns` },
  { key: StaffGroup.Features, icon: 'ri-function-line', label: $localize`Features` },
  { key: StaffGroup.Users, icon: 'ri-group-line', label: $localize`Users` },
  { key: StaffGroup.Security, icon: 'ri-shield-check-line', label: $localize`Security` },
  { key: StaffGroup.Support, icon: 'ri-customer-service-2-line', label: $localize`Support` },
  { key: StaffGroup.Content, icon: 'ri-article-line', label: $localize`Content` },
  { key: StaffGroup.Notifications, icon: 'ri-notification-2-line', label: $localize`Notifications` },
  { key: StaffGroup.System, icon: 'ri-settings-4-line', label: $localize`System` },
  { key: StaffGroup.Guideline, icon: 'ri-palette-line', label: $localize`Guideline` },
  { key: StaffGroup.Documents, icon: 'ri-file-list-3-line', label: $localize`Documents` },
];
