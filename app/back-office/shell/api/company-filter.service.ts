import { Injectable, Injector, inject } from '@angular/core';
import { AppChannel, BroadcastChannelService } from '@app/core/broadcast/broadcast-channel.service';
import { PageLocationService } from '@app/core/http/page-location.service';
import { HomeRoute } from '@app/core/links/home-route';
import { SessionStorageService } from '@app/core/storage/session-storage.service';
import { Company } from '@frontend/global/company/company';
import { BehaviorSubject } from 'rxjs';

/** The organization on whose records staff work. Each tab has its own. */
@Injectable({ providedIn: 'root' })
export class CompanyFilterService {
  static readonly SSKey = 'ca_company_filter';

  private readonly storage = inject(SessionStorageService);
  private readonly injector = inject(Injector);
  private readonly channels = inject(BroadcastChannelService);
  private readonly page = inject(PageLocationService);
  private readonly company = new BehaviorSubject(window.company);

  readonly companyFilter$ = this.company.asObservable();

  get companyFilter(): Company {
    return this.company.value;
  }

  /** Every screen, store and cache starts again with it. */
  async setCompany(company: Company): Promise<void> {
    this.company.next(company);
    await this.storage.set(CompanyFilterService.SSKey, company.id);
    const { CounterService } = await import('@app/core/counters/counter.service');
    void this.injector.get(CounterService).loadCounters({ organization: company.id });
    this.channels.postMessage(AppChannel.Organization, { organization: company.id });
    this.page.assign(HomeRoute.Main);
  }

  /** Takes up the choice that the tab has kept. Only the main organization's page may look at others. */
  async initCompany(): Promise<void> {
    if (!window.company.isKS) return;
    const id = await this.storage.get<string>(CompanyFilterService.SSKey);
    if (id && Company.isValidCompany(id)) this.company.next(new Company(id, window.company.configObj));
  }
}
