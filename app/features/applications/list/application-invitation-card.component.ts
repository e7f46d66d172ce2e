/*
 * Shows one invitation and lets the renter accept or ignore it through the action service. The
 * card never removes itself: it emits ignore, and whoever holds the list loads it again. Accepting
 * emits only on failure, because success leads to another page.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, output, signal } from '@angular/core';
import { PropertyNamePipe } from '@app/features/properties/pickers/property-name.pipe';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { AvatarComponent } from '@app/ui/display/avatar/avatar.component';
import type { ApplicationInvitation } from '../api/application-invitation';
import { ApplicationInvitationActionService } from './application-invitation-action.service';

/** Whoever asks a renter to apply, and for which home. */
@Component({
  selector: 'application-invitation-card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AvatarComponent, BtnDefaultDirective, PropertyNamePipe],
  template: `
    @let home = unit();
    <avatar size="lg" [item]="item().sender" />
    <div class="home">
      <small>
        @if (item().application) {
          <ng-container i18n>{{ item().sender.name }} invites you to apply together</ng-container>
        } @else {
          <ng-container i18n>{{ item().sender.name }} invites you to apply</ng-container>
        }
      </small>
      <strong>{{ home?.property | propertyName: home?.name }}</strong>
      <small class="address">{{ home?.property?.fullAddress }}</small>
    </div>
    <div class="actions">
      <button btn-default transparent data-test="ignore" i18n type="button" (click)="delete()">Ignore</button>
      <button btn-default data-test="accept" i18n type="button" [attr.aria-disabled]="isBusy() || null" (click)="accept()">Apply</button>
    </div>
  `,
  styleUrl: './application-invitation-card.component.css',
})
export class ApplicationInvitationCardComponent {
  readonly item = input.required<ApplicationInvitation>();
  /** It is there no longer, or may not be. */
  readonly ignore = output<boolean>();

  private readonly actionService = inject(ApplicationInvitationActionService);
  protected readonly isBusy = signal(false);
  /**
   * The home comes from the listing, or from the application where there is no listing. With
   * neither, or without a unit, this is undefined, which the template allows for with its optional
   * chaining.
   */
  protected readonly unit = computed(() => (this.item().listing ?? this.item().application)?.unit);

  protected async accept(): Promise<void> {
    // The button is only marked with aria-disabled, which does not stop clicks, so a second one
    // has to be turned away here. As the flag is set before the first await, a double click
    // accepts once.
    if (this.isBusy()) return;
    this.isBusy.set(true);
    try {
      await this.actionService.accept(this.item().id);
    } catch {
      // The renter has been told why, such as that it was withdrawn meanwhile.
      this.ignore.emit(true);
    } finally {
      // Runs after success and failure alike, so a card that stays on the screen can be used
      // again.
      this.isBusy.set(false);
    }
  }

  protected async delete(): Promise<void> {
    // Without a confirmed and completed deletion the service gives undefined, so nothing is
    // emitted and the card stays.
    if (await this.actionService.delete(this.item().id)) this.ignore.emit(true);
  }
}
