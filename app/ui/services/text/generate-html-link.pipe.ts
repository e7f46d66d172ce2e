import { Pipe, type PipeTransform } from '@angular/core';
import { linkAddresses } from './html-link';

/** Turns the web addresses in a text into links. The result is markup, for `innerHTML`. */
@Pipe({ name: 'generateHtmlLink' })
export class GenerateHtmlLinkPipe implements PipeTransform {
  static readonly transform = (text: string | null | undefined, shownLength = 30): string => linkAddresses(text ?? '', shownLength);

  readonly transform = GenerateHtmlLinkPipe.transform;
}
