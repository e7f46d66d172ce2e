/*
 * Lets a user choose a property and a unit, orders a rent report on them and has it paid. The
 * chosen property decides which units are on offer, and a lone unit is filled in at once. `order`
 * creates the report and gives its id, which `buy` takes to the checkout and, once paid, to the
 * success modal.
 */
import { ChangeDetectionStrategy, Component, computed, effect, inject, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { AppConfigService } from '@app/core/config/app-config.service';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { CheckoutService } from '@app/features/payments/api/checkout.service';
import { PaymentProduct } from '@app/features/payments/api/payment-product';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { routeParamSignal } from '@app/ui/forms/model/route-param-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { RecordShareComponent } from '@app/ui/patterns/record/record-share.component';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { Currency } from '@app/ui/services/currency/currency.options';
import { ImageUrlPipe } from '@app/ui/services/media/image-url.pipe';
import type { RentabilityHome } from '../api/rentability';
import { reportTypeI18n } from '../api/report-labels';
import { ReportRoute } from '../api/report-route';
import { ReportType } from '../api/report-type';
import { RentrangeSuccessModalService } from './rentrange-success-modal.service';
import { RentrangeApi } from './rentrange.api';

/** Sells a report on the rents around a home. */
@Component({
  selector: 'rentrange-purchase',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDirective, CurrencyFormatPipe, ImageUrlPipe, PicklineFormsModule, RecordShareComponent],
  templateUrl: './rentrange-purchase.component.html',
  styleUrls: ['../shared/report-intro.css', './rentrange-purchase.component.css'],
})
export class RentrangePurchaseComponent {
  private readonly checkoutService = inject(CheckoutService);
  private readonly rentrangeApi = inject(RentrangeApi);
  private readonly rentrangeSuccessModalService = inject(RentrangeSuccessModalService);

  protected readonly title = reportTypeI18n[ReportType.PropertyMarket];
  protected readonly currency = Currency.USA;
  protected readonly price = inject(AppConfigService).rentRangePrice;
  /**
   * The record is the whole list of homes here, and it is missing until that has loaded.
   */
  protected readonly homes = new RecordPage<RentabilityHome[]>({ param: null, load: () => this.rentrangeApi.getHomes() });
  /**
   * Both start as `null` and are required, so the form is invalid until a property and a unit are
   * chosen.
   */
  protected readonly form = new FormGroup({
    property_id: new FormControl<number | null>(null, Validators.required),
    unit_id: new FormControl<number | null>(null, Validators.required),
  });
  /**
   * Subscribes right here, ahead of the subscription in the constructor. That order matters, as
   * the latter reads `units` and needs the new property in it. Before the first change the value
   * is `undefined`, which matches no home.
   */
  private readonly propertyId = toSignal(this.form.controls.property_id.valueChanges);
  /**
   * Empty while the homes load, while no property is chosen, and for a key that isn't among them.
   */
  protected readonly units = computed(() => this.homes.record()?.find(({ key }) => key === this.propertyId())?.units ?? []);
  protected readonly cards = [
    {
      title: $localize`Know the market`,
      description: $localize`See which rents are paid for homes of the same kind and size.`,
      imageUrl: 'illustration/house.svg',
    },
    {
      title: $localize`Set the right rent`,
      description: $localize`Compare your own rent with the low, the usual and the high ones.`,
      imageUrl: 'illustration/purse.svg',
    },
    {
      title: $localize`Keep it with the home`,
      description: $localize`The report is a PDF, which stays where you look for it.`,
      imageUrl: 'illustration/money-document.svg',
    },
  ];

  constructor() {
    const breadcrumbService = inject(BreadcrumbService);
    breadcrumbService.addLinkCrumb($localize`Reports`, ReportRoute.List);
    breadcrumbService.addLinkCrumb(this.title);
    // The only unit of a house needs no choice.
    this.form.controls.property_id.valueChanges.subscribe(() => {
      // `units` already goes by the new property at this point, because `propertyId` has heard of
      // the change first.
      const [only, ...others] = this.units();
      // One unit is taken at once. With none or several the field goes back to `null`, so a unit
      // of the property chosen before can't be left in the form.
      this.form.controls.unit_id.setValue(only && !others.length ? only.key : null);
    });
    const asked = routeParamSignal<number | undefined>('property_id');
    // Needs both the homes and the parameter, whichever comes last, and so runs again when either
    // changes. An unknown property leaves the form alone.
    effect(() => {
      const home = this.homes.record()?.find(({ key }) => key === asked());
      // Setting the value runs the subscription above at once, and that reads `units`. Without
      // `untracked` the effect would depend on the chosen property too, and would put the asked
      // one back whenever the user picks another.
      if (home) untracked(() => this.form.controls.property_id.setValue(home.key));
    });
  }

  /**
   * An arrow function, which keeps its `this` when it is passed on as a value.
   */
  protected readonly order = () => {
    const { property_id, unit_id } = this.form.getRawValue();
    // The `!` checks nothing at run time, so this counts on a valid form.
    return this.rentrangeApi.order({ property_id: property_id!, unit_id: unit_id! });
  };

  protected async buy({ id }: { id: number }): Promise<void> {
    // Pays for the report that was ordered, by its id. The checkout's own success step is left
    // out, as the modal below tells the same.
    const isPaid = await this.checkoutService.checkoutProduct(
      { product: { key: PaymentProduct.Rentrange, item_id: id } },
      { skipSuccessStep: true },
    );
    if (isPaid) await this.rentrangeSuccessModalService.openSuccessModal(id);
  }
}
