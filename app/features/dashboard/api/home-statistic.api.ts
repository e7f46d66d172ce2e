/*
 * Fetches the figures for the cards of the landlord's home and saves which cards are shown. The
 * reads share one private helper, which adds the context for background requests, and they return
 * observables. The write goes without that context and returns a promise.
 */
import type { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { inBackground } from '@app/core/http/request-context';
import type { ChartAnswer } from '@app/ui/display/chart/chart-data';
import type { DateRange } from '@app/ui/forms/dates/date-range.helper';
import { type Observable, firstValueFrom } from 'rxjs';
import type { Listing } from '@app/features/listings/api/listing';
import type { HomeStatisticWidgetSetting } from './home-statistic-widget';

export interface ExpiringLease {
  id: number;
  name: string;
  address: string;
  /**
   * Null when there is no tenant to refer to, so check it before building a link.
   */
  tenant_id: number | null;
  unit_id: number;
  rent_to: string;
  days: number;
  /** Of the home, as far as the user may see it. */
  listing: Pick<Listing, 'id' | 'status' | 'contact_name'> | null;
}

export interface OverdueInvoice {
  id: number;
  account: string;
  place: string;
  days: number;
  amount: number;
  paid: number;
  balance: number;
  currency: string;
}

export interface ViewedUnit {
  id: number;
  name: string;
  is_rented: boolean;
  property: { id: number; name: string; type: number; fullAddress: string; avatar: object | null };
}

/**
 * Each level may be absent, so a reader needs a fallback for a missing group as well as for a
 * missing sum.
 */
export interface AccountingFigures {
  income?: { paid?: number; overdue?: number };
  expense?: { paid?: number };
}

/**
 * Without a date no range is sent, and the period is left to the server.
 */
interface Period {
  date?: DateRange;
}

const STATISTICS = '/landlord/statistics';

/** The figures of the landlord's home. A card says itself that it couldn't be loaded. */
@Injectable({ providedIn: 'root' })
export class HomeStatisticApi {
  private readonly apiService = inject(ApiService);

  readonly getFinancials = (params: Period) => this.get<ChartAnswer>(`${STATISTICS}/financials`, params);
  readonly getAccounting = (params: Period) => this.get<AccountingFigures>(`${STATISTICS}/accounting`, params);
  readonly getRentOutstanding = () => this.get<ChartAnswer>(`${STATISTICS}/rent_outstanding`);
  readonly getDepositsHeld = () => this.get<Record<string, { sum?: number }>>(`${STATISTICS}/deposits_held`);
  readonly getUnits = () => this.get<Record<string, number>>(`${STATISTICS}/units`);
  readonly getLeasesFunnel = () => this.get<Record<string, number>>(`${STATISTICS}/leases_funnel`);
  readonly getOnlinePayments = () => this.get<Record<string, number>>('/payments/stripe_connect/statistics');
  readonly getExpiringLeases = () => this.get<ExpiringLease[]>(`${STATISTICS}/expiring_leases`);
  readonly getTopOverdue = () => this.get<OverdueInvoice[]>(`${STATISTICS}/top_overdue`);
  /**
   * Asks for ten units at most.
   */
  readonly getViewedUnits = () => this.get<ViewedUnit[]>('/units/recently_viewed', { take: 10 });

  /**
   * Takes the whole list rather than a single change, and its order is part of what is saved.
   * Callers should go on with the list in the answer.
   */
  updateSettings(settings: HomeStatisticWidgetSetting[]): Promise<HomeStatisticWidgetSetting[]> {
    return firstValueFrom(this.apiService.put<HomeStatisticWidgetSetting[]>('/widgets/settings', settings));
  }

  /**
   * The default context is made anew for each call, because default values are evaluated when the
   * method runs. A caller that passes its own context replaces the background one entirely.
   */
  private get<Answer>(path: string, params: object = {}, context: HttpContext = inBackground()): Observable<Answer> {
    return this.apiService.get<Answer>(path, { params, context });
  }
}
