/*
 * Builds the path to the agreement of one rental from its lease id.
 */
import { BaseRoute } from '@app/core/links/base-route';

export class AgreementRoute extends BaseRoute {
  static readonly Main = '/rentals';
  static readonly Sign = (leaseId: number | string) => BaseRoute.buildURL(AgreementRoute.Main, leaseId, 'agreement');
}
