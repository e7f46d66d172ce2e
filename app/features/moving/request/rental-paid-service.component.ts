/*
 * Lets a tenant complete and send a request for moving quotes for one lease. RecordPage calls
 * load, which fetches offer and rental and fills both item and form. From then on watchDetails
 * posts drafts as the form changes, and each answer replaces item. Submitting and skipping first
 * end these drafts, so that none arrives after the final word.
 */
import { ChangeDetectionStrategy, Component, DestroyRef, inject, signal } from '@angular/core';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { UserService } from '@app/core/user/user.service';
import type { TenantRental } from '@app/features/leases/api/lease-agreement';
import { RentalApi } from '@app/features/leases/api/rental.api';
import { RentalRoute } from '@app/features/rentals/api/rental-route';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { ExplanationMessageComponent } from '@app/ui/display/explanation-message/explanation-message.component';
import {
  PlaceholderActionsDirective,
  PlaceholderDescriptionDirective,
  PlaceholderTitleDirective,
} from '@app/ui/display/placeholders/placeholder-slots';
import { PlaceholderComponent } from '@app/ui/display/placeholders/placeholder.component';
import { InputModeMaskDirective } from '@app/ui/forms/masks/input-mode-mask.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { RecordShareComponent } from '@app/ui/patterns/record/record-share.component';
import { DateTime, toDateTime } from '@app/ui/services/dates/date-time';
import { UIRouter } from '@uirouter/core';
import { EMPTY, type Subscription, catchError, firstValueFrom } from 'rxjs';
import { MOVING_SERVICE, MoveWeight, type MoverOffer, MoverStep, type PaidServiceItem, getMoveWeight } from '../api/moving';
import { RentalPaidServiceApi } from '../api/rental-paid-service.api';
import { RentalWellDoneActionService } from './rental-well-done-action.service';
import { rentalMoverForm } from './rental-mover.form';
import { watchDetails } from './watch-details';

/** A tenant asks moving companies for quotes. */
@Component({
  selector: 'rental-paid-service',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    BtnDirective,
    ExplanationMessageComponent,
    InputModeMaskDirective,
    LinkDirective,
    PicklineFormsModule,
    PlaceholderActionsDirective,
    PlaceholderComponent,
    PlaceholderDescriptionDirective,
    PlaceholderTitleDirective,
    RecordShareComponent,
    RouterLinkDirective,
  ],
  templateUrl: './rental-paid-service.component.html',
  styleUrl: './rental-paid-service.component.css',
})
export class RentalPaidServiceComponent {
  private readonly api = inject(RentalPaidServiceApi);
  private readonly rentalApi = inject(RentalApi);
  private readonly router = inject(UIRouter);
  private readonly userService = inject(UserService);
  private readonly wellDoneService = inject(RentalWellDoneActionService);

  protected readonly form = rentalMoverForm();
  /**
   * Taken once, when the page is created; begin suggests no earlier date.
   */
  protected readonly tomorrow = toDateTime().addDays(1);
  /**
   * Tells on loading whether the request had already been sent.
   */
  protected readonly isSubmitted = signal(false);
  /**
   * The keys are the values that getMoveWeight returns, so a suggested weight finds its entry. A
   * new MoveWeight needs an entry here as well.
   */
  protected readonly weights = [
    { key: MoveWeight.Studio, value: $localize`Studio` },
    { key: MoveWeight.OneBedroom, value: $localize`1 bedroom` },
    { key: MoveWeight.TwoBedrooms, value: $localize`2 bedrooms` },
    { key: MoveWeight.ThreeBedrooms, value: $localize`3 bedrooms` },
    { key: MoveWeight.FourBedrooms, value: $localize`4 bedrooms` },
    { key: MoveWeight.MoreBedrooms, value: $localize`5 bedrooms or more` },
  ];
  protected readonly reasons = [
    { icon: 'ri-truck-line', text: $localize`Several moving companies, one request` },
    { icon: 'ri-money-dollar-circle-line', text: $localize`Free estimates that you can compare` },
    { icon: 'ri-hand-heart-line', text: $localize`No obligations: you decide whether and whom you take` },
  ];
  /**
   * The param is the one in the url of the state rental.paidService.
   */
  protected readonly page = new RecordPage({ param: 'lease_id', load: (id) => this.load(id) });

  /**
   * Unset until load is done. Later it holds the server's latest answer, so what came back with
   * one draft goes out with the next post.
   */
  private item!: PaidServiceItem;
  private readonly details: Subscription;

  constructor() {
    inject(BreadcrumbService).addCrumb($localize`Moving Companies`);
    // The error is caught inside the single request. Further out, one failed draft would end the
    // whole subscription and nothing more would be kept. The values are read when a draft is due,
    // not when this line runs.
    const keep = () => this.api.keep({ ...this.entered(), step: MoverStep.Details }).pipe(catchError(() => EMPTY));
    // The answer goes into item and not into the form, where it could overwrite what has been
    // typed since.
    this.details = watchDetails(this.form, keep).subscribe((item) => (this.item = item));
    // Does no harm after submit or skip, as a second unsubscribe has no effect.
    inject(DestroyRef).onDestroy(() => this.details.unsubscribe());
  }

  protected get rentalLink(): string {
    return RentalRoute.View(this.page.id()!);
  }

  /**
   * An arrow function, so it keeps its "this" when it is passed on as a value.
   */
  protected readonly submit = async (): Promise<void> => {
    // What is still to be kept would come after it.
    this.details.unsubscribe();
    await this.api.send({ ...this.entered(), agree: true, step: MoverStep.ContactInformation });
  };

  protected finish(): void {
    // Asked for before the url changes, because the modal opens after a navigation.
    this.wellDoneService.openRentalPaidWellDoneModal();
    this.router.urlService.url(this.rentalLink);
  }

  protected async skip(): Promise<void> {
    this.details.unsubscribe();
    // If this fails, the promise rejects and the tenant stays on the page.
    await this.api.skip(this.item.parent_id);
    this.router.urlService.url(this.rentalLink);
  }

  private entered(): PaidServiceItem {
    // The form comes last and wins: an item with zip_to 33130 and a field with 33131 give 33131.
    // Fields without a control, such as requestid and parent_id, come from item.
    return { ...this.item, ...this.form.getRawValue() };
  }

  private async load(id: string): Promise<TenantRental> {
    // Both run at the same time. If either fails, nothing below happens and the form stays as it
    // was.
    const [offer, rental] = await Promise.all([firstValueFrom(this.api.getMover(id)), firstValueFrom(this.rentalApi.getRental(id))]);
    this.isSubmitted.set(offer.step === MoverStep.ContactInformation);
    this.item = this.begin(offer, rental);
    // Picks the values by control name and ignores the other fields of item, where setValue would
    // throw.
    this.form.reset(this.item);
    return rental;
  }

  private begin({ item }: MoverOffer, { id, property, rent_from, unit }: TenantRental): PaidServiceItem {
    // What was entered before takes precedence over suggestions from the lease and the user.
    if (item) return item;
    const { email, firstName, lastName, phone } = this.userService.user();
    const start = DateTime.from(rent_from);
    // The date is the start of the lease or tomorrow, whichever is later: on May 1, a lease from
    // May 20 gives May 20, and one from April 28 gives May 2. With unknown bedrooms the weight is
    // null, and as its control is required, the tenant has to choose one.
    return {
      service: MOVING_SERVICE,
      parent_id: id,
      step: MoverStep.Details,
      zip_from: '',
      zip_to: property.zip ?? '',
      date: (start.isAfter(this.tomorrow) ? start : this.tomorrow).format('MM/dd/yyyy'),
      weight: getMoveWeight(unit?.bedrooms),
      first_name: firstName ?? '',
      last_name: lastName ?? '',
      email: email ?? '',
      phone: phone ?? '',
      requestid: null,
      term: null,
    };
  }
}
