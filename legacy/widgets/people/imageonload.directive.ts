/*
 * Swaps two classes on an image while a separate `Image` loads the same address.
 */
import type { IDirective } from 'angular';

/** Marks a picture until it has arrived. */
export const imageonload = (): IDirective => ({
  restrict: 'A',
  link(_scope, element, attributes) {
    attributes.$observe('src', (address) => {
      if (!address) return;
      const loader = new Image();
      element.removeClass('s-image--loading_success').addClass('s-image--loading');
      // A failure ends the loading mark too, which would otherwise stay for good.
      loader.onload = loader.onerror = () => element.addClass('s-image--loading_success').removeClass('s-image--loading');
      // Set last, once the handlers are in place.
      loader.src = `${address}`;
    });
  },
});
