/*
 * Lets the landlord mark which tenants need renters insurance, and checks the answer before
 * saving. The truth lies in the `data` model; the `tenants` control is only a list of ids made
 * from it. An effect carries the data into the control, and a subscription carries the user's
 * choice back. `validateInsurance` is called from outside and may fill in missing insurance
 * details.
 */
import { ChangeDetectionStrategy, Component, computed, effect, inject, input, model } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { ExplanationMessageComponent } from '@app/ui/display/explanation-message/explanation-message.component';
import { LeaseInsuranceFaqUrlConfig } from '@app/ui/display/external-link/faq-url-config';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';
import { PicklineSelectComponent } from '@app/ui/forms/select/pickline-select.component';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { LeaseInsuranceActionService } from '../actions/insurance/lease-insurance-action.service';
import { LeaseInsuranceHelper } from '../actions/insurance/lease-insurance.helper';
import type { LandlordLease, LeaseInsuranceBody } from '../api/lease-write';

export type LeaseInsuranceData = Pick<LeaseInsuranceBody, 'insurance_details' | 'is_insurance_required' | 'residents'>;

/** What renters insurance is, and who of the tenants has to have one. Its content, such as a switch, stands beside the text. */
@Component({
  selector: 'lease-insurance-form',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ExplanationMessageComponent,
    LinkDirective,
    PicklineSelectComponent,
    ReactiveFormsModule,
    SupportSiteUrlDirective,
    ValidationFieldDirective,
  ],
  templateUrl: './lease-insurance-form.component.html',
  styleUrl: './lease-insurance-form.component.css',
})
export class LeaseInsuranceFormComponent<Data extends LeaseInsuranceData> {
  readonly lease = input.required<Pick<LandlordLease, 'residents'>>();
  /** A lease in a form, with more than these fields. */
  readonly data = model.required<Data>();

  private readonly leaseInsuranceActionService = inject(LeaseInsuranceActionService);

  protected readonly helpPage = LeaseInsuranceFaqUrlConfig.PURCHASE_INSURANCE;
  /**
   * Stands alone, outside any form group here, so its validity counts only where
   * `validateInsurance` looks at it.
   */
  protected readonly tenants = new FormControl<number[]>([], { nonNullable: true, validators: Validators.required });
  protected readonly options = computed(() =>
    this.lease().residents.map((tenant) => ({ key: tenant.user_client_id, value: tenant.name! })),
  );
  protected readonly isMobileHome = computed(() => LeaseInsuranceHelper.isMobileHome(this.data().insurance_details));
  /**
   * Until the data has residents of its own, those of the lease stand in.
   */
  private readonly residents = computed(() => this.data().residents ?? this.lease().residents);

  constructor() {
    // Runs again whenever the residents change, also after the subscription below has written
    // them.
    effect(() => {
      const required = this.residents().filter((tenant) => tenant.is_insurance_required);
      // Silent on purpose: with an event, the subscription would write new residents into `data`,
      // which would run this effect again without end.
      this.tenants.setValue(
        required.map((tenant) => Number(tenant.user_client_id)),
        { emitEvent: false },
      );
    });
    // Without an argument, `takeUntilDestroyed` needs an injection context, so this has to stay in
    // the constructor.
    this.tenants.valueChanges.pipe(takeUntilDestroyed()).subscribe((ids) => {
      // Each resident is copied with a new flag, not changed in place. With residents 5 and 8 and
      // a choice of 5 alone, 5 becomes true and 8 false.
      const residents = this.residents().map((tenant) => ({
        ...tenant,
        is_insurance_required: ids.includes(Number(tenant.user_client_id)),
      }));
      this.data.update((data) => ({ ...data, residents }));
    });
  }

  /** Whether the lease can be saved so. What the insurer still has to know is asked for. */
  async validateInsurance(): Promise<boolean> {
    const { is_insurance_required, insurance_details } = this.data();
    // Nothing to check when insurance isn't required, or when the home is already known to be a
    // mobile one.
    if (!is_insurance_required || this.isMobileHome()) return true;
    // Checked before the details, so nobody answers those questions only to be stopped by an empty
    // list.
    if (this.tenants.invalid) {
      this.tenants.triggerValidation();
      return false;
    }
    const details = await this.leaseInsuranceActionService.completeDetails({ insurance_details });
    // No details means the question wasn't completed, and `data` stays as it was.
    if (!details) return false;
    // Stored before the last check, because `isMobileHome` reads them from `data`. If they reveal
    // a mobile home, this call gives false, and the next one passes at the top.
    this.data.update((data) => ({ ...data, insurance_details: details }));
    // Whoever learns only now that mobile homes aren't insured reads it before going on.
    return !this.isMobileHome();
  }
}
