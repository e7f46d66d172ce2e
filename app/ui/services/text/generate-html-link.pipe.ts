import { Pipe, type PipeTransform } from '@angular/core';
import { escapeHtml } from '../../modal/escape-html';

const ADDRESS = /^(https?:\/\/(www\.)?)?[a-z0-9]+([-.][a-z0-9]+)*\.[a-z]{2,5}(:\d{1,5})?(\/.*)?$/;

/** Turns the web addresses in a text into links. The result is markup, for `innerHTML`. */
@Pipe({ name: 'generateHtmlLink' })
export class GenerateHtmlLinkPipe implements PipeTransform {
  static transform(text: string | null | undefined, shownLength = 30): string {
    return (text ?? '')
      .split(' ')
      .map((word) => linkWord(word, shownLength))
      .join(' ');
  }

  readonly transform = GenerateHtmlLinkPipe.transform;
}

function linkWord(word: string, shownLength: number): string {
  const start = word.includes('http://') ? word.indexOf('http://') : word.indexOf('https://');
  const address = word.slice(start).replace(/[\r\n]/g, '');
  if (start < 0 || !ADDRESS.test(address)) {
    return word;
  }
  const shown = address.length > shownLength ? `${address.slice(0, shownLength)}...` : address;
  return `${word.slice(0, start)}<a href="${escapeHtml(address)}" target="_blank" rel="noopener noreferrer">${escapeHtml(shown)}</a>`;
}
