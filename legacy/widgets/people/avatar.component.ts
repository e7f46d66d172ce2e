/*
 * Shows the picture of a record at the wanted size, or the initials of its name when no address is
 * found. The picture is read from the record under a key that the owner may choose. A global
 * update with the same picture id is kept beside the record and wins over it until another record
 * is bound.
 */
import type { FileRecord } from '@app/ui/services/media/file-record';
import type { ImageSize } from '@app/ui/services/media/image-size';
import { AvatarInitialsPipe } from '@app/ui/services/text/avatar-initials.pipe';
import '@app/ui/display/avatar/avatar.css';
import type { IComponentOptions, IScope } from 'angular';
import { EmitterEvent } from '../../core/model/emitter-event';
import type { EmitterService } from '../../core/utils/emitter.service';

export interface AvatarData {
  name?: string;
  [key: string]: unknown;
}

/**
 * Texts that mean no key was given: a string binding can turn a missing value into such a word.
 * The picture is then read from `avatar`.
 */
const NO_KEY = ['', 'undefined', 'null'];

export class AvatarController {
  static readonly $inject = ['$element', '$scope', 'EmitterService'];

  item?: AvatarData | null;
  width!: string;
  size?: `${ImageSize}`;
  name?: string;
  avatarKey?: string;

  /** The page has changed it since the record was read. */
  private changed?: FileRecord;

  constructor(
    private readonly $element: JQLite,
    private readonly $scope: IScope,
    private readonly emitterService: EmitterService,
  ) {}

  get initials(): string {
    return AvatarInitialsPipe.transform(this.item?.name);
  }

  $onInit(): void {
    this.emitterService.listen(this.$scope, EmitterEvent.globalUpdate, (image: FileRecord) => {
      // Without the first check, an update that has no id would match a record that has no
      // picture, as both ids would be undefined.
      if (image.id !== undefined && image.id === this.image?.id) this.changed = image;
    });
  }

  $onChanges({ item }: Record<string, unknown>): void {
    // The kept update belongs to the former record. Changes of other bindings, such as the size,
    // leave it in place.
    if (item) this.changed = undefined;
  }

  $postLink(): void {
    this.$element.addClass('m-avatar');
  }

  /**
   * Takes the first address found at the wanted size: from the update, then from the picture's
   * `sizes`, then from its `meta.sizes`. An update without that size thus falls back to the
   * record's own picture. With no `size` bound there is no address at all, and the initials show.
   */
  getAvatarSrc(): string | undefined {
    const { changed, image, size } = this;
    const address = (sizes: FileRecord['sizes']) => (size ? sizes?.[size]?.url : undefined);
    return address(changed?.sizes) ?? address(image?.sizes) ?? address(image?.meta?.sizes);
  }

  /**
   * Read from the record at each call, so a picture replaced within the same record is seen at the
   * next digest.
   */
  private get image(): FileRecord | null | undefined {
    const key = NO_KEY.includes(this.avatarKey ?? '') ? 'avatar' : this.avatarKey!;
    return this.item?.[key] as FileRecord | null | undefined;
  }
}

/** The picture of a record, else its initials. */
export const avatar: IComponentOptions = {
  bindings: { item: '<?', width: '@', size: '@?', name: '@?', avatarKey: '@?' },
  controller: AvatarController,
  template: `
    <span class="avatar-base" style="--avatar-size: {{ ::$ctrl.width }}px" data-test="{{ ::($ctrl.name || 'avatar') }}">
      <img
        ng-if="$ctrl.getAvatarSrc()"
        class="avatar-image avatar-nested-full-area"
        loading="lazy"
        alt=""
        ng-src="{{ $ctrl.getAvatarSrc() }}"
      />
      <span ng-if="!$ctrl.getAvatarSrc()" class="avatar-text avatar-nested-full-area" aria-hidden="true">{{ $ctrl.initials }}</span>
    </span>
  `,
};
