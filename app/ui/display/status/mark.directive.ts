import { Directive, input } from '@angular/core';
// Directives have no styles of their own.
import './mark.css';

export type MarkSize = 'sm' | 'md' | 'lg';
export type MarkType = 'fill' | 'plain' | 'outline';

/** The shape of status marks and tags. Their colour word is a class beside it. */
@Directive({ selector: 'mark, [mark]', host: { class: 'm-mark', '[class]': 'size() + " " + type()' } })
export class MarkDirective {
  readonly size = input<MarkSize>('md');
  readonly type = input<MarkType>('fill');
}
