// Node 20 lacks what the viewer asks of a browser.
const withResolvers = () => {
  const parts = {};
  return Object.assign(parts, { promise: new Promise((resolve, reject) => Object.assign(parts, { resolve, reject })) });
};
if (!('withResolvers' in Promise)) Object.assign(Promise, { withResolvers });

/** The words of each page with their places from its upper left corner, as the viewer of the application shows them. */
export async function readPages(content: Uint8Array) {
  const { getDocument } = await import('pdfjs-dist/legacy/build/pdf.mjs');
  const file = await getDocument({ data: new Uint8Array(content), verbosity: 0 }).promise;
  const pages = await Promise.all(Array.from({ length: file.numPages }, (_, index) => file.getPage(index + 1)));
  return Promise.all(
    pages.map(async (page) => {
      const { width, height, convertToViewportPoint, ...viewport } = page.getViewport({ scale: 1 });
      const { items } = await page.getTextContent();
      const words = items.flatMap((item) => {
        if (!('str' in item) || !item.str.trim()) return [];
        const [left, base] = convertToViewportPoint.call(viewport as never, item.transform[4], item.transform[5]);
        return [{ text: item.str, left: Math.round(left!), base: Math.round(base!) }];
      });
      return { width, height, words };
    }),
  );
}
