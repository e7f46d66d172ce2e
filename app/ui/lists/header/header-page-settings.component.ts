/*
 * Renders an icon link in one of two looks. `isDefault` picks the button directive and also sets a
 * host class; without that class, the link gets a margin and side borders from 768 pixels up.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { BtnIconDefaultDirective } from '../../buttons/btn-icon-default.directive';
import { BtnIconDirective } from '../../buttons/btn-icon.directive';
import { TooltipDirective } from '../../display/tooltip/tooltip.directive';
import { MediaService } from '../../services/viewport/media.service';

/** Leads from a list to the settings of its feature. */
@Component({
  selector: 'header-page-settings',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnIconDefaultDirective, BtnIconDirective, RouterLinkDirective, TooltipDirective],
  template: `
    @if (isDefault()) {
      <a
        btn-icon-default
        color="neutral"
        data-test="edit-settings"
        icon="ri-list-settings-line"
        [routerLink]="route()"
        [tooltip]="name"
        [transparent]="isMobile()"
      ></a>
    } @else {
      <a
        btn-icon
        transparent
        color="neutral"
        data-test="edit-settings"
        icon="ri-list-settings-line"
        [routerLink]="route()"
        [tooltip]="name"
      ></a>
    }
  `,
  styles: `
    @media (min-width: 768px) {
      :host(:not(.default)) {
        margin-right: 5px;
        padding: 0 10px;
        border-inline: 1px solid var(--line);
      }
    }
  `,
  host: { '[class.default]': 'isDefault()' },
})
export class HeaderPageSettingsComponent {
  readonly route = input.required<string>();
  /**
   * Thanks to the transform, the bare attribute `isDefault` counts as true, and the text "false"
   * as false.
   */
  readonly isDefault = input(false, { transform: booleanAttribute });

  /**
   * Kept as a function that the template calls, not as a value read once. It matters to the
   * default look alone; the other one is transparent at any width.
   */
  protected readonly isMobile = inject(MediaService).isMobile;
  /**
   * The link has an icon but no text, so the tooltip has to carry its name.
   */
  protected readonly name = $localize`Edit settings`;
}
