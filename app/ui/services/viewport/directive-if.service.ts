import { ChangeDetectorRef, Injectable, TemplateRef, ViewContainerRef, inject } from '@angular/core';

export interface RenderConditions {
  or?: boolean;
  and?: boolean;
  else?: TemplateRef<unknown> | null;
}

/** Shows or drops the template of a structural directive. Each directive provides an instance of its own. */
@Injectable()
export class DirectiveIfService<Context extends object = object> {
  private readonly template = inject<TemplateRef<Context>>(TemplateRef);
  private readonly container = inject(ViewContainerRef);
  private readonly changeDetector = inject(ChangeDetectorRef);
  /** Not set before the first rendering; null while neither template shows. */
  private shown?: TemplateRef<unknown> | null;

  get isRendered(): boolean {
    return this.shown !== undefined;
  }

  /** Rebuilds the view only when the other template is due. */
  render(condition: boolean, conditions: RenderConditions = {}, context?: Context): void {
    const template = this.canRenderHost(condition, conditions) ? this.template : (conditions.else ?? null);
    if (template === this.shown) return;
    const { isRendered } = this;
    this.shown = template;
    this.container.clear();
    if (template) this.container.createEmbeddedView(template, context);
    if (isRendered) this.changeDetector.detectChanges();
  }

  canRenderHost(condition: boolean, { or = false, and = true }: RenderConditions = {}): boolean {
    return (condition || or) && and;
  }
}
