/*
 * Checks how the settings of a page fill in what a state leaves out, the product tour's above all.
 */
import { PageSettings } from './page-settings';

// In the fourth row an explicit false wins over the missing header, since `??` replaces only null
// and undefined.
it.each([
  [{}, false],
  [{ isMobileNavigation: true }, false],
  [{ isBreadCrumbs: false, isHeader: false }, true],
  [{ isHeader: false, isProductTourDisabled: false }, false],
  [{ isProductTourDisabled: true }, true],
])('with %o turns the product tour off: %s', (options, isOff) => {
  expect(new PageSettings(options).isProductTourDisabled).toBe(isOff);
});

it('has a full frame without the bottom navigation unless told otherwise, and carries what one shell alone reads', () => {
  expect({ ...new PageSettings({ isIgnoreContainerOnMobile: false }) }).toEqual({
    isHeader: true,
    isBreadCrumbs: true,
    isMobileHeader: true,
    isMobileNavigation: false,
    isFooter: true,
    isLargeContainer: false,
    isProductTourDisabled: false,
    isIgnoreContainerOnMobile: false,
  });
});
