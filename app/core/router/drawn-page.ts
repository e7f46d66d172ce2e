/** Whatever waits for data bears "aria-busy". */
export async function whenDrawn(): Promise<void> {
  const { body } = document;
  if (isDrawn(body)) return;
  await new Promise<void>((resolve) => {
    const changes = new MutationObserver(() => {
      if (!isDrawn(body)) return;
      changes.disconnect();
      resolve();
    });
    changes.observe(body, { attributeFilter: ['aria-busy'], characterData: true, childList: true, subtree: true });
  });
}

function isDrawn(body: HTMLElement): boolean {
  const page = body.querySelector('main ui-view') ?? body;
  return !page.querySelector('[aria-busy=true]') && !!page.textContent.trim();
}
