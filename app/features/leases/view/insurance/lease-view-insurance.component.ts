import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { safeAddress } from '@app/core/http/safe-address';
import type { ContactInsurance } from '@app/features/insurance/api/contact-insurance';
import { ContactInsuranceApi } from '@app/features/insurance/api/contact-insurance.api';
import { UnitType } from '@app/features/properties/api/unit-terms';
import { ExplanationBannerModule } from '@app/ui/display/banners/explanation-banner.module';
import { FilesComponent } from '@app/ui/files/list/files.component';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { RecordShareComponent } from '@app/ui/patterns/record/record-share.component';
import { type Fact, FactsComponent } from '@app/ui/patterns/view/facts.component';
import { Currency } from '@app/ui/services/currency/currency.options';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { routeParamSignal } from '@app/ui/forms/model/route-param-signal';
import { LeaseInsuranceHelper } from '../../actions/insurance/lease-insurance.helper';
import type { Lease } from '../../api/lease';
import { LeasePanelComponent } from '../../shared/view/lease-panel.component';

const SHOWN = 20;

/** The policies of a tenant, for one lease. */
@Component({
  selector: 'lease-view-insurance',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ExplanationBannerModule, FactsComponent, FilesComponent, LeasePanelComponent, RecordShareComponent],
  template: `
    <div class="view-sections">
      @if (!isAllowed()) {
        <explanation-banner data-test="mobile-home" type="warning">
          <explanation-banner-description i18n>
            We are sorry, but Assurant is currently unable to provide Renters Insurance to tenants that occupy mobile / manufactured homes.
            We are sorry for the inconvenience.
          </explanation-banner-description>
        </explanation-banner>
      } @else if (page.record()) {
        <lease-panel
          empty="No insurances added"
          heading="Renters insurance"
          i18n-empty
          i18n-heading
          icon="ri-shield-flash-line"
          [count]="cards().length"
        >
          @for (card of cards(); track card.id) {
            <section data-test="Insurance">
              <h3>{{ card.title }}</h3>
              <facts [facts]="card.facts" />
              @if (card.files.length) {
                <files [files]="card.files" />
              }
            </section>
          }
        </lease-panel>
      } @else {
        <record-share [page]="page" />
      }
    </div>
  `,
  styleUrl: '../../shared/view/lease-cards.css',
})
export class LeaseViewInsuranceComponent {
  readonly lease = input.required<Lease>();

  private readonly currencyService = inject(CurrencyService);
  private readonly dateFormatService = inject(DateFormatService);
  private readonly leaseInsuranceApi = inject(ContactInsuranceApi);
  private readonly leaseId = routeParamSignal<string>('lease_id');

  protected readonly page = new RecordPage({
    load: (tenant) => this.leaseInsuranceApi.getItems({ contact_id: Number(tenant), lease_id: Number(this.leaseId()) }, { take: SHOWN }),
  });
  protected readonly isAllowed = computed(() => {
    const { unit, insurance_details } = this.lease();
    return unit?.type !== UnitType.MobileHome && !LeaseInsuranceHelper.isMobileHome(insurance_details);
  });
  protected readonly cards = computed(() =>
    (this.page.record()?.list ?? []).map((policy) => ({
      id: policy.id,
      title: policy.company_name ?? $localize`Renters insurance`,
      facts: this.getFacts(policy),
      files: policy.files,
    })),
  );

  private getFacts({ policy_number, effective_date, expiration_date, company_website, details, meta }: ContactInsurance): Fact[] {
    const day = (date: string | null) => date && this.dateFormatService.format(date, 'date');
    // The insurer works in the USA alone.
    const money = (amount?: number) => (amount === undefined ? null : this.currencyService.getAmount(amount, Currency.USA));
    const { assurant } = meta;
    return [
      { label: $localize`Policy number`, value: policy_number },
      { label: $localize`Effective date`, value: day(effective_date) },
      { label: $localize`Expiration date`, value: day(expiration_date) },
      { label: $localize`Website`, value: company_website, href: safeAddress(company_website), isShown: !!company_website },
      { label: $localize`Details`, value: details, isShown: !!details },
      { label: $localize`Personal property`, value: money(assurant?.coverage_personal_property), isShown: !!assurant, isStrong: true },
      { label: $localize`Liability`, value: money(assurant?.coverage_liability), isShown: !!assurant, isStrong: true },
      { label: $localize`Deductible`, value: money(assurant?.deductible), isShown: !!assurant, isStrong: true },
    ];
  }
}
