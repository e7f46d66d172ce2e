/*
 * Builds the addresses of the owner's agreement pages, a single one at its terms.
 */
import { BaseRoute } from '@app/core/links/base-route';

export class OwnerAgreementRoute extends BaseRoute {
  static readonly Main = '/agreement';
  static readonly View = (id: number | string) => BaseRoute.buildURL(OwnerAgreementRoute.Main, id, 'terms');
}
