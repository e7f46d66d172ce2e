/** Whatever waits for data bears "aria-busy". */
export async function whenDrawn(): Promise<void> {
  if (isDrawn()) return;
  await new Promise<void>((resolve) => {
    const changes = new MutationObserver(() => {
      if (!isDrawn()) return;
      changes.disconnect();
      resolve();
    });
    changes.observe(document.body, { attributeFilter: ['aria-busy'], characterData: true, childList: true, subtree: true });
  });
}

function isDrawn(): boolean {
  const page = document.querySelector('main ui-view') ?? document.body;
  return !page.querySelector('[aria-busy=true]') && !!page.textContent.trim();
}
