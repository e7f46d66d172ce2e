/*
 * Prepares what the separate HTML template needs to show the home, the lease and the people
 * involved. Links, message target and pictures are computed from the item and follow it when it
 * changes, while the role and the config are taken once at creation. The config has to be provided
 * above this component; the about dialog does so with its own provider.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { UserService } from '@app/core/user/user.service';
import { MessengerChannelName } from '@app/features/messenger/api/messenger-channel';
import { MessengerRoute } from '@app/features/messenger/api/messenger-route';
import { PropertyRoute } from '@app/features/properties/api/property-route';
import { PropertyNamePipe } from '@app/features/properties/pickers/property-name.pipe';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { ShortInfoAvatarComponent } from '@app/ui/display/info/short-info-avatar.component';
import { PhoneComponent } from '@app/ui/forms/phone/phone.component';
import { ImageSliderComponent } from '@app/ui/media/image-slider.component';
import { PanelPieceDirective } from '@app/ui/panels/panel-pieces';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import type { InspectionItem } from '../api/inspection';
import { InspectionInfoConfig } from './inspection-info-config';

/** Which home and lease it is about, and who is on both sides. */
@Component({
  selector: 'inspection-view-main',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    DateFormatPipe,
    ImageSliderComponent,
    PanelPieceDirective,
    PhoneComponent,
    PropertyNamePipe,
    RouterLinkDirective,
    ShortInfoAvatarComponent,
  ],
  templateUrl: './inspection-view-main.component.html',
  styleUrl: './inspection-view-main.component.css',
})
export class InspectionViewMainComponent {
  readonly item = input.required<InspectionItem>();

  protected readonly config = inject(InspectionInfoConfig);
  /**
   * A plain boolean, not a signal, so the view does not react if the role changes. The config
   * factory asks the same service, which keeps the two in step.
   */
  protected readonly isTenant = inject(UserService).isTenant();
  protected readonly messages = MessengerRoute.List;
  protected readonly propertyLink = computed(() => PropertyRoute.View(this.item().inspection.property.id));
  /**
   * The sender may be missing; clientId is then undefined while the channel stays set. Only the id
   * is guarded, as the item itself is required.
   */
  protected readonly toSender = computed(() => ({
    clientId: this.item().inspection.sender?.id,
    channel: MessengerChannelName.TenantChat,
  }));
  /**
   * The slider takes a list, but at most one picture goes in: an avatar gives a single entry
   * marked as main with the property's name as its alternative text, and no avatar gives an empty
   * list.
   */
  protected readonly images = computed(() => {
    const { avatar, property } = this.item().inspection;
    return avatar ? [{ file: avatar, alt: property.name, isMain: true }] : [];
  });
}
