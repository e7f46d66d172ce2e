/*
 * Builds the menu actions for a match and carries them out. Inviting splits by the number of
 * listings: several open a dialog to choose from, a single one just asks for confirmation.
 * Ignoring also asks first. Requests go through ListingMatchApi, and the invite and delete methods
 * resolve to a boolean that tells the caller whether to refresh.
 */
import { Injectable, inject } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { rightsIn } from '@app/core/permissions/rights-in';
import { TagManagerService } from '@app/core/tracking/tag-manager.service';
import { UserRole } from '@app/core/user/user-role';
import { USER_ROLE_I18N } from '@app/core/user/user-role-i18n';
import { InfoType } from '@app/ui/display/info-type.options';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import type { ListingMatch } from './api/listing-match';
import { ListingMatchApi } from './api/listing-match.api';

/**
 * Bound to the leads section, so that the actions below name just the action they need.
 */
const right = rightsIn(PermissionSection.Leads);
/**
 * Shared by both ways of inviting, so the landlord reads the same message after either.
 */
const invited = $localize`The invitation to apply has been sent.`;

/** What a landlord can do with a renter who looks for a home. Each tells whether it has happened. */
@Injectable({ providedIn: 'root' })
export class ListingMatchActionService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly dialogAction = inject(DialogActionService);
  private readonly listingMatchApi = inject(ListingMatchApi);
  private readonly tagManagerService = inject(TagManagerService);
  private readonly tenant = inject(USER_ROLE_I18N)[UserRole.Tenant].toLowerCase();

  /**
   * The refusal is null as soon as one listing has its property. With none, including an empty
   * list, it holds the reason why the renter can't be invited.
   */
  invitation(match: ListingMatch): Action {
    return {
      label: $localize`Invite to apply`,
      icon: 'ri-mail-send-line',
      type: 'invite',
      right: right(PermissionAction.Create),
      refusal: match.listings.some(({ property }) => property) ? null : $localize`You can’t see the homes that fit.`,
      run: () => this.invite(match),
    };
  }

  /**
   * Needs no right, but is hidden without a public page. That condition is also what makes the
   * non-null assertion in `run` hold, so the two have to change together.
   */
  profile({ nestora: { user } }: ListingMatch): Action {
    return {
      label: $localize`View profile`,
      icon: 'ri-user-line',
      type: 'view_profile',
      isShown: !!user.profile_url,
      // `noopener,noreferrer` keeps the opened page from reaching this window and from learning
      // the address it came from. `void` drops the window reference that `open` returns.
      run: () => void window.open(user.profile_url!, '_blank', 'noopener,noreferrer'),
    };
  }

  ignoring({ nestora }: ListingMatch): Action {
    return {
      label: $localize`Ignore`,
      icon: 'ri-eye-off-line',
      type: 'ignore',
      right: right(PermissionAction.Delete),
      isDanger: true,
      run: () => this.delete(nestora),
    };
  }

  async invite(match: ListingMatch): Promise<boolean> {
    this.tagManagerService.pushEventWithUser({ event: 'premium_lead_invited' });
    // Counts all listings, with or without a property. An empty list goes the same way as a single
    // listing and ends there with false.
    return match.listings.length > 1 ? this.inviteToOneOf(match) : this.inviteToOnly(match);
  }

  private inviteToOneOf({ listings, nestora }: ListingMatch): Promise<boolean> {
    // Imported on demand, so the dialog's code is loaded when a landlord first needs it. The
    // promise of the class is handed on without being awaited here.
    const dialog = import('./dialogs/listing-match-invite-multi-modal.component').then(
      (file) => file.ListingMatchInviteMultiModalComponent,
    );
    return this.dialogAction.run(dialog, { listings, nestoraId: nestora.id }, invited);
  }

  private async inviteToOnly({ listings: [listing], nestora }: ListingMatch): Promise<boolean> {
    // Covers an empty list too, where destructuring leaves `listing` undefined. Without a property
    // there is no address to ask about, so nothing is opened or sent.
    if (!listing?.property) return false;
    const address = listing.property.fullAddress;
    const done = await this.confirmAction.run({
      type: InfoType.Info,
      title: $localize`Invite to apply`,
      subject: nestora.user.name,
      description: $localize`Would you like to invite this tenant to apply for ${address}:address:`,
      btnCancelTitle: $localize`Discard`,
      btnConfirmTitle: $localize`Invite`,
      btnConfirmColor: 'primary',
      success: invited,
      // Passed as a function, so that the request isn't made while the question is still being put
      // together.
      send: () => this.listingMatchApi.invite(listing.id, nestora.id),
    });
    // Reduces whatever the confirmation gives back to a plain boolean, as callers just test
    // whether it happened.
    return !!done;
  }

  /**
   * Works on the nestora rather than the match, because the ignore endpoint is addressed by the
   * nestora's id.
   */
  private async delete({ id, user }: ListingMatch['nestora']): Promise<boolean> {
    const done = await this.confirmAction.run({
      subject: user.name,
      description: $localize`Are you sure you want to remove this potential ${this.tenant}:tenant: from the list of your leads?`,
      btnCancelTitle: $localize`Discard`,
      btnConfirmTitle: $localize`Remove`,
      success: $localize`This Premium Leads has been removed.`,
      send: () => this.listingMatchApi.delete(id),
    });
    return !!done;
  }
}
