/** Keeps the page where it is while a panel locks its scrolling. */
export function scrollUtilFactory({ 0: document }: [Document]) {
  const offset = (selector: string, width: string) =>
    document.querySelectorAll<HTMLElement>(selector).forEach(({ style }) => (style.paddingRight = width));

  const getScrollBar = () => {
    const probe = document.createElement('div');
    probe.style.cssText = 'position:absolute;top:-9999px;width:100px;height:100px;overflow:scroll';
    // It has to stand in the page to be measured: a detached element has no layout, and each size
    // would be 0.
    document.body.append(probe);
    // The offset size includes the scrollbar and the client size does not: 100 - 85 gives 15.
    // Where scrollbars lie over the content, both are 100 and the result is 0.
    const size = { width: probe.offsetWidth - probe.clientWidth, height: probe.offsetHeight - probe.clientHeight };
    probe.remove();
    return size;
  };

  return {
    getScrollBar,
    addStyleScrollBar(isLocked: boolean): void {
      document.body.classList.toggle('panel__scrollbar', isLocked);
      const width = isLocked ? `${getScrollBar().width}px` : '';
      offset('.l-container', width);
      if (isLocked) offset('.modal', width);
    },
  };
}
scrollUtilFactory.$inject = ['$document'];
