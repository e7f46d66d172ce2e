const SHOWN = 30;
const ADDRESS = /^(https?:\/\/)?(www\.)?[a-z0-9]+([-.][a-z0-9]+)*\.[a-z]{2,5}(:\d{1,5})?(\/\S*)?$/;

function linkTo(address: string): HTMLAnchorElement {
  const text = address.length > SHOWN ? `${address.slice(0, SHOWN)}...` : address;
  return Object.assign(document.createElement('a'), { href: address, target: '_blank', rel: 'noopener noreferrer', textContent: text });
}

/** Turns the addresses within plain texts into links. All else stays text. */
export function generateLinks(): void {
  for (const element of document.querySelectorAll<HTMLElement>('[data-html-links]')) {
    const text = element.textContent;
    if (!/https?:\/\//.test(text)) continue;
    const pieces = text.split(' ').flatMap((word, index) => {
      const at = word.search(/https?:\/\//);
      const address = at < 0 ? '' : word.slice(at).replace(/[\r\n]/g, '');
      const space = index ? ' ' : '';
      return ADDRESS.test(address) ? [space + word.slice(0, at), linkTo(address)] : [space + word];
    });
    element.replaceChildren(...pieces);
  }
}
