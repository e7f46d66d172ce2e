/*
 * Shows one match as a card: the renter, the wish in words, the homes that fit and what the
 * landlord can do. Everything displayed is computed from the `item` input, while the actions
 * themselves come from ListingMatchActionService. After an invitation has gone through, the card
 * asks its surroundings for a reload instead of changing its own data.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { PropertyHelper } from '@app/features/properties/api/property.helper';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { AvatarComponent } from '@app/ui/display/avatar/avatar.component';
import { CardModule } from '@app/ui/display/cards/card.module';
import { ActionEventService } from '@app/ui/display/menu/action-event.service';
import { MenuBtnIconDirective } from '@app/ui/display/menu/menu-btn-icon.directive';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import { MediaService } from '@app/ui/services/viewport/media.service';
import type { ListingMatch } from '../api/listing-match';
import { ListingMatchActionService } from '../listing-match-action.service';
import { getRoomsCount } from '../rooms-count';

/** A renter, what they look for, and which homes suit them. */
@Component({
  selector: 'listing-match-card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ActionMenuComponent,
    AvatarComponent,
    BadgeComponent,
    CardModule,
    LinkDirective,
    MenuBtnIconDirective,
    PermissionTooltipDirective,
  ],
  templateUrl: './listing-match-card.component.html',
  styleUrl: './listing-match-card.component.css',
})
export class ListingMatchCardComponent {
  readonly item = input.required<ListingMatch>();

  /**
   * Optional, so the card can also be rendered where nobody provides the service; the reload is
   * then skipped.
   */
  private readonly events = inject(ActionEventService, { optional: true });
  private readonly listingMatchActionService = inject(ListingMatchActionService);

  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly invitation = computed(() => this.listingMatchActionService.invitation(this.item()));
  /** On the desk, the card has a link of its own for the invitation. */
  protected readonly actions = computed(() => {
    const others = [this.listingMatchActionService.profile(this.item()), this.listingMatchActionService.ignoring(this.item())];
    // On phones the invitation leads the menu, giving Invite to apply, View profile, Ignore;
    // elsewhere the menu holds just the last two.
    return this.isMobile() ? [this.invitation(), ...others] : others;
  });
  /**
   * Turns the bounds of the wish into labelled texts. Two to four bedrooms read "2+", and no
   * bounds at all read "any". For pets, null reads "No", the same as false.
   */
  protected readonly wish = computed(() => {
    const { max_bathrooms, max_bedrooms, min_bathrooms, min_bedrooms, pets_allowed } = this.item().nestora;
    return [
      { label: $localize`Beds`, value: getRoomsCount('bedrooms', min_bedrooms, max_bedrooms), test: 'bedrooms' },
      { label: $localize`Baths`, value: getRoomsCount('bathrooms', min_bathrooms, max_bathrooms), test: 'bathrooms' },
      { label: $localize`Pets`, value: pets_allowed ? $localize`Yes` : $localize`No`, test: 'pets' },
    ];
  });
  /**
   * Returning an empty array from flatMap drops a listing whose property is absent, so three
   * listings of which one lacks its property give two names. A missing unit just leaves the unit's
   * name out.
   */
  protected readonly homes = computed(() =>
    this.item().listings.flatMap(({ id, property, unit }) => (property ? { id, name: PropertyHelper.getName(property, unit?.name) } : [])),
  );

  protected async invite(): Promise<void> {
    // The service resolves to false when nothing was sent, for example after a discarded question,
    // and the list then stays as it is.
    if (await this.listingMatchActionService.invite(this.item())) this.events?.action$.next({ type: 'reload' });
  }
}
