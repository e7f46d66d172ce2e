/*
 * Picks the picture's address for a record and hands it to the template. The picture is looked up
 * in the item under `avatarKey`, then its address by file type and `sizeType`. `src` is undefined
 * when any step finds nothing, or when that address has failed before.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, signal } from '@angular/core';
import type { FileRecord } from '../../services/media/file-record';
import { ImageExtension } from '../../services/media/image-extension';
import { ImageSize } from '../../services/media/image-size';
import { AvatarInitialsPipe } from '../../services/text/avatar-initials.pipe';
import { AvatarBaseDirective, AvatarImageDirective, AvatarNameDirective, AvatarStubDirective, AvatarTextDirective } from './avatar-parts';
import { AvatarSizeDirective } from './avatar-size.directive';

/** Any record that people know by name, with its picture's file under some key. */
export interface AvatarItem {
  name?: string | null;
}

/** A record's picture, else its initials; an icon where there is no record. */
@Component({
  selector: 'avatar, [avatar]',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AvatarBaseDirective, AvatarImageDirective, AvatarInitialsPipe, AvatarStubDirective, AvatarTextDirective],
  hostDirectives: [
    { directive: AvatarSizeDirective, inputs: ['size'] },
    { directive: AvatarNameDirective, inputs: ['title'] },
  ],
  host: { class: 'avatar-box' },
  templateUrl: './avatar.component.html',
})
export class AvatarComponent {
  readonly item = input<AvatarItem | null>();
  readonly icon = input('ri-user-fill');
  readonly sizeType = input<ImageSize | `${ImageSize}`>(ImageSize.Tiny);
  readonly avatarKey = input('avatar');

  /**
   * Shares the signal of the host directive, so the size has one source.
   */
  protected readonly size = inject(AvatarSizeDirective).size;
  /**
   * Holds an address instead of a flag: once the item brings another picture, that one gets its
   * own try.
   */
  protected readonly failed = signal<string | undefined>(undefined);
  protected readonly src = computed(() => {
    // The cast is needed because `AvatarItem` declares only `name`, while the key is free to
    // choose.
    const picture = (this.item() as Record<string, FileRecord | null | undefined> | null | undefined)?.[this.avatarKey()];
    // Vector pictures have no rendered sizes.
    const src = picture?.ext === ImageExtension.Svg ? picture.file_url : (picture?.meta?.sizes ?? picture?.sizes)?.[this.sizeType()]?.url;
    // If `/tiny.jpg` has failed, `src` is undefined as long as the item leads to `/tiny.jpg`.
    return src === this.failed() ? undefined : src;
  });
}
