/*
 * Draws its template once at the start and destroys that view on remove(), which also takes the
 * tag out of its list's query.
 */
import { Directive, type OnInit, TemplateRef, ViewContainerRef, forwardRef, inject } from '@angular/core';
import { TAG_REF } from './tag-tokens';

/** Makes a tag removable from inside: `<tag *tagRef>`. */
@Directive({ selector: '[tagRef]', providers: [{ provide: TAG_REF, useExisting: forwardRef(() => TagRefDirective) }] })
export class TagRefDirective implements OnInit {
  private readonly template = inject(TemplateRef);
  private readonly view = inject(ViewContainerRef);

  ngOnInit(): void {
    this.view.createEmbeddedView(this.template);
  }

  remove(): void {
    // A second call finds the container empty and changes nothing.
    this.view.clear();
  }
}
