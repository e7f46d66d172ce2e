/*
 * Draws the round avatar of a record, as a link if there is somewhere to go. Without an item a
 * stub with an icon takes its place, and that stub is never a link, even when a link is given. The
 * avatar is declared once as a template and stamped either inside the link or bare, so both cases
 * look the same.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import type { RawParams } from '@uirouter/core';
import { ImageSize } from '../../services/media/image-size';
import { AvatarNameDirective, AvatarStubDirective } from '../avatar/avatar-parts';
import type { AvatarSize } from '../avatar/avatar-size.directive';
import { AvatarComponent, type AvatarItem } from '../avatar/avatar.component';

@Component({
  selector: 'short-info-avatar',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AvatarComponent, AvatarStubDirective, NgTemplateOutlet, RouterLinkDirective],
  hostDirectives: [{ directive: AvatarNameDirective, inputs: ['title'] }],
  host: { class: 'short-info-avatar' },
  template: `
    <ng-template #avatar>
      <avatar class="avatar-item" data-test="avatar-item" [item]="item()" [size]="size()" [sizeType]="sizeType()" />
    </ng-template>
    @if (!item()) {
      <avatar-stub class="avatar-item" [icon]="icon()" [size]="size()" />
    } @else if (linkUrl()) {
      <a class="avatar-item link" [queryParams]="queryParams()" [routerLink]="linkUrl()" [title]="item()?.name">
        <ng-container [ngTemplateOutlet]="avatar" />
      </a>
    } @else {
      <ng-container [ngTemplateOutlet]="avatar" />
    }
  `,
  styles: `
    :host,
    a {
      display: inline-flex;
      border-radius: 50%;
    }
  `,
})
export class ShortInfoAvatarComponent {
  readonly item = input<AvatarItem | null>();
  /**
   * Seen just on the stub, while there is no item.
   */
  readonly icon = input('ri-user-fill');
  readonly size = input<AvatarSize>('xl');
  /**
   * Takes the enum or its plain string value, so a template can write it as an attribute.
   */
  readonly sizeType = input<ImageSize | `${ImageSize}`>(ImageSize.Tiny);
  readonly linkUrl = input<string | null>();
  /**
   * Has no effect unless both an item and a link are set.
   */
  readonly queryParams = input<RawParams>({});
}
