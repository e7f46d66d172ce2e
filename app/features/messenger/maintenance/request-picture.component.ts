/*
 * Draws a request's first category as a round of fallbacks: the built-in drawing if the category
 * has one, else the category's own picture, else a tools icon. A category without a drawing and
 * with a null picture therefore ends at the icon, as does a request without categories. The
 * category's name serves as label and tooltip.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { isDrawnCategory } from '@app/features/maintenance/category/api/maintenance-category';
import { AvatarBaseDirective, AvatarImageDirective } from '@app/ui/display/avatar/avatar-parts';
import { ImageUrlPipe } from '@app/ui/services/media/image-url.pipe';
import type { ThreadMaintenanceRequest } from '../api/message';

/** What a maintenance request is about, at a glance. */
@Component({
  selector: 'request-picture',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AvatarBaseDirective, AvatarImageDirective, ImageUrlPipe],
  template: `
    <avatar-base role="img" size="lg" [attr.aria-label]="main()?.name" [title]="main()?.name ?? ''">
      @let category = main();
      @if (category && isDrawn(category.id)) {
        <img alt="" avatarImage [src]="'shared/workorders/category/inactive/' + category.id + '.svg' | imageUrl" />
      } @else if (category?.picture; as picture) {
        <img alt="" avatarImage [src]="picture" />
      } @else {
        <i class="ri-tools-line"></i>
      }
    </avatar-base>
  `,
  styles: `
    :host {
      display: grid;
    }

    i {
      font-size: 22px;
      font-weight: 400;
    }
  `,
})
export class RequestPictureComponent {
  readonly categories = input<ThreadMaintenanceRequest['categories']>();

  /**
   * Only the first category counts, so their order matters. A missing or an empty list both give
   * undefined.
   */
  protected readonly main = computed(() => this.categories()?.[0]);
  /**
   * A plain function made a field so that the template can call it with the category's id.
   */
  protected readonly isDrawn = isDrawnCategory;
}
