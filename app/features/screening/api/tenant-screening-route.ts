import { BaseRoute } from '@app/core/links/base-route';
import { type ScreeningRequest, ScreeningStatus } from './screening-request';
import { ScreeningRoute } from './screening-route';

type Id = number | string;
type WaitingRequest = Pick<ScreeningRequest, 'id' | 'application_id' | 'is_awaiting_renter_identity_verification'>;

export class TenantScreeningRoute extends ScreeningRoute {
  static readonly Wizard = (id: Id) => BaseRoute.buildURL(ScreeningRoute.Main, id, 'wizard');
  static readonly Verification = (id: Id, applicationId: Id) =>
    BaseRoute.buildURL(ScreeningRoute.Main, id, `verification?application_id=${applicationId}`);
  /** Questions of the bureau when they are due, else the renter's part of the request. */
  static readonly Next = ({ id, application_id, is_awaiting_renter_identity_verification: isAsked }: WaitingRequest) =>
    isAsked ? TenantScreeningRoute.Verification(id, application_id) : TenantScreeningRoute.Wizard(id);
  /** Of those of an application, the one that can't go on without the renter. */
  static readonly Waiting = (requests: readonly (WaitingRequest & Pick<ScreeningRequest, 'status'>)[]) => {
    const asked = requests.find(({ status }) => [ScreeningStatus.RequestedTenant, ScreeningStatus.WaitingSubmit].includes(status));
    return asked && TenantScreeningRoute.Next(asked);
  };
}
