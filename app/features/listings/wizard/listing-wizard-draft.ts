import { Injectable, inject, signal } from '@angular/core';
import { ignoreFailedRequest } from '@app/core/http/ignore-failed-request';
import type { JsonApiQuery } from '@app/core/http/json-api-query';
import { inBackground } from '@app/core/http/request-context';
import type { Written } from '@app/core/http/resource-api';
import type { User } from '@app/core/user/user';
import { UserService } from '@app/core/user/user.service';
import type { UnitRecord } from '@app/features/properties/api/unit';
import { UnitApi } from '@app/features/properties/api/unit.api';
import { ScreeningValidationService } from '@app/features/screening/api/screening-validation.service';
import type { WizardStep } from '@app/ui/wizard/wizard-options';
import { firstValueFrom } from 'rxjs';
import type { Listing, ListingRecord } from '../api/listing';
import { ListingStatus, ListingStatusHelper } from '../api/listing-terms';
import { ListingApi } from '../api/listing.api';
import { ListingSyndicationService } from '../syndication/listing-syndication.service';
import { ListingRequiredDataService } from './listing-required-data.service';
import { ListingWizardStep as Step } from './listing-wizard-step';
import { ListingWizardForm } from './listing-wizard.form';

const isOnMarket = (status?: ListingStatus) => status === ListingStatus.Listed || status === ListingStatus.Pending;

/** Whoever lists a home answers questions about it, unless they choose somebody else. */
const toContact = ({ id, name, email, phone }: User): Partial<Listing> => {
  return { contact_id: Number(id), contact_name: name, contact_email: email, contact_phone: phone ?? null };
};

/** Of a draft. Whoever lists a home again looks at all of it. */
function findReached(listing: Listing): Step | undefined {
  if (!ListingStatusHelper.isDraft(listing.status)) return undefined;
  if (listing.contact_id) return Step.ContactInformation;
  if (listing.enable_receive_online !== null) return Step.ApplicationOnlineAsk;
  if (listing.pets_allowed !== null) return Step.PetAsk;
  if (listing.available) return Step.LeaseDetails;
  return listing.avatar && listing.gallery.length ? Step.PropertyPhotos : undefined;
}

/** The listing that the wizard writes, one step after another. Whoever stops finds it again as the host has it. */
@Injectable()
export class ListingWizardDraft {
  private readonly listingApi = inject(ListingApi);
  private readonly listingRequiredDataService = inject(ListingRequiredDataService);
  private readonly listingSyndicationService = inject(ListingSyndicationService);
  private readonly screeningValidationService = inject(ScreeningValidationService);
  private readonly unitApi = inject(UnitApi);
  private readonly userService = inject(UserService);

  readonly form = new ListingWizardForm();
  readonly listing = signal<Listing | undefined>(undefined);
  /** The last question that an earlier visit has answered. */
  private reached?: Step;

  /** What is on the market already can't be chosen, and what is gone neither. */
  async choose(unitId: number): Promise<void> {
    const query: Partial<JsonApiQuery<UnitRecord>> = {
      fields: { units: ['name'], property: ['archived_at'], listings: ['status'] },
      include: ['listing', 'property'],
    };
    const unit = await firstValueFrom(this.unitApi.getItem(unitId, query, inBackground())).catch(ignoreFailedRequest);
    const isChoosable = unit && !unit.property.archived_at && !isOnMarket(unit.listing?.status);
    // The user may have been quicker.
    if (!this.form.unitId.dirty) this.form.unitId.setValue(isChoosable ? unitId : null);
  }

  /** False when something is still missing, and isn't added now, or when another home has been chosen meanwhile. */
  async begin(): Promise<boolean> {
    const unitId = this.form.unitId.value!;
    const isMeant = () => this.form.unitId.value === unitId;
    const unit = await firstValueFrom(this.unitApi.getItem(unitId, { include: ['listing', 'property'] }));
    if (!isMeant() || !(await this.listingRequiredDataService.openRequiredDataModal(unit))) return false;
    const { id } = await this.listingApi.begin(unitId);
    const include = ['avatar', 'gallery', 'meta', 'property', 'unit'] as const;
    const listing = await firstValueFrom(this.listingApi.getItem(id, { include: [...include] }));
    if (!isMeant()) return false;
    const contact = listing.contact_id ? {} : toContact(this.userService.user());
    this.form.fill({ ...listing, ...contact, price: listing.price ?? listing.unit!.price });
    this.listing.set(listing);
    this.reached = unit.listing ? findReached(listing) : undefined;
    // Whoever has come that far has chosen to do without.
    if (this.reached === Step.ContactInformation && !listing.ribbon) this.form.sections[Step.Ribbon].reset({ ribbon: null });
    return true;
  }

  isBehind({ id, control }: WizardStep): boolean {
    const steps = Object.values<string>(Step);
    return !!this.reached && steps.indexOf(id) <= steps.indexOf(this.reached) && !control?.invalid;
  }

  async save(changes: Written<ListingRecord>): Promise<void> {
    const { id } = this.listing()!;
    await this.listingApi.update(id, changes);
    this.listing.update((listing) => ({ ...listing!, ...(changes as Partial<Listing>) }));
  }

  allowPets(): Promise<void> {
    const pets_allowed = this.form.arePetsAllowed.value;
    return this.save(pets_allowed ? { pets_allowed } : { pets_allowed, pets: [], pets_deposit: null, pets_fee: null, pets_policy: null });
  }

  /** After another answer than before, both further questions are asked anew. */
  async receiveOnline(): Promise<void> {
    const enable_receive_online = this.form.isOnline.value;
    if (enable_receive_online === this.listing()!.enable_receive_online) return;
    await this.save({ enable_receive_online, screening_required: false, fee_enabled: false });
    this.form.hasFee.reset();
  }

  /** False when the bureaus lack something, and it isn't added now. */
  async requireScreening(): Promise<boolean> {
    const screening_package_type = this.form.screening.value;
    if (screening_package_type && !(await this.screeningValidationService.validateScreening(this.listing()!.property!))) return false;
    await this.save({ screening_required: !!screening_package_type, screening_package_type });
    return true;
  }

  async askForFee(): Promise<void> {
    // With a yes, the fee itself is sent.
    if (!this.form.hasFee.value) await this.save({ fee_enabled: false, fee_amount: null });
  }

  /** False when the partner sites are still to be paid. Paid ones stay so, whatever comes then. */
  async publish(): Promise<boolean> {
    const syndication = await this.listingSyndicationService.pay(this.listing()!);
    if (!syndication) return false;
    this.form.sites.reset({ syndication });
    this.listing.update((listing) => ({ ...listing!, syndication }));
    await this.listingApi.list(this.listing()!.id);
    return true;
  }
}
