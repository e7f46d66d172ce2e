/*
 * Shows a person as a small avatar and name, which act as the trigger for a details card with a
 * larger avatar, the name, email and phone. A missing email or phone just drops its row. The
 * profile action appears when the parent supplies a function that turns the person's id into a
 * route, and the permission directive on it has a say as well.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import type { AvatarItem } from '@app/ui/display/avatar/avatar.component';
import { DetailsInfoModule } from '@app/ui/display/info/details/details-info.module';
import { ShortInfoAvatarComponent } from '@app/ui/display/info/short-info-avatar.component';
import type { TooltipDirection } from '@app/ui/display/tooltip/tooltip-places';
import { EmailComponent } from '@app/ui/forms/choices/email.component';
import { PhoneComponent } from '@app/ui/forms/phone/phone.component';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';

/**
 * The least a person needs to be shown here: whatever the avatar takes, a name, and an id from
 * which the profile route is built. Email and phone may be absent or null, and the template treats
 * both the same.
 */
type Person = AvatarItem & { id: number | string; name: string; email?: string | null; phone?: string | null };

/** Somebody on a request, with a card that says how to reach them. */
@Component({
  selector: 'maintenance-user-details-info',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    DetailsInfoModule,
    EmailComponent,
    PermissionTooltipDirective,
    PhoneComponent,
    RouterLinkDirective,
    ShortInfoAvatarComponent,
  ],
  template: `
    @let person = user();
    <e-details-info [tooltipDirection]="tooltipDirection()">
      <e-details-info-trigger>
        <e-details-info-label>
          <e-details-info-avatar><short-info-avatar size="sm" [item]="person" /></e-details-info-avatar>
          <e-details-info-title data-test="property-name-view">{{ person.name }}</e-details-info-title>
        </e-details-info-label>
      </e-details-info-trigger>
      <e-details-info-avatar><short-info-avatar size="lg" [item]="person" /></e-details-info-avatar>
      <e-details-info-title>{{ person.name }}</e-details-info-title>
      @if (person.email) {
        <e-details-info-subtitle><email data-test="email-client" [value]="person.email" /></e-details-info-subtitle>
      }
      @if (person.phone) {
        <e-details-info-subtitle><phone data-test="item.phone" [value]="person.phone" /></e-details-info-subtitle>
      }
      @if (link(); as link) {
        <e-details-info-action>
          <a *permissionTooltip="right" btn-default data-test="view-profile" i18n size="sm" [routerLink]="link">View profile</a>
        </e-details-info-action>
      }
    </e-details-info>
  `,
})
export class MaintenanceUserDetailsInfoComponent {
  readonly user = input.required<Person>();
  /** Where their page is, for whoever has one. */
  readonly userViewUrl = input<(id: number | string) => string>();
  /**
   * Passed straight to the details card; it opens towards the bottom unless the parent says
   * otherwise.
   */
  readonly tooltipDirection = input<TooltipDirection>('bottom');

  /**
   * Goes to the permissionTooltip directive on the profile link. It concerns the viewer's right to
   * view contacts and plays no part in whether link has a value.
   */
  protected readonly right = { section: PermissionSection.Contacts, action: PermissionAction.View };
  /**
   * There are two calls here: the first reads the input signal, the second runs the function it
   * holds, and the optional call skips that when none was given. A function that puts the id after
   * "/people/" gives "/people/7" for id 7; without a function the result is undefined and the
   * action is not rendered.
   */
  protected readonly link = computed(() => this.userViewUrl()?.(this.user().id));
}
