import { BaseRoute } from '@app/core/links/base-route';

type Id = number | string;

export class RentalRoute extends BaseRoute {
  static readonly Main = '/rentals';
  static readonly View = (id: Id) => BaseRoute.buildURL(RentalRoute.Main, id, 'view');
  static readonly ViewCreditBureauWizard = (id: Id) => BaseRoute.buildURL(RentalRoute.View(id), 'rent_reporting');
  static readonly PaidService = (id: Id) => BaseRoute.buildURL(RentalRoute.Main, id, 'paid_service');
  static readonly Wizard = (id: Id, category: string) => BaseRoute.buildURL(RentalRoute.Main, id, 'wizard', category);
  static readonly InsurancePromo = (id: Id) => BaseRoute.buildURL(RentalRoute.Main, id, 'insurance/promo');
}

export class RentalAutopayRoute extends BaseRoute {
  static readonly Main = BaseRoute.buildURL(RentalRoute.Main, 'autopay');
  /** Of a recurring invoice. */
  static readonly Form = (id: Id) => BaseRoute.buildURL(RentalAutopayRoute.Main, id);
}

/** `tab` of the page of a rental. */
export enum RentalViewTab {
  Tenant = 'tenant',
  Transaction = 'transaction',
  Agreement = 'agreement',
  Insurance = 'insurance',
}
