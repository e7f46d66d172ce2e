/*
 * Declares the router states of the wizard. An abstract root carries the permission, the gateway
 * and the guards, and its children inherit that data. The bare address shows the choice of
 * scenario; '/individual' and '/business' lead to one and the same component, told apart by the
 * business_type that their abstract parents hold.
 */
import { guardHook } from '@app/core/guards/guard-hook';
import { PermissionGuard } from '@app/core/permissions/guards/permission.guard';
import { RoutePermission } from '@app/core/permissions/guards/route-permission';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { PageSettings } from '@app/shell/frame/page-settings';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { PaymentGateway } from '../api/payment-gateway';
import { RouteUserPaymentsAllowed } from '../api/route-user-payments-allowed';
import { PaymentAccountBusinessType } from '../api/stripe-connect-account';
import { StripeConnectWizardRoute } from '../api/stripe-connect-wizard-route';
import { UserPaymentsAllowedGuard } from '../api/user-payments-allowed.guard';
import { StripeConnectWizardIdentityGuard } from './stripe-connect-wizard-identity.guard';

/**
 * For 'business' this gives an abstract state at '/business' and its child 'business.add', which
 * adds only the query. accountId is dynamic, so writing it into the address does not enter the
 * state again, and the forms filled so far survive.
 */
const wizard = (kind: string, business_type: PaymentAccountBusinessType): NgHybridStateDeclaration[] => [
  { name: `gen2stripe_connect_wizard.${kind}`, url: `/${kind}`, abstract: true, params: { business_type } },
  {
    name: `gen2stripe_connect_wizard.${kind}.add`,
    url: '?accountId',
    params: { accountId: { dynamic: true } },
    loadComponent: () => import('./stripe-connect-wizard.component').then((file) => file.StripeConnectWizardComponent),
    data: { pageSettings: new PageSettings({ isBreadCrumbs: false }) },
  },
];

/**
 * onEnter belongs to the root, so it runs on the way into the wizard and not on moves between its
 * children.
 */
export const states: NgHybridStateDeclaration[] = [
  {
    name: 'gen2stripe_connect_wizard',
    parent: 'app.root',
    url: StripeConnectWizardRoute.Main,
    abstract: true,
    data: {
      permission: new RoutePermission(PermissionSection.Payments, PermissionAction.Edit),
      gateway: new RouteUserPaymentsAllowed(PaymentGateway.StripeConnect),
    },
    onEnter: guardHook([PermissionGuard, UserPaymentsAllowedGuard, StripeConnectWizardIdentityGuard]),
  },
  {
    name: 'gen2stripe_connect_wizard.scenario',
    url: '',
    loadComponent: () => import('./stripe-connect-wizard-scenario.component').then((file) => file.StripeConnectWizardScenarioComponent),
  },
  ...wizard('individual', PaymentAccountBusinessType.Individual),
  ...wizard('business', PaymentAccountBusinessType.Company),
];
