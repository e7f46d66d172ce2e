/*
 * Holds the staff's address for verifications, and builds the one of a single user by adding the
 * id.
 */
import { BaseRoute } from '@app/core/links/base-route';

/** Where staff judge who people are. */
export class VerificationReviewRoute extends BaseRoute {
  static readonly Main = '/security/verifications';
  static readonly List = VerificationReviewRoute.Main;
  static readonly View = (id: number | string) => BaseRoute.buildURL(VerificationReviewRoute.Main, id);
}
