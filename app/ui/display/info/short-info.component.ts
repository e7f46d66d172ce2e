/*
 * Joins the avatar, the frame and the title of a short block behind one set of inputs. A caller
 * hands over a record and perhaps a link instead of assembling the three parts.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, type TemplateRef, contentChild, input } from '@angular/core';
import type { RawParams } from '@uirouter/core';
import { AlignType } from '../../forms/options/align-type.options';
import { ImageSize } from '../../services/media/image-size';
import type { AvatarSize } from '../avatar/avatar-size.directive';
import type { AvatarItem } from '../avatar/avatar.component';
import { ShortInfoAvatarComponent } from './short-info-avatar.component';
import { ShortInfoMainComponent } from './short-info-main.component';
import { ShortInfoTitleComponent } from './short-info-title.component';

/** Avatar, name and, from a template `#subtitle`, a line of detail. */
@Component({
  selector: 'short-info',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [NgTemplateOutlet, ShortInfoAvatarComponent, ShortInfoMainComponent, ShortInfoTitleComponent],
  templateUrl: './short-info.component.html',
})
export class ShortInfoComponent {
  readonly item = input<AvatarItem | null>();
  /**
   * This default and the next are those of ShortInfoAvatarComponent too; keep them equal if both
   * should look alike when nothing is set.
   */
  readonly avatarSize = input<AvatarSize>('xl');
  readonly sizeType = input<ImageSize | `${ImageSize}`>(ImageSize.Tiny);
  readonly align = input<`${AlignType}`>(AlignType.Horizontal);
  readonly linkUrl = input<string | null>();
  readonly queryParams = input<RawParams>({});

  /**
   * Undefined if the caller gives no such template. The frame's own query can't see a template
   * written inside this element, so it has to be passed on from here.
   */
  protected readonly subtitle = contentChild<TemplateRef<unknown>>('subtitle');
}
