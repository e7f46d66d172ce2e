import { guardHook } from '@app/core/guards/guard-hook';
import { MainCompanyGuard } from '@app/shell/guards/main-company.guard';
import { RouteUserRole } from '@app/shell/guards/route-user-role';
import { UserRoleGuard } from '@app/shell/guards/user-role.guard';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { LegalPermission } from '../shell/api/staff-permissions';

/** The library is the same for all organizations. */
export const libraryState = (name: string, url: string): NgHybridStateDeclaration => ({
  name,
  parent: 'app.root',
  url: `${url}/{section:agreement|notice}`,
  abstract: true,
  data: { userRole: new RouteUserRole(LegalPermission.rolesThat('view')) },
  onEnter: guardHook([UserRoleGuard]),
});

/** It is changed under the main brand alone. */
export const changing = { onEnter: guardHook([MainCompanyGuard]) };
