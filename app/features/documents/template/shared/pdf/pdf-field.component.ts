/*
 * Draws one field at its place on a page and keeps it up to date. The host gets its position from
 * `boxOf`, while an effect fills the inner span through `DocumentElementDomService`, as a preview
 * or for editing, and then sets tooltip and label. By the `data-token` on the host the viewer
 * finds the fields near a tap.
 */
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  booleanAttribute,
  computed,
  effect,
  inject,
  input,
  viewChild,
} from '@angular/core';
import type { DocumentElement } from '../../api/document-element';
import { boxOf } from '../../api/field-position';
import { DocumentElementDomService } from '../elements/document-element-dom.service';
import { DocumentElementHelper } from '../elements/document-element.helper';

/** A field in its place on a page. */
@Component({
  selector: 'pdf-field',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <span #content class="js-card-wrap"></span>
    @if (hasHandles()) {
      <i aria-hidden="true" class="resize-right"></i>
      <i aria-hidden="true" class="resize-bottom"></i>
    }
  `,
  host: {
    class: 'custom-card',
    role: 'group',
    '[attr.data-token]': 'element().token',
    '[attr.data-name]': 'element().field_key',
    '[class.is-autofill]': 'isAutofill()',
    '[style.height.px]': 'isAutofill() ? null : box().height',
    '[style.left.px]': 'box().left',
    '[style.top.px]': 'box().top',
    '[style.width.px]': 'isAutofill() ? null : box().width',
  },
})
export class PdfFieldComponent {
  readonly element = input.required<DocumentElement>();
  readonly hasHandles = input(false);
  /** As those see it who read the document. */
  readonly isPreview = input(false, { transform: booleanAttribute });

  protected readonly box = computed(() => boxOf(this.element()));
  /**
   * Such fields take their position from `box` but no width or height, which are left to the
   * styles and the content.
   */
  protected readonly isAutofill = computed(() => DocumentElementHelper.isAutofill(this.element().type));
  private readonly content = viewChild.required<ElementRef<HTMLElement>>('content');

  constructor() {
    const dom = inject(DocumentElementDomService);
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    effect(() => {
      const [element, content] = [this.element(), this.content().nativeElement];
      // The nodes of a preview replace what was drawn before, so a second run doesn't add them
      // twice.
      if (this.isPreview()) content.replaceChildren(...dom.generatePreviewHTMLElement(element));
      else dom.redraw(content, element);
      // The label is set last, as it depends on the title of the host and on the text drawn above.
      dom.changeElementAssigneeTooltip(host, element);
      // A title names it already, and what it says comes first.
      host.ariaLabel = host.title ? null : content.textContent;
    });
  }
}
