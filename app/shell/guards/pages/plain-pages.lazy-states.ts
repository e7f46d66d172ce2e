/*
 * Declares placeholder states for each portal, with `PlainPageComponent` where a screen would be.
 * `page` fills in the parent and the component, and the states add their address, data and hooks.
 * A title in the data is needed wherever that component shows, since it prints it as heading and
 * breadcrumb, and would print "undefined" without one. What a guard reads stands in the data of
 * the same state, as `permission` does beside `PermissionGuard`.
 */
import { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import { FeatureFlagGuard } from '@app/core/flags/feature-flag.guard';
import { RouteFeatureFlag } from '@app/core/flags/route-feature-flag';
import { guardHook } from '@app/core/guards/guard-hook';
import { PermissionGuard } from '@app/core/permissions/guards/permission.guard';
import { RoutePermission } from '@app/core/permissions/guards/route-permission';
import { TicketPermissionGuard } from '@app/core/permissions/guards/ticket-permission.guard';
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { PortalStates } from '@app/core/portals/portal-states';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { ContentViewComponent } from '../../frame/content-view.component';
import { PlainPageComponent } from './plain-page.component';

/**
 * The spread comes last, so a state can replace both defaults: `gen2account_settings` keeps the
 * parent `app.root` but puts `ContentViewComponent` in place of the plain page. Its child
 * `security` does without this helper, as its parent follows from the dotted name and it fills the
 * view `content`.
 */
const page = (state: NgHybridStateDeclaration): NgHybridStateDeclaration =>
  ({ parent: 'app.root', component: PlainPageComponent, ...state }) as NgHybridStateDeclaration;

/** Each goes when the feature brings its own screens. */
export const states: PortalStates = {
  everyone: [
    page({ name: 'gen2account_settings', url: '/settings/account', abstract: true, component: ContentViewComponent }),
    {
      name: 'gen2account_settings.security',
      url: '/security',
      views: { content: { component: PlainPageComponent } },
      data: { title: $localize`Security` },
    },
  ],
  landlord: [
    page({
      name: 'transactions',
      url: '/transactions',
      data: { title: $localize`Transactions`, permission: new RoutePermission(PermissionSection.Accounting) },
      onEnter: guardHook([PermissionGuard]),
    }),
    page({
      name: 'leads',
      url: '/leads',
      data: {
        title: $localize`Leads`,
        featureFlag: new RouteFeatureFlag(FeatureFlagKey.Leads),
        permission: new RoutePermission(PermissionSection.Leads),
      },
      onEnter: guardHook([FeatureFlagGuard, PermissionGuard]),
    }),
  ],
  tenant: [page({ name: 'application', url: '/applications/:id/edit', data: { title: $localize`Application` } })],
  staff: [page({ name: 'tickets', url: '/ticket', data: { title: $localize`Ticket desk` }, onEnter: guardHook([TicketPermissionGuard]) })],
};
