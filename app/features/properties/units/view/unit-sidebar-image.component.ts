/*
 * Turns a unit's avatar and gallery into one list of slides for the image slider.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { ImageSliderComponent, type SliderImage } from '@app/ui/media/image-slider.component';
import type { Unit } from '../../api/unit';

@Component({
  selector: 'unit-sidebar-image',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ImageSliderComponent],
  template: `<image-slider icon="ri-door-line" [images]="images()" />`,
})
export class UnitSidebarImageComponent {
  readonly unit = input.required<Pick<Unit, 'avatar' | 'gallery'>>();

  /**
   * The avatar, if there is one, comes first and alone is marked as main. An avatar and two
   * gallery files give three slides, the latter numbered 1 and 2, because the numbering leaves the
   * avatar out.
   */
  protected readonly images = computed((): SliderImage[] => {
    const { avatar, gallery } = this.unit();
    return [
      ...(avatar ? [{ file: avatar, alt: $localize`Unit avatar`, isMain: true }] : []),
      ...gallery.map((file, index) => ({ file, alt: $localize`Unit image ${index + 1}` })),
    ];
  });
}
