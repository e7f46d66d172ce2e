/*
 * Lets somebody choose where a listing is published, and shows what that costs and until when it
 * runs. The choice lives twice: as a list of options in a control of this form, and as sites in
 * the syndication control of the parent form, which is the one that gets saved. ngOnInit fills the
 * options from the sites and then keeps both in step, in either direction. What the template tells
 * about payment is computed from the sites, so it follows each choice at once.
 */
import { ChangeDetectionStrategy, Component, DestroyRef, type OnInit, computed, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl } from '@angular/forms';
import { AppConfigService } from '@app/core/config/app-config.service';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { UserService } from '@app/core/user/user.service';
import { UnitTypeLabels } from '@app/features/properties/api/unit-labels';
import { NavigationService } from '@app/shell/sidebar/navigation.service';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { ExplanationBannerModule } from '@app/ui/display/banners/explanation-banner.module';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { ControlRadioPointComponent } from '@app/ui/forms/choices/control-radio-point.component';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import { toDateTime } from '@app/ui/services/dates/date-time';
import { CompanyId } from '@frontend/global/company/company';
import { ListingSyndicationHelper, ListingSyndicationOption, isSyndicated, toOptions, toSites } from '../api/listing-syndication';
import { ListingStatusHelper, type ListingSyndication } from '../api/listing-terms';
import { ListingForm } from '../forms/listing-form';
import { ListingSyndicationLogoComponent, SyndicationLogo } from './listing-syndication-logo.component';
import { ListingSyndicationService } from './listing-syndication.service';

const { Apartments, Dwelio, Keystead, Realtor, Zillow } = SyndicationLogo;

/** As long as a home stays on the market. */
const DAYS = 30;

/** Where a home is shown, and what that costs. */
@Component({
  selector: 'listing-syndication-form',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BadgeComponent,
    ControlRadioPointComponent,
    CurrencyFormatPipe,
    DateFormatPipe,
    ExplanationBannerModule,
    LinkDirective,
    ListingSyndicationLogoComponent,
    PicklineFormsModule,
    RouterLinkDirective,
  ],
  templateUrl: './listing-syndication-form.component.html',
  styleUrl: './listing-syndication-form.component.css',
})
export class ListingSyndicationFormComponent extends ListingForm implements OnInit {
  protected readonly Option = ListingSyndicationOption;
  protected readonly options = new FormControl<ListingSyndicationOption[]>([], { nonNullable: true });
  protected readonly price = inject(AppConfigService).listing?.syndication?.['rent_path']?.price;
  /**
   * findBasicLogos calls inject, which works while fields are initialised but not from a later
   * event or hook.
   */
  protected readonly basicLogos = this.findBasicLogos();
  protected readonly advancedLogos = [
    SyndicationLogo.Redfin,
    SyndicationLogo.RentalSource,
    SyndicationLogo.RentCom,
    SyndicationLogo.RealtyStore,
    SyndicationLogo.Rentals,
    SyndicationLogo.ApartmentGuide,
    SyndicationLogo.Zumper,
    SyndicationLogo.Oodle,
    SyndicationLogo.RentalAds,
  ];
  protected readonly identityLink = '/settings/account/security';
  /**
   * Reads identityLink, so it has to stay below it.
   */
  protected readonly canVerify = inject(NavigationService).isOpen({ route: this.identityLink });

  private readonly destroyRef = inject(DestroyRef);
  private readonly listingSyndicationService = inject(ListingSyndicationService);
  /**
   * Read once at creation, unlike the computed values around it.
   */
  protected readonly isVerified = this.listingSyndicationService.isAllowedByVerification();
  protected readonly type = computed(() => this.listing().unit?.type);
  protected readonly isTypeAllowed = computed(() => isSyndicated(this.type()));
  protected readonly typeLabel = computed(() => UnitTypeLabels[this.type()!]);
  protected readonly hasDormly = computed(() => this.listingSyndicationService.isDormlyAllowed(this.type()));

  /**
   * Passed as a function because the parent form is an input, which has no value yet while fields
   * are initialised.
   */
  private readonly sites = controlValueSignal(() => this.parentFormGroup().controls['syndication'] as FormControl<ListingSyndication>);
  /**
   * Null unless a paid period runs, so the date of one that is over isn't told.
   */
  protected readonly paidUntil = computed(() => {
    const sites = this.sites();
    return ListingSyndicationHelper.isPaid(sites) ? sites.rent_path.synced_until : null;
  });
  protected readonly isToPay = computed(() => ListingSyndicationHelper.isAdvancedOptionEnabledAndUnpaid(this.sites()));
  /**
   * A listed home keeps its own end. For any other the end is counted from now: looked at on 1
   * June, it is 1 July, 30 days on.
   */
  protected readonly end = computed(() => {
    const { expired_at, status } = this.listing();
    return ListingStatusHelper.isListed(status) ? expired_at : toDateTime().addDays(DAYS);
  });

  ngOnInit(): void {
    const control = this.parentFormGroup().controls['syndication']!;
    this.options.setValue(toOptions(control.value));
    // Disabling emits a value change as well. It comes before the subscriptions below, so merely
    // opening the form neither rewrites the sites nor marks them as dirty.
    if (!this.isVerified || !this.isTypeAllowed()) this.options.disable();
    // A change from outside updates the options silently; with an event it would come back through
    // the subscription below and set the sites again.
    control.valueChanges
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe((sites) => this.options.setValue(toOptions(sites), { emitEvent: false }));
    this.options.valueChanges.pipe(takeUntilDestroyed(this.destroyRef)).subscribe((options) => {
      // The current sites go in too, because toSites keeps what the options can't express, such as
      // the end of a paid period.
      control.setValue(toSites(options, control.value));
      // Angular marks a control as dirty for input in its own field, not for setValue, so it is
      // done by hand.
      control.markAsDirty();
    });
  }

  private findBasicLogos(): SyndicationLogo[] {
    if (window.company.id === CompanyId.Dormly) return [Keystead, Dwelio];
    // Every step may be absent, in which case the last logo is left out.
    const { ils_syndication } = inject(UserService).master().settings?.listings ?? {};
    return [Keystead, Dwelio, Realtor, Apartments, ...(ils_syndication?.zillow?.enabled ? [Zillow] : [])];
  }
}
