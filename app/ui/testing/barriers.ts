import axe from 'axe-core';

/** A journey in a browser looks at colours, sizes and the frame around all pages. */
const ELSEWHERE = /^(bypass|color-contrast|document-title|html-has-lang|landmark-.*|region|scrollable-region-focusable|target-size)$/;
const rules = Object.fromEntries(axe.getRules().flatMap(({ ruleId }) => (ELSEWHERE.test(ruleId) ? [[ruleId, { enabled: false }]] : [])));
const nowhere = Object.assign(document.createElement('i').style, { display: 'none' });

/** Fails by names, roles and headings with which a screen reader can't tell what one sees. */
export async function refuseBarriers(place: Document | Element): Promise<void> {
  // The test's page takes most of the time for styles that are of no matter here.
  const styles = vi.spyOn(window, 'getComputedStyle').mockImplementation((element) => {
    const { hidden, style } = element as HTMLElement;
    return hidden ? nowhere : style;
  });
  const { violations } = await axe.run(place, { resultTypes: ['violations'], rules }).finally(() => styles.mockRestore());
  const faults = violations.flatMap(({ help, nodes }) => nodes.map(({ html }) => `${help}: ${html}`));
  if (faults.length) throw new Error(`Not everybody can use this.\n${faults.join('\n')}`);
}
