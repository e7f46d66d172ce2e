/*
 * Builds the slide list of an image slider from a property's avatar and gallery, and picks the
 * icon passed with it by what `PropertyHelper.isMulti` says.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { ImageSliderComponent, type SliderImage } from '@app/ui/media/image-slider.component';
import type { Property } from '../../api/property';
import { PropertyHelper } from '../../api/property.helper';

@Component({
  selector: 'property-sidebar-image',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ImageSliderComponent],
  template: `<image-slider [icon]="icon()" [images]="images()" />`,
})
export class PropertySidebarImageComponent {
  readonly property = input.required<Pick<Property, 'avatar' | 'gallery' | 'type'>>();

  protected readonly icon = computed(() => (PropertyHelper.isMulti(this.property()) ? 'ri-building-line' : 'ri-home-4-line'));
  protected readonly images = computed((): SliderImage[] => {
    const { avatar, gallery } = this.property();
    // The avatar leads and is the one slide flagged as main; without it the list starts with the
    // gallery. The numbers count gallery files alone, so an avatar and two files give "Property
    // avatar", "Property image 1" and "Property image 2".
    return [
      ...(avatar ? [{ file: avatar, alt: $localize`Property avatar`, isMain: true }] : []),
      ...gallery.map((file, index) => ({ file, alt: $localize`Property image ${index + 1}` })),
    ];
  });
}
