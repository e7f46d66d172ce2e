/*
 * Small rules on a screening request, each a static function that the transform of its pipe points
 * at. Templates reach a rule through the pipe, while plain code such as list columns calls the
 * static function and gets the same answer.
 */
import { Pipe, type PipeTransform } from '@angular/core';
import { toDateTime } from '@app/ui/services/dates/date-time';
import { ScreeningPayer, type ScreeningRequest, ScreeningStatus, ScreeningStatusVirtual } from './screening-request';

/** The status of a request for its badge: nobody can read a report that has expired. */
@Pipe({ name: 'screeningStatusWithExpired' })
export class ScreeningStatusWithExpiredPipe implements PipeTransform {
  static getStatus({ status, expires_at }: Pick<ScreeningRequest, 'status' | 'expires_at'>): ScreeningStatus | ScreeningStatusVirtual {
    // Ready is the one status that can turn into Expired, and it needs a date. The end is
    // exclusive: at the very moment of expires_at the report counts as expired.
    const hasExpired = status === ScreeningStatus.Ready && !!expires_at && !toDateTime().isBefore(expires_at);
    return hasExpired ? ScreeningStatusVirtual.Expired : status;
  }

  /**
   * Works detached because getStatus doesn't use this.
   */
  readonly transform = ScreeningStatusWithExpiredPipe.getStatus;
}

@Pipe({ name: 'screeningIsTenantPaymentResponsible' })
export class ScreeningIsTenantPaymentResponsiblePipe implements PipeTransform {
  static isTenant(payer: ScreeningPayer | null | undefined): boolean {
    return payer === ScreeningPayer.Tenant;
  }

  readonly transform = ScreeningIsTenantPaymentResponsiblePipe.isTenant;
}

@Pipe({ name: 'screeningIsLandlordPaymentResponsible' })
export class ScreeningIsLandlordPaymentResponsiblePipe implements PipeTransform {
  static isLandlord(payer: ScreeningPayer | null | undefined): boolean {
    return payer === ScreeningPayer.Landlord;
  }

  readonly transform = ScreeningIsLandlordPaymentResponsiblePipe.isLandlord;
}
