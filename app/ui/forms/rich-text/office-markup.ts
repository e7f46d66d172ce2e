/**
 * Turns pasted paragraphs with list styles into nested lists, and titles into headings of the
 * first level. The paragraphs are walked in document order, while a stack of open lists, outermost
 * first, tells where the next item belongs. Marks that made no list are written into the text at
 * the end.
 */
const LIST = 'p[style*="mso-list"]';
const MARK = 'span[style*="mso-list:Ignore" i], span[style*="mso-list: Ignore" i]';

interface OpenList {
  readonly level: number;
  readonly element: HTMLElement;
}

/** Office programs write lists as paragraphs that begin with a number. Pasted here they become lists again. */
export function readOfficeMarkup(html: string): string {
  if (!/mso-list|MsoTitle/.test(html)) return html;
  const { body } = new DOMParser().parseFromString(html, 'text/html');
  for (const title of body.querySelectorAll('p.MsoTitle')) rename(title, 'h1');
  let open: OpenList[] = [];
  let last: Element | undefined;
  for (const entry of body.querySelectorAll<HTMLElement>(LIST)) {
    const mark = entry.querySelector(MARK);
    const text = mark?.textContent.trim() ?? '';
    const isNumber = /^\d+[.)]$/.test(text);
    // Clauses such as "1.2" or "(a)" are cited by their numbers: those stay in the text.
    if (!mark || (!isNumber && /[\p{L}\p{N}]/u.test(text) && text !== 'o')) continue;
    const level = Number(/level(\d+)/.exec(entry.getAttribute('style')!)?.[1] ?? 1);
    // Anything between the outermost list and this entry ends the list. The next one then starts
    // at its own number, such as 2.
    if (entry.previousElementSibling !== last) open = [];
    // After an entry of level 2, one of level 1 closes the inner list and goes on with the outer.
    open = open.filter((list) => list.level <= level);
    mark.remove();

    const tag = isNumber ? 'ol' : 'ul';
    let list = open.at(-1);
    if (list?.level !== level || list.element.localName !== tag) {
      if (list?.level === level) open.pop();
      const element = body.ownerDocument.createElement(tag);
      if (isNumber && parseInt(text) !== 1) element.setAttribute('start', String(parseInt(text)));
      // A deeper list goes into the last item of the list around it, not beside that item.
      const outer = open.at(-1)?.element.lastElementChild;
      if (outer) outer.append(element);
      else entry.before(element);
      open.push((list = { level, element }));
    }
    const item = body.ownerDocument.createElement('li');
    list.element.append(item);
    item.append(entry);
    last = open[0]!.element;
  }
  for (const mark of body.querySelectorAll(MARK)) mark.replaceWith(`${mark.textContent.trim()} `);
  return body.innerHTML;
}

function rename(element: Element, name: string): void {
  const renamed = element.ownerDocument.createElement(name);
  renamed.append(...element.childNodes);
  element.replaceWith(renamed);
}
