/**
 * Replaces web addresses in the text of elements marked `data-html-links` by anchors.
 * generateLinks gathers the text nodes, splits them at spaces, and swaps a node for a mix of
 * strings and anchors made by linkTo. Text that already stands in an anchor is passed over, so it
 * can run again on the same elements.
 */
const SHOWN = 30;
const ADDRESS = /^(https?:\/\/)?(www\.)?[a-z0-9]+([-.][a-z0-9]+)*\.[a-z]{2,5}(:\d{1,5})?(\/\S*)?$/;

function linkTo(address: string): HTMLAnchorElement {
  const text = address.length > SHOWN ? `${address.slice(0, SHOWN)}...` : address;
  return Object.assign(document.createElement('a'), { href: address, target: '_blank', rel: 'noopener noreferrer', textContent: text });
}

/** Turns the addresses within texts into links. All else stays as it is, and so do links that somebody has made. */
export function generateLinks(): void {
  for (const element of document.querySelectorAll<HTMLElement>('[data-html-links]')) {
    const walker = document.createTreeWalker(element, NodeFilter.SHOW_TEXT);
    const texts: Text[] = [];
    // Gathered before anything is replaced, since the walker would lose its place when its current
    // node leaves the tree.
    while (walker.nextNode()) texts.push(walker.currentNode as Text);
    for (const text of texts) {
      if (!/https?:\/\//.test(text.data) || text.parentElement!.closest('a')) continue;
      const pieces = text.data.split(' ').flatMap((word, index) => {
        const at = word.search(/https?:\/\//);
        const address = at < 0 ? '' : word.slice(at).replace(/[\r\n]/g, '');
        // Gives back the space that split took from between two words.
        const space = index ? ' ' : '';
        return ADDRESS.test(address) ? [space + word.slice(0, at), linkTo(address)] : [space + word];
      });
      text.replaceWith(...pieces);
    }
  }
}
