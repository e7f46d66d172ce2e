import { ProvettaStatus } from './provetta-status';

export class ProvettaStatusHelper {
  static readonly isVerified = (status: ProvettaStatus | undefined) => status === ProvettaStatus.Verified;
}
