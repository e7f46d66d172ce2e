import { guardHook } from '@app/core/guards/guard-hook';
import type { Feature } from '@app/core/portals/feature';
import { UserRole } from '@app/core/user/user-role';
import { RouteUserRole } from '@app/shell/guards/route-user-role';
import { UserRoleGuard } from '@app/shell/guards/user-role.guard';

export const feature: Feature = {
  states: {
    everyone: [{ name: 'gen2account_settings', parent: 'app.root', url: '/settings/account', abstract: true }],
    landlord: [
      { name: 'settings', parent: 'app.root', url: '/settings', abstract: true },
      {
        name: 'settings.list',
        url: '',
        data: { userRole: new RouteUserRole(UserRole.Landlord) },
        onEnter: guardHook([UserRoleGuard]),
        loadComponent: () => import('./list/settings-list.component').then((file) => file.SettingsListComponent),
      },
    ],
  },
};
