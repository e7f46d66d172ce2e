/*
 * Builds the menu entries for a listing and carries out what they offer. Listing a home asks
 * first, then `list` makes the request. A refusal that names fields counts as an answer and not as
 * a failure: `activate` keeps the fields in `refused` and leads to the listing's page. The service
 * exists once for the whole application, so that page can read what an action elsewhere has
 * stored.
 */
import { Injectable, inject, signal } from '@angular/core';
import { CounterType } from '@app/core/counters/counter-type';
import { CounterService } from '@app/core/counters/counter.service';
import { closeNotice, errorBody } from '@app/core/http/error-body';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { rightsIn } from '@app/core/permissions/rights-in';
import { UrlService } from '@app/core/router/url.service';
import { ApplicationActionService } from '@app/features/applications/shared/application-action.service';
import { PropertyHelper } from '@app/features/properties/api/property.helper';
import { InfoType } from '@app/ui/display/info-type.options';
import { NotifyService } from '@app/ui/notify/notify.service';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import type { Listing } from '../api/listing';
import { ListingApi } from '../api/listing.api';
import { ListingLinkService } from '../api/listing-link.service';
import { ListingRoute } from '../api/listing-route';
import { ListingStatus, ListingStatusHelper } from '../api/listing-terms';

type Id = number | string;

/**
 * Ties the rights to the section of listings, so the entries only name the action. Inviting
 * belongs to another section and spells out both.
 */
const right = rightsIn(PermissionSection.Listings);

/** What can be done with a listing. Each tells whether it has happened, so that what is around it loads anew. */
@Injectable({ providedIn: 'root' })
export class ListingActionService {
  private readonly applicationActionService = inject(ApplicationActionService);
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly counterService = inject(CounterService);
  private readonly listingApi = inject(ListingApi);
  private readonly listingLinkService = inject(ListingLinkService);
  private readonly notifyService = inject(NotifyService);
  private readonly urlService = inject(UrlService);

  /** The fields without which the host didn't list a home. Its page says so where they are. */
  readonly refused = signal<{ id: string; fields: readonly string[] } | undefined>(undefined);

  /**
   * The listing's own rules decide whether listing and unlisting are shown. An inactive website
   * doesn't hide the first; it adds a refusal that says what to do.
   */
  actionsFor(listing: Listing): Action[] {
    const { id, rules } = listing;
    return [
      {
        label: $localize`List`,
        icon: 'ri-megaphone-line',
        type: 'list',
        isNext: true,
        isShown: rules.list.allowed,
        right: right(PermissionAction.Edit),
        refusal: this.listingLinkService.isSiteActive() ? null : $localize`Please activate your listing website first.`,
        run: () => this.activate(listing),
      },
      {
        label: $localize`Unlist`,
        icon: 'ri-eye-off-line',
        type: 'unlist',
        isButton: true,
        isShown: rules.unlist.allowed,
        right: right(PermissionAction.Delete),
        run: () => this.unlist(id),
      },
      {
        label: $localize`Invite to apply`,
        icon: 'ri-mail-send-line',
        type: 'invite',
        isNext: true,
        isShown: listing.status === ListingStatus.Listed && !!listing.enable_receive_online,
        right: { section: PermissionSection.Applications, action: PermissionAction.Create },
        // `void` drops the answer, so this entry resolves to undefined where the other two give a
        // boolean.
        run: async () => void (await this.applicationActionService.inviteApply(Number(id))),
      },
    ];
  }

  /** Leads to its page where something is missing. */
  async activate({ id, status, property, unit }: Pick<Listing, 'id' | 'status' | 'property' | 'unit'>): Promise<boolean> {
    // Settled before the request, so that the question and the later notice speak of the same
    // case.
    const isReviewed = ListingStatusHelper.isRejected(status);
    const done = await this.confirmAction.run({
      type: InfoType.Question,
      title: $localize`List this home?`,
      subject: PropertyHelper.getName(property, unit?.name),
      description: isReviewed
        ? $localize`It was declined before, so our team looks at it first.`
        : $localize`It will be on the market for 30 days. You can take it off at any time.`,
      btnCancelTitle: $localize`Cancel`,
      btnConfirmTitle: $localize`List`,
      btnConfirmColor: 'primary',
      success: '',
      // The array that `list` returns comes back as `done.answer`. An empty one means that the
      // home was listed.
      send: () => this.list(id),
    });
    // `refused` isn't touched here and keeps what an earlier try left.
    if (!done) return false;
    const fields = done.answer;
    // Set after success too, because the empty list clears the fields of an earlier try. It comes
    // before the change of page, so the fields are there when the page opens. The id is stored as
    // text, which makes 7 and '7' the same.
    this.refused.set({ id: String(id), fields });
    if (fields.length) this.urlService.url(ListingRoute.View(id));
    else
      this.notifyService.success(
        isReviewed ? $localize`The listing waits for our team.` : $localize`The listing will be active for 30 days.`,
      );
    // With `['rent']` the page changes and this gives false; with `[]` the notice appears and it
    // gives true.
    return !fields.length;
  }

  /**
   * Gives false, and leaves the counters alone, when the confirm service returns no result.
   */
  async unlist(id: Id): Promise<boolean> {
    const done = await this.confirmAction.run({
      title: $localize`You’re about to unlist this unit`,
      description: $localize`Are you sure you want to unlist it?`,
      btnConfirmTitle: $localize`Yes, I’m sure`,
      send: () => this.listingApi.unlist(id),
    });
    if (!done) return false;
    // The host tells the right figures a moment later.
    this.counterService.minus(CounterType.ListingsListed);
    this.counterService.minus(CounterType.ListingsUnlisted);
    return true;
  }

  /** What is missing. */
  private async list(id: Id): Promise<string[]> {
    try {
      await this.listingApi.list(id);
      return [];
    } catch (error) {
      // Only the names are kept: errors for `rent` and `photos` give `['rent', 'photos']`, and
      // their messages are dropped. A body without `errors` gives an empty list.
      const fields = Object.keys(errorBody(error).errors ?? {});
      // Must be thrown on. Returning the empty list here would make a failed request look like a
      // listed home.
      if (!fields.length) throw error;
      // The page tells what is missing, so the general notice about the error is closed.
      closeNotice(error);
      return fields;
    }
  }
}
