/*
 * Prepares what the top of a request view shows: its status labels, images, categories and place.
 * The request comes from the page object, not from an input of its own, so the derived signals
 * follow whatever record the page holds. The link to the property depends on the viewer, who must
 * be a landlord with the right to view properties.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, type TemplateRef, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import { UserService } from '@app/core/user/user.service';
import { PropertyHelper } from '@app/features/properties/api/property.helper';
import { PropertyRoute } from '@app/features/properties/api/property-route';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { MenuBtnDirective } from '@app/ui/display/menu/menu-btn.directive';
import { MediaGalleryComponent } from '@app/ui/media/media-gallery.component';
import { ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import { RichTextComponent } from '@app/ui/services/rich-text/rich-text.component';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { maintenanceEStatus } from '../../api/maintenance-labels';
import type { RequestPage } from './request-page';

/**
 * What the request is about, on top of every view. Its content stands beside the title.
 * `<maintenance-view-main [page]="page" [tools]="tools">…</maintenance-view-main>`
 */
@Component({
  selector: 'maintenance-view-main',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ActionMenuComponent,
    MediaGalleryComponent,
    EStatusComponent,
    MenuBtnDirective,
    NgTemplateOutlet,
    RichTextComponent,
    RouterLinkDirective,
  ],
  templateUrl: './maintenance-view-main.component.html',
  styleUrl: './maintenance-view-main.component.css',
})
export class MaintenanceViewMainComponent {
  readonly page = input.required<RequestPage>();
  /** Beside the menu. Phones have them in the header. */
  readonly tools = input<TemplateRef<unknown>>();

  private readonly isLandlord = inject(UserService).isLandlordStack();
  private readonly maySeeProperty = permissionSignal({ section: PermissionSection.Properties, action: PermissionAction.View });
  private readonly isMobile = inject(MediaService).isMobile;
  /**
   * A phone alone is not enough: when the page is shown beside something else, the layout is not
   * treated as narrow. Both parts are signals, so it follows changes of either.
   */
  protected readonly isNarrow = computed(() => this.isMobile() && !this.page().isBeside());
  protected readonly statuses = maintenanceEStatus;
  /**
   * The assertion requires the page to have its record before this component is rendered. The
   * signals below read fields of it directly and would throw without one.
   */
  protected readonly item = computed(() => this.page().record()!);
  /**
   * Keeps only the files flagged as images, in their original order; other files are left out
   * here.
   */
  protected readonly images = computed(() => this.item().files.filter(({ is_image }) => is_image));
  /**
   * Joins the names in the order they come, so Plumbing and Kitchen read "Plumbing / Kitchen". No
   * categories give an empty string.
   */
  protected readonly categories = computed(() =>
    this.item()
      .categories.map(({ name }) => name)
      .join(' / '),
  );
  /**
   * Name, address and optional link of the property, kept in one object so that they change
   * together.
   */
  protected readonly place = computed(() => {
    const { property, unit } = this.item();
    // A request may have no property. Returning early keeps the lines below from reading its id
    // and address.
    if (!property) return undefined;
    // Without a link the name and address are still returned, so other viewers can see where the
    // work is. The unit is optional as well, and its name is passed as undefined when there is
    // none.
    const link = this.isLandlord && this.maySeeProperty() ? PropertyRoute.View(property.id) : undefined;
    return { link, name: PropertyHelper.getName(property, unit?.name), address: property.fullAddress };
  });
}
