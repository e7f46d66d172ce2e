/** How an image slider shows its slides, by the least width of the page in pixels. */
export const sliderBreakpointConfig = {
  0: { slides: 1, direction: 'horizontal', gap: 0, canSlide: true, canSwipe: true },
  768: { slides: 3, direction: 'vertical', gap: 20, canSlide: false, canSwipe: false },
} as const;
