/*
 * Renders its template with one object that holds the loaded data, the loading state and the
 * formatter. The widget calls the setters, each merges its part into that object, and the view is
 * marked to be checked again.
 */
import { Directive, type EmbeddedViewRef, type OnInit, TemplateRef, ViewContainerRef, inject } from '@angular/core';
import type { ChartData, ChartFormatter } from './chart-data';
import { ChartElement, provideChartElement } from './chart-element';
import { ChartWidgetComponent } from './chart-widget.component';

type LoaderData = Partial<ChartData> & { total: number; isLoading: boolean; formatter: ChartFormatter };

/** Shows what the widget has loaded, such as the total in its header. */
@Directive({ selector: '[chartLoaderData]', providers: [provideChartElement(() => ChartLoaderDataDirective)] })
export class ChartLoaderDataDirective extends ChartElement implements OnInit {
  /**
   * For the type checker alone: it gives the variable in the template its type.
   */
  static ngTemplateContextGuard(_directive: ChartLoaderDataDirective, _context: unknown): _context is { $implicit: LoaderData } {
    return true;
  }

  /**
   * The view keeps this very object as its context, so it is changed in place and must not be
   * replaced.
   */
  private readonly data: LoaderData = { total: 0, isLoading: false, formatter: ChartElement.defaultFormatter };
  private readonly template = inject<TemplateRef<{ $implicit: LoaderData }>>(TemplateRef);
  private readonly views = inject(ViewContainerRef);
  private readonly widget = inject(ChartWidgetComponent, { optional: true });
  private view?: EmbeddedViewRef<unknown>;

  ngOnInit(): void {
    if (!this.widget?.loader()) throw new Error('[chartLoaderData] directive works only when loaders passed to chartWidget');
    this.view = this.views.createEmbeddedView(this.template, { $implicit: this.data });
  }

  setIsLoading(isLoading: boolean): this {
    return this.update({ isLoading });
  }

  setData(data: ChartData): this {
    return this.update(data);
  }

  override registerFormatter(formatter: ChartFormatter): this {
    return this.update({ formatter });
  }

  private update(changes: Partial<LoaderData>): this {
    // Fields that the changes don't name stay: a new loading state leaves the last total as it
    // was.
    Object.assign(this.data, changes);
    // A change inside the object goes unnoticed under OnPush without this. Before the view exists,
    // the values simply wait in the object.
    this.view?.markForCheck();
    return this;
  }
}
