/*
 * Registers the page with a tenant's bank accounts under the application's root state. Its guard
 * runs on entering the state, and the state's data names Stripe Connect as the payment gateway
 * concerned.
 */
import { guardHook } from '@app/core/guards/guard-hook';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { PaymentGateway } from '../api/payment-gateway';
import { RouteUserPaymentsAllowed } from '../api/route-user-payments-allowed';
import { StripeConnectAccountRoute } from '../api/stripe-connect-account-route';
import { UserPaymentsAllowedGuard } from '../api/user-payments-allowed.guard';
import { PageSettings } from '@app/shell/frame/page-settings';

/** Tenants have bank accounts from which they pay, and nobody pays them. */
export const states: NgHybridStateDeclaration[] = [
  {
    name: 'stripe_connect_customer_bank',
    parent: 'app.root',
    url: StripeConnectAccountRoute.Bank,
    // The dynamic import keeps the component out of the initial bundle; it is fetched when the
    // state is first needed.
    loadComponent: () => import('./stripe-connect-customer-bank.component').then((file) => file.StripeConnectCustomerBankComponent),
    data: {
      pageSettings: new PageSettings({ isIgnoreContainerOnMobile: false }),
      gateway: new RouteUserPaymentsAllowed(PaymentGateway.StripeConnect),
    },
    onEnter: guardHook([UserPaymentsAllowedGuard]),
  },
];
