/*
 * Derives the head of an application from the record its parent passes in: the applicant's
 * picture, the photo of the home, the rent, the household's income and the share of it that the
 * rent takes. These are computed signals on the application input, so a replaced record updates
 * them all. Editing the property goes through a modal, and its result is dispatched to the store
 * instead of being written to the input.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { storeWith } from '@app/core/store-with';
import { UserNamePipe } from '@app/core/user/user-name.pipe';
import { PropertyNamePipe } from '@app/features/properties/pickers/property-name.pipe';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import { AvatarComponent } from '@app/ui/display/avatar/avatar.component';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { PhoneComponent } from '@app/ui/forms/phone/phone.component';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { AvatarUrlPipe } from '@app/ui/services/media/avatar-url.pipe';
import { ImageSize } from '@app/ui/services/media/image-size';
import type { Application } from '../api/application';
import { applicationStatusIconBadge, renterApplicationEStatus } from '../api/application-labels';
import { ApplicationState, ApplicationUpdate } from '../api/application.state';
import { monthlyIncome } from '../api/renter-profile';
import { SharedApplicationActionService } from '../edit/shared-application-action.service';

/** The rent in percent of what the household earns in a month; nothing without an income. */
export function getRentShare(rent: number | null | undefined, income: number): number | null {
  // A rent of 1200 against an income of 4000 gives 30. The check on income also keeps a zero from
  // dividing into Infinity, and a rent of 0 yields null just as a missing one does.
  return rent && income ? Math.round((100 * rent) / income) : null;
}

/** Who applies, for what, and whether they can afford it. */
@Component({
  selector: 'application-view-main',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AvatarComponent,
    AvatarUrlPipe,
    BtnIconDirective,
    CurrencyFormatPipe,
    EStatusComponent,
    PhoneComponent,
    PropertyNamePipe,
    UserNamePipe,
  ],
  templateUrl: './application-view-main.component.html',
  styleUrl: './application-view-main.component.css',
})
export class ApplicationViewMainComponent {
  readonly application = input.required<Application>();
  readonly isLandlord = input.required<boolean>();

  private readonly sharedApplicationActionService = inject(SharedApplicationActionService);
  private readonly store = storeWith(ApplicationState);

  /**
   * Picks the set of status labels by who is looking, as renters and landlords read the same
   * status differently.
   */
  protected readonly statuses = computed(() => (this.isLandlord() ? applicationStatusIconBadge : renterApplicationEStatus));
  protected readonly profile = computed(() => this.application().profile);
  protected readonly picture = computed(() => ({ name: UserNamePipe.getName(this.profile().name), avatar: this.profile().avatar }));
  /**
   * The unit's own photo wins; the property's stands in when there is no unit or it has no photo.
   * Without either the value is undefined.
   */
  protected readonly photo = computed(() => this.application().unit?.avatar ?? this.application().property?.avatar);
  protected readonly photoSize = ImageSize.Preview;
  protected readonly currency = computed(() => this.application().property?.currency);
  /**
   * Turns undefined into null, but keeps a rent of 0 as it is.
   */
  protected readonly rent = computed(() => this.application().rent ?? null);
  protected readonly income = computed(() => {
    const others = this.application().applicants ?? [];
    // Starts from the applicant's own incomes, brought to a monthly figure, and adds the single
    // income figure of each further applicant, counting a missing one as 0. With 3000 of their
    // own, one co-applicant at 1000 and one without a figure, the sum is 4000.
    return others.reduce((sum, { profile }) => sum + (profile.income ?? 0), monthlyIncome(this.profile().incomes));
  });
  protected readonly share = computed(() => getRentShare(this.rent(), this.income()));

  protected async editProperty(): Promise<void> {
    // Waits until the modal is done; the application passed in is the one shown at the moment of
    // the click.
    const saved = await this.sharedApplicationActionService.openPropertyFormModal(this.application());
    // Without a saved result the store is left alone, so the page keeps what it showed.
    if (saved) this.store.dispatch(new ApplicationUpdate(saved));
  }
}
